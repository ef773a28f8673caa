/*
 * Fires a latched press in the next step in which both counters have run out. Shooting sets them
 * to the cooldown and the repeat delay, and drops the latch unless the delay allows repeats.
 */
namespace Vantrel.Shooter;

/// <summary>One shot for each press, or with a repeat delay one after the other while it is held.</summary>
public class SemiAutoTrigger : LatchedTrigger
{
    // In physics steps.
    internal int m_Cooldown;
    internal int m_RepeatDelay;

    private int m_Wait;
    private int m_Repeat;

    public override void Press()
    {
        base.Press();
        // Without a repeat delay, a press during the cooldown is dropped rather than saved up.
        m_Triggered |= m_Wait == 0 || m_RepeatDelay > 0;
    }

    public override void Release()
    {
        base.Release();
        (m_Repeat, m_Triggered) = (0, false);
    }

    protected override void FixedTriggerUpdate()
    {
        // The single & makes both counters run in the same step. With a cooldown of 10 and a delay
        // of 30, held shots come 30 steps apart; && would make it 39.
        var isDue = CountDown(ref m_Wait) & CountDown(ref m_Repeat);
        if (!isDue || !m_Triggered)
            return;

        Shoot();
        (m_Wait, m_Repeat) = (m_Cooldown, m_RepeatDelay);
        m_Triggered &= m_RepeatDelay != 0;
    }

    protected override void OnSetBlocked(bool to)
    {
        base.OnSetBlocked(to);
        if (to)
            m_Wait = m_Repeat = 0;
    }

    protected override void WriteCounters(ITolvSerializer writer)
    {
        writer.WriteValue(k_WaitKey, m_Wait);
        writer.WriteValue(k_RepeatKey, m_Repeat);
    }

    protected override void ReadCounters(ITolvDeserializer reader)
    {
        reader.Read(k_WaitKey, ref m_Wait);
        reader.Read(k_RepeatKey, ref m_Repeat);
    }
}
