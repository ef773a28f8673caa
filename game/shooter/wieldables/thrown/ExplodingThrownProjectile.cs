namespace Vantrel.Shooter;

/// <summary>A thrown thing that ends in an explosion, in the name of whoever threw it.</summary>
public abstract class ExplodingThrownProjectile : ThrownWeaponProjectile
{
    private static readonly TolvSerializationKey k_ThrowerKey = new("thrower");

    internal PooledExplosion? m_Explosion; // a template
    internal float m_ExplosionDamage = 50f;
    internal float m_MaxForce = 500f;

    // The last grenade has taken its weapon with it, so the one behind the weapon is saved.
    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if ((damageSource?.controller as Component).OrNone() is { } thrower
            && thrower.Get<TolvSerializedGameObject>() is { willBeSerialized: true })
            writer.WriteComponentReference(k_ThrowerKey, thrower, tsgo);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadComponentReference(k_ThrowerKey, out IController? thrower, tsgo))
            damageSource = new LoadedSource(thrower, Transform);
    }

    protected void Explode()
    {
        // Both kinds of grenade log the same line.
        if (m_Explosion == null)
            Log.Error("Explosion prototype not set for GrenadeThrownProjectile object.");

        m_Explosion?.TakeFromPool(Transform.Position, Quaternion.Identity)?.Explode(m_ExplosionDamage, m_MaxForce, damageSource);
        Object.PoolOrDestroy();
    }

    private sealed record LoadedSource(IController controller, Transform damageSourceTransform) : IDamageSource
    {
        public DamageFilter outDamageFilter { get; set; } = DamageFilter.AllDamageAllTeams;
        public string description => damageSourceTransform.Object.Name;
    }
}
