namespace Vantrel.Shooter;

/// <summary>A burst of particles that goes back to its pool when its time is up.</summary>
public class ParticleImpactEffect : Component
{
    internal float m_Lifetime = 2f;

    protected override void Validate() => m_Lifetime = Maths.Clamp(m_Lifetime, 0.25f, 100f);

    protected override void OnEnabled() => After(m_Lifetime, Require<PooledObject>().ReturnToPool);
}
