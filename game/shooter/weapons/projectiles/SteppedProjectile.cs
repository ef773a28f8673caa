namespace Vantrel.Shooter;

/// <summary>
/// What falling and guided projectiles share: one ray over the way of each physics step, a glide between the steps, the hit
/// and the way back to the pool.
/// </summary>
public abstract class SteppedProjectile : Component, IProjectile, ITolvSerializableComponent
{
    private protected static readonly TolvSerializationKey k_ReleaseKey = new("release");

    private const float k_MaxDistance = 10000f;

    private static readonly TolvSerializationKey k_LayersKey = new("layers");
    private static readonly TolvSerializationKey k_DistanceKey = new("distance");
    private static readonly TolvSerializationKey k_PositionKey = new("position");
    private static readonly TolvSerializationKey k_DamageSourceKey = new("damageSource");

    internal bool m_ForgetIgnoreRoot; // once it has come into sight
    internal bool m_QueryTriggerColliders;
    internal bool m_Instant = true; // its first step is taken as it is fired

    private IAmmoEffect? m_AmmoEffect;
    private IDamageSource? m_DamageSource;
    private Transform? m_IgnoreRoot;
    private PhysicsFilter m_Layers;
    private bool m_PassedMinimum;
    private Vector3 m_LerpFromPosition;
    private Vector3 m_LerpToPosition;
    private float m_FiredInStep = -1f;
    private int m_Flights;

    public event Action? onTeleported;
    public event Action? onHit;

    public SceneObject gameObject => Object;
    public float distanceTravelled { get; private set; }
    public MeshView? meshRenderer { get; set; }

    /// <summary>The metres that it flies unseen.</summary>
    protected abstract float HiddenDistance { get; }

    /// <summary>Where its last step ended. It is drawn on the way there.</summary>
    protected Vector3 Reached => m_LerpToPosition;

    public virtual void Fire(Vector3 position, Vector3 velocity, float gravity, IAmmoEffect? effect, Transform? ignoreRoot,
        PhysicsFilter layers, IDamageSource? damageSource = null, bool wait1 = false)
    {
        (m_AmmoEffect, m_DamageSource, m_IgnoreRoot, m_Layers) = (effect, damageSource, ignoreRoot, layers);
        (distanceTravelled, m_PassedMinimum, Enabled) = (0f, false, true);
        m_FiredInStep = Clock.InStep ? Clock.Time : -1f;
        m_Flights++;
        PutAt(position);
        meshRenderer?.Enabled = HiddenDistance <= 0f;
        Launch(velocity, gravity);
        if (m_Instant && !wait1)
            Step(Clock.StepTime);
    }

    public void Teleport(Vector3 position, Quaternion rotation, bool relativeRotation = true)
    {
        TurnCourse(position, rotation, relativeRotation);
        PutAt(position);
        Transform.Rotation = relativeRotation ? Transform.Rotation * rotation : rotation;
        onTeleported?.Invoke();
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_LayersKey, (int)m_Layers);
        writer.WriteValue(k_DistanceKey, distanceTravelled);
        writer.WriteValue(k_PositionKey, m_LerpToPosition);
        SavedAmmoEffect.Write(writer, m_AmmoEffect, tsgo);
        writer.WriteComponentReference(k_DamageSourceKey, m_DamageSource, tsgo);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        m_Layers = reader.ValueOr(k_LayersKey, (int)m_Layers);
        distanceTravelled = Maths.Clamp(reader.ValueOr(k_DistanceKey, distanceTravelled), 0f, k_MaxDistance);
        PutAt(reader.ValueOr(k_PositionKey, Transform.Position));
        m_AmmoEffect = SavedAmmoEffect.Read(reader, tsgo);
        reader.TryReadComponentReference(k_DamageSourceKey, out m_DamageSource, tsgo);
    }

    /// <summary>Forgets the last flight and takes on the new one's course. It is at its start by now.</summary>
    protected abstract void Launch(Vector3 velocity, float gravity);

    /// <summary>One physics step, in flight or after it.</summary>
    protected abstract void Step(float dt);

    /// <summary>Before a teleport moves and turns the object.</summary>
    protected abstract void TurnCourse(Vector3 position, Quaternion rotation, bool relativeRotation);

    /// <summary>After the ammunition's effect. It lies on the hit point.</summary>
    protected abstract void OnHit(Hit hit);

    protected virtual void OnCameIntoSight() { }

    /// <summary>
    /// Flies for one step. False when that made it another flight: a pool that has run dry hands out its oldest projectile,
    /// which may be this one, for the ricochet of its own hit.
    /// </summary>
    protected bool Advance(Vector3 velocity, float dt)
    {
        ComeIntoSightWhenDue();
        var (way, flight) = (velocity * dt, m_Flights);
        m_LerpFromPosition = m_LerpToPosition;
        if (!PhysicsExtensions.RaycastNonAllocSingle(new Ray(m_LerpFromPosition, way.Normalized), out var hit, way.Length(),
            m_Layers, m_IgnoreRoot, m_QueryTriggerColliders ? TriggerMode.Always : TriggerMode.Never))
        {
            m_LerpToPosition += way;
            distanceTravelled += way.Length();
            if (distanceTravelled > k_MaxDistance)
                ReleaseProjectile();
            return true;
        }

        PutAt(hit.Point);
        distanceTravelled += hit.Distance;
        m_AmmoEffect?.Hit(hit, Transform.Forward, distanceTravelled, velocity.Length(), m_DamageSource);
        if (flight != m_Flights)
            return false;

        OnHit(hit);
        onHit?.Invoke();
        return true;
    }

    /// <summary>A step of lying unseen after a hit, while its smoke fades.</summary>
    protected void Rest(ref float secondsLeft, float dt)
    {
        meshRenderer?.Enabled = false;
        CountDownToPool(ref secondsLeft, dt);
    }

    protected void CountDownToPool(ref float secondsLeft, float dt)
    {
        secondsLeft -= dt;
        if (secondsLeft <= 0f)
            ReleaseProjectile();
    }

    protected void ReleaseProjectile() => Object.PoolOrDestroy();

    protected override void OnCreated()
    {
        meshRenderer = GetInChildren<MeshView>();
        meshRenderer?.Enabled = HiddenDistance <= 0f;
    }

    // One that was in use until a moment ago still has its turn in the step in which it is fired again.
    protected sealed override void OnStep(float dt)
    {
        if (m_FiredInStep != Clock.Time)
            Step(dt);
    }

    protected override void OnFrame(float dt) =>
        Transform.Position = Vector3.Lerp(m_LerpFromPosition, m_LerpToPosition, Clock.StepFraction);

    private void PutAt(Vector3 position) => Transform.Position = m_LerpFromPosition = m_LerpToPosition = position;

    private void ComeIntoSightWhenDue()
    {
        if (m_PassedMinimum || distanceTravelled <= HiddenDistance)
            return;

        m_PassedMinimum = true;
        if (m_ForgetIgnoreRoot)
            m_IgnoreRoot = null;
        meshRenderer?.Enabled = true;
        OnCameIntoSight();
    }
}
