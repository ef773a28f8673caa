/*
 * Shoots at a fixed spacing of physics steps while the trigger is held, and starts that spacing
 * afresh when it is blocked.
 */
namespace Vantrel.Shooter;

/// <summary>Fires for as long as it is held.</summary>
public class AutomaticTrigger : HeldTrigger
{
    internal int m_ShotSpacing = 5; // physics steps

    private int m_Wait;

    protected override void FixedTriggerUpdate()
    {
        // The countdown comes first, so that the wait also runs off while the trigger is released.
        if (!CountDown(ref m_Wait) || !m_Triggered)
            return;

        // With 5, the next shot falls on the fifth step from here; 0 and 1 both fire in each step.
        m_Wait = m_ShotSpacing;
        Shoot();
    }

    protected override void OnSetBlocked(bool to)
    {
        base.OnSetBlocked(to);
        if (to)
            m_Wait = 0;
    }

    protected override void WriteCounters(ITolvSerializer writer) => writer.WriteValue(k_WaitKey, m_Wait);
    protected override void ReadCounters(ITolvDeserializer reader) => reader.Read(k_WaitKey, ref m_Wait);
}
