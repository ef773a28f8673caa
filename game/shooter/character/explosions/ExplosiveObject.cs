/*
 * Gives an object health that filtered damage lowers, and sets off a pooled explosion when none is
 * left. The AddDamage overloads all end in the one that takes just a source, which tests the
 * damage, subtracts it and calls OnKilled. That raises the event, launches the explosion and then
 * destroys, disables or keeps the object.
 */
namespace Vantrel.Shooter;

/// <summary>A barrel or crate with a little health of its own, which explodes when that runs out.</summary>
public class ExplosiveObject : Component, IDamageHandler, ITolvSerializableComponent
{
    public enum DestroyAction
    {
        Destroy,
        Disable,
        Nothing,
    }

    private static readonly TolvSerializationKey k_FilterKey = new("filter");
    private static readonly TolvSerializationKey k_HealthKey = new("health");

    internal PooledExplosion? m_Explosion; // a template
    internal Vector3 m_Offset = Vector3.Zero; // must lie inside the collider, or the object shelters its neighbours
    internal float m_ExplosionDamage = 25f;
    internal float m_ExplosionForce = 15f;
    internal DamageType m_TakesDamage = DamageType.Default | DamageType.Explosion;
    internal float m_Health = 1f;
    internal DestroyAction m_DestroyGameobject = DestroyAction.Destroy;
    internal readonly WiredEvent m_OnDestroyed = new();

    /// <summary>
    /// Recorded by Validate and not saved, so damageTaken counts from the health at that moment.
    /// </summary>
    private float m_StartingHealth;
    private DamageTeamFilter m_DamageTeamFilter = DamageTeamFilter.All;

    public float damageTaken => m_StartingHealth - m_Health;

    public DamageFilter inDamageFilter
    {
        get => new(m_TakesDamage, m_DamageTeamFilter);
        set => (m_TakesDamage, m_DamageTeamFilter) = (value.GetDamageType(), value.GetTeamFilter());
    }

    public DamageResult AddDamage(float damage) => AddDamage(damage, null);
    public DamageResult AddDamage(float damage, Hit hit) => AddDamage(damage, null);
    public DamageResult AddDamage(float damage, Hit hit, IDamageSource? source) => AddDamage(damage, source);

    public DamageResult AddDamage(float damage, IDamageSource? source)
    {
        // Spent health blocks further damage, so an object that stays in place after exploding
        // does not explode again on the next hit. NaN must be kept out because it would fail every
        // later comparison with zero.
        if (!float.IsFinite(damage) || !inDamageFilter.CheckDamageCollision(source) || m_Health <= 0f)
            return DamageResult.Ignored;

        // Health may fall below zero: 25 damage on 1 health leaves -24, and damageTaken is then
        // 25.
        m_Health -= damage;
        if (m_Health <= 0f)
            OnKilled(source);
        source.ReportHit(damage, critical: false);
        return DamageResult.Standard;
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_HealthKey, m_Health);
        writer.WriteValue(k_FilterKey, inDamageFilter.value);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Writes the field directly, so loading an object without health does not set off its
        // explosion.
        reader.Read(k_HealthKey, ref m_Health);
        if (reader.TryReadValue(k_FilterKey, out ushort filter))
            inDamageFilter = filter;
    }

    protected virtual void OnKilled(IDamageSource? source)
    {
        m_OnDestroyed.Raise();
        // Passing the source on credits a chain of explosions to whoever began it. When another
        // blast caused this, Explode only queues the new one, and the object may already be
        // destroyed or disabled when it goes off.
        m_Explosion?.TakeFromPool(Transform.Position + Transform.Rotation * m_Offset, Transform.Rotation)
            ?.Explode(m_ExplosionDamage, m_ExplosionForce, source, Transform);

        if (m_DestroyGameobject == DestroyAction.Destroy)
            Object.Destroy();
        else if (m_DestroyGameobject == DestroyAction.Disable)
            Object.Active = false;
    }

    protected override void Validate() => m_StartingHealth = m_Health;
}
