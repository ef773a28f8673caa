/*
 * Turns the events of the target locks below a firearm into sounds: a looping tone while a lock
 * builds, then one tone when it completes or breaks.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>Lets the player hear the locks of the firearm above it: building, complete, and lost before they were.</summary>
internal sealed class LockTones : Component
{
    private readonly SoundClip m_Locked = MissionSounds.Clip("lock-on"), m_Lost = MissionSounds.Clip("lock-on-lost");

    private SoundSource m_Source = null!;
    private bool m_IsSeeking;

    protected override void OnCreated()
    {
        m_Source = Require<SoundSource>();
        (m_Source.Clip, m_Source.Loop) = (MissionSounds.Clip("lock-on-seeking"), true);
        foreach (var locks in RequireInParents<ModularFirearm>().GetAllInChildren<ITargetLock>([]))
        {
            // A partial lock starts the loop; a full one plays its tone at once.
            locks.onTargetLock += (_, partial) => Sound(seeking: partial, partial ? null : m_Locked);
            locks.onTargetLockStrengthChanged += OnStrengthChanged;
            locks.onTargetLockBroken += OnBroken;
        }
    }

    private void OnStrengthChanged(Collider? target, float strength)
    {
        if (strength == 1f)
            Sound(seeking: false, m_Locked);
    }

    private void OnBroken(Collider target)
    {
        // After a complete lock the flag is already false, so losing the target then makes no
        // sound.
        if (m_IsSeeking)
            Sound(seeking: false, m_Lost);
    }

    private void Sound(bool seeking, SoundClip? tone)
    {
        // The flag still holds the state before this call, so it may change just after the test.
        if (seeking)
            m_Source.Play();
        else if (m_IsSeeking)
            m_Source.Stop();
        m_IsSeeking = seeking;
        m_Source.PlayOnce(tone);
    }
}
