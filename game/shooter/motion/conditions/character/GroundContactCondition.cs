namespace Vantrel.Shooter;

/// <summary>Holds while the character is in the air, or while it stands on ground.</summary>
public sealed class GroundContactCondition : MotionGraphCondition
{
    internal bool m_Comparison; // true: grounded

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        characterController.isGrounded == m_Comparison;
}
