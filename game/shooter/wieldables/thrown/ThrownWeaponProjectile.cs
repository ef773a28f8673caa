namespace Vantrel.Shooter;

/// <summary>A pooled body that a thrown weapon sends on its way.</summary>
public abstract class ThrownWeaponProjectile : Component, ITolvSerializableComponent
{
    private const float k_Unseen = 0.45f; // metres from its start, which is right before the eye, to where the hand was
    private const float k_LongestUnseen = 0.1f; // seconds, for one that comes to rest at once

    public PooledObject? pooledObject { get; private set; }

    /// <summary>The weapon that threw it, which may be gone by now.</summary>
    public IDamageSource? damageSource { get; private protected set; }

    protected Body? m_Rigidbody { get; private set; }

    public virtual void Throw(Vector3 velocity, IDamageSource? source)
    {
        damageSource = source;
        m_Rigidbody?.Velocity = velocity;
        m_Rigidbody?.AngularVelocity = Vector3.Zero; // or it would have that of its last flight
        StartRoutine(ComeIntoSight());
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) { }

    protected override void OnCreated() => (pooledObject, m_Rigidbody) = (Get<PooledObject>(), Get<Body>());

    private IEnumerator<Wait> ComeIntoSight()
    {
        var (start, views) = (Transform.Position, GetAllInChildren<MeshView>([]));
        views.ForEach(view => view.Enabled = false);
        var ends = Clock.Time + k_LongestUnseen;
        while (Clock.Time < ends && Vector3.Distance(start, Transform.Position) < k_Unseen)
            yield return Wait.NextFrame;
        views.ForEach(view => view.Enabled = true);
    }
}
