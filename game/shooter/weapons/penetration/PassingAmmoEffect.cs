namespace Vantrel.Shooter;

/// <summary>
/// A round that may go on after a hit, through the surface or off it. It leaves the damage to other effects, to which it hands
/// its hits.
/// </summary>
public abstract class PassingAmmoEffect : BaseAmmoEffect
{
    private protected const float k_1mm = 0.001f;
    private protected const string k_EndlessRicochet = "You want an infinitely recursive ricochet? Are you insane??!?";

    private const int k_MostHandOns = 8; // in one call: effects may refer to each other
    private const float k_LeastScatter = 0.01f;
    private const float k_OffSurface = 0.01f;

    private static int s_HandOns;

    internal PhysicsFilter m_Layers = PhysicsFilter.Masks.BulletBlockers;

    public sealed override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
    {
        if (s_HandOns == k_MostHandOns)
            return;

        s_HandOns++;
        try
        {
            Pass(new(hit, rayDirection, totalDistance, speed, damageSource));
        }
        finally
        {
            s_HandOns--;
        }
    }

    protected abstract void Pass(in Strike strike);

    /// <summary>Turns a direction at random, but keeps it on the side of a surface that the given normal points to.</summary>
    protected static Vector3 Scatter(Vector3 direction, float degrees, Vector3 side)
    {
        if (degrees > k_LeastScatter)
            direction = ShotAim.Scatter(degrees) * direction;
        var lean = Vector3.Dot(direction, side);
        return lean < 0f ? (direction + side * (k_OffSurface - lean)).Normalized : direction;
    }

    /// <summary>The hole on the far side.</summary>
    protected static void ShowExit(Hit exit, Vector3 direction, float size)
    {
        if (size > float.Epsilon)
            SurfaceManager.ShowBulletHit(exit, direction, size, exit.Body != null);
    }

    protected static void ShowTracer(PooledObject? prototype, Vector3 start, Vector3 end, float size, float duration)
    {
        if (prototype != null)
            PoolManager.GetPooledObject<IPooledHitscanTrail>(prototype)?.Show(start, end, size, duration);
    }

    protected static void RefuseWithoutProjectile(ref PooledObject? prefab)
    {
        if (prefab == null || prefab.Get<IProjectile>() != null)
            return;

        Log.Info($"Projectile prefab must have BallisticProjectile component attached: {prefab.Object.Name}");
        prefab = null;
    }

    protected void RefuseItself(ref BaseAmmoEffect? effect, string error)
    {
        if (effect != this)
            return;

        Log.Error(error);
        effect = null;
    }

    protected bool Cast(Vector3 origin, Vector3 direction, float distance, out Hit hit) =>
        PhysicsExtensions.RaycastNonAllocSingle(new Ray(origin, direction), out hit, distance, m_Layers, null, TriggerMode.Never);

    /// <summary>
    /// Looks back from so deep behind a hit for the far side of what was struck. The exit's distance is the depth that was not
    /// needed. A ray that starts inside a thing does not meet it, so what is thicker has no exit.
    /// </summary>
    protected bool FindExit(Hit entry, Vector3 direction, float depth, out Hit exit) =>
        Cast(entry.Point + direction * depth, -direction, depth, out exit);

    /// <summary>Lets the round fly on as a new projectile.</summary>
    protected void SendOn(PooledObject? prefab, Vector3 start, Vector3 velocity, float gravity, IAmmoEffect? effect,
        IDamageSource? source, bool wait1 = false)
    {
        if (prefab == null || PoolManager.GetPooledObject<IProjectile>(prefab, activate: false) is not { } projectile)
            return;

        InitialiseProjectile(projectile);
        projectile.Fire(start, velocity, gravity, effect, null, m_Layers, source, wait1);
        projectile.gameObject.Active = true;
    }

    /// <summary>For each new projectile, before it is fired.</summary>
    protected virtual void InitialiseProjectile(IProjectile projectile) { }

    /// <summary>All that an effect is told of a hit.</summary>
    protected readonly record struct Strike(Hit Hit, Vector3 Direction, float Distance, float Speed, IDamageSource? Source)
    {
        public void HandTo(IAmmoEffect? effect) => effect?.Hit(Hit, Direction, Distance, Speed, Source);

        /// <summary>The same round's next hit.</summary>
        public Strike Onwards(Hit next, Vector3 direction) =>
            this with { Hit = next, Direction = direction, Distance = Distance + next.Distance };
    }
}
