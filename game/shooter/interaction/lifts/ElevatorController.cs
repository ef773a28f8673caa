/*
 * Moves the cab by a state machine that runs as a routine. A button or a loaded save sets the
 * first state, Begin replaces the running routine, and Trip goes through the remaining states and
 * ends in Idle. Progress, counted in floors, is the one source of the cab's position: Move changes
 * it, ElevatorMovingPlatform reads it, and its rounding picks the floor whose door is worked.
 * State, timer and target are fields, not locals of the routine, so that a trip can be taken up
 * again after enabling or loading.
 */
namespace Vantrel.Shooter;

/// <summary>Runs a lift between evenly spaced floors, each with a door of its own. Floors count from 0.</summary>
public sealed class ElevatorController : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_ProgressKey = new("progress");
    private static readonly TolvSerializationKey k_TimerKey = new("timer");
    private static readonly TolvSerializationKey k_TargetFloorKey = new("targetFloor");
    private static readonly TolvSerializationKey k_StateKey = new("state");

    internal int m_StartingFloor;
    internal float m_CabSpeed = 1f;
    internal float m_CabOpenDelay = 0.5f;
    internal float m_FloorHeight = 4f;
    internal float m_DoorOpenDuration = 7.5f; // also how long it waits before it asks a door to close once more
    internal ElevatorMovingPlatform? m_Cab;
    internal DoorBase?[] m_Floors = [];
    internal readonly WiredEvent<int> m_OnFloorChange = new();

    private float m_FloorsPerSecond;
    private float m_Timer;
    private float m_TargetFloor;
    private State m_State;
    private bool m_WasLoaded;
    private bool m_HasStarted;

    /// <summary>A trip goes through them in this order.</summary>
    public enum State
    {
        /// <summary>
        /// Idle must stay first, as the default of m_State, and CloseDoorsFinal last, because Trip
        /// increments the state until it has passed that one.
        /// </summary>
        Idle,
        CloseDoors,
        MoveCab,
        CabOpenDelay,
        OpenDoors,
        DoorOpenTimeout,
        CloseDoorsFinal,
    }

    public State state => m_State;

    public float floorHeight => m_FloorHeight;

    /// <summary>The nearest floor; half way between two, the even one.</summary>
    public int currentFloorIndex
    {
        get;
        private set
        {
            // The field is set before the event is raised, so listeners that read the property see
            // the new floor.
            if (field != value)
                m_OnFloorChange.Raise(field = value);
        }
    }

    /// <summary>Where the cab is, in floors.</summary>
    public float currentFloorProgress
    {
        get;
        private set => currentFloorIndex = (int)MathF.Round(field = Maths.Clamp(value, 0f, TopFloor));
    }

    private int TopFloor => Math.Max(0, m_Floors.Length - 1);

    private DoorBase? CurrentDoor => DoorAt(currentFloorIndex);

    public void PressFloorButton(int floorIndex)
    {
        if (DoorAt(floorIndex) == null)
            return;
        // The exact comparison works because Move ends only on the target itself. A lift that
        // cannot move still opens the door where it stands. A press during a trip replaces it from
        // wherever the cab is.
        if (currentFloorProgress == floorIndex)
        {
            Begin(State.OpenDoors, timer: 0f);
        }
        else if (m_FloorsPerSecond > 0f)
        {
            m_TargetFloor = floorIndex;
            Begin(State.CloseDoors, timer: 0f);
        }
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_ProgressKey, currentFloorProgress);
        writer.WriteValue(k_TimerKey, m_Timer);
        writer.WriteValue(k_TargetFloorKey, m_TargetFloor);
        writer.WriteValue(k_StateKey, m_State);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        m_WasLoaded = reader.TryReadValue(k_ProgressKey, out float progress);
        if (m_WasLoaded)
            currentFloorProgress = progress;
        // Falls back on the floor that follows from the progress, so the progress has to be read
        // first. The range depends on m_Floors, which must be filled by then.
        m_TargetFloor = reader.TryReadValue(k_TargetFloorKey, out float target) && target >= 0f && target <= TopFloor
            ? MathF.Round(target)
            : currentFloorIndex;
        m_State = reader.TryReadValue(k_StateKey, out State saved) && Enum.IsDefined(saved) ? saved : State.Idle;
        reader.Read(k_TimerKey, ref m_Timer);
    }

    protected override void OnCreated()
    {
        m_Cab?.Initialise(this, m_FloorHeight); // before a load can move the cab
        // Speed 1 and height 4 give 0.25 floors a second. If it stays 0, PressFloorButton starts
        // no trip to another floor.
        if (m_CabSpeed > 0f && m_FloorHeight > 0f)
            m_FloorsPerSecond = m_CabSpeed / m_FloorHeight;
        else
            Log.Error($"{this} cannot move: its speed and its floor height must be above 0.");
    }

    protected override void OnEnabled()
    {
        // The first start is left to OnFirstFrame; this one resumes the state and timer the lift
        // had when it was disabled.
        if (m_HasStarted)
            Begin(m_State, m_Timer);
    }

    // A loaded trip goes on only now, when the doors have been read too.
    protected override void OnFirstFrame()
    {
        if (!m_WasLoaded)
            currentFloorProgress = m_StartingFloor;
        m_HasStarted = true;
        Begin(m_State, m_Timer);
    }

    private DoorBase? DoorAt(int floor) => floor >= 0 && floor < m_Floors.Length ? m_Floors[floor].OrNone() : null;

    private void Begin(State first, float timer)
    {
        // Two trips at once would both advance m_State, so the old one goes first. The state is
        // stored even if no routine can start yet, for OnEnabled or OnFirstFrame to pick up.
        StopRoutines();
        (m_State, m_Timer) = (first, timer);
        if (first != State.Idle && m_HasStarted && Object.IsActiveInScene)
            StartRoutine(Trip());
    }

    private IEnumerator<Wait> Trip()
    {
        // The timer is cleared only after a state has ended, so a resumed one counts on:
        // DoorOpenTimeout loaded at 3 seconds has 4.5 of the default 7.5 left.
        for (; m_State <= State.CloseDoorsFinal; m_State++, m_Timer = 0f)
        {
            yield return Wait.For(m_State switch
            {
                State.MoveCab => Move(),
                State.CabOpenDelay => CountTo(m_CabOpenDelay),
                State.OpenDoors => OpenDoor(),
                State.DoorOpenTimeout => CountTo(m_DoorOpenDuration),
                _ => CloseDoor(),
            });
        }
        m_State = State.Idle;
    }

    private IEnumerator<Wait> CloseDoor()
    {
        // Starting at infinity makes the first pass ask at once; after that the door is asked
        // again after each m_DoorOpenDuration until it is closed. A missing or closed door ends
        // the wait immediately.
        for (var waited = float.PositiveInfinity; CurrentDoor is { state: not DoorState.Closed } door; waited += Clock.FrameTime)
        {
            if (waited >= m_DoorOpenDuration)
            {
                door.Close();
                waited = 0f;
            }
            yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> Move()
    {
        while (currentFloorProgress != m_TargetFloor)
        {
            yield return Wait.Step;
            // MoveTowards stops on the target instead of passing it, which lets the loop end. At
            // 0.25 floors a second, a step of 0.02 seconds moves the cab 0.005 floors.
            currentFloorProgress = Maths.MoveTowards(currentFloorProgress, m_TargetFloor, Clock.StepTime * m_FloorsPerSecond);
        }
    }

    // A locked door never opens, and the lift waits for the next button.
    private IEnumerator<Wait> OpenDoor()
    {
        CurrentDoor?.Open();
        while (CurrentDoor is { state: not DoorState.Open })
            yield return Wait.NextFrame;
    }

    private IEnumerator<Wait> CountTo(float seconds)
    {
        // Counts in the saved field. A duration of 0 passes without waiting a frame.
        for (; m_Timer < seconds; m_Timer += Clock.FrameTime)
            yield return Wait.NextFrame;
    }
}
