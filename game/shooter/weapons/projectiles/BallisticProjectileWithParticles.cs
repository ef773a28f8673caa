/*
 * Starts the emitters from the frame update once the distance flown exceeds
 * m_ParticleStartDistance, and stops them at the hit, while the base class keeps the object for
 * its recycle delay.
 */
namespace Vantrel.Shooter;

/// <summary>A falling projectile that trails smoke once it is clear of the muzzle.</summary>
public class BallisticProjectileWithParticles : BallisticProjectile
{
    internal ParticleEmitter?[] m_ParticleSystems = [];
    internal float m_ParticleStartDistance = 2f;

    private bool m_Playing;

    protected override void Launch(Vector3 velocity, float gravity)
    {
        base.Launch(velocity, gravity);
        // Also stops emitters still playing from an earlier flight, unless the distance is 0.
        SetPlaying(m_ParticleStartDistance == 0f);
    }

    protected override void OnHit(Hit hit)
    {
        base.OnHit(hit);
        SetPlaying(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetPlaying(false);
    }

    protected override void OnFrame(float dt)
    {
        base.OnFrame(dt);
        // The distance stays above the limit after a hit, so without the m_Release check the smoke
        // would start again.
        if (!m_Playing && !m_Release && distanceTravelled > m_ParticleStartDistance)
            SetPlaying(true);
    }

    private void SetPlaying(bool playing)
    {
        m_Playing = playing;
        foreach (var emitter in m_ParticleSystems)
        {
            if (playing)
                emitter?.Play();
            else
                emitter?.Stop();
        }
    }
}
