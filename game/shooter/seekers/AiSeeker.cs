namespace Vantrel.Shooter;

/// <summary>A machine that stands still and keeps watch. Each alert level has a routine, which decides on the next.</summary>
public abstract class AiSeeker : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_StateKey = new("state");

    private State m_State;
    private Routine? m_CurrentStateCoroutine;

    public delegate void StateChangeDelegate(State from, State to);

    /// <summary>Raised when the new state's routine has begun. Nobody is told of the first state, or of a loaded one.</summary>
    public event StateChangeDelegate? onStateChanged;

    public enum State
    {
        Idle,
        Suspicious,
        Engaged,
        Hunting,
        Dead,
    }

    /// <summary>A seeker that is not running only stores it.</summary>
    public State state
    {
        get => m_State;
        set
        {
            if (value == m_State)
                return;
            var from = m_State;
            m_State = value;
            if (!IsRunning)
                return;
            RestartRoutine();
            OnStateChanged(from, value);
        }
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_StateKey, m_State);

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (!reader.TryReadValue(k_StateKey, out State saved))
            return;
        m_State = Enum.IsDefined(saved) ? saved : State.Dead;
        if (IsRunning)
            RestartRoutine();
    }

    protected abstract IEnumerator<Wait> IdleCoroutine();
    protected abstract IEnumerator<Wait> SuspiciousCoroutine();
    protected abstract IEnumerator<Wait> EngagedCoroutine();
    protected abstract IEnumerator<Wait> HuntingCoroutine();
    protected abstract IEnumerator<Wait> DeadCoroutine();

    protected virtual void OnStateChanged(State from, State to) => onStateChanged?.Invoke(from, to);

    protected Routine? EnterState(State entered) => StartRoutine(entered switch
    {
        State.Idle => IdleCoroutine(),
        State.Suspicious => SuspiciousCoroutine(),
        State.Engaged => EngagedCoroutine(),
        State.Hunting => HuntingCoroutine(),
        _ => DeadCoroutine(),
    });

    // While it was switched off, its routine has ended or has fallen behind the state.
    protected override void OnEnabled()
    {
        if (m_CurrentStateCoroutine != null)
            RestartRoutine();
    }

    protected override void OnFirstFrame() => m_CurrentStateCoroutine ??= EnterState(m_State); // a load has begun one already

    private void RestartRoutine()
    {
        m_CurrentStateCoroutine?.Stop();
        m_CurrentStateCoroutine = EnterState(m_State);
    }
}
