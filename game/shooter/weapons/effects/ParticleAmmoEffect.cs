namespace Vantrel.Shooter;

/// <summary>A round that bursts into particles of its own in place of leaving a hole.</summary>
public class ParticleAmmoEffect : BaseAmmoEffect
{
    internal ParticleImpactEffect? m_ImpactEffect; // a template
    internal float m_Damage = 25f;
    internal float m_ImpactForce = 15f;

    public override bool isModuleValid => m_ImpactEffect != null;

    public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
    {
        Damage(hit, m_Damage, damageSource);
        Push(hit, rayDirection, m_ImpactForce);
        PoolManager.GetPooledObject<PooledObject>(m_ImpactEffect?.Require<PooledObject>(), hit.Point,
            Quaternion.Looking(hit.Normal));
    }
}
