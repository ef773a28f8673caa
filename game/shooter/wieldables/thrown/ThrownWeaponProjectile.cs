namespace Vantrel.Shooter;

/// <summary>A pooled body that a thrown weapon sends on its way.</summary>
public abstract class ThrownWeaponProjectile : Component, ITolvSerializableComponent
{
    public PooledObject? pooledObject { get; private set; }

    /// <summary>The weapon that threw it, which may be gone by now.</summary>
    public IDamageSource? damageSource { get; private protected set; }

    protected Body? m_Rigidbody { get; private set; }

    public virtual void Throw(Vector3 velocity, IDamageSource? source)
    {
        damageSource = source;
        m_Rigidbody?.Velocity = velocity;
        m_Rigidbody?.AngularVelocity = Vector3.Zero; // or it would have that of its last flight
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) { }

    protected override void OnCreated() => (pooledObject, m_Rigidbody) = (Get<PooledObject>(), Get<Body>());
}
