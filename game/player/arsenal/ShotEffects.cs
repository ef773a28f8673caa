using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>What is seen of the player's shots: tracers, casings and flashes.</summary>
internal static class ShotEffects
{
    // Seen from behind, a tracer's first metres fill most of its picture, so it begins where its faint tail ends.
    private const float k_TracerTail = 0.65f;

    // Pools know a template by its identity, so there is one of each.
    public static PooledObject Tracer => field ??= new SceneObject("Tracer")
        .With(new LineView { Texture = Picture("tracer"), OffsetU = k_TracerTail })
        .With(new LineRendererHitscanTrail { m_MaxLength = 40f })
        .Add(new PooledObject());

    public static PooledObject RifleCasing => field ??= Casing("casing");
    public static PooledObject PistolCasing => field ??= Casing("pistol-casing");
    public static PooledObject Shell => field ??= Casing("shell");

    /// <summary>Puts a flash of so many metres across on a muzzle, and gives the module that shows it.</summary>
    public static BasicGameObjectMuzzleEffect Flash(Transform muzzle, float size, SoundClip[] sounds) => new()
    {
        m_MuzzleFlashDuration = 0.04f,
        m_FiringSounds = sounds,
        m_ShotVolume = 0.65f, // a shot, its impact, the hit signal and a cry all begin in one frame
        m_MuzzleFlash = muzzle.Object.AddChild(new SceneObject("Flash", components:
        [
            new QuadView { Size = new(size) },
            new PointLight { Color = Color.Hex(0xFFC880), Intensity = 1.2f },
            new MuzzleFlash { m_Pictures = [Picture("muzzle-flash-1"), Picture("muzzle-flash-2")] },
        ], children: [Tongue(size, 0f), Tongue(size, 90f)]).Hidden()),
    };

    /// <summary>Thin enough to aim through.</summary>
    public static ParticleEmitter Smoke() => new()
    {
        Texture = Picture("smoke-puff-2"),
        Color = Color.Hex(0xE8E4DC, 0.22f),
        Capacity = 16,
        Burst = 2,
        Spread = 20f,
        Lifetime = (0.3f, 0.55f),
        Speed = (0.6f, 2f),
        Size = (0.05f, 0.08f),
        Growth = 4f,
        Roll = (0f, 360f),
        Gravity = -1.2f,
        Drag = 5f,
        Fade = 1f,
    };

    private static SceneObject Tongue(float size, float roll) =>
        new("Tongue", angles: new(roll, -90f, 0f), components:
        [
            new QuadView { Texture = Picture("muzzle-flash-side"), Size = new(1.6f * size, 0.8f * size), Pivot = new(0f, 0.5f) },
        ]);

    private static PooledObject Casing(string model) => new SceneObject("Casing")
        .With(new MeshView { Mesh = ModelFile.Load("mission/weapons/" + model).Mesh, CastsShadow = false })
        .With(new BouncingCasing { m_Clinks = MissionSounds.Takes("casing-stone", 4) })
        .Add(new PooledObject());

    public static Texture Picture(string name) => Texture.Load("mission/hud/effects/" + name);
}
