/*
 * Reads the parameter anew at each check and passes it to Holds before m_CompareValue; without a
 * parameter it is false.
 */
namespace Vantrel.Shooter;

/// <summary>Compares a float parameter with a constant.</summary>
public sealed class FloatCondition : MotionGraphCondition
{
    internal FloatParameter? m_Property;
    internal float m_CompareValue;
    internal ComparisonType m_ComparisonType;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        m_Property != null && m_ComparisonType.Holds(m_Property.value, m_CompareValue);
}
