/*
 * Keeps the character on a wall by casting a ray against the known normal in each step, and lets
 * go once the ray misses or there is no normal. The first step on the wall keeps the whole
 * velocity and adds a boost chosen by the vertical mode. Later steps rebuild the velocity from two
 * parts: the rise under the state's own gravity, and the level speed, which is kept or driven to a
 * target. m_ContactFrame tells the two cases apart.
 */
using System.Runtime.CompilerServices;

namespace Vantrel.Shooter;

/// <summary>Runs along a wall until there is no more of it.</summary>
public sealed class WallRunState : WallRunningState
{
    private const float k_Least = 0.0001f;

    internal FloatDataReference m_ClimbGravityMultiplier = 1f;
    internal FloatDataReference m_FallGravityMultiplier = 0.25f; // 0 holds the height
    internal VerticalStartSpeed m_VerticalMode;
    internal FloatDataReference m_VerticalTarget = 0f;
    internal FloatDataReference m_VerticalBoost = 2f;
    internal FloatDataReference m_MaxFallSpeed = 20f;
    internal bool m_CapFallSpeed;
    internal HorizontalSpeed m_HorizontalMode;
    internal FloatDataReference m_HorizontalSpeed = 10f;
    internal FloatDataReference m_Acceleration = 50f;
    internal FloatDataReference m_Deceleration = 10f;
    internal float m_HorizontalDamping = 0.25f;

    private Vector3 m_MotorAcceleration;
    private bool m_WasLoaded; // a load has no normal, and that is nobody's mistake

    /// <summary>The boost is added, or added up to the target; or the target is a least speed, is ignored, or is set.</summary>
    public enum VerticalStartSpeed { VerticalBoost, CappedBoost, Minimum, MaintainExisting, FixedSpeed }

    public enum HorizontalSpeed { MaintainExisting, TargetSpeed, MinimumSpeed }

    public override void OnEnter()
    {
        base.OnEnter();
        // A load enters the state first and reads its properties afterwards, so ReadProperties can
        // set this again.
        m_WasLoaded = false;
    }

    public override void Update()
    {
        base.Update();
        if (!FollowWall(out var upTheWall))
        {
            LetGo();
            return;
        }

        var velocity = characterController.velocity;
        var rise = Vector3.Dot(velocity, characterController.up);
        m_OutVelocity = m_ContactFrame
            ? velocity + Boost(rise, upTheWall)
            : Vertical(rise, upTheWall) + Horizontal(characterController.Flatten(velocity));
        m_ContactFrame = false;
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        m_WasLoaded = true;
    }

    private bool FollowWall(out Vector3 upTheWall)
    {
        upTheWall = default;
        if (m_WallNormal == null)
            return false;
        if (m_WallNormal.value.LengthSquared() < 0.25f)
        {
            if (!m_Completed && !m_WasLoaded)
                Log.Error($"Zero wall normal. ID: {RuntimeHelpers.GetHashCode(m_WallNormal)}");
            return false;
        }

        var found = WallContact.FollowByRay(characterController, m_WallNormal);
        // Has to come after the ray, which may have put a new normal into the parameter.
        upTheWall = characterController.UpAlong(m_WallNormal.value);
        return found;
    }

    private Vector3 Boost(float rise, Vector3 upTheWall)
    {
        // With a target of 5, a boost of 2 and a rise of 4, the shortfall is 1, and CappedBoost,
        // Minimum and FixedSpeed each add 1. At a rise of 7 it is -2: FixedSpeed slows the
        // character to 5, while the other two add nothing.
        var (up, shortfall) = (characterController.up, m_VerticalTarget.value - rise);
        return m_VerticalMode switch
        {
            VerticalStartSpeed.VerticalBoost => upTheWall * m_VerticalBoost.value,
            VerticalStartSpeed.CappedBoost when shortfall > 0f => up * MathF.Min(m_VerticalBoost.value, shortfall),
            VerticalStartSpeed.Minimum when shortfall > 0f => up * shortfall,
            VerticalStartSpeed.FixedSpeed => up * shortfall,
            _ => Vector3.Zero,
        };
    }

    private Vector3 Vertical(float rise, Vector3 upTheWall)
    {
        var multiplier = rise > k_Least ? m_ClimbGravityMultiplier.value : m_FallGravityMultiplier.value;
        // Without gravity the rise is dropped as well, not carried on, and that is what holds the
        // height.
        if (multiplier <= k_Least)
            return Vector3.Zero;
        if (m_CapFallSpeed && rise < -m_MaxFallSpeed.value)
            return characterController.up * -m_MaxFallSpeed.value;
        return characterController.up * rise
            + Vector3.Project(characterController.gravity, upTheWall) * (Clock.StepTime * multiplier);
    }

    private Vector3 Horizontal(Vector3 velocity)
    {
        // With a target of 10, a speed of 6 is raised in both driven modes, limited by
        // m_Acceleration. A speed of 14 is braked only by TargetSpeed, limited by m_Deceleration.
        var slow = velocity.Length() < m_HorizontalSpeed.value;
        var driven = m_HorizontalMode == HorizontalSpeed.TargetSpeed
            || (m_HorizontalMode == HorizontalSpeed.MinimumSpeed && slow);
        if (!driven || velocity.Normalized == Vector3.Zero)
            return velocity;
        return Vector3.SmoothDamp(velocity, velocity.Normalized * m_HorizontalSpeed.value, ref m_MotorAcceleration,
            MotionMaths.SmoothTime(m_HorizontalDamping), slow ? m_Acceleration.value : m_Deceleration.value, Clock.StepTime);
    }
}
