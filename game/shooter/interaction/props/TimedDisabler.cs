/*
 * Counts the seconds since the object was switched on and then switches it off or destroys it.
 * OnEnabled starts from zero, while loading replaces that count with one that starts from the
 * saved time. CountFrom stops the running routine first, so two countdowns never advance the same
 * timer.
 */
namespace Vantrel.Shooter;

/// <summary>Switches its object off, or destroys it, some seconds after it was switched on.</summary>
public sealed class TimedDisabler : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    internal float m_Timeout = 5f;
    internal TimeoutAction m_Action;

    private float m_Timer;
    private Routine? m_Countdown;

    public enum TimeoutAction
    {
        Disable,
        Destroy,
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // Once the countdown is over there is no time worth restoring, so nothing is written.
        if (m_Countdown is { IsDone: false })
            writer.WriteValue(k_TimerKey, m_Timer);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // The saved value is time already spent: with 3 saved and a timeout of 5, two seconds
        // remain.
        if (Object.IsActiveInScene && reader.TryReadValue(k_TimerKey, out float saved))
            CountFrom(saved);
    }

    protected override void OnEnabled() => CountFrom(0f);

    private void CountFrom(float start)
    {
        StopRoutines();
        m_Timer = start;
        m_Countdown = StartRoutine(Countdown());
    }

    private IEnumerator<Wait> Countdown()
    {
        // A timeout of zero or less, or a saved time past it, skips the loop and goes straight to
        // the action.
        for (; m_Timer < m_Timeout; m_Timer += Clock.FrameTime)
            yield return Wait.NextFrame;
        if (m_Action == TimeoutAction.Destroy)
            Object.Destroy();
        else
            Object.Active = false;
    }
}
