/*
 * Times a full-magazine reload for the reloaders derived from it. They call Begin, which, by the
 * delay type, starts a countdown, waits for ManualReloadComplete or fills at once. OnFrame runs
 * the countdown, and each way of finishing ends in Fill, which loads the rounds and clears the
 * wait. The wait lives in two fields, from which isReloading is derived; disabling clears both, so
 * a pending reload is dropped.
 */
namespace Vantrel.Shooter;

/// <summary>Fills the whole magazine at the end of a reload. A reload that is cut off loads nothing.</summary>
public abstract class MagazineReloader : BaseReloaderBehaviour
{
    internal FirearmDelayType m_ReloadDelayType = FirearmDelayType.ElapsedTime;
    internal float m_ReloadDuration = 2f;
    internal string m_ReloadAnimTrigger = "Reload";
    internal SoundClip? m_ReloadAudio;
    internal float m_Volume = 1f;

    private bool m_WaitingOnExternalTrigger;
    private float m_ReloadTimeout;

    public override bool isReloading => m_WaitingOnExternalTrigger || m_ReloadTimeout > 0f;
    public override FirearmDelayType reloadDelayType => m_ReloadDelayType;

    public override void ManualReloadComplete()
    {
        if (m_ReloadDelayType != FirearmDelayType.ExternalTrigger)
            Log.Error("Attempting to manually signal weapon reloaded when delay type is not set to custom");
        else if (!m_WaitingOnExternalTrigger)
            Log.Error("Attempting to manually signal weapon reloaded, not expected");
        else
            Fill();
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (saveMode == SaveMode.Default)
            writer.WriteValue(k_TimeoutKey, m_ReloadTimeout);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // A restored timeout above 0 makes isReloading true at once, and OnFrame goes on counting
        // from it.
        reader.Read(k_TimeoutKey, ref m_ReloadTimeout);
        base.ReadProperties(reader, tsgo);
    }

    /// <summary>Begins a reload unless one is under way. The sound plays either way.</summary>
    protected void Begin(float duration, SoundClip? sound)
    {
        if (!isReloading)
        {
            SendReloadStartedEvent();
            m_WaitingOnExternalTrigger = m_ReloadDelayType == FirearmDelayType.ExternalTrigger;
            // A duration of 0 leaves isReloading false, so the reload fills at once and skips the
            // animation.
            m_ReloadTimeout = m_ReloadDelayType == FirearmDelayType.ElapsedTime ? duration : 0f;
            if (isReloading)
                firearm?.animator?.SetTrigger(m_ReloadAnimTrigger);
            else
                Fill();
        }
        firearm?.PlaySound(sound, m_Volume);
    }

    protected override void OnFrame(float dt)
    {
        // With 0.05 s left and frames of 0.02 s, the timeout goes to 0.03, then 0.01, and the
        // third frame fills.
        if (m_ReloadTimeout > dt)
            m_ReloadTimeout -= dt;
        else if (m_ReloadTimeout > 0f)
            Fill();
    }

    protected override void OnDisabled() => (m_WaitingOnExternalTrigger, m_ReloadTimeout) = (false, 0f);

    private void Fill()
    {
        // The wait is cleared last, so isReloading is still true during the next two calls.
        LoadRounds(magazineSize);
        SendReloadCompletedEvent();
        (m_WaitingOnExternalTrigger, m_ReloadTimeout) = (false, 0f);
    }
}
