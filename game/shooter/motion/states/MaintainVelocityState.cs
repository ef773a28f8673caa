namespace Vantrel.Shooter;

/// <summary>Carries on at the velocity that the character came in with.</summary>
public sealed class MaintainVelocityState : VelocityState
{
    internal bool m_GroundSnapping;
    internal bool m_ApplyGravity;
    internal bool m_IgnorePlatforms = true;

    public override bool applyGravity => m_ApplyGravity;
    public override bool applyGroundingForce => m_GroundSnapping;
    public override bool ignorePlatformMove => m_IgnorePlatforms;

    public override void OnEnter()
    {
        base.OnEnter();
        m_OutVelocity = characterController.velocity;
    }
}
