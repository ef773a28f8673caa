/*
 * Lets an emitter fly the casings and swaps each particle for a pooled body near the end of its
 * life. Eject plays the emitter at once or queues a due time. OnStep advances the clock, recounts
 * the living particles, replaces the ageing ones and then releases at most one queued ejection.
 */
namespace Vantrel.Shooter;

/// <summary>Throws casings as particles, and turns each into a pooled body shortly before it would vanish.</summary>
public class ParticleToRigibodyShellEject : DelayedEjector
{
    internal ParticleEmitter m_ParticleSystem = null!; // in local space
    internal PooledObject? m_RigidbodyPrefab;
    internal int m_MaxParticles = 64;
    /// <summary>
    /// Must be longer than a step, or a particle could die between two checks and leave no body.
    /// </summary>
    internal float lifeRemain = 0.2f; // seconds

    private readonly Queue<float> m_Pending = [];
    private int m_ParticleCount;
    private float m_CurrentTime;

    public override bool isModuleValid => m_ParticleSystem != null && m_RigidbodyPrefab != null;

    public override void Eject()
    {
        if (Delay > 0f)
            m_Pending.Enqueue(m_CurrentTime + Delay);
        else
            OnEject();
    }

    protected virtual void OnEject()
    {
        if (m_ParticleCount >= m_MaxParticles)
            return;

        m_ParticleSystem.Play();
        // Counted at once, because the recount comes only with the next step and the limit must
        // hold until then.
        m_ParticleCount++;
    }

    protected override void OnStep(float dt)
    {
        m_CurrentTime += dt;
        m_ParticleCount = 0;
        foreach (ref var particle in m_ParticleSystem.Particles)
        {
            if (particle.LifeLeft >= lifeRemain)
                m_ParticleCount++;
            else if (particle.LifeLeft > 0f)
                Replace(ref particle);
        }

        if (m_Pending.TryPeek(out var due) && due < m_CurrentTime)
        {
            m_Pending.Dequeue();
            OnEject();
        }
    }

    private void Replace(ref Particle particle)
    {
        // A negative life fails both tests in OnStep, so the particle is neither counted nor
        // replaced again.
        particle.LifeLeft = -1f;
        var space = m_ParticleSystem.Transform;
        var rotation = space.Rotation * Quaternion.FromAngles(particle.Angles);
        var body =
            PoolManager.GetPooledObject<Body>(m_RigidbodyPrefab, space.PointToWorld(particle.Position), rotation, space.Scale);
        // The speed grows with the mean of the three scales: 1, 2 and 3 double it.
        body?.Velocity = space.Rotation * particle.Velocity * Vector3.Sum(space.Scale) / 3f;
        body?.AngularVelocity = particle.Spin * Maths.DegreesToRadians;
    }
}
