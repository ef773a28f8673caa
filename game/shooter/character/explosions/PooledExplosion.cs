namespace Vantrel.Shooter;

/// <summary>
/// A blast from a pool. It damages and pushes what it can see, less and less towards its radius, and shakes the
/// cameras nearby. The damage is credited to whoever set it off.
/// </summary>
public class PooledExplosion : Component, IDamageSource, ITolvSerializableComponent
{
    private const int k_MaxHits = 128;
    private const float k_CoreRadius = 0.001f;
    private const float k_Lift = 0.25f;

    private static readonly TolvSerializationKey k_FilterKey = new("outFilter");
    private static readonly TolvSerializationKey k_TimerKey = new("timer");

    // Shared by all explosions, which is why they go off one after the other.
    private static readonly Queue<Blast> s_Waiting = [];
    private static readonly Collider[] s_HitColliders = new Collider[k_MaxHits];
    private static readonly Collider[] s_CollidersAtCenter = new Collider[k_MaxHits];
    private static readonly List<IDamageHandler> s_DamageHandlers = new(8);
    private static readonly OrderedDictionary<IDamageHandler, float> s_DetectedDamageHandlers = new(32); // with their falloffs
    private static readonly List<ImpactHandlerInfo> s_DetectedImpactHandlers = new(32);
    private static int s_CountAtCenter;

    internal PhysicsFilter m_CollisionLayers = PhysicsFilter.Masks.BulletBlockers;
    internal bool m_QueryTriggerColliders;
    internal float m_Lifetime = 2f; // seconds until the object goes back to its pool
    internal string m_PrintableName = "Explosion";
    internal DamageType m_DamageType = DamageType.Explosion;
    internal float m_Radius = 1f;
    internal float m_ShakeStrength = 0.5f;
    internal float m_ShakeInnerRadius = 10f;
    internal float m_ShakeFalloffDistance = 10f;
    internal float m_ShakeDuration = 0.75f;

    private float m_Timer;

    public DamageType damageType { get => m_DamageType; set => m_DamageType = value; }
    public float radius { get => m_Radius; set => m_Radius = value; }
    public float maxDamage { get; set; }
    public float maxForce { get; set; }
    public Vector3 explosionCenter { get; set; }

    public DamageFilter outDamageFilter { get; set; } = DamageFilter.DefaultAllTeams;
    public IController? controller { get; set; }
    public Transform? damageSourceTransform => Transform;
    public string description => m_PrintableName;

    /// <summary>Whether things are sheltered by what stands between them and the centre.</summary>
    protected virtual bool raycastCheck => true;

    private TriggerMode Triggers => m_QueryTriggerColliders ? TriggerMode.Always : TriggerMode.Never;

    /// <summary>Takes a copy of this template from its pool, ready to <see cref="Explode"/>.</summary>
    public PooledExplosion? TakeFromPool(Vector3 position, Quaternion rotation) =>
        PoolManager.GetPooledObject<PooledExplosion>(Require<PooledObject>(), position, rotation);

    /// <summary>
    /// Goes off where it stands and spares everything under <paramref name="ignoreRoot"/>.
    /// Set off by another explosion, it goes off right after that one.
    /// </summary>
    public virtual void Explode(float maxDamage, float maxForce, IDamageSource? source = null, Transform? ignoreRoot = null)
    {
        var filter = new DamageFilter(m_DamageType, source?.outDamageFilter.GetTeamFilter() ?? DamageTeamFilter.All);
        s_Waiting.Enqueue(new Blast(this, Transform.Position, maxDamage, maxForce, filter, source?.controller, ignoreRoot));
        if (s_Waiting.Count > 1)
            return;

        try
        {
            for (; s_Waiting.TryPeek(out var blast); s_Waiting.Dequeue())
                blast.Explosion.GoOff(blast);
        }
        finally
        {
            s_Waiting.Clear();
        }
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_TimerKey, m_Timer);
        writer.WriteValue(k_FilterKey, outDamageFilter.value);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_TimerKey, ref m_Timer);
        if (reader.TryReadValue(k_FilterKey, out ushort filter))
            outDamageFilter = filter;
    }

    /// <summary>Notes what the collider carries that can be damaged or pushed, if the blast reaches it.</summary>
    protected virtual void CheckCollider(Collider c, Vector3 center)
    {
        var offset = c.Bounds.Center - center;
        if (DistanceTo(c, center, offset) is not { } distance)
            return;

        var falloff = distance > 0f ? 1f - MathF.Min(distance / m_Radius, 1f) : 1f;
        foreach (var handler in c.GetAll(s_DamageHandlers))
            s_DetectedDamageHandlers[handler] = MathF.Max(falloff, s_DetectedDamageHandlers.GetValueOrDefault(handler));

        var impactHandler = c.Get<IImpactHandler>();
        if (impactHandler != null || c.Body != null)
            s_DetectedImpactHandlers.Add(new ImpactHandlerInfo(c, impactHandler, falloff, offset.Normalized));
    }

    protected virtual void ApplyExplosionDamageEffect(DamageHandlerInfo info) =>
        info.damageHandler.AddDamage(maxDamage * info.falloff, this);

    protected virtual void ApplyExplosionForceEffect(ImpactHandlerInfo info, Vector3 center)
    {
        if (info.impactHandler != null)
            info.impactHandler.HandlePointImpact(info.collider.Bounds.Center, info.direction * info.falloff * maxForce);
        else
            info.collider.Body?.AddExplosionForce(maxForce, center, m_Radius, k_Lift, ForceKind.Impulse);
    }

    protected override void Validate()
    {
        m_Radius = MathF.Max(0.1f, m_Radius);
        m_ShakeInnerRadius = MathF.Max(0.1f, m_ShakeInnerRadius);
        m_ShakeFalloffDistance = MathF.Max(0f, m_ShakeFalloffDistance);
        m_ShakeStrength = Maths.Clamp(m_ShakeStrength, 0f, 10f);
        m_Lifetime = Maths.Clamp(m_Lifetime, 0.25f, 100f);
    }

    protected override void OnEnabled() => m_Timer = 0f;

    protected override void OnFrame(float dt)
    {
        m_Timer += dt;
        if (m_Timer > m_Lifetime)
            Object.PoolOrDestroy();
    }

    private void GoOff(Blast blast)
    {
        (_, explosionCenter, maxDamage, maxForce, outDamageFilter, controller, var ignoreRoot) = blast;
        s_DetectedDamageHandlers.Clear();
        s_DetectedImpactHandlers.Clear();

        s_CountAtCenter = Physics.OverlapSphere(explosionCenter, k_CoreRadius, s_CollidersAtCenter, m_CollisionLayers, Triggers);
        var count = Physics.OverlapSphere(explosionCenter, m_Radius, s_HitColliders, m_CollisionLayers, Triggers);
        foreach (var collider in s_HitColliders.AsSpan(0, count))
        {
            if (!collider.Transform.IsWithin(ignoreRoot))
                CheckCollider(collider, explosionCenter);
        }

        foreach (var (handler, falloff) in s_DetectedDamageHandlers)
            ApplyExplosionDamageEffect(new DamageHandlerInfo(handler, falloff));
        foreach (var info in s_DetectedImpactHandlers)
            ApplyExplosionForceEffect(info, explosionCenter);
        if (m_ShakeStrength > 0f)
            ShakeHandler.Shake(explosionCenter, m_ShakeInnerRadius, m_ShakeFalloffDistance, m_ShakeStrength, m_ShakeDuration);
    }

    /// <summary>Null when the collider is sheltered.</summary>
    private float? DistanceTo(Collider c, Vector3 center, Vector3 offset)
    {
        if (s_CollidersAtCenter.AsSpan(0, s_CountAtCenter).Contains(c))
            return 0f; // a ray that starts inside a collider does not hit it
        if (!raycastCheck)
            return offset.Length();

        var ray = new Ray(center, offset.Normalized);
        PhysicsExtensions.RaycastNonAllocSingle(ray, out var hit, m_Radius, m_CollisionLayers, null, Triggers);
        return hit.Collider == c ? hit.Distance : null;
    }

    /// <summary>A handler that the blast reaches, and the share of the damage that it gets.</summary>
    public readonly record struct DamageHandlerInfo(IDamageHandler damageHandler, float falloff);

    /// <summary>A collider that the blast pushes, through its impact handler or else its body.</summary>
    public readonly record struct ImpactHandlerInfo(
        Collider collider, IImpactHandler? impactHandler, float falloff, Vector3 direction);

    /// <summary>
    /// All that one going off needs, because a long chain may take the same explosion from its pool again meanwhile.
    /// </summary>
    private readonly record struct Blast(
        PooledExplosion Explosion, Vector3 Center, float Damage, float Force,
        DamageFilter Filter, IController? Controller, Transform? Spared);
}
