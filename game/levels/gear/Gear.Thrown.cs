/*
 * Builds two grenades and a ball that are held as items and leave the hand as separate pooled
 * bodies. Each public method picks a projectile with its bounce and rolling drag, and Armed first
 * gives an explosive one its blast. Thrown makes the held weapon, has Flying build the object that
 * it spawns, and ends in Assemble. The level receives the pools for blasts and flying things along
 * with the templates.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

// Things to throw. A hard throw comes down after some 12 m, a gentle one after 6.
internal static partial class Gear
{
    /// <summary>
    /// Besides the quantity of a thrown item, this sizes each blast pool and sets the shield
    /// booster's maximum and full gauge, so a change reaches all of them.
    /// </summary>
    private const int k_Stack = 3;
    private const int k_InFlight = 6; // of one kind, before the oldest is taken back

    /// <param name="level">Gets its templates and pools.</param>
    /// <param name="item">Its quantity is the caller's to set; it stacks up to 3.</param>
    public static QuickSlotItemBase Grenade(Level level, QuickSlotItemBase item) =>
        Thrown(level, item, Rig("Grenade", "grenade", FpsInventoryKey.ThrownFragGrenade),
            Armed(level, new GrenadeThrownProjectile { m_Delay = 2.5f }), bounce: 0.25f, rollingDrag: 14f);

    public static QuickSlotItemBase ContactGrenade(Level level, QuickSlotItemBase item) =>
        Thrown(level, item, Rig("Contact grenade", "contact-grenade", FpsInventoryKey.ThrownReserved01),
            Armed(level, new ContactGrenadeThrownProjectile()), bounce: 0f, rollingDrag: 0f);

    public static QuickSlotItemBase Ball(Level level, QuickSlotItemBase item) =>
        Thrown(level, item, Rig("Ball", "ball"),
            new RigidbodyThrownProjectile { m_AngularVelocity = new(9f, 2f, 4f) }, bounce: 0.6f, rollingDrag: 1.5f);

    /// <summary>
    /// Changes the projectile that it is given and returns the same object. Each call also adds a
    /// pool of 3 for the explosion, so call it once for each kind of grenade.
    /// </summary>
    private static ExplodingThrownProjectile Armed(Level level, ExplodingThrownProjectile grenade)
    {
        (grenade.m_Explosion, grenade.m_MaxForce) = (Fireball.Create(), 80f);
        level.Pools.Add(new(grenade.m_Explosion.Require<PooledObject>(), k_Stack));
        return grenade;
    }

    private static QuickSlotItemBase Thrown(
        Level level, QuickSlotItemBase item, WieldableRig rig, ThrownWeaponProjectile projectile, float bounce, float rollingDrag)
    {
        // Both points lie well within the capsule, or a throw could start behind a wall.
        var weapon = new ThrownWeapon
        {
            m_ProjectileSpawnPointStrong = rig.Root.AddChild(new("Throw", new(0.08f, 0.02f, 0.2f), Vector3.Left * 10f)).Transform,
            m_ProjectileSpawnPointWeak = rig.Root.AddChild(new("Toss", new(0.08f, -0.12f, 0.2f), Vector3.Left * 15f)).Transform,
            m_SpawnedProjectile = Flying(level, rig, projectile, bounce, rollingDrag),
            m_HeldObject = rig.Model,
            m_ThrowSpeedStrong = 14f,
            m_ThrowSpeedWeak = 8f,
            m_ThrowDurationStrong = 0.8f,
            m_ThrowDurationWeak = 0.8f,
            m_DrawDuration = 0.3f,
            m_AnimKeyLower = "Lower",
            m_AudioThrowHeavy = Clip("throw-strong"),
            m_AudioThrowLight = Clip("throw-light"),
        };
        item.m_MaxQuantity = k_Stack;
        return Assemble(level, item, rig, ArmsGraphs.Thrown(), weapon,
            new InputThrownWeapon(), rig.Sprint<ProceduralThrownSprintHandler>(), rig.Stances<ThrownWieldableStanceManager>());
    }

    private static PooledObject Flying(
        Level level, WieldableRig rig, ThrownWeaponProjectile projectile, float bounce, float rollingDrag)
    {
        // The sphere is 0.07 m across and a hard throw leaves at 14 m/s, so it covers its own
        // width in 0.07 / 14 = 0.005 s. Without continuous collision it could pass a thin wall
        // between two physics steps.
        var body = new Body { Mass = 0.4f, Interpolates = true, IsContinuous = true, AngularDrag = rollingDrag };
        var pooled = new PooledObject();
        var thing = level.Saved($"Thrown {rig.Root.Name}",
            pooled, new SphereCollider { Radius = 0.035f, Bounce = bounce }, body, projectile, new BounceSound());
        thing.Layer = PhysicsFilter.LayerIndex.SmallDynamicObjects;
        // Hand and flight use the same model, so a pin that shows in the hand is hidden here. The
        // ?. lets models without one through.
        thing.AddChild(LevelProps.Look("weapons/" + rig.ModelName)).FindChild("pin")?.Hidden();

        // This component is not among those passed to Saved, which supplies it, so the lookup has
        // to follow that call.
        var saved = thing.Require<TolvSerializedGameObject>();
        saved.m_Position = saved.m_Rotation = TransformSerialization.WorldSpace;
        saved.m_OtherComponents = [body];
        level.Pools.Add(new(pooled, k_InFlight));
        return pooled;
    }

    internal sealed class BounceSound : Component
    {
        private const float k_LoudestSpeed = 5f;

        private readonly SoundClip[] m_Clips = Takes("grenade-bounce", 4);

        protected override void OnCollisionBegan(in Collision collision)
        {
            // Only the speed into the surface counts: a ball that skims the floor at 4 m/s but
            // meets it at 0.5 passes 0.5, and stays quiet. Abs makes the result independent of
            // which way the normal points.
            var volume = Maths.Share(MathF.Abs(Vector3.Dot(collision.RelativeVelocity, collision.Normal)), k_LoudestSpeed);
            TolvaneAudioManager.PlayEffectAudioAtPosition(Chance.Pick(m_Clips), collision.Point, volume);
        }
    }
}
