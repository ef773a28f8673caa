namespace Vantrel.Shooter;

/// <summary>Compares the seconds since a time stamp in a float parameter with a constant.</summary>
public sealed class CompareTimeCondition : MotionGraphCondition
{
    internal FloatParameter? m_TimeValue;
    internal float m_CompareValue;
    internal ComparisonType m_ComparisonType = ComparisonType.GreaterThan;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        m_TimeValue != null && m_ComparisonType.Holds(Clock.Time - m_TimeValue.value, m_CompareValue);
}
