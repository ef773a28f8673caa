namespace Vantrel.Shooter;

/// <summary>Compares the character's height, as a share of its standing height or in metres, with a constant.</summary>
public sealed class CharacterHeightCondition : MotionGraphCondition
{
    internal float m_CompareTo = 0.5f;
    internal HeightMode m_HeightMode;
    internal ComparisonType m_ComparisonType;

    public enum HeightMode { Multiplier, ActualHeight }

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        var height = m_HeightMode == HeightMode.Multiplier ? controller.GetHeightMultiplier() : characterController.height;
        return m_ComparisonType.Holds(height, m_CompareTo);
    }
}
