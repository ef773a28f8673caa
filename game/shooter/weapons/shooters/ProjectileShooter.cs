/*
 * Launches pooled projectiles for the shooters derived from it. A subclass's Shoot checks
 * CanLaunch, settles on a start and a velocity, and calls Launch for each projectile. Launch takes
 * one from the pool, lets InitialiseProjectile prepare it and fires it. The collision layers serve
 * both the projectiles and the look test that picks the start, and they are saved and loaded.
 */
namespace Vantrel.Shooter;

/// <summary>A shooter whose shots are pooled projectiles. Guided ones get their targets from its targeting system.</summary>
public abstract class ProjectileShooter : BaseShooterBehaviour
{
    private protected const float k_MaxDistance = 1000f; // that the wielder looks

    private static readonly TolvSerializationKey k_LayersKey = new("layers");

    internal PooledObject? m_ProjectilePrefab;
    internal Transform m_MuzzleTip = null!;
    internal float m_Gravity = 9.8f;
    internal PhysicsFilter m_Layers = PhysicsFilter.Masks.BulletBlockers;

    private ITargetingSystem? m_TargetingSystem;

    public PhysicsFilter collisionLayers { get => m_Layers; set => m_Layers = value; }
    public override bool isModuleValid => CanLaunch && m_Layers != 0;

    protected bool CanLaunch => m_ProjectilePrefab != null && m_MuzzleTip != null;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_LayersKey, (int)m_Layers);

    /// <summary>
    /// Without a saved value the current layers stay.
    /// </summary>
    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        m_Layers = reader.ValueOr(k_LayersKey, (int)m_Layers);

    /// <summary>For each projectile, before it is fired.</summary>
    protected virtual void InitialiseProjectile(IProjectile projectile)
    {
        // A projectile without a tracker, or a shooter without a targeting system, skips the
        // registration.
        if (projectile.gameObject.Get<ITargetTracker>() is { } tracker)
            m_TargetingSystem?.RegisterTracker(tracker);
    }

    /// <summary>The muzzle, or the wielder's eye when the muzzle reaches past the surface that he looks at.</summary>
    protected Vector3 FindStart() =>
        firearm?.wielder?.fpCamera?.GetAimRay() is { } look
        && Look(look, out var seen) && !ShotAim.IsAheadOfMuzzle(seen, look.Direction, m_MuzzleTip)
            ? look.Origin
            : m_MuzzleTip.Position;

    /// <summary>
    /// Passes through what is below this object's root, so that the weapon itself is not taken for
    /// the surface in view.
    /// </summary>
    protected bool Look(Ray ray, out Hit seen) =>
        PhysicsExtensions.RaycastNonAllocSingle(ray, out seen, k_MaxDistance, m_Layers, Transform.Root, TriggerMode.Never);

    protected void Launch(Vector3 start, Vector3 velocity, IAmmoEffect? effect, bool activeFirst = false)
    {
        // When the pool yields nothing, this one projectile is left out and the caller is not
        // told.
        if (PoolManager.GetPooledObject<IProjectile>(m_ProjectilePrefab, activeFirst) is not { } projectile)
            return;

        InitialiseProjectile(projectile);
        projectile.Fire(start, velocity, m_Gravity, effect, firearm?.wielder?.Transform, m_Layers, firearm as IDamageSource);
        // Comes after Fire, so that the projectile is not switched on here before it has its start
        // and velocity. With activeFirst the pool is asked to do it earlier.
        if (!activeFirst)
            projectile.gameObject.Active = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_TargetingSystem = GetInChildren<ITargetingSystem>();
    }
}
