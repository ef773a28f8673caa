namespace Vantrel.Shooter;

/// <summary>A shooter whose shots are rays, which hit at once and leave tracers.</summary>
/// <param name="logLine">Goes to the log with every shot.</param>
/// <param name="tracerSize">What <see cref="m_TracerSize"/> is unless the scene sets it.</param>
public abstract class RayShooter(string logLine, float tracerSize) : BaseShooterBehaviour, IUseCameraAim
{
    private static readonly TolvSerializationKey k_LayersKey = new("layers");

    internal float m_MaxDistance = 1000f;
    internal Transform m_MuzzleTip = null!;
    internal PhysicsFilter m_Layers = PhysicsFilter.Masks.BulletBlockers;
    internal bool m_QueryTriggerColliders;
    internal UseCameraAim m_UseCameraAim = UseCameraAim.HipFireOnly;
    internal PooledObject? m_TracerPrototype;
    internal float m_TracerSize = tracerSize;
    internal float m_TracerDuration = 0.05f;

    private readonly List<Vector3> m_HitPoints = new(8); // where this frame's tracers end

    public PhysicsFilter collisionLayers { get => m_Layers; set => m_Layers = value; }
    public UseCameraAim useCameraAim { get => m_UseCameraAim; set => m_UseCameraAim = value; }
    public override bool isModuleValid => m_MuzzleTip != null && m_Layers != 0;

    /// <summary>The rays pass through everything below it.</summary>
    protected virtual Transform? IgnoreRoot => firearm?.wielder?.Transform;

    public sealed override void Shoot(float accuracy, IAmmoEffect? effect)
    {
        Log.Info(logLine);
        if (effect == null)
            return;

        var waitingTracers = m_HitPoints.Count;
        CastRays(ShotAim.CameraOf(firearm, m_UseCameraAim) ?? m_MuzzleTip, accuracy, effect);
        if (waitingTracers == 0 && m_HitPoints.Count > 0)
            StartRoutine(ShowTracers());
        base.Shoot(accuracy, effect);
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_LayersKey, (int)m_Layers);

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        m_Layers = reader.ValueOr(k_LayersKey, (int)m_Layers);

    /// <summary>Calls <see cref="CastRay"/> for each ray of a shot that the camera or the muzzle aims.</summary>
    protected abstract void CastRays(Transform aim, float accuracy, IAmmoEffect effect);

    /// <summary>The camera only picks the target: the bullet leaves the muzzle, and hits whatever is in its way.</summary>
    protected void CastRay(Transform aim, Vector3 direction, IAmmoEffect effect, bool traced = true)
    {
        var hasHit = Cast(aim.Position, direction, out var hit);
        var end = hasHit ? hit.Point : aim.Position + direction * m_MaxDistance;
        if (aim != m_MuzzleTip && (!hasHit || ShotAim.IsAheadOfMuzzle(hit, direction, m_MuzzleTip)))
        {
            direction = (end - m_MuzzleTip.Position).Normalized;
            hasHit = Cast(m_MuzzleTip.Position, direction, out hit);
        }

        if (hasHit)
            effect.Hit(hit, direction, hit.Distance, float.PositiveInfinity, firearm as IDamageSource);
        if (traced && m_TracerPrototype != null)
            m_HitPoints.Add(hasHit ? hit.Point : end);
    }

    protected override void OnDisabled() => m_HitPoints.Clear();

    private bool Cast(Vector3 origin, Vector3 direction, out Hit hit) =>
        PhysicsExtensions.RaycastNonAllocSingle(new Ray(origin, direction), out hit, m_MaxDistance, m_Layers, IgnoreRoot,
            m_QueryTriggerColliders ? TriggerMode.Always : TriggerMode.Never);

    // Only at the end of the frame is the muzzle where the player sees it.
    private IEnumerator<Wait> ShowTracers()
    {
        yield return Wait.EndOfFrame;
        var start = firearm.AsSeen(m_MuzzleTip.Position);
        foreach (var end in m_HitPoints)
            PoolManager.GetPooledObject<IPooledHitscanTrail>(m_TracerPrototype)?.Show(start, end, m_TracerSize, m_TracerDuration);
        m_HitPoints.Clear();
    }
}
