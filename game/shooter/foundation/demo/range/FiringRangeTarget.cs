/*
 * Moves a board through flipping up, staying up and flipping down, each a routine that replaces
 * the one before. Popup starts the chain, and two virtual hooks, called when the board is up and
 * when its time is over, let a subclass join in. Damage skips the rest of the chain and starts the
 * fall through ResetTarget. The sequencer is told of a hit at once, but of a miss only when the
 * board has come to lie.
 */
namespace Vantrel.Shooter;

/// <summary>A board that flips up for a while. It is a hit when it is shot, and a miss when it falls unharmed.</summary>
public class FiringRangeTarget : Component, IDamageHandler, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_StateKey = new("state");
    private static readonly TolvSerializationKey k_LerpKey = new("lerp");
    private static readonly TolvSerializationKey k_TimerKey = new("timer");
    private static readonly TolvSerializationKey k_HitKey = new("hit");

    internal float m_DamageThreshold = 1f;
    internal float m_PopupDuration = 0.5f;
    internal Vector3 m_RotationAxis = Vector3.Right;
    internal float m_HiddenRotation = 180f;
    internal DamageFilter m_InDamageFilter = DamageFilter.AllDamageAllTeams;

    private FiringRangeSequencer? m_Sequencer;
    private Routine? m_Sequence;
    private State m_State;
    /// <summary>
    /// Runs from 0 to 1 in both directions: 0 is hidden while flipping up, but upright while
    /// flipping down.
    /// </summary>
    private float m_Lerp; // of the flip under way
    private float m_Timer; // seconds left upright
    /// <summary>
    /// Keeps further shots from counting, and the fall from being counted as a miss. It is cleared
    /// when the board lies.
    /// </summary>
    private bool m_Hit;

    public enum State
    {
        Hidden,
        FlippingUp,
        Raised,
        FlippingDown,
    }

    public DamageFilter inDamageFilter { get => m_InDamageFilter; set => m_InDamageFilter = value; }
    public State state => m_State;
    public bool hit => m_Hit;
    public virtual bool hidden => !IsSequenceRunning;

    protected bool initialised { get; private set; }

    /// <summary>False from the moment that the board lies, when it has been counted.</summary>
    protected bool IsInPlay => IsSequenceRunning && !(m_State == State.FlippingDown && m_Lerp >= 1f);

    private bool IsSequenceRunning => m_Sequence is { IsDone: false };

    public void Initialise(FiringRangeSequencer sequencer)
    {
        m_Sequencer = sequencer;
        // A loaded board has set this already, so it gets its sequencer but keeps its loaded pose
        // and hit.
        if (initialised)
            return;
        Lean(1f);
        (m_Hit, initialised) = (false, true);
    }

    /// <summary>Raises it for so many seconds, also when it is up already.</summary>
    public virtual void Popup(float duration)
    {
        m_Timer = duration;
        // Starts from the hidden pose, so a board that is already up drops at once and flips up
        // again.
        Begin(FlipUp(from: 0f));
    }

    /// <summary>Lets it fall, from upright.</summary>
    public virtual void ResetTarget()
    {
        // Without this check, cancelling a wave would make boards that lie flip again and count as
        // misses.
        if (IsInPlay)
            Begin(FlipDown(from: 0f));
    }

    public DamageResult AddDamage(float damage) => AddDamage(damage, source: null);
    public DamageResult AddDamage(float damage, Hit hit) => AddDamage(damage, source: null);
    public DamageResult AddDamage(float damage, Hit hit, IDamageSource? source) => AddDamage(damage, source);

    // A board that is falling unharmed can still be hit.
    public DamageResult AddDamage(float damage, IDamageSource? source)
    {
        // The damage of one shot must reach the threshold by itself; smaller amounts are not added
        // up.
        if (damage >= m_DamageThreshold && IsInPlay && !m_Hit)
        {
            m_Hit = true;
            m_Sequencer?.AddHit();
            // A board hit while falling starts its fall again from upright.
            ResetTarget();
            source.ReportHit(damage, critical: false);
        }
        return DamageResult.Standard;
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // A board at rest saves nothing, and its missing state is read as Hidden.
        if (!IsSequenceRunning)
            return;
        writer.WriteValue(k_StateKey, m_State);
        writer.WriteValue(k_LerpKey, m_Lerp);
        writer.WriteValue(k_TimerKey, m_Timer);
        writer.WriteValue(k_HitKey, m_Hit);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        initialised = true;
        // The pose for a board with no sequence to resume; the routines below set their own.
        Lean(1f);
        reader.Read(k_LerpKey, ref m_Lerp);
        reader.Read(k_TimerKey, ref m_Timer);
        reader.Read(k_HitKey, ref m_Hit);
        switch (reader.ValueOr(k_StateKey, State.Hidden))
        {
            case State.FlippingUp: Begin(FlipUp(m_Lerp)); break;
            // Resumed directly and not through the hook, so that a subclass can restore its own
            // progress.
            case State.Raised: Begin(StayUp()); break;
            case State.FlippingDown: Begin(FlipDown(m_Lerp)); break;
        }
    }

    /// <summary>It has come upright.</summary>
    protected virtual void StartRaisedSequence() => Begin(StayUp());

    /// <summary>Its time is up.</summary>
    protected virtual void StartResetSequence() => Begin(FlipDown(from: 0f));

    private void Begin(IEnumerator<Wait> sequence)
    {
        // Stops the former routine, since both would turn the board and change its state.
        m_Sequence?.Stop();
        m_Sequence = StartRoutine(sequence);
    }

    /// <summary>0 is upright, 1 hidden.</summary>
    private void Lean(float share) =>
        Transform.LocalRotation = Quaternion.AroundAxis(m_RotationAxis, m_HiddenRotation * Maths.Clamp01(share));

    private IEnumerator<Wait> FlipUp(float from)
    {
        (m_State, m_Lerp) = (State.FlippingUp, from);
        Lean(1f - m_Lerp);
        // Waits at least one frame, even if the flip was loaded as complete. With a duration of
        // 0.5 and frames of 0.125 seconds, each adds 0.25 and the board is up after four.
        do
        {
            yield return Wait.NextFrame;
            m_Lerp += Maths.Share(Clock.FrameTime, m_PopupDuration);
            Lean(1f - m_Lerp);
        }
        while (m_Lerp < 1f);
        StartRaisedSequence();
    }

    private IEnumerator<Wait> StayUp()
    {
        m_State = State.Raised;
        Lean(0f);
        // The time left is a field, so a load goes on with the rest of it.
        for (; !m_Hit && m_Timer > 0f; m_Timer -= Clock.FrameTime)
            yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        StartResetSequence();
    }

    private IEnumerator<Wait> FlipDown(float from)
    {
        (m_State, m_Lerp) = (State.FlippingDown, from);
        Lean(m_Lerp);
        while (m_Lerp < 1f)
        {
            yield return Wait.NextFrame;
            m_Lerp += Maths.Share(Clock.FrameTime, m_PopupDuration);
            Lean(m_Lerp);
            if (m_Lerp >= 1f && !m_Hit) // in the loop, or a board that is loaded lying would count again
                m_Sequencer?.AddMiss();
        }
        m_Hit = false;
        // For this last frame the board is out of play but not yet hidden.
        yield return Wait.NextFrame;
        m_State = State.Hidden;
    }
}
