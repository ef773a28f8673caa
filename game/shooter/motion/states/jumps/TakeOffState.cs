namespace Vantrel.Shooter;

/// <summary>
/// The one step in which a jump gets its velocity; a falling state is meant to take over once it has completed.
/// </summary>
public abstract class TakeOffState : VelocityState
{
    internal FloatDataReference m_GroundInfluence = 0.25f; // 0 jumps along the character's up, 1 along the ground's normal

    protected bool m_Completed;

    public override bool applyGravity => false;
    public override bool applyGroundingForce => false;
    public override bool ignorePlatformMove => true;
    public override bool completed => m_Completed;

    /// <summary>The turn from the character's up to the ground's normal; none in the air.</summary>
    protected Quaternion GroundTilt => characterController.groundNormal == Vector3.Zero
        ? Quaternion.Identity
        : Quaternion.Between(characterController.up, characterController.groundNormal);

    protected Vector3 InfluencedUp =>
        Quaternion.Slerp(Quaternion.Identity, GroundTilt, Maths.Clamp01(m_GroundInfluence.value)) * characterController.up;

    public override void Update()
    {
        base.Update();
        if (!m_Completed)
        {
            m_OutVelocity = TakeOff(characterController.velocity);
            m_Completed = true;
        }
    }

    public override void OnExit()
    {
        m_Completed = false;
        base.OnExit();
    }

    protected abstract Vector3 TakeOff(Vector3 velocity);
}
