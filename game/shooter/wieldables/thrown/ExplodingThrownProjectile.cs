namespace Vantrel.Shooter;

/// <summary>A thrown thing that ends in an explosion, in the name of whoever threw it.</summary>
public abstract class ExplodingThrownProjectile : ThrownWeaponProjectile
{
    internal PooledExplosion? m_Explosion; // a template
    internal float m_ExplosionDamage = 50f;
    internal float m_MaxForce = 500f;

    protected void Explode()
    {
        // Both kinds of grenade log the same line.
        if (m_Explosion == null)
            Log.Error("Explosion prototype not set for GrenadeThrownProjectile object.");

        m_Explosion?.TakeFromPool(Transform.Position, Quaternion.Identity)?.Explode(m_ExplosionDamage, m_MaxForce, damageSource);
        Object.PoolOrDestroy();
    }
}
