/*
 * Runs a firing range as a chain of routines, of which one is active at a time. A push starts
 * CountDown, which leads to Step; Step repeats until the wave has raised its total, and
 * AwaitTargets then leads to the next countdown or to idle. Each routine hands over by calling
 * Begin as its last act. Progress is kept in fields rather than locals, so that a save can store
 * it and a load can resume the right routine. The targets get this object on the first frame and
 * report hits and misses back to it.
 */
namespace Vantrel.Shooter;

/// <summary>Raises the targets below it in waves at the push of a button, and counts hits and misses.</summary>
public class FiringRangeSequencer : Component, ITolvSerializableComponent
{
    private const float k_ButtonCooldown = 3f;
    private const float k_SignalVolume = 0.25f;
    private const float k_SignalLead = 1f; // seconds from the signal to the wave

    private static readonly TolvSerializationKey k_HitsKey = new("hits");
    private static readonly TolvSerializationKey k_MissesKey = new("misses");
    private static readonly TolvSerializationKey k_StateKey = new("state");
    private static readonly TolvSerializationKey k_WaveKey = new("wave");
    private static readonly TolvSerializationKey k_SpawnedKey = new("spawned");
    private static readonly TolvSerializationKey k_TargetCountKey = new("targetCount");
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    internal float m_TimeBetweenWaves = 3f;
    internal TargetGroup[] m_Targets = []; // one for each wave
    internal readonly WiredEvent<int> m_OnHitsChanged = new();
    internal readonly WiredEvent<int> m_OnMissesChanged = new();
    internal SoundSource? m_AudioSource;
    internal SoundClip? m_AudioStart;
    internal SoundClip? m_AudioCancel;
    internal SoundClip? m_AudioHit;

    private Routine? m_Sequence;
    private State m_State;
    private int m_Wave;
    private int m_Spawned; // in this wave
    private int m_TargetCount; // what that will be after this step
    /// <summary>
    /// Seconds left of the countdown or of the wait before a step.
    /// </summary>
    private float m_Timer;
    private float m_ButtonCooldown;
    private int m_Hits;
    private int m_Misses;

    private enum State
    {
        Idle,
        Countdown,
        Wave,
        WaitingToFinish,
        WaitingToContinue,
    }

    /// <summary>
    /// Setting this tells the listeners; loading writes the field alone, and the first frame raises
    /// both counts.
    /// </summary>
    public int hits { get => m_Hits; set => m_OnHitsChanged.Raise(m_Hits = value); }
    public int misses { get => m_Misses; set => m_OnMissesChanged.Raise(m_Misses = value); }
    public bool interactable => !IsSequenceRunning && m_ButtonCooldown <= 0f;

    private bool IsSequenceRunning => m_Sequence is { IsDone: false };
    private TargetGroup Group => m_Targets[m_Wave];

    /// <summary>Starts the waves, or cancels them.</summary>
    public void OnButtonPush()
    {
        // Without groups there would be no current one to read.
        if (m_ButtonCooldown > 0f || m_Targets.Length == 0)
            return;

        m_ButtonCooldown = k_ButtonCooldown;
        if (!IsSequenceRunning)
        {
            (m_Wave, hits, misses) = (0, 0, 0);
            Begin(CountDown(m_TimeBetweenWaves));
            m_AudioSource?.PlayOnce(m_AudioStart, k_SignalVolume);
        }
        else if (m_State != State.WaitingToFinish)
        {
            // Boards brought down by a cancel count as misses unless they had been hit. During a
            // countdown, the group is that of the wave to come.
            foreach (var target in Group.targets)
                target.OrNone()?.ResetTarget();
            // Replaces the routine that raises boards, so no more come up. The state also keeps a
            // further push from cancelling again.
            Begin(AwaitTargets(State.WaitingToFinish));
            m_AudioSource?.PlayOnce(m_AudioCancel, k_SignalVolume);
        }
    }

    public void AddHit()
    {
        hits++;
        m_AudioSource?.PlayOnce(m_AudioHit);
    }

    public void AddMiss() => misses++;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_HitsKey, m_Hits);
        writer.WriteValue(k_MissesKey, m_Misses);
        if (!IsSequenceRunning)
            return;
        writer.WriteValue(k_StateKey, m_State);
        writer.WriteValue(k_TimerKey, m_Timer);
        writer.WriteValue(k_WaveKey, m_Wave);
        writer.WriteValue(k_SpawnedKey, m_Spawned);
        writer.WriteValue(k_TargetCountKey, m_TargetCount);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_HitsKey, ref m_Hits);
        reader.Read(k_MissesKey, ref m_Misses);
        // The cast turns a negative wave into a huge number, so one comparison checks both ends.
        // The wave is saved only while a sequence runs; without it there is nothing to resume.
        if (!reader.TryReadValue(k_WaveKey, out int wave) || (uint)wave >= m_Targets.Length)
            return;

        m_Wave = wave;
        // The limit leaves room for a last step that goes past the total. With a total of 5 and 2
        // a step, the count ends at 6, within the limit of 7.
        m_Spawned = Maths.Clamp(reader.ValueOr(k_SpawnedKey, 0), 0, Group.total + Group.perStep);
        m_TargetCount = Maths.Clamp(reader.ValueOr(k_TargetCountKey, 0), 0, Group.total + Group.perStep);
        reader.Read(k_TimerKey, ref m_Timer);
        var saved = reader.ValueOr(k_StateKey, State.Idle);
        switch (saved)
        {
            case State.Countdown: Begin(CountDown(m_Timer)); break;
            // Resumes with the time that was left and with the loaded counts, which a new
            // countdown would set to zero.
            case State.Wave: Begin(Step(m_Timer)); break;
            case State.WaitingToFinish or State.WaitingToContinue: Begin(AwaitTargets(saved)); break;
        }
    }

    protected override void Validate() => Array.ForEach(m_Targets, group => group.Validate());

    protected override void OnFirstFrame()
    {
        // Inactive targets are included, since one that is activated later needs its sequencer
        // too.
        foreach (var target in GetAllInChildren<FiringRangeTarget>([], includeInactive: true))
            target.Initialise(this);
        m_OnHitsChanged.Raise(m_Hits);
        m_OnMissesChanged.Raise(m_Misses);
    }

    protected override void OnFrame(float dt) => m_ButtonCooldown = MathF.Max(0f, m_ButtonCooldown - dt);

    private void Begin(IEnumerator<Wait> sequence)
    {
        // The old routine is stopped first, or two would write the same state and timer.
        m_Sequence?.Stop();
        m_Sequence = StartRoutine(sequence);
    }

    private IEnumerator<Wait> CountDown(float seconds)
    {
        (m_State, m_Timer) = (State.Countdown, seconds);
        yield return Wait.NextFrame;
        // With three seconds between waves, the signal comes after two and the wave one second
        // later. A countdown of a second or less, also one loaded that late, goes without it.
        if (m_Timer > k_SignalLead)
        {
            yield return Wait.For(RunTimerDown(to: k_SignalLead));
            m_AudioSource?.PlayOnce(m_AudioStart, k_SignalVolume);
        }
        yield return Wait.For(RunTimerDown(to: 0f));

        (m_Spawned, m_TargetCount) = (0, Group.perStep);
        Begin(Step(wait: 0f));
    }

    // The last step is as large as the others, also when that makes more than the total.
    private IEnumerator<Wait> Step(float wait)
    {
        (m_State, m_Timer) = (State.Wave, wait);
        yield return Wait.NextFrame;
        yield return Wait.For(RunTimerDown(to: 0f));

        // Boards may vanish in the meantime, so their presence is checked on each pass; with none
        // left, picking by chance would never succeed. A failed pick is tried again in the next
        // frame.
        while (m_Spawned < m_TargetCount && Group.HasTargets)
        {
            if (RaiseNext())
                m_Spawned++;
            else
                yield return Wait.NextFrame;
        }

        // With a total of 5 and 2 a step, the goals are 2, 4 and 6: after 4 the total is not yet
        // reached, so a third step follows.
        if (m_Spawned < Group.total && Group.HasTargets)
        {
            m_TargetCount += Group.perStep;
            Begin(Step(Group.delay));
        }
        else
        {
            Begin(AwaitTargets(m_Wave == m_Targets.Length - 1 ? State.WaitingToFinish : State.WaitingToContinue));
        }
    }

    /// <summary>False when chance has picked a target that is not to be had.</summary>
    private bool RaiseNext()
    {
        // In order, the list starts over at its end: five raised from three boards gives 0, 1, 2,
        // 0, 1. A missing board in that order still counts as raised, and one that is up is raised
        // anew.
        var target = (Group.randomise ? Chance.Pick(Group.targets) : Group.targets[m_Spawned % Group.targets.Length]).OrNone();
        if (Group.randomise && target is not { hidden: true })
            return false;
        target?.Popup(Group.duration);
        return true;
    }

    private IEnumerator<Wait> AwaitTargets(State waiting)
    {
        m_State = waiting;
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        yield return Wait.Until(() => Group.AreAllHidden);

        // Only a wave that is to continue moves the number on. The comparison also ends the run if
        // no group follows; both ways of ending go back to the first wave.
        if (waiting == State.WaitingToContinue && ++m_Wave < m_Targets.Length)
            Begin(CountDown(m_TimeBetweenWaves));
        else
            (m_Wave, m_State) = (0, State.Idle);
    }

    private IEnumerator<Wait> RunTimerDown(float to)
    {
        // Returns without waiting a frame if the timer is already at or below the goal.
        for (; m_Timer > to; m_Timer -= Clock.FrameTime)
            yield return Wait.NextFrame;
    }

    /// <summary>The targets of one wave, and how they are raised.</summary>
    public sealed class TargetGroup
    {
        private const float k_ShortestTime = 0.5f;

        public FiringRangeTarget?[] targets = [];
        public int total = 5;
        public int perStep = 1;
        public bool randomise;
        public float duration = 5f; // seconds that each stays up
        public float delay = 6f; // seconds from step to step

        internal bool HasTargets => Array.Exists(targets, static target => target.Exists());
        /// <summary>
        /// A missing board counts as hidden, or the wave would wait for it for ever.
        /// </summary>
        internal bool AreAllHidden => Array.TrueForAll(targets, static target => target.OrNone() is not { hidden: false });

        /// <summary>
        /// A step of at least one is needed for the goal to grow and the wave to end.
        /// </summary>
        internal void Validate()
        {
            (total, perStep) = (Math.Max(total, 1), Math.Max(perStep, 1));
            (duration, delay) = (MathF.Max(duration, k_ShortestTime), MathF.Max(delay, k_ShortestTime));
        }
    }
}
