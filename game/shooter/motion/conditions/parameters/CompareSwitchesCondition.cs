namespace Vantrel.Shooter;

/// <summary>Holds while two switches agree, or with any comparison but "equal" while they differ.</summary>
public sealed class CompareSwitchesCondition : MotionGraphCondition
{
    internal SwitchParameter? m_PropertyA;
    internal SwitchParameter? m_PropertyB;
    internal ComparisonType m_Comparison;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        m_PropertyA != null && m_PropertyB != null
        && (m_PropertyA.on == m_PropertyB.on) == (m_Comparison == ComparisonType.EqualTo);
}
