namespace Vantrel.Shooter;

/// <summary>A door that is a body on a hinge joint. A motor moves it, and what is in its way can stop or push it.</summary>
public sealed class PhysicsHingeDoor : AudibleDoor
{
    private static readonly TolvSerializationKey k_DoorTimerKey = new("doorTimer");

    internal bool m_ReverseDirection; // opens towards the joint's positive angles
    internal float m_OpenAngle = 120f;
    internal float m_OpenVelocity = 250f; // degrees a second
    internal float m_OpenForce = 20f;
    internal float m_Timeout = 5f; // seconds after which the motor gives up
    internal float m_AutoLatchPosition = 0.01f;
    internal float m_AutoLatchBlockTime = 0.5f; // seconds that an opening door has to get clear of the latch
    internal HingeJoint m_Hinge = null!;
    internal AnimatedDoorHandle? m_Handle;

    private bool m_DisableAutoLatch;
    private float m_AngleLimit;
    private float m_DoorTimer;
    private JointMotor m_OpenMotor;
    private JointMotor m_CloseMotor;

    /// <summary>A load does not set it: the leaf's body is saved by itself.</summary>
    public override float normalisedOpen
    {
        get => m_AngleLimit == 0f ? 0f : m_Hinge.Angle / m_AngleLimit;
        protected set { }
    }

    private float OpenSign => m_ReverseDirection ? 1f : -1f;

    private float NextAngle => m_Hinge.Angle + m_Hinge.Speed * Clock.FrameTime;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_DoorTimerKey, m_DoorTimer);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        Begin(state, reader.ValueOr(k_DoorTimerKey, 0f));
    }

    protected override void OnOpen(bool reverse)
    {
        if (state == DoorState.Closed)
        {
            Play(m_AudioOpen);
            m_Handle?.Twist();
        }
        Begin(DoorState.Opening, timer: 0f);
    }

    protected override void OnClose() => Begin(DoorState.Closing, timer: 0f);

    protected override void OnTryOpenLocked()
    {
        base.OnTryOpenLocked();
        m_Handle?.Jiggle();
    }

    protected override void Validate() => _ = m_Hinge ?? throw new InvalidOperationException($"{this} has no hinge joint.");

    protected override void OnCreated()
    {
        base.OnCreated();
        m_OpenMotor = new(OpenSign * m_OpenVelocity, m_OpenForce);
        m_CloseMotor = new(-OpenSign * m_OpenVelocity, m_OpenForce);
        m_AngleLimit = OpenSign * m_OpenAngle;
        m_Hinge.TakeRestPose(); // before a load can turn the leaf
        FitLimits();
    }

    protected override void OnEnabled() => Begin(state, m_DoorTimer);

    protected override void OnStep(float dt)
    {
        if (state != DoorState.Closed && !m_DisableAutoLatch && normalisedOpen < m_AutoLatchPosition)
            Latch();
    }

    private void Begin(DoorState motion, float timer)
    {
        StopRoutines();
        (state, m_DoorTimer) = (motion, timer);
        FitLimits();
        if (Object.IsActiveInScene && motion is DoorState.Opening or DoorState.Closing)
            StartRoutine(Drive(opens: motion == DoorState.Opening));
    }

    private IEnumerator<Wait> Drive(bool opens)
    {
        m_Hinge.Motor = opens ? m_OpenMotor : m_CloseMotor;
        try
        {
            yield return Wait.For(opens ? Opening() : Closing());
        }
        finally
        {
            (m_Hinge.Motor, m_DisableAutoLatch) = (null, false);
        }
        // One that gave up on the way counts as open; one that has latched meanwhile stays closed.
        if (state != DoorState.Closed)
            state = DoorState.Open;
    }

    private IEnumerator<Wait> Opening()
    {
        m_DisableAutoLatch = true;
        while (m_DoorTimer < m_Timeout)
        {
            yield return Wait.NextFrame;
            m_DoorTimer += Clock.FrameTime;
            m_DisableAutoLatch = m_DoorTimer <= m_AutoLatchBlockTime;
            if (MathF.Abs(NextAngle) > m_OpenAngle)
                yield break;
        }
    }

    private IEnumerator<Wait> Closing()
    {
        while (m_DoorTimer < m_Timeout && state != DoorState.Closed)
        {
            var passes = NextAngle * OpenSign < 0f;
            yield return Wait.NextFrame;
            m_DoorTimer += Clock.FrameTime;
            if (passes)
                Latch();
        }
    }

    private void Latch()
    {
        if (state == DoorState.Closed)
            return;
        state = DoorState.Closed;
        FitLimits();
        Play(m_AudioClose);
    }

    private void FitLimits() =>
        m_Hinge.Limits = state == DoorState.Closed ? (0f, 0f) : (MathF.Min(m_AngleLimit, 0f), MathF.Max(m_AngleLimit, 0f));
}
