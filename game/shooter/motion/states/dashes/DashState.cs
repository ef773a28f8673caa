namespace Vantrel.Shooter;

/// <summary>A dash the way the character faces or moves, or at an angle to that.</summary>
public sealed class DashState : DistanceDashState
{
    internal DashDirection m_FrameOfReference;
    internal float m_DashAngle; // degrees to the right

    public enum DashDirection { YawRelative, MoveRelative }

    public override void OnEnter()
    {
        base.OnEnter();
        var ahead = m_FrameOfReference == DashDirection.YawRelative ? characterController.forward : characterController.velocity;
        m_DashHeading = characterController.Turned(ahead.Normalized, m_DashAngle);
    }

    protected override Vector3 TargetVelocity()
    {
        m_DashHeading =
            characterController.isGrounded ? HeadingOverGround : characterController.Flatten(m_DashHeading).Normalized;
        return m_DashHeading * m_DashSpeed.value;
    }
}
