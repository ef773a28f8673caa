/*
 * Assembles an explosion for a pool: Create puts the blast, its sound, a light and this component
 * on one object, with the particle emitters as children. The sound and the emitters are set to
 * start on enabling, and OnEnabled lights the flash at the same moment, so a reused explosion
 * plays in full again. OnFrame then dims the flash while the particles run on.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The explosion of barrels, grenades and missiles. This component lets its flash die away.</summary>
internal sealed class Fireball : Component
{
    private const string k_Pictures = "mission/hud/effects/";
    private const float k_Brightness = 2.5f;
    private const float k_FlashSeconds = 0.35f;

    /// <summary>
    /// The very light that Create puts on the same object. It must be set before the first
    /// enabling.
    /// </summary>
    internal PointLight m_Flash = null!;

    public static PooledExplosion Create()
    {
        var flash = new PointLight { Color = Color.Hex(0xFFA040), Range = 7f };
        var bang = LevelProps.Sound("explosion-1");
        (bang.PlayOnEnable, bang.MinDistance, bang.Volume) = (true, 8f, 0.6f);

        // The player's capsule stops no bullets, so its layer must be named.
        var layers = PhysicsFilter.Masks.BulletBlockers.AddLayer(PhysicsFilter.LayerIndex.CharacterControllers);
        // The 3 seconds outlast the smoke, whose puffs live 2.6 at most.
        var explosion = new PooledExplosion { m_Radius = 4f, m_Lifetime = 3f, m_CollisionLayers = layers };
        var fireball = new Fireball { m_Flash = flash };
        return new SceneObject("Explosion", components: [new PooledObject(), explosion, bang, flash, fireball], children:
        [
            Puffs("Smoke", count: 12, Color.Hex(0x3C3836, 0.75f), lifetime: (1.3f, 2.6f), speed: 4.5f, growth: 3.5f),
            Puffs("Flames", count: 12, Color.Hex(0xFF7A1E), lifetime: (0.3f, 0.6f), speed: 6f, growth: 2.8f),
            Puffs("Core", count: 6, Color.Hex(0xFFE9A0), lifetime: (0.18f, 0.35f), speed: 3f, growth: 2.4f),
            new("Sparks", components:
            [
                new ParticleEmitter
                {
                    Texture = Texture.Load(k_Pictures + "spark"), PlaysOnEnable = true, Burst = 24,
                    Shape = EmitterShape.Ball, Radius = 0.2f, Facing = ParticleFacing.Motion,
                    Lifetime = (0.4f, 1f), Speed = (6f, 14f), Size = (0.1f, 0.22f), Gravity = 9.81f,
                },
            ]),
        ]).Require<PooledExplosion>();
    }

    /// <summary>
    /// An earlier run has dimmed the flash, so it must be lit anew.
    /// </summary>
    protected override void OnEnabled() => m_Flash.Intensity = k_Brightness;

    /// <summary>
    /// A frame of 0.035 s takes off 2.5 * 0.035 / 0.35 = 0.25, so ten of them put the flash out.
    /// MoveTowards stops at 0.
    /// </summary>
    protected override void OnFrame(float dt) =>
        m_Flash.Intensity = Maths.MoveTowards(m_Flash.Intensity, 0f, k_Brightness * dt / k_FlashSeconds);

    /// <summary>
    /// The slowest puffs leave at a third of the given speed: smoke at 4.5 starts between 1.5 and
    /// 4.5. Negative gravity lets them rise.
    /// </summary>
    private static SceneObject Puffs(string name, int count, Color color, (float, float) lifetime, float speed, float growth) =>
        new(name, components:
        [
            new ParticleEmitter
            {
                Texture = Texture.Load(k_Pictures + "smoke-puff-1"), PlaysOnEnable = true, Burst = count, Color = color,
                Shape = EmitterShape.Ball, Radius = 0.3f, Lifetime = lifetime, Speed = (speed / 3f, speed), Size = (0.7f, 1.2f),
                Roll = (0f, 360f), Spin = (-60f, 60f), Gravity = -3f, Drag = 3f, Growth = growth, Fade = 0.6f,
            },
        ]);
}
