/*
 * Builds the impact effects and impact sounds of the materials from a single table, so that a
 * material is tuned in one row. Effects makes a scene object with particle emitters from each row,
 * and Sounds loads the clips and pairs them with a volume. Both fill a new asset indexed by
 * material. A material without a row stays empty there, and the lookups of SurfaceHitFxData and
 * SurfaceAudioData then turn to the Default row, which therefore has to remain.
 */
using static Vantrel.Shooter.FpsSurfaceMaterial;

namespace Vantrel.Shooter;

/// <summary>How an impact looks and sounds on each material.</summary>
internal static class ImpactLooks
{
    private const string k_Pictures = "mission/hud/effects/";
    /// <summary>
    /// Each sound named in the table needs this many clips, numbered from 1: "stone" loads
    /// impact-stone-1 to impact-stone-4.
    /// </summary>
    private const int k_TakesOfEachSound = 4;
    /// <summary>
    /// Also a marker: a row with exactly this chip colour gets the Sparks emitter instead of Chips,
    /// so ordinary fragments cannot have this colour.
    /// </summary>
    private const uint k_Sparks = 0xFFC861;

    /// <summary>
    /// Chips and Dust are counts for a hit of size 1. The effect multiplies them by the size and
    /// drops the fraction, so 9 dust particles at size 0.5 become 4. A null Hole means that the
    /// material never shows a bullet hole.
    /// </summary>
    private sealed record Look(
        byte Material, uint ChipColor, int Chips, uint DustColor, int Dust, string? Hole, string Sound, float Volume);

    /// <summary>
    /// Rows may stand in any order, as each is stored by its material, but a second row for the
    /// same material would replace the first. Hole and sound are chosen apart: Plastic has the hole
    /// of stone and the sound of wood.
    /// </summary>
    private static readonly Look[] s_Looks =
    [
        //  material          chips         dust          hole     sound    volume
        new(Default,          0x6F6A63,  6, 0x857E73,  7, "stone", "stone", 0.9f),
        new(Concrete,         0x5E6064,  8, 0x73767C, 10, "stone", "stone", 1f),
        new(Stone,            0x8C8272,  9, 0x9E927C,  8, "stone", "stone", 1f),
        new(Dirt,             0x3D2A1A, 10, 0x5A4128, 12, "stone", "flesh", 0.5f),
        new(Grass,            0x4C7A2E, 10, 0x6B6A3A,  6, null,    "flesh", 0.4f),
        new(Gravel,           0x55524D, 12, 0x625C52,  9, null,    "stone", 0.8f),
        new(Wood,             0xD9A962,  9, 0xD2AE7A,  5, "wood",  "wood",  1f),
        new(Plastic,          0xE4E6EA,  6, 0xC4C8CE,  3, "stone", "wood",  0.7f),
        new(Gadget,           k_Sparks, 12, 0x4A4E58,  6, "metal", "metal", 0.7f),
        new(Flesh,            0x7E1118,  6, 0xB0202A,  7, null,    "flesh", 0.6f),
        new(MetalSolid,       k_Sparks, 10, 0x8E949E,  3, "metal", "metal", 1f),
        new(MetalHollowLight, k_Sparks,  6, 0xA4AAB2,  2, "metal", "metal", 0.8f),
        new(MetalHollowHeavy, k_Sparks,  8, 0x767C86,  3, "metal", "metal", 1f),
        new(Treadplate,       k_Sparks,  9, 0x80858C,  3, "metal", "metal", 0.9f),
        new(Glass,            0xCDEEFA, 12, 0xE2F3FA,  3, "glass", "glass", 1f),
        new(GlassBottle,      0x5FBF86, 12, 0xBFE6CE,  2, null,    "glass", 0.8f),
        new(TinCan,           k_Sparks,  4, 0xB4B9C0,  2, "metal", "metal", 0.6f),
        new(PaintTin,         0x2F6FD0,  9, 0x5E93E0,  6, "metal", "metal", 0.6f),
    ];

    /// <summary>
    /// Each call creates a new set of scene objects, one for each row.
    /// </summary>
    public static SurfaceHitFxData Effects()
    {
        var effects = new SurfaceHitFxData();
        foreach (var look in s_Looks)
            effects[look.Material] = Effect(look);
        return effects;
    }

    public static SurfaceAudioData Sounds()
    {
        var sounds = new SurfaceAudioData();
        foreach (var look in s_Looks)
        {
            // The second argument of Range is a count, so the takes run from 1 to 4. The query is
            // lazy, but spreading it into the array below loads the clips at once rather than at
            // the first impact.
            var takes = Enumerable.Range(1, k_TakesOfEachSound)
                .Select(take => SoundClip.Load($"mission/sounds/impact-{look.Sound}-{take}"));
            sounds[look.Material] = new(look.Volume, [.. takes]);
        }
        return sounds;
    }

    private static ParticleSystemHitFxBehaviour Effect(Look look)
    {
        // The initialiser below runs from top to bottom, so the order of its lines is the order in
        // which the children are added. The holes get neither size nor angles here, because
        // ParticleSystemHitFxBehaviour sets both at each hit; a hit of size 2 makes a hole of
        // 0.24.
        var effect = new SceneObject(names[look.Material] + "Impact");
        return effect.Add(new ParticleSystemHitFxBehaviour
        {
            // In drawing order: the hole lies behind its dust.
            m_DecalSystem = look.Hole == null ? null : effect.AddChild(new("Holes")).Add(Holes(look.Hole)),
            m_DustSystem = effect.AddChild(new("Dust")).Add(Dust(look.DustColor)),
            m_ChipsSystem = effect.AddChild(new("Chips")).Add(look.ChipColor == k_Sparks ? Sparks() : Chips(look.ChipColor)),
            m_DefaultChipCount = look.Chips,
            m_DefaultDustCount = look.Dust,
            m_DefaultDecalSize = 0.12f,
        });
    }

    /// <summary>
    /// Fragments in the material's own colour, and the one emitter here without a texture.
    /// </summary>
    private static ParticleEmitter Chips(uint color) => new()
    {
        Color = Color.Hex(color),
        Spread = 50f,
        Lifetime = (0.35f, 0.7f),
        Speed = (1.2f, 3.6f),
        Size = (0.01f, 0.026f),
        Roll = (0f, 360f),
        Spin = (-720f, 720f),
        Gravity = 9.81f,
        Fade = 0.25f,
    };

    /// <summary>
    /// Takes no colour, since only rows marked with k_Sparks come here. Such rows still differ in
    /// their number of sparks and in their dust.
    /// </summary>
    private static ParticleEmitter Sparks() => new()
    {
        Texture = Texture.Load(k_Pictures + "spark"),
        Color = Color.Hex(k_Sparks),
        Facing = ParticleFacing.Motion,
        Spread = 65f,
        Lifetime = (0.15f, 0.4f),
        Speed = (2.5f, 6f),
        Size = (0.035f, 0.06f),
        Gravity = 7f,
        Drag = 2f,
    };

    /// <summary>
    /// Little gravity and strong drag let the puff slow down and hang while the chips, with a
    /// gravity of 9.81, fall away.
    /// </summary>
    private static ParticleEmitter Dust(uint color) => new()
    {
        Texture = Texture.Load(k_Pictures + "smoke-puff-1"),
        Color = Color.Hex(color, 0.5f),
        Spread = 32f,
        Lifetime = (0.4f, 0.85f),
        Speed = (0.3f, 2.4f),
        Size = (0.09f, 0.15f),
        Growth = 4f,
        Roll = (0f, 360f),
        Spin = (-60f, 60f),
        Gravity = 0.3f,
        Drag = 5f,
        Fade = 0.85f,
    };

    // The holes in wood and metal are painted with a grain and a light side, so they are not turned.
    private static ParticleEmitter Holes(string picture) => new()
    {
        Texture = Texture.Load(k_Pictures + "bullet-hole-" + picture),
        Facing = ParticleFacing.Angles,
        Lifetime = (30f, 30f),
        Speed = (0f, 0f),
        Roll = picture is "wood" or "metal" ? (0f, 0f) : (0f, 360f),
        Fade = 0.1f,
    };
}
