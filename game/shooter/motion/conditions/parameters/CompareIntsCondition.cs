/*
 * Passes the current values of both parameters to Holds, A first, and is false while either
 * parameter is unassigned, whatever the comparison.
 */
namespace Vantrel.Shooter;

/// <summary>Compares two int parameters.</summary>
public sealed class CompareIntsCondition : MotionGraphCondition
{
    internal IntParameter? m_PropertyA;
    internal IntParameter? m_PropertyB;
    internal ComparisonType m_Comparison;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        m_PropertyA != null && m_PropertyB != null && m_Comparison.Holds(m_PropertyA.value, m_PropertyB.value);
}
