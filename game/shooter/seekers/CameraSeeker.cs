/*
 * Runs one routine for each alert level; the base class starts the one that fits the state and
 * stops the one before. Idle, Suspicious, Engaged and Hunting wait a step, look for targets with
 * CheckVisibility, then either set the next state or turn the camera. Dead only lowers the head
 * and switches the component off. The routines share m_Pause, m_Timer and the rotations, so each
 * sets what it needs when it begins. All turning passes through currentRotation, which keeps to
 * the limits and moves the servos.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A security camera on two servos: it sweeps, follows whoever it sees, looks for whom it has lost, and droops when it is
/// destroyed. Its rotations are a yaw and a pitch in degrees, with up positive. This file has the five alert levels.
/// </summary>
public partial class CameraSeeker : AiSeeker, IHealthManager
{
    private static readonly TolvSerializationKey k_IdleTargetKey = new("idleTarget");
    private static readonly TolvSerializationKey k_PauseKey = new("pause");
    private static readonly TolvSerializationKey k_TimerKey = new("timer");
    private static readonly TolvSerializationKey k_CurrentRotKey = new("currentRot");
    private static readonly TolvSerializationKey k_TargetRotKey = new("targetRot");

    internal Transform m_HorizontalServoTransform = null!;
    internal Transform m_VerticalServoTransform = null!;
    internal float m_RotationSpeedIdle = 45f;
    internal float m_PauseIdle = 2f;
    internal Vector2[] m_IdleRotations = [new(-30f, -5f), new(30f, -5f)];
    internal float m_RotationSpeedHostile = 90f;
    internal float m_PauseHostile = 0.5f;
    internal float m_SuspiciousTime = 2f;
    internal float m_HuntingTime = 10f;

    // The limits are also the field of view around the head. Past a yaw of 90 the view narrows again.
    internal Vector2 m_MinAngles = new(-90f, -45f);
    internal Vector2 m_MaxAngles = new(90f, 45f);

    internal PointLight m_CameraLight = null!;
    internal Color m_ColourIdle = new(0f, 1f, 0f, 1f);
    internal Color m_ColourSuspicious = new(1f, 0.92156863f, 0.015686275f, 1f);
    internal Color m_ColourEngaged = new(1f, 0f, 0f, 1f);
    internal readonly WiredEvent m_OnIdle = new();
    internal readonly WiredEvent m_OnSuspicious = new();
    internal readonly WiredEvent m_OnEngaged = new();
    internal readonly WiredEvent m_OnHunting = new();
    internal readonly WiredEvent m_OnKilled = new();

    private Vector2 m_CurrentRotation;
    private Vector2 m_TargetRotation;
    /// <summary>
    /// Stays a valid index into m_IdleRotations: it wraps round in the sweep and is checked on
    /// loading.
    /// </summary>
    private int m_CurrentIdleTarget;
    private float m_Pause;
    private float m_Timer;

    /// <summary>
    /// Set this and not the field, or the servos will not follow. Yaw goes to one servo and the
    /// negated pitch to the other.
    /// </summary>
    public Vector2 currentRotation
    {
        get => m_CurrentRotation;
        set
        {
            m_CurrentRotation = WithinLimits(value);
            m_HorizontalServoTransform.LocalAngles = new(0f, m_CurrentRotation.X, 0f);
            m_VerticalServoTransform.LocalAngles = new(-m_CurrentRotation.Y, 0f, 0f);
        }
    }

    private Vector2 Drooped => m_CurrentRotation with { Y = m_MinAngles.Y };

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_IdleTargetKey, m_CurrentIdleTarget);
        writer.WriteValue(k_PauseKey, m_Pause);
        writer.WriteValue(k_TimerKey, m_Timer);
        writer.WriteValue(k_CurrentRotKey, m_CurrentRotation);
        writer.WriteValue(k_TargetRotKey, m_TargetRotation);
        WriteHealth(writer);
    }

    // The saved state is entered first, because entering resets what is read here.
    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // The cast turns a negative index into a huge one, so a single comparison rejects both
        // ends and falls back to 0.
        if (reader.TryReadValue(k_IdleTargetKey, out int index))
            m_CurrentIdleTarget = (uint)index < m_IdleRotations.Length ? index : 0;
        reader.Read(k_PauseKey, ref m_Pause);
        reader.Read(k_TimerKey, ref m_Timer);
        currentRotation = reader.ValueOr(k_CurrentRotKey, m_CurrentRotation);
        // Clamped because currentRotation is: a goal beyond the limits could not be reached, and
        // the hunt would stay stuck on it.
        m_TargetRotation = WithinLimits(reader.ValueOr(k_TargetRotKey, m_TargetRotation));
        ReadHealth(reader);

        // Comes after ReadHealth, which can also set the state to Dead. No routine runs here to
        // put out the light and lower the head, so both are done at once.
        if (state == State.Dead && !IsRunning)
            (m_CameraLight.Object.Active, currentRotation) = (false, Drooped);
    }

    protected override IEnumerator<Wait> IdleCoroutine()
    {
        (m_CameraLight.Color, m_CurrentIdleTarget, m_Pause) = (m_ColourIdle, 0, 0f);
        while (true)
        {
            yield return Wait.Step;
            // A sighting comes before the sweep, even during a pause. With the default values the
            // 60 degrees between the two rotations take about 1.3 seconds at 45 degrees a second,
            // followed by 2 seconds of rest.
            if (CheckVisibility())
                state = State.Suspicious;
            else if (!SitOutPause() && TurnTowards(m_IdleRotations[m_CurrentIdleTarget], m_RotationSpeedIdle))
                (m_Pause, m_CurrentIdleTarget) = (m_PauseIdle, (m_CurrentIdleTarget + 1) % m_IdleRotations.Length);
        }
    }

    protected override IEnumerator<Wait> SuspiciousCoroutine()
    {
        (m_CameraLight.Color, m_Pause, m_Timer) = (m_ColourSuspicious, 0f, m_SuspiciousTime);
        while (true)
        {
            yield return Wait.Step;
            // AimAtTarget reads the first listed target, so it may only be called after
            // CheckVisibility has found one. Losing sight for a single step drops to Idle, and the
            // next sighting starts the full time again.
            if (!CheckVisibility())
                state = State.Idle;
            else if (RunDownTimer())
                state = State.Engaged;
            else
                TurnTowards(AimAtTarget(), m_RotationSpeedHostile);
        }
    }

    protected override IEnumerator<Wait> EngagedCoroutine()
    {
        (m_CameraLight.Color, m_Pause) = (m_ColourEngaged, 0f);
        while (true)
        {
            yield return Wait.Step;
            if (CheckVisibility())
                TurnTowards(AimAtTarget(), m_RotationSpeedHostile);
            else
                state = State.Hunting;
        }
    }

    /// <summary>
    /// A target found here leads straight to Engaged, without a suspicious phase. The timer is
    /// tested before the pause, so the rests count towards m_HuntingTime.
    /// </summary>
    protected override IEnumerator<Wait> HuntingCoroutine()
    {
        (m_CameraLight.Color, m_TargetRotation, m_Pause, m_Timer) = (m_ColourSuspicious, RandomRotation(), 0f, m_HuntingTime);
        while (true)
        {
            yield return Wait.Step;
            if (CheckVisibility())
                state = State.Engaged;
            else if (RunDownTimer())
                state = State.Idle;
            else if (!SitOutPause() && TurnTowards(m_TargetRotation, m_RotationSpeedHostile))
                (m_Pause, m_TargetRotation) = (m_PauseHostile, RandomRotation());
        }
    }

    protected override IEnumerator<Wait> DeadCoroutine()
    {
        m_CameraLight.Object.Active = false;
        // Empties the list so that currentTarget gives null for a dead camera.
        m_SortedTargets.Clear();
        // Only the pitch has to arrive, as Drooped keeps the yaw. From -5 to -45 degrees at 90 a
        // second takes about 0.44 seconds.
        while (!Maths.Approximately(m_CurrentRotation.Y, m_MinAngles.Y))
        {
            yield return Wait.Step;
            TurnTowards(Drooped, m_RotationSpeedHostile);
        }
        // When a dead camera is enabled again, the base class restarts this routine, which finds
        // the head already down and switches off once more.
        Enabled = false;
    }

    protected override void OnStateChanged(State from, State to)
    {
        // Subscribers to onStateChanged hear of the change before the wired event is raised.
        base.OnStateChanged(from, to);
        var entered = to switch
        {
            State.Idle => m_OnIdle,
            State.Suspicious => m_OnSuspicious,
            State.Engaged => m_OnEngaged,
            State.Hunting => m_OnHunting,
            _ => m_OnKilled,
        };
        entered.Raise();
    }

    protected override void Validate()
    {
        if (m_LookTransform == null || m_HorizontalServoTransform == null || m_VerticalServoTransform == null
            || m_CameraLight == null || m_IdleRotations.Length == 0)
            throw new InvalidOperationException($"{this} needs a look transform, two servos, a lamp and an idle rotation.");
        // An idle rotation outside the limits would never count as reached, and the sweep would
        // stop there.
        m_IdleRotations = Array.ConvertAll(m_IdleRotations, WithinLimits);
    }

    // Not in the first frame, which comes after a load.
    protected override void OnCreated()
    {
        currentRotation = m_IdleRotations[0];
        SetUpSight();
        inDamageFilter = DamageFilter.AllDamageAllTeams;
        // Writes the fields directly, so a starting health of 0 does not kill yet; OnFirstFrame
        // sees to that.
        m_Health = m_HealthMax = MathF.Max(m_StartingHealth, 0f);
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        // Follows the base call, so that the routine of the stored state has begun before death
        // replaces it.
        DieWithoutHealth();
    }

    private Vector2 WithinLimits(Vector2 rotation) => Vector2.Clamp(rotation, m_MinAngles, m_MaxAngles);

    private Vector2 RandomRotation() =>
        new(Chance.Range(m_MinAngles.X, m_MaxAngles.X), Chance.Range(m_MinAngles.Y, m_MaxAngles.Y));

    /// <summary>One step's turn. Tells whether the goal is reached.</summary>
    private bool TurnTowards(Vector2 goal, float speed)
    {
        // The speed applies to yaw and pitch together, along the straight line to the goal. At 45
        // degrees a second, a step of 0.02 seconds turns 0.9 degrees.
        currentRotation = Vector2.MoveTowards(m_CurrentRotation, goal, speed * Clock.StepTime);
        return Maths.Approximately(m_CurrentRotation.X, goal.X) && Maths.Approximately(m_CurrentRotation.Y, goal.Y);
    }

    /// <summary>Tells whether this step belongs to a pause.</summary>
    private bool SitOutPause()
    {
        // Read before the countdown, so the step that uses up the pause still belongs to it. A
        // pause of 0.03 with steps of 0.02 lasts two steps, and the third one turns.
        var paused = m_Pause > 0f;
        m_Pause = MathF.Max(0f, m_Pause - Clock.StepTime);
        return paused;
    }

    /// <summary>Tells whether the time is up.</summary>
    private bool RunDownTimer() => (m_Timer -= Clock.StepTime) <= 0f;
}
