/*
 * Collects shots one by one while the trigger is held and fires them as a burst after the release.
 * FixedTriggerUpdate does one thing per step: it waits out m_Cooldown, fires the next shot or
 * gathers one, in that order. A burst under way therefore goes on even if the trigger is pressed
 * again.
 */
namespace Vantrel.Shooter;

/// <summary>Gathers shots while it is held and fires them all when it is let go. It must be pressed only once.</summary>
public class QueuedTrigger : HeldTrigger
{
    internal int m_MaxQueueSize = 6;
    internal bool m_DelayFirst;
    internal string m_QueueCountAnimKey = "";

    // The physics steps that pass idle between two events.
    internal int m_QueueSpacing = 25;
    internal int m_BurstSpacing = 5;
    internal int m_RepeatDelay = 25;

    private bool m_Shooting;
    private int m_Cooldown;
    private int m_QueueTicker;

    public event Action<int>? onQueueCountChanged;

    public int currentQueueCount
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            onQueueCountChanged?.Invoke(value);
            firearm?.animator?.SetInt(m_QueueCountAnimKey, value);
        }
    }

    public override void Press()
    {
        base.Press();
        // With m_DelayFirst, 25 idle steps pass and the next one gathers. A repeated press would
        // set this back and upset the spacing.
        m_QueueTicker = m_DelayFirst ? m_QueueSpacing : 0;
    }

    public override void Release()
    {
        base.Release();
        if (!m_Shooting && currentQueueCount > 0)
            (m_Shooting, m_Cooldown) = (true, 0);
    }

    protected override void FixedTriggerUpdate()
    {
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
        // A burst under way keeps its queue, and goes on when the block ends.
        if (to && !m_Shooting)
            (m_Triggered, m_QueueTicker, currentQueueCount) = (false, 0, 0);
    }

    private void FireNext()
    {
        Shoot();
        m_Shooting = --currentQueueCount > 0;
        // A spacing of 5 leaves five idle steps, so the shots come six steps apart.
        m_Cooldown = m_Shooting ? m_BurstSpacing : m_RepeatDelay;
    }

    private void Gather()
    {
        // The queue stops at what the magazine holds: with 4 rounds and a maximum of 6 it stops at
        // 4. Without a reloader just the maximum counts.
        var reloader = firearm?.reloader;
        if (reloader is { empty: true })
        {
            Shoot(); // which the firearm answers with a reload or a click
            // Otherwise holding on would call Shoot again in the next step.
            m_Triggered = false;
        }
        else if (currentQueueCount < Math.Min(m_MaxQueueSize, reloader?.currentMagazine ?? int.MaxValue) && m_QueueTicker-- <= 0)
        {
            currentQueueCount++;
            m_QueueTicker = m_QueueSpacing;
        }
    }
}
