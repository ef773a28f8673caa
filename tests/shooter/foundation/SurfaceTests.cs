/*
 * Fires bullet hits at walls built for the purpose and checks the particles, holes and sounds that
 * SurfaceManager makes of them. The constructor prepares a world with the shooter started and a
 * main camera, then lets the warm-up particles die, since the tests count what is left in the
 * scene. HitOn builds the wall and the hit, ShowBulletHit turns it into effects, and Particles
 * gathers the result by emitter name. One test leaves the world aside and asks the audio data
 * directly.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SurfaceTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public SurfaceTests()
    {
        ShooterStartUp.Run();
        m_World.Add(new Camera()).Object.Tag = Camera.MainTag;
        m_World.Run(1f); // the chips and the dust of the warm-up are gone
    }

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The rows differ from the first in one respect or two: at 25 metres the sound is dropped, a
    /// hit on a body or on layer 23 leaves no hole, and a wall without a surface shows the default
    /// effect with the sound of stone.
    /// </summary>
    [Theory]
    [InlineData(FpsSurfaceMaterial.Wood, 9, 5f, false, "WoodImpact", 1, "impact-wood")]
    [InlineData(FpsSurfaceMaterial.Glass, 9, 25f, false, "GlassImpact", 1, null)]
    [InlineData(FpsSurfaceMaterial.Wood, 9, 5f, true, "WoodImpact", 0, "impact-wood")]
    [InlineData(FpsSurfaceMaterial.Wood, 23, 5f, false, "WoodImpact", 0, "impact-wood")]
    [InlineData(null, 0, 5f, false, "DefaultImpact", 1, "impact-stone")]
    public void AHitShowsAndSoundsItsMaterial(
        byte? material, int layer, float metres, bool body, string effect, int holes, string? sound)
    {
        SurfaceManager.ShowBulletHit(HitOn(material, metres, layer), Vector3.Forward, size: 1f, body);

        Assert.Equal(effect, Assert.Single(Particles("Chips").Select(particle => particle.Effect).Distinct()));
        Assert.Equal(holes, Particles("Holes").Count);
        // The last two characters of the clip name are cut off, so whichever numbered variant was
        // played passes. SingleOrDefault gives null for silence and throws if a hit makes two
        // sounds.
        Assert.Equal(sound, m_World.Sounds.SingleOrDefault()?[..^2]);
    }

    [Fact]
    public void ABigSlantingHitSpraysMoreAndAsideButItsHoleLiesFlat()
    {
        var effect = Scenes.FindByName("StoneImpact")!.Require<ParticleSystemHitFxBehaviour>();

        // The shot meets the wall at 45 degrees. Size 2 must double the chips, the dust and the
        // hole, measured against the effect's own settings so that tuning them does not break the
        // test.
        SurfaceManager.ShowBulletHit(HitOn(FpsSurfaceMaterial.Stone), new Vector3(1f, 0f, 1f).Normalized, size: 2f);

        var hole = Assert.Single(Particles("Holes")).Particle;
        Assert.Equal(
            (2 * effect.m_DefaultChipCount, 2 * effect.m_DefaultDustCount),
            (Particles("Chips").Count, Particles("Dust").Count));
        Assert.Equal(2f * effect.m_DefaultDecalSize, hole.Size);
        Assert.Equal(0f, Vector3.Angle(Vector3.Back, Quaternion.FromAngles(hole.Angles) * Vector3.Forward), 0.1f);
        // The spray leans a quarter of the way from the wall's normal to the mirrored direction of
        // the shot: 45 / 4 = 11.25 degrees, negative because it turns towards positive X. The hole
        // above keeps to the normal itself.
        Assert.Equal(-45f / 4f, Vector3.SignedAngle(Vector3.Back, effect.Transform.Forward, Vector3.Up), 0.2f);
    }

    [Fact]
    public void OverridesHoldForTheirMaterialsWhileTheyLive()
    {
        var splinter = new SceneObject("Splinter").Add(new PooledObject());
        // The null entry must be passed over, which leaves the splinter as the one to show.
        var effect = new SceneObject("Own").Add(new PooledObjectHitFxBehaviour { m_Prototypes = [null, splinter] });
        var overrides = m_World.Add(new SurfaceFxOverrides
        {
            m_ImpactEffects = new() { [FpsSurfaceMaterial.Wood] = effect },
            m_ImpactAudio = new() { [FpsSurfaceMaterial.Wood] = new(1f, SoundClip.Load("mission/sounds/debris-1")) },
        });

        SurfaceManager.ShowBulletHit(HitOn(FpsSurfaceMaterial.Wood), Vector3.Forward, size: 3f);
        SurfaceManager.ShowBulletHit(HitOn(FpsSurfaceMaterial.Glass), Vector3.Forward, size: 1f);
        // The wood hit went to the override: its size 3 became the scale of the pooled object, and
        // the only hole belongs to the glass, which has no override.
        Assert.Equal(new Vector3(3f), Scenes.FindFirst<PooledObject>()!.Transform.LocalScale);
        Assert.Equal("GlassImpact", Assert.Single(Particles("Holes")).Effect);

        // Once the overrides are destroyed, the next wood hit must fall back to the usual effect
        // and sound.
        overrides.Object.DestroyNow();
        SurfaceManager.ShowBulletHit(HitOn(FpsSurfaceMaterial.Wood), Vector3.Forward, size: 1f);
        Assert.Equal(["debris", "impact-glass", "impact-wood"], m_World.Sounds.Select(name => name[..^2]));
        Assert.Contains(Particles("Holes"), hole => hole.Effect == "WoodImpact");
    }

    [Fact]
    public void HolesDoNotFollowIntoTheNextSceneAndAMissIsAnError()
    {
        SurfaceManager.ShowBulletHit(HitOn(FpsSurfaceMaterial.Wood), Vector3.Forward, size: 1f);
        Scenes.Define(new("Next", () => []));
        m_World.Load("Next");
        // A default hit has no collider. It must log one error and leave no hole, so the empty
        // list below covers both the old scene's hole and this one.
        SurfaceManager.ShowBulletHit(default, Vector3.Forward, size: 1f);

        Assert.Empty(Particles("Holes"));
        Assert.Contains("invalid hit data", Assert.Single(m_World.TakeErrors()));
    }

    [Fact]
    public void AMaterialWithoutClipsSoundsLikeTheDefaultOne()
    {
        var clip = SoundClip.Load("mission/sounds/debris-1");
        var sounds =
            new SurfaceAudioData { [FpsSurfaceMaterial.Default] = new(0.5f, clip), [FpsSurfaceMaterial.Wood] = new(0.9f) };

        // Wood has an entry but no clip, so clip and volume both come from the default: 0.5, not
        // wood's 0.9. The call stands first in the tuple because it fills volume.
        Assert.Equal((clip, 0.5f), (sounds.GetAudioClip(FpsSurfaceMaterial.Wood, out var volume), volume));
    }

    /// <summary>
    /// The collider sits on the child and the surface on its parent, so the material is found only
    /// by looking upwards. Without a material the wall gets no surface at all.
    /// </summary>
    private Hit HitOn(byte? material, float metres = 5f, int layer = 0)
    {
        var collider = new BoxCollider();
        var wall = m_World.Add(new SceneObject("Wall", children: [new("Panel", components: [collider]) { Layer = layer }]));
        if (material is { } id)
            wall.Add(new SimpleSurface { m_Surface = id });
        return new Hit(collider, new Vector3(0f, 0f, metres), Vector3.Back, metres);
    }

    /// <summary>
    /// The effect's name is that of the emitter's parent. Particles at height -100 or below are not
    /// counted.
    /// </summary>
    private static List<(string Effect, Particle Particle)> Particles(string kind) =>
    [
        .. from emitter in Scenes.FindAll<ParticleEmitter>([])
           where emitter.Object.Name == kind
           from particle in emitter.Particles.ToArray()
           where particle.Position.Y > -100f
           select (emitter.Transform.Parent!.Object.Name, particle),
    ];
}
