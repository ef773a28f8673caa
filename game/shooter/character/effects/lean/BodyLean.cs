/*
 * Moves m_CurrentLean towards m_TargetLean and turns it into a roll and a sideways shift about the
 * hip. Callers set the target through targetLean or the Lean methods; Advance then asks
 * AllowedLean how much of it speed, the motion graph's switch and nearby obstacles permit. A
 * nested effect on the head reads the resulting rotation and undoes part of it.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Leans the upper body aside to look round a corner, as far as there is room and the character is slow enough.
/// </summary>
public class BodyLean : PostureEffect, ITolvSerializableComponent
{
    private const float k_SmallestLean = 0.05f;

    private static readonly TolvSerializationKey k_CurrentLeanKey = new("currentLean");
    private static readonly TolvSerializationKey k_TargetKey = new("targetLean");
    private static readonly TolvSerializationKey k_VelocityKey = new("velocity");

    internal float m_MaxLeanAngle = 20f;
    internal float m_PivotOffset = -1f; // the height of the hip
    internal float m_LeanSpeed = 0.4f; // 0 to 1
    internal float m_WeaponTilt = 1f; // the share of the roll that arms and weapon take
    internal float m_HeadCounterTilt = 0.5f; // the share of that roll which the head turns back
    internal float m_RequiredClearance = 1f;
    internal bool m_CancelIfBlocked = true;
    internal float m_ResetSpeedStanding = 4f;
    internal float m_ResetSpeedCrouching = 1.5f;
    internal string m_CanLeanKey = "canLean";
    internal string m_IsCrouchingKey = "isCrouching";

    private SwitchParameter? m_CanLeanSwitch;
    private SwitchParameter? m_IsCrouchingSwitch;

    // Positive to the left, like the roll.
    private float m_CurrentLean;
    private float m_TargetLean;
    private float m_LeanVelocity;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float currentLean => -m_CurrentLean;

    /// <inheritdoc cref="currentLean"/>
    public float targetLean
    {
        get => -m_TargetLean;
        set => m_TargetLean = -Maths.Clamp(value, -1f, 1f);
    }

    /// <summary>
    /// The amount is stored as given, so the caller keeps it from 0 to 1.
    /// </summary>
    public void LeanLeft(float amount) => m_TargetLean = amount;

    public void LeanRight(float amount) => m_TargetLean = -amount;

    public void ResetLean() => m_TargetLean = 0f;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_CurrentLeanKey, m_CurrentLean);
        writer.WriteValue(k_TargetKey, m_TargetLean);
        writer.WriteValue(k_VelocityKey, m_LeanVelocity);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_CurrentLeanKey, ref m_CurrentLean);
        reader.Read(k_TargetKey, ref m_TargetLean);
        reader.Read(k_VelocityKey, ref m_LeanVelocity);
    }

    protected override void Validate()
    {
        m_MaxLeanAngle = Maths.Clamp(m_MaxLeanAngle, 1f, 45f);
        m_PivotOffset = Maths.Clamp(m_PivotOffset, -2f, 0f);
        m_RequiredClearance = Maths.Clamp(m_RequiredClearance, 0f, 2f);
        m_ResetSpeedCrouching = Maths.Clamp(m_ResetSpeedCrouching, 0f, 50f);
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_CanLeanSwitch = FindSwitch(m_CanLeanKey);
        m_IsCrouchingSwitch = FindSwitch(m_IsCrouchingKey);
        // The share is tested once, here: raising it from 0 later adds no counter-rotation.
        if (m_HeadCounterTilt > 0.001f && GetInParents<ICharacter>()?.headTransformHandler is { } head)
            head.Object.Add(new BodyLeanCounterRotation()).AttachToBodyLean(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetLean();
    }

    protected override void Advance(float dt)
    {
        // Both must be near zero, since a lean that is just starting also has a current value of
        // 0.
        if (m_TargetLean == 0f && MathF.Abs(m_CurrentLean) < 0.001f)
        {
            Rest();
            return;
        }

        m_CurrentLean = Approach(m_CurrentLean, AllowedLean(), ref m_LeanVelocity, m_LeanSpeed, dt);
        var roll = m_CurrentLean * m_MaxLeanAngle;
        // The shift follows the full roll even when the weapon takes less of it. With a tilt share
        // of 0.5 and a roll of 20 degrees, the body moves as for 20 and the weapon rolls by 10.
        position = AboutHeight(Roll(roll), m_PivotOffset);
        rotation = Roll(m_WeaponTilt < 0.99f ? roll * Maths.Clamp01(m_WeaponTilt) : roll);
    }

    private float AllowedLean()
    {
        var speedLimit = m_IsCrouchingSwitch is { on: true } ? m_ResetSpeedCrouching : m_ResetSpeedStanding;
        // This clears the request itself, so the lean doesn't come back when the character slows
        // down; it must be asked for again. A missing switch permits leaning.
        if (m_CanLeanSwitch is { on: false } || Speed > speedLimit)
            ResetLean();
        // A target just reset, or a tiny one, needs no check for obstacles.
        if (MathF.Abs(m_TargetLean) <= k_SmallestLean)
            return m_TargetLean;

        var free = FreeShare(m_TargetLean > 0f ? Vector3.Left : Vector3.Right, m_RequiredClearance);
        // With m_CancelIfBlocked the request is dropped here. Without it the target stays, and the
        // lean returns once there is room.
        if (m_CancelIfBlocked && free < k_SmallestLean)
            ResetLean();
        // A target of 1 with 0.6 free gives 0.6, or 12 of 20 degrees. The stored target is
        // untouched, so the lean grows as the space opens.
        return free < 1f ? Maths.Clamp(m_TargetLean, -free, free) : m_TargetLean;
    }

    /// <summary>Sits on the head and keeps the horizon partly level during a lean.</summary>
    public class BodyLeanCounterRotation() : AdditiveEffect(bypassPosition: true, bypassRotation: true)
    {
        private BodyLean? m_BodyLean;

        public void AttachToBodyLean(BodyLean lean) => m_BodyLean = lean;

        /// <summary>
        /// At a lean of 20 degrees and a share of 0.5 the head turns back by 10. Once the lean
        /// stops running, the head gets no correction.
        /// </summary>
        protected override void Advance(float dt) => rotation = m_BodyLean is { IsRunning: true } lean
            ? Quaternion.SlerpClamped(Quaternion.Identity, lean.rotation.Inverted, lean.m_HeadCounterTilt)
            : Quaternion.Identity;
    }
}
