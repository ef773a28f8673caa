/*
 * Computes a missile's velocity step by step. It needs SetStartingVelocity or a load first, then
 * one GetVelocity call per physics step, with a target position if there is one. At random
 * intervals Resteer picks a scattered course towards the goal; Steer turns the missile's heading
 * towards it at a limited rate and multiplies it by the speed, which Surge swings between two
 * levels. Within m_AccurateDistance the course is the target itself and the turn rate grows. The
 * last scattered course taken with a target becomes the line to follow without one.
 */
namespace Vantrel.Shooter;

/// <summary>Makes a missile weave and surge on its way. Close to its target it sobers up.</summary>
public class DrunkMissileMotor : Component, IGuidedProjectileMotor, ITolvSerializableComponent
{
    private const float k_ShortestPhase = 0.1f;
    private const float k_LookAhead = 25f; // times its way along its line so far

    private static readonly TolvSerializationKey k_DirectionKey = new("direction");
    private static readonly TolvSerializationKey k_BaseSpeedKey = new("baseSpeed");
    private static readonly TolvSerializationKey k_SpeedKey = new("speed");
    private static readonly TolvSerializationKey k_SteerTimerKey = new("steerTimer");
    private static readonly TolvSerializationKey k_SpeedTimerKey = new("speedTimer");
    private static readonly TolvSerializationKey k_ElapsedKey = new("elapsed");
    private static readonly TolvSerializationKey k_FastKey = new("fast");

    internal float m_TurnRate = 90f; // degrees a second
    internal float m_TurnGrowRate = 50f; // and so many more for each second close to the target
    internal float m_MinInterval = 0.1f; // seconds from one random course to the next
    internal float m_MaxInterval = 0.25f;
    internal float m_MaxTrackingAngle = 90f; // by which a new course may turn towards the goal
    internal float m_MaxDeviation = 90f; // and its scatter
    internal float m_AccurateDistance = 10f;
    internal bool m_VarySpeed = true;
    internal float m_SpeedBoost = 10f;
    internal float m_MaxBoostTime = 0.25f; // of a phase with m_Fast
    internal float m_MaxSlowTime = 1.5f; // and of one without
    internal float m_AccelerationDamping = 0.1f;
    internal float m_DecelerationDamping = 0.75f;

    // The line that it drifts back to while it has no target.
    private Vector3 m_LastTickPosition;
    private Vector3 m_LastTickDirection;

    private Vector3 m_CurrentSteerDirection;
    private float m_BaseSpeed;
    private float m_Speed;
    private float m_SteerTimer;
    /// <summary>
    /// Seconds spent close to a target. Leaving its range does not reset it.
    /// </summary>
    private float m_ElapsedTime;
    private bool m_Fast; // despite its name, the phase without the boost
    private float m_SpeedSwitchTimer;

    public void SetStartingVelocity(Vector3 velocity)
    {
        m_SteerTimer = Chance.Range(m_MinInterval, m_MaxInterval);
        // m_Fast starts false, so the first phase is the boosted one.
        m_SpeedSwitchTimer = Chance.Range(1f, m_MaxSlowTime);
        m_BaseSpeed = m_Speed = velocity.Length();
        (m_Fast, m_ElapsedTime) = (false, 0f);
        m_LastTickPosition = Transform.Position;
        m_LastTickDirection = m_CurrentSteerDirection = velocity.Normalized;
    }

    public Vector3 GetVelocity(Vector3 currentPosition)
    {
        if (IsNewCourseDue())
        {
            // Projects the way flown so far on the line and aims 25 times as far along it. After 4
            // along and 3 aside the goal is 100 from the line's start, so the way there is 96
            // ahead and 3 back towards the line.
            var along = k_LookAhead * Vector3.Dot(currentPosition - m_LastTickPosition, m_LastTickDirection);
            Resteer(m_LastTickPosition + m_LastTickDirection * along - currentPosition);
        }

        return Steer(m_TurnRate);
    }

    public Vector3 GetVelocity(Vector3 currentPosition, Vector3 targetPosition)
    {
        var way = targetPosition - currentPosition;
        if (way.Length() <= m_AccurateDistance)
        {
            // A missile that turns at a fixed rate could circle its target; this tightens the
            // turn, after 0.5 seconds from 90 to 90 + 0.5 * 50 = 115 degrees a second.
            m_ElapsedTime += Clock.StepTime;
            m_CurrentSteerDirection = way.Normalized;
            return Steer(m_TurnRate + m_ElapsedTime * m_TurnGrowRate);
        }

        if (IsNewCourseDue())
        {
            // Resteer comes first, as the line takes the new course. If the target is lost, the
            // missile drifts along this line.
            Resteer(way);
            (m_LastTickPosition, m_LastTickDirection) = (currentPosition, m_CurrentSteerDirection);
        }

        return Steer(m_TurnRate);
    }

    public void OnTeleport(Vector3 position, Quaternion rotation, bool relativeRotation) =>
        m_CurrentSteerDirection =
            (relativeRotation ? rotation : Transform.Rotation.Inverted * rotation) * m_CurrentSteerDirection;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_DirectionKey, m_CurrentSteerDirection);
        writer.WriteValue(k_SteerTimerKey, m_SteerTimer);
        writer.WriteValue(k_ElapsedKey, m_ElapsedTime);
        writer.WriteValue(k_BaseSpeedKey, m_BaseSpeed);
        // Without surges the speed stays at the base speed, from which ReadProperties restores it.
        if (!m_VarySpeed)
            return;

        writer.WriteValue(k_SpeedKey, m_Speed);
        writer.WriteValue(k_FastKey, m_Fast);
        writer.WriteValue(k_SpeedTimerKey, m_SpeedSwitchTimer);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_DirectionKey, ref m_CurrentSteerDirection);
        reader.Read(k_FastKey, ref m_Fast);
        // Capped at the longer interval, so a large saved value cannot hold one course for long:
        // with 0.1 and 0.25 a saved 3 becomes 0.25. Validate does not put the two in order, hence
        // the Max.
        m_SteerTimer = MathF.Min(reader.ValueOr(k_SteerTimerKey, m_SteerTimer), MathF.Max(m_MinInterval, m_MaxInterval));
        reader.Read(k_SpeedTimerKey, ref m_SpeedSwitchTimer);
        m_ElapsedTime = MathF.Max(0f, reader.ValueOr(k_ElapsedKey, m_ElapsedTime));
        // Read before the speed, which it bounds: a base of 20 with a boost of 10 allows 20 to 30.
        m_BaseSpeed = MathF.Max(0f, reader.ValueOr(k_BaseSpeedKey, m_BaseSpeed));
        m_Speed = m_VarySpeed
            ? Maths.Clamp(reader.ValueOr(k_SpeedKey, m_BaseSpeed), m_BaseSpeed, m_BaseSpeed + m_SpeedBoost)
            : m_BaseSpeed;
        (m_LastTickPosition, m_LastTickDirection) = (Transform.Position, Transform.Forward);
    }

    protected override void Validate()
    {
        m_TurnRate = Maths.Clamp(m_TurnRate, 1f, 1080f);
        m_MinInterval = Maths.Clamp(m_MinInterval, 0f, 10f);
        m_MaxInterval = Maths.Clamp(m_MaxInterval, 0.1f, 10f);
        m_MaxTrackingAngle = Maths.Clamp(m_MaxTrackingAngle, 0f, 179f);
        m_MaxDeviation = Maths.Clamp(m_MaxDeviation, 0f, 180f);
        m_AccurateDistance = Maths.Clamp(m_AccurateDistance, 0f, 100f);
        m_SpeedBoost = Maths.Clamp(m_SpeedBoost, 0f, 100f);
        m_MaxBoostTime = Maths.Clamp(m_MaxBoostTime, k_ShortestPhase, 10f);
        m_MaxSlowTime = Maths.Clamp(m_MaxSlowTime, k_ShortestPhase, 10f);
    }

    private bool IsNewCourseDue()
    {
        // A call takes a step off the timer, so asking twice in one step would shorten the
        // interval.
        m_SteerTimer -= Clock.StepTime;
        if (m_SteerTimer >= 0f)
            return false;

        m_SteerTimer = Chance.Range(m_MinInterval, m_MaxInterval);
        return true;
    }

    /// <summary>
    /// Turns from the present heading towards the goal by at most m_MaxTrackingAngle, then
    /// scatters: at 90, a goal 120 degrees off gives a course 90 degrees off before the scatter.
    /// </summary>
    private void Resteer(Vector3 toGoal) =>
        m_CurrentSteerDirection =
            ShotAim.Scatter(m_MaxDeviation) * Vector3.RotateTowards(Transform.Forward, toGoal, m_MaxTrackingAngle);

    private Vector3 Steer(float turnRate)
    {
        if (m_VarySpeed)
            Surge();
        // Starts from Transform.Forward anew, so the turn adds up only if the missile is pointed
        // along the velocity returned. At 90 degrees a second and steps of 0.02 seconds it turns
        // 1.8 degrees.
        return Vector3.RotateTowards(Transform.Forward, m_CurrentSteerDirection, turnRate * Clock.StepTime) * m_Speed;
    }

    private void Surge()
    {
        m_SpeedSwitchTimer -= Clock.StepTime;
        if (m_SpeedSwitchTimer < 0f)
        {
            m_Fast = !m_Fast;
            m_SpeedSwitchTimer = Chance.Range(k_ShortestPhase, m_Fast ? m_MaxBoostTime : m_MaxSlowTime);
        }

        var (goal, damping) = m_Fast ? (m_BaseSpeed, m_DecelerationDamping) : (m_BaseSpeed + m_SpeedBoost, m_AccelerationDamping);
        // Covers a fixed share of the gap per step, not scaled by time. At the default dampings
        // that is 0.451 when speeding up and 0.1325 when slowing, so from 20 towards 30 the first
        // step reaches 24.51.
        m_Speed = float.Lerp(m_Speed, goal, Maths.LerpClamped(0.5f, 0.01f, damping));
    }
}
