namespace Vantrel.Shooter;

/// <summary>
/// The one step in which a jump gets its velocity; a falling state is meant to take over once it has completed.
/// </summary>
public abstract class TakeOffState : OneShotState
{
    internal FloatDataReference m_GroundInfluence = 0.25f; // 0 jumps along the character's up, 1 along the ground's normal

    public override bool ignorePlatformMove => true;

    /// <summary>The turn from the character's up to the ground's normal; none in the air.</summary>
    protected Quaternion GroundTilt => characterController.groundNormal == Vector3.Zero
        ? Quaternion.Identity
        : Quaternion.Between(characterController.up, characterController.groundNormal);

    protected Vector3 InfluencedUp =>
        Quaternion.Slerp(Quaternion.Identity, GroundTilt, Maths.Clamp01(m_GroundInfluence.value)) * characterController.up;
}
