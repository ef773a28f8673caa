namespace Vantrel.Shooter;

/// <summary>Holds while the character has room for a share of its standing height, or while it has none.</summary>
public sealed class HeightRestrictionCondition : MotionGraphCondition
{
    internal float m_TargetHeight = 1f;
    internal bool m_Blocked;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        controller.CheckIsHeightMultiplierRestricted(m_TargetHeight) == m_Blocked;
}
