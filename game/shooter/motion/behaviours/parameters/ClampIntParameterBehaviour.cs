/*
 * Clamps on entry, in updates and on exit. With the default limits of 0 and 1, 3 becomes 1 and -2
 * becomes 0.
 */
namespace Vantrel.Shooter;

/// <summary>Keeps an int parameter within limits.</summary>
public sealed class ClampIntParameterBehaviour : MotionGraphBehaviour
{
    internal IntParameter? m_Parameter;
    internal int m_From;
    internal int m_To = 1;

    public override void OnEnter() => Update();

    public override void Update() => m_Parameter?.value = Maths.Clamp(m_Parameter.value, m_From, m_To);

    public override void OnExit() => Update();
}
