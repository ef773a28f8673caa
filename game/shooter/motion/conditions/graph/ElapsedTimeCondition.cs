namespace Vantrel.Shooter;

/// <summary>Holds once the character has been in the state or sub-graph for long enough.</summary>
public sealed class ElapsedTimeCondition : MotionGraphCondition
{
    internal FloatParameter? m_TimeoutProperty;
    internal float m_TimeoutValue = 1f; // seconds, used without the parameter

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        connectable.elapsedTime >= (m_TimeoutProperty?.value ?? m_TimeoutValue);
}
