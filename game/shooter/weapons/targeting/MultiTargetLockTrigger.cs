/*
 * Queues up targets while the trigger is held and spends the queue as a burst when it is let go.
 * FixedTriggerUpdate drives both halves one physics step at a time: Gather adds locks while
 * m_Triggered is set, and FireNext uses them up while m_Shooting is set, which takes precedence. A
 * shared cooldown holds up both. The base class hands NextTarget, the oldest lock, to each missile
 * that registers.
 */
namespace Vantrel.Shooter;

/// <summary>Gathers locks, one target after the other. Let go, it fires a shot at each.</summary>
public class MultiTargetLockTrigger() : LockOnTrigger(coneAngle: 75f)
{
    internal bool m_DelayFirst;
    internal int m_MaxQueueSize = 6;
    internal string m_TriggerHoldAnimKey = "";
    internal string m_QueueCountAnimKey = "";

    // The physics steps that pass idle between two events.
    internal int m_LockSpacing = 50;
    internal int m_LockRetrySpacing = 25;
    internal int m_BurstSpacing = 5;
    internal int m_RepeatDelay = 25;

    private readonly List<Collider> m_CurrentLocks = new(8);
    private bool m_Triggered;
    private bool m_Shooting;
    private int m_Cooldown;
    private int m_QueueTicker;

    public event Action<int>? onQueueCountChanged;

    public override bool pressed => m_Triggered;
    public override bool cancelOnReload => currentQueueCount > 0;
    public int currentQueueCount => m_CurrentLocks.Count;

    protected override Collider? NextTarget => currentQueueCount > 0 ? m_CurrentLocks[0] : null;

    public override void Press()
    {
        base.Press();
        Hold(true);
        m_QueueTicker = m_DelayFirst ? m_LockSpacing : 0;
    }

    public override void Release()
    {
        base.Release();
        Hold(false);
        // A cooldown of 0 lets the first shot leave on the next update. A burst that is already
        // running is not restarted.
        if (!m_Shooting && currentQueueCount > 0)
            (m_Shooting, m_Cooldown) = (true, 0);
    }

    public override void Cancel()
    {
        // A burst that has begun keeps its locks and runs on.
        m_Triggered = false;
        if (!m_Shooting)
            ClearLocks();
    }

    protected override void FixedTriggerUpdate()
    {
        // Destroyed targets go without a broken-lock event, only with a new count. If a burst
        // loses its last one this way, FireNext still shoots once, without a target.
        if (m_CurrentLocks.RemoveAll(static target => target.IsDestroyed) > 0)
            SendCount();
        if (m_Cooldown > 0)
            m_Cooldown--;
        else if (m_Shooting)
            FireNext();
        else if (m_Triggered)
            Gather();
    }

    protected override void OnSetBlocked(bool to)
    {
        base.OnSetBlocked(to);
        if (to && !m_Shooting)
            ClearLocks();
    }

    protected override void OnDisabled()
    {
        (m_Shooting, m_Cooldown) = (false, 0);
        // Cancel spares the locks of a running burst, so m_Shooting has to be off before this
        // call.
        Cancel();
    }

    private void Hold(bool held)
    {
        m_Triggered = held;
        firearm?.animator?.SetBool(m_TriggerHoldAnimKey, held);
    }

    private void FireNext()
    {
        // The shot comes before the removal, because a missile that registers is given the first
        // lock in the list.
        Shoot();
        if (NextTarget is { } target)
        {
            SendLockBroken(target);
            m_CurrentLocks.RemoveAt(0);
            SendCount();
        }

        m_Shooting = currentQueueCount > 0;
        // With three locks and the default spacings, shots leave on steps 1, 7 and 13, and
        // gathering can resume on step 39.
        m_Cooldown = m_Shooting ? m_BurstSpacing : m_RepeatDelay;
    }

    private void Gather()
    {
        // The magazine caps the queue as well: a limit of 6 with 4 rounds left allows 4 locks. The
        // ticker runs only while there is room, and a value of 50 lets 50 steps pass before the
        // next try.
        var reloader = firearm?.reloader;
        if (reloader is { empty: true })
        {
            Shoot(); // which the firearm answers with a reload or a click
            // Ends the gathering until the next press, or the empty shot would be repeated on
            // every step.
            m_Triggered = false;
        }
        else if (currentQueueCount < Math.Min(m_MaxQueueSize, reloader?.currentMagazine ?? int.MaxValue) && m_QueueTicker-- <= 0)
        {
            m_QueueTicker = TakeLock() ? m_LockSpacing : m_LockRetrySpacing;
        }
    }

    private bool TakeLock()
    {
        if (FindBestTarget(except: m_CurrentLocks) is not { } target)
            return false;

        m_CurrentLocks.Add(target);
        SendLock(target, partial: false);
        SendCount();
        return true;
    }

    private void ClearLocks()
    {
        if (currentQueueCount == 0)
            return;

        m_CurrentLocks.ForEach(SendLockBroken);
        m_CurrentLocks.Clear();
        SendCount();
    }

    private void SendCount()
    {
        onQueueCountChanged?.Invoke(currentQueueCount);
        firearm?.animator?.SetInt(m_QueueCountAnimKey, currentQueueCount);
    }
}
