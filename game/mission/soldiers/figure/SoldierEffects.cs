/*
 * Builds the muzzle flash and a HitFXManager loaded with templates, which that manager copies on
 * its first frame. Puffs differ by colour alone, and flesh gets a burst but no hole.
 */
using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>The flash of a soldier's rifle and the marks of hits on him.</summary>
internal static class SoldierEffects
{
    public static SceneObject MuzzleFlash() => new("Flash", at: new(0f, 0f, 0.08f), components:
    [
        new ParticleEmitter
        {
            // Local space and zero speed hold the flash at the muzzle while the rifle swings.
            Texture = Picture("muzzle-flash-1"), Space = ParticleSpace.Local, Capacity = 2, Burst = 1, Duration = 0.1f,
            Lifetime = (0.07f, 0.07f), Speed = (0f, 0f), Size = (0.42f, 0.55f), Roll = (0f, 360f), Fade = 0.3f,
        },
    ]);

    /// <summary>
    /// The bursts hang on the soldier, the holes on the shared holder. Two holes for each of four
    /// surfaces make eight per manager, so raising the pool size by one adds four.
    /// </summary>
    public static HitFXManager Hits() => new()
    {
        usedByNPC = true,
        ricochetSounds = MissionSounds.Takes("impact-flesh", 4),
        concreteHitFX = Puff(0xD6CCB9),
        woodHitFX = Puff(0xA9764A),
        dirtHitFX = Puff(0x3D2C22),
        metalHitFX = Puff(0xA9BCCB),
        bloodHitFX = Puff(0x8A2038),
        concreteDecal = Hole("stone"),
        woodDecal = Hole("wood"),
        dirtDecal = Hole("stone"),
        metalDecal = Hole("metal"),
        decalsPoolSizeForEachType = 2,
    };

    private static SceneObject Puff(uint color) => new("Puff", components:
    [
        new ParticleEmitter
        {
            // Room for four bursts of 4, each gone after 0.4 seconds at most.
            Texture = Picture("smoke-puff-1"), Color = Color.Hex(color, 0.85f),
            Shape = EmitterShape.Ball, Radius = 0.05f, Capacity = 16,
            Burst = 4, Duration = 0.1f, Lifetime = (0.25f, 0.4f), Speed = (0.4f, 1f),
            Size = (0.1f, 0.16f), Growth = 2.5f, Roll = (0f, 360f),
        },
    ]);

    private static SceneObject Hole(string surface) =>
        new("Hole", components: [new QuadView { Texture = Picture($"bullet-hole-{surface}"), Size = new(0.12f) }]);

    private static Texture Picture(string name) => Texture.Load($"mission/hud/effects/{name}");
}
