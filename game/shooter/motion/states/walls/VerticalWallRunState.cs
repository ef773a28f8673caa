/*
 * Gives one upward boost in the first step, then lets the scaled gravity eat up the rise. Later
 * steps look for the wall again at the feet, keep the velocity in its plane, and complete the run
 * once the wall is lost or the velocity points down.
 */
namespace Vantrel.Shooter;

/// <summary>Runs straight up a wall, until the character stops rising or the wall ends.</summary>
public sealed class VerticalWallRunState : WallRunningState
{
    private const float k_WallReach = 0.1f;

    internal FloatDataReference m_UpBoost = 3f;
    internal FloatDataReference m_MaxBoostSpeed = 10f;
    internal FloatDataReference m_GravityMultiplier = 0.5f;

    public override bool ignorePlatformMove => true;

    public override void Update()
    {
        base.Update();
        if (m_Completed)
            return;
        var (velocity, up) = (characterController.velocity, characterController.up);
        if (m_ContactFrame)
        {
            // Sideways speed is dropped here. With the defaults a rise of 4 becomes 7, 8 becomes
            // 10, and 12 is cut to 10.
            m_OutVelocity = up * MathF.Min(m_MaxBoostSpeed.value, Vector3.Dot(velocity, up) + m_UpBoost.value);
            m_ContactFrame = false;
            return;
        }

        FollowWall();
        m_OutVelocity = Vector3.ProjectOnPlane(velocity, m_WallNormal?.value ?? Vector3.Zero)
            + characterController.gravity * (Clock.StepTime * m_GravityMultiplier.value);
        m_Completed |= Vector3.Dot(m_OutVelocity, up) < 0f;
    }

    private void FollowWall()
    {
        if (m_WallNormal is not { value: var known } || known.LengthSquared() <= 0.5f)
            return;
        if (WallContact.AtFeet(characterController, known, k_WallReach, PhysicsFilter.Masks.CharacterBlockers) is { } normal)
            m_WallNormal.value = normal;
        else
            m_Completed = true;
    }
}
