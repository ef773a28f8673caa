namespace Vantrel.Shooter;

/// <summary>A door with four sounds, which come from the first sound source on or below it.</summary>
public abstract class AudibleDoor : DoorBase
{
    internal SoundClip? m_AudioOpen;
    internal SoundClip? m_AudioClose;
    internal SoundClip? m_AudioLocked;
    internal SoundClip? m_AudioUnlock; // also for locking

    private SoundSource? m_AudioSource;

    protected override void OnTryOpenLocked() => Play(m_AudioLocked);

    protected override void OnLockedStateChanged(bool locked) => Play(m_AudioUnlock);

    protected override void OnCreated() => m_AudioSource = GetInChildren<SoundSource>();

    protected void Play(SoundClip? clip) => m_AudioSource.OrNone()?.PlayOnce(clip);
}
