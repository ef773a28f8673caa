/*
 * Builds templates for things that fly, each from a projectile script, the parts that are seen,
 * and a name. The public functions differ in those parts and all end in Flying, which adds the
 * save data and the PooledObject that they return. Trail and Smoke make a new component at each
 * call. Where a script also controls such a component, the script and the scene object must be
 * given the same instance.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// What launchers and rifles send flying. Each function makes a new template, which a load knows by its name: a level gives
/// it a pool and lists it among its saved templates.
/// </summary>
internal static class Projectiles
{
    /// <summary>
    /// The longest that a puff lives. Smoke takes its lifetimes from this and k_RestSeconds adds
    /// 0.1 to it, so a projectile rests for 1.2 s and its last puff has gone by then.
    /// </summary>
    private const float k_SmokeSeconds = 1.1f;
    private const float k_RestSeconds = k_SmokeSeconds + 0.1f; // going back to the pool clears the smoke
    private const float k_HiddenMetres = 0.4f; // it leaves the true muzzle, which is not quite where the player sees that

    public static PooledObject Missile<TMotor, TTracker>(string name, TMotor motor, TTracker tracker)
        where TMotor : Component, IGuidedProjectileMotor
        where TTracker : Component, IGuidedProjectileTargetTracker
    {
        var roar = new SoundSource
        {
            Clip = MissionSounds.Clip("missile-flight"),
            Loop = true,
            Group = SoundGroup.Effects,
            Spatial = 1f,
            MinDistance = 5f,
        };
        var flame = new QuadView { Texture = ShotEffects.Picture("muzzle-flash-1"), Size = new(0.4f), FacesCamera = true };
        // The exhaust holds the very flame, smoke and trail that sit on the nozzle below, 0.34 m
        // behind the middle. New ones there would leave it controlling parts that are in no scene.
        var exhaust = new MissileExhaust { m_Flame = flame, m_Smoke = Smoke(size: 0.3f), m_Trail = Trail(0.22f, 0.7f, Fumes) };
        return Flying(name,
            [new GuidedBallisticProjectile { m_MinVisibleDistance = k_HiddenMetres, m_RecycleDelay = k_RestSeconds },
                motor, tracker, roar, exhaust],
            Model("missile", scale: 1.4f),
            new("Nozzle", Vector3.Back * 0.34f, components: [exhaust.m_Trail, exhaust.m_Smoke, flame]));
    }

    public static PooledObject Grenade()
    {
        var smoke = Smoke(size: 0.16f);
        var grenade = new BallisticProjectileWithParticles
        {
            m_MinDistance = k_HiddenMetres,
            m_RecycleDelay = k_RestSeconds,
            m_ParticleSystems = [smoke],
            m_ParticleStartDistance = 1.5f,
        };
        return Flying("Launcher grenade", [grenade, smoke], Model("launcher-grenade", scale: 1.5f));
    }

    public static PooledObject Dart()
    {
        // Trail and model hang on this child and not on the dart itself, so both follow when the
        // projectile moves its offset transform. It has to exist before the projectile that refers
        // to it.
        var tip = new SceneObject("Tip",
            components: [new TolvSerializedGameObject(), Trail(0.04f, 0.12f, Color.Hex(0xFF6A55)), new BulletTrailCleaner()],
            children: [Model("dart", scale: 1.5f)]);
        return Flying("Dart",
            [new StickyBallisticProjectile { m_OffsetTransform = tip.Transform, m_MaxLifetime = 30f }, new PoseFollower()], tip);
    }

    /// <summary>A glowing splinter that the air soon stops.</summary>
    public static PooledObject Flak()
    {
        var ember = Color.Hex(0xFFB040);
        return Flying("Flak", [new BallisticProjectileWithSimpleDrag { m_MinDistance = 1f }, Trail(0.14f, 0.14f, ember)],
            new SceneObject("Ember", components:
                [new MeshView { Mesh = Shapes.Box(new(0.04f), ember), Material = Material.Glow, CastsShadow = false }]));
    }

    /// <summary>Only its trace is seen.</summary>
    public static PooledObject Bullet() =>
        Flying("Bullet", [new BallisticProjectile(), Trail(0.03f, 0.15f, Color.Hex(0xFFE0A0))]);

    private static Color Fumes => Color.Hex(0xF4F1EA, 0.55f);

    /// <summary>
    /// The saved ID is a hash of the name, so two templates must not share a name, and a new name
    /// means a new ID. Add gives back the component it adds, which makes the result a PooledObject.
    /// </summary>
    private static PooledObject Flying(string name, Component[] components, params SceneObject[] children)
    {
        var saved = new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(name) };
        saved.m_Position = saved.m_Rotation = TransformSerialization.WorldSpace;
        return new SceneObject(name, components: [saved, .. components], children: children).Add(new PooledObject());
    }

    // Larger than life, or nobody would see it at 20 m.
    private static SceneObject Model(string name, float scale) =>
        new("Model", scale: new(scale), components: [new MeshView { Mesh = ModelFile.Load("mission/weapons/" + name).Mesh }]);

    private static TrailView Trail(float width, float seconds, Color color) =>
        new() { Texture = ShotEffects.Picture("laser-beam"), Width = width, Lifetime = seconds, Color = color };

    /// <summary>
    /// Capacity has to cover the rate times the longest life: 60 puffs a second for 1.1 s are 66,
    /// which fits in 72. Raise it along with either of them.
    /// </summary>
    private static ParticleEmitter Smoke(float size) => new()
    {
        Texture = ShotEffects.Picture("smoke-puff-2"),
        Color = Fumes,
        Loops = true,
        Rate = 60f,
        Capacity = 72,
        Shape = EmitterShape.Ball,
        Lifetime = (0.6f * k_SmokeSeconds, k_SmokeSeconds),
        Speed = (0.1f, 0.5f),
        Size = (0.7f * size, size),
        Growth = 3f,
        Roll = (0f, 360f),
        Gravity = -0.4f,
        Fade = 0.9f,
    };
}
