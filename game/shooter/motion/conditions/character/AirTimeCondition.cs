namespace Vantrel.Shooter;

/// <summary>Compares the seconds since the character last stood on ground with a constant.</summary>
public sealed class AirTimeCondition : MotionGraphCondition
{
    internal float m_CompareValue;
    internal ComparisonType m_ComparisonType = ComparisonType.GreaterThan;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        m_ComparisonType.Holds(characterController.airTime, m_CompareValue);
}
