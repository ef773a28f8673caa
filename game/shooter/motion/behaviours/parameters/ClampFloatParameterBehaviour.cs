/*
 * Writes the parameter back within its limits on entry, on exit and in updates, so the last value
 * left behind is limited too.
 */
namespace Vantrel.Shooter;

/// <summary>Keeps a float parameter within limits.</summary>
public sealed class ClampFloatParameterBehaviour : MotionGraphBehaviour
{
    internal FloatParameter? m_Parameter;
    internal float m_From;
    internal float m_To = 1f;

    public override void OnEnter() => Update();

    public override void Update() => m_Parameter?.value = Maths.Clamp(m_Parameter.value, m_From, m_To);

    public override void OnExit() => Update();
}
