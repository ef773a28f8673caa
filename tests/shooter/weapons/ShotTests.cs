/*
 * Shoots at targets in a simulated world and checks where rays land, which tracers they leave, and
 * how much damage and push they pass on. The shooting tests place a collider with Target, build a
 * firearm with Gun, and hand m_Hits to Shoot as the effect that records the hits. The effect tests
 * take a real hit from HitOnCrate and call the ammo effects on it directly. xUnit makes a new
 * instance for each case, so recorded hits don't carry over.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.AdvancedBulletAmmoEffect;

namespace Vantrel.Tests;

/// <summary>Rays, their tracers, and what they do where they land.</summary>
public sealed class ShotTests : Gunsmith
{
    private static readonly Vector3 s_Wall = new(100f, 100f, 1f);

    private readonly Hits m_Hits = new();

    /// <summary>
    /// Spread shrinks with accuracy: 8 × (1 − 0.5) = 4 degrees across, so at most 2 off the axis.
    /// Accuracy −3 counts as 0 and gives 4, not more.
    /// </summary>
    [Theory]
    [InlineData(1f, 0f)]
    [InlineData(0.5f, 2f)]
    [InlineData(-3f, 4f)]
    public void AShotStraysByAtMostHalfItsSpread(float accuracy, float degrees)
    {
        Target(Vector3.Forward * 20f, s_Wall);
        var shooter = Gun(new HitscanShooter { m_MaximumSpread = 8f }).shooter!;
        for (var shot = 0; shot < 300; shot++)
            shooter.Shoot(accuracy, m_Hits);

        // The lower bound proves that shots use the cone out to its edge; 300 of them make a
        // widest one under 80 percent very unlikely.
        Assert.InRange(m_Hits.All.Max(hit => Vector3.Angle(Vector3.Forward, hit.Point)), degrees * 0.8f, degrees + 0.01f);
    }

    [Fact]
    public void PelletsStayInTheirConeAndEveryThirdHasATracer()
    {
        Target(Vector3.Forward * 20f, s_Wall);
        var tracer = Prototype(new LineView(), new LineRendererHitscanTrail());
        Gun(new SpreadHitscanShooter { m_BulletCount = 7, m_ShotsPerTracer = 3, m_TracerPrototype = tracer })
            .shooter!.Shoot(1f, m_Hits);
        World.RunFrames();

        // Distinct makes sure that seven different rays were cast, not one result recorded seven
        // times.
        Assert.Equal(7, m_Hits.All.Distinct().Count(hit => Vector3.Angle(Vector3.Forward, hit.Point) <= 7.5f));
        // With seven pellets and a tracer per three, numbers 0, 3 and 6 have one. Sets are
        // compared because the scene search promises no order; Points[1] is the line's far end.
        Assert.Equal(new HashSet<Vector3> { m_Hits.All[0].Point, m_Hits.All[3].Point, m_Hits.All[6].Point },
            Scenes.FindAll<LineView>([]).Select(line => line.Points[1]).ToHashSet());
        World.Run(0.1f);
        Assert.Empty(Scenes.FindAll<LineView>([]));
    }

    [Fact]
    public void APatternLandsOnItsPointsAtItsDistance()
    {
        // The wall is 1 thick, so a centre at 50.5 puts its near face at 50, where the pattern has
        // its true size.
        Target(Vector3.Forward * 50.5f, s_Wall);
        var shooter = new PatternHitscanShooter();
        Gun(shooter).shooter!.Shoot(1f, m_Hits);

        Assert.Equal(shooter.m_PatternPoints, m_Hits.All.Select(hit => hit.Point.XY), (a, b) => Vector2.Distance(a, b) < 0.001f);
    }

    /// <summary>
    /// The noisy line has 4 points per unit of length, so 3 gives 12, while 200 would give 800 and
    /// stops at 500. The kinds that emit 30 particles stay for 1 second although 0.2 is asked for.
    /// </summary>
    [Theory]
    [InlineData("line", 200f, 2, 0, 0.2f)]
    [InlineData("both", 3f, 2, 30, 1f)]
    [InlineData("particles", 3f, 0, 30, 1f)]
    [InlineData("noisy", 3f, 12, 12, 0.2f)]
    [InlineData("noisy", 200f, 500, 500, 0.2f)]
    [InlineData("noisy", 0f, 0, 0, 0.2f)]
    public void ATracerLiesAlongItsShotForItsTime(string kind, float length, int points, int particles, float seconds)
    {
        HitscanTrail trail = kind switch
        {
            "line" => new LineRendererHitscanTrail(),
            "both" => new LineAndParticleHitscanTrail(),
            "noisy" => new NoisyLineHitscanTrail(),
            _ => new ParticleSystemHitscanTrail(),
        };
        var prototype = Prototype(new LineView(), new ParticleEmitter { Shape = EmitterShape.Line }, trail);
        var shown = PoolManager.GetPooledObject<HitscanTrail>(prototype)!;

        shown.Show(Vector3.Zero, Vector3.Right * length, size: 0.1f, duration: 0.2f);

        var places = shown.Require<ParticleEmitter>().Particles.ToArray().Select(particle => particle.Position).ToArray();
        Assert.Equal((points, particles), (shown.Require<LineView>().Points.Count, places.Length));
        Assert.All(places, place => Assert.True(place.X > 0f && place.X < length && MathF.Abs(place.Z) < 0.01f));
        // The trail must still show 0.02 before its time and be gone 0.06 after it.
        World.Run(seconds - 0.02f);
        Assert.True(shown.Object.Active);
        World.Run(0.08f);
        Assert.False(shown.Object.Active);
    }

    [Theory]
    [InlineData(FalloffMode.Range, 200f, 50f, 25f)]
    [InlineData(FalloffMode.Range, 200f, 150f, 18.75f)]
    [InlineData(FalloffMode.Range, 200f, 201f, 0f)]
    [InlineData(FalloffMode.Range, 100f, 100f, 25f)]
    [InlineData(FalloffMode.Speed, 200f, 150f, 12.5f)]
    [InlineData(FalloffMode.None, 200f, 500f, 25f)]
    public void DamageAndPushFallOff(FalloffMode mode, float upper, float distanceAndSpeed, float damage)
    {
        var hit = HitOnCrate();
        var bullet =
            new AdvancedBulletAmmoEffect { m_RandomiseDamage = false, m_FalloffMode = mode, m_FalloffSettingUpper = upper };

        // One number serves as both distance and speed, so the mode alone decides which of them
        // counts.
        bullet.Hit(hit, Vector3.Forward, distanceAndSpeed, distanceAndSpeed, null);

        Assert.Equal(100f - damage, hit.Collider.Require<IHealthManager>().health, 0.001f);
        // Push shrinks in step with damage: 18.75 of 25 leaves 15 × 0.75 = 11.25, which is also
        // the speed because the crate's mass is 1.
        Assert.Equal(15f * damage / 25f, hit.Body!.Velocity.Z, 0.001f);
    }

    [Fact]
    public void ARoundCanBurstOrExplode()
    {
        var hit = HitOnCrate();
        var burst =
            new ParticleAmmoEffect { m_ImpactEffect = Prototype(new ParticleImpactEffect()).Require<ParticleImpactEffect>() };
        var blast = new PooledExplosionAmmoEffect
        {
            m_Explosion = Prototype(new PooledExplosion()).Require<PooledExplosion>(),
            m_NormalOffset = 0.2f,
        };

        burst.Hit(hit, Vector3.Forward, 1f, 1f, null);
        blast.Hit(hit, Vector3.Forward, 1f, 1f, null);

        // The burst takes 25 and the blast, set 0.2 off the surface, 25 × 0.8 = 20, so 55 remains.
        Assert.Equal(100f - 25f - 25f * 0.8f, hit.Collider.Require<IHealthManager>().health, 0.01f);
        World.Run(1.9f);
        Assert.Equal(hit.Point, Scenes.FindFirst<ParticleImpactEffect>()!.Transform.Position);
        World.Run(0.2f);
        Assert.Null(Scenes.FindFirst<ParticleImpactEffect>());
    }

    /// <summary>
    /// The recording effect does no harm, so the crate comes back with full health and at rest, and
    /// what the caller measures is its own effect's work.
    /// </summary>
    private Hit HitOnCrate()
    {
        Target(Vector3.Forward * 5f, null, new Body { Mass = 1f, UsesGravity = false },
            new BasicHealthManager(), new BasicDamageHandler());
        Gun(new HitscanShooter()).shooter!.Shoot(1f, m_Hits);
        return Assert.Single(m_Hits.All);
    }
}
