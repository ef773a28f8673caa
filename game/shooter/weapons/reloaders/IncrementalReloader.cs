/*
 * Splits a reload into a start, a number of batches and an end. Reload sets reloadCount and starts
 * either a timer, which OnFrame runs down, or a wait for ManualReloadPartial and
 * ManualReloadComplete. Both ways load through LoadBatch and finish in Complete, which clears the
 * state and raises the event. Disabling the component clears the state without that event.
 */
namespace Vantrel.Shooter;

/// <summary>Loads a few rounds at a time, as into a shotgun. When it is interrupted, those in the hand still go in.</summary>
public class IncrementalReloader : BaseReloaderBehaviour
{
    private static readonly TolvSerializationKey k_ReloadCountKey = new("reloadCount");

    internal bool m_CanInterrupt = true;
    internal int m_RoundsPerIncrement = 1;
    internal bool m_UseExternalTriggers;
    internal float m_ReloadStartDuration = 1f; // up to the first rounds
    internal float m_ReloadIncrementDuration = 1f;
    internal float m_ReloadEndDuration = 1f; // after the last
    internal string m_ReloadAnimTrigger = "Reload";
    internal string m_ReloadAnimCountProp = "ReloadCount";
    internal SoundClip? m_ReloadAudioStart;
    internal SoundClip? m_ReloadAudioIncrement;
    internal SoundClip? m_ReloadAudioEnd;
    internal float m_Volume = 1f;

    private bool m_WaitingOnExternalTrigger;
    private bool m_Interrupted;
    private float m_ReloadTimeout;

    public override bool isReloading => m_WaitingOnExternalTrigger || m_ReloadTimeout > 0f;
    public override bool interruptable => m_CanInterrupt;

    public override FirearmDelayType reloadDelayType =>
        m_UseExternalTriggers ? FirearmDelayType.ExternalTrigger : FirearmDelayType.ElapsedTime;

    /// <summary>The rounds that are still to go in.</summary>
    public int reloadCount
    {
        get;
        // Never below 0, and mirrored on the animator at each change.
        private set
        {
            field = Math.Max(0, value);
            firearm?.animator?.SetInt(m_ReloadAnimCountProp, field);
        }
    }

    public override Waitable Reload()
    {
        if (full || Reserve == 0)
            return m_WaitForReload;

        // Otherwise an interruption left from before would end this reload after its first batch.
        m_Interrupted = false;
        SendReloadStartedEvent();
        // On the timer, even a start duration of 0 leaves a sliver above 0, so that isReloading is
        // true until OnFrame gets its turn.
        if (m_UseExternalTriggers)
            m_WaitingOnExternalTrigger = true;
        else
            m_ReloadTimeout = MathF.Max(m_ReloadStartDuration, float.Epsilon);

        // A count above 0 belongs to a reload already under way; it is kept, and the animation is
        // not triggered again.
        if (reloadCount == 0)
        {
            // Room or reserve, whichever is less: with 5 of 8 in and 2 in reserve, the count is 2.
            reloadCount = Math.Min(magazineSize - currentMagazine, Reserve);
            firearm?.animator?.SetTrigger(m_ReloadAnimTrigger);
        }
        firearm?.PlaySound(m_ReloadAudioStart, m_Volume);
        return m_WaitForReload;
    }

    /// <summary>
    /// Only leaves a mark. LoadBatch still puts its rounds in, then sees the mark and drops the
    /// rest.
    /// </summary>
    public override void Interrupt() => m_Interrupted = true;

    public override void ManualReloadPartial()
    {
        if (m_WaitingOnExternalTrigger)
            LoadBatch();
        else
            Log.Error("Attempting to manually signal weapon partial reload while reloader is not set to use external triggers");
    }

    public override void ManualReloadComplete()
    {
        if (m_WaitingOnExternalTrigger)
            Complete();
        else
            Log.Error("Attempting to manually signal weapon reload completed while reloader is not set to use external triggers");
    }

    public void PlayReloadEndSound() => firearm?.PlaySound(m_ReloadAudioEnd, m_Volume);

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode == SaveMode.Default)
        {
            // A time above 0 makes isReloading true after a load, and OnFrame goes on from there
            // when the timer is in use.
            writer.WriteValue(k_TimeoutKey, m_ReloadTimeout);
            writer.WriteValue(k_ReloadCountKey, reloadCount);
        }
        base.WriteProperties(writer, tsgo, saveMode);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_TimeoutKey, ref m_ReloadTimeout);
        reloadCount = reader.ValueOr(k_ReloadCountKey, reloadCount);
        base.ReadProperties(reader, tsgo);
    }

    protected override void OnFrame(float dt)
    {
        if (m_UseExternalTriggers || m_ReloadTimeout <= 0f)
            return;

        m_ReloadTimeout -= dt;
        // Durations are added to the overshoot, so a long frame loses no time. With 3 rounds to
        // go, increments of 1 second, 0.2 left and a frame of 1.5, the time goes to -1.3, one
        // batch makes it -0.3 and a second 0.7.
        while (m_ReloadTimeout <= 0f && reloadCount > 0)
        {
            LoadBatch();
            // After the last batch the end duration is added instead. If that is not enough to get
            // above 0, the reload completes in this same frame.
            m_ReloadTimeout += reloadCount > 0 ? m_ReloadIncrementDuration : m_ReloadEndDuration;
        }
        if (m_ReloadTimeout <= 0f)
            Complete();
    }

    protected override void OnDisabled() => Clear();

    private void LoadBatch()
    {
        firearm?.PlaySound(m_ReloadAudioIncrement, m_Volume);
        var loaded = LoadRounds(m_RoundsPerIncrement);
        // Drops to 0 when interrupted, when nothing went in or when the reserve is spent, so the
        // loop in OnFrame cannot run on. Otherwise a count of 5 with 2 per batch goes 3, 1, 0.
        reloadCount = m_Interrupted || loaded == 0 || Reserve == 0 ? 0 : reloadCount - loaded;
        // On the timer the timeout is 0 or below here, so an overshoot of 0.1 brings the sound
        // after 0.9 seconds instead of 1. With external triggers it is a full increment.
        if (reloadCount == 0 && m_ReloadAudioEnd != null)
            After(m_ReloadTimeout + m_ReloadIncrementDuration, PlayReloadEndSound);
    }

    private void Complete()
    {
        // Cleared before the event, so that listeners find isReloading false, and a reload that
        // one of them starts is not wiped out.
        Clear();
        SendReloadCompletedEvent();
    }

    private void Clear() => (reloadCount, m_ReloadTimeout, m_WaitingOnExternalTrigger, m_Interrupted) = (0, 0f, false, false);
}
