namespace Vantrel.Shooter;

/// <summary>A press fires a few shots in a row, and holding it repeats them.</summary>
public class BurstFireTrigger : HeldTrigger
{
    private static readonly TolvSerializationKey k_ShotsKey = new("shots");

    internal int m_BurstSize = 3;
    internal bool m_RepeatOnTriggerHold;
    internal bool m_CancelOnRelease;

    // In physics steps.
    internal int m_BurstSpacing = 5;
    internal int m_MinRepeatDelay = 8;
    internal int m_HoldRepeatDelay = 50;

    private int m_Wait;
    private int m_Repeat;
    private int m_Shots; // left of the burst

    public override void Press()
    {
        // A new press may come soon after a burst. A held one, or one during a reload, must last until the gun is ready.
        if (m_Shots == 0 && !blocked && (!m_Triggered || m_Wait <= 1))
            m_Shots = m_BurstSize;
        base.Press();
    }

    public override void Release()
    {
        base.Release();
        m_Repeat = 0;
        if (m_CancelOnRelease)
            m_Shots = 0;
    }

    protected override void FixedTriggerUpdate()
    {
        if (CountDown(ref m_Wait) && m_Shots > 0)
        {
            m_Shots = Math.Min(m_Shots - 1, m_BurstSize);
            m_Wait = m_Shots > 0 ? m_BurstSpacing : m_MinRepeatDelay;
            if (m_Shots == 0 && m_Triggered && m_RepeatOnTriggerHold)
                m_Repeat = m_HoldRepeatDelay;
            Shoot();
        }
        else if (m_Repeat > 0 && CountDown(ref m_Repeat))
        {
            m_Shots = m_BurstSize;
        }
    }

    protected override void OnDisabled() => m_Shots = 0;

    protected override void OnSetBlocked(bool to)
    {
        base.OnSetBlocked(to);
        if (to)
            (m_Triggered, m_Shots, m_Wait, m_Repeat) = (false, 0, 0, 0);
    }

    protected override void WriteCounters(ITolvSerializer writer)
    {
        writer.WriteValue(k_WaitKey, m_Wait);
        writer.WriteValue(k_RepeatKey, m_Repeat);
        writer.WriteValue(k_ShotsKey, m_Shots);
    }

    protected override void ReadCounters(ITolvDeserializer reader)
    {
        reader.Read(k_WaitKey, ref m_Wait);
        reader.Read(k_RepeatKey, ref m_Repeat);
        reader.Read(k_ShotsKey, ref m_Shots);
    }
}
