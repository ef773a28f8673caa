/*
 * Checks whether a ray or projectile comes out behind a struck surface or glances off it, how
 * fast, and with which effect. A test builds a slab, may add a target to catch what goes on, and
 * calls Strike, which casts one ray and passes the hit straight to the effect without a gun.
 * Results are read from the Hits effects, the tracer lines in the scene, and m_Fired, which
 * Recorder fills instead of flying.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.FpsSurfaceMaterial;

namespace Vantrel.Tests;

/// <summary>Rounds that go through things or glance off them. The struck face lies at z = 1.</summary>
public sealed class PenetrationTests : Gunsmith
{
    private const float k_Ray = float.PositiveInfinity;

    private readonly Hits m_First = new(), m_Second = new();
    private readonly List<(Vector3 Start, Vector3 Velocity, IAmmoEffect? Effect, bool Waits)> m_Fired = [];

    private PooledObject Tracer => field ??= Prototype(new LineView(), new LineRendererHitscanTrail { m_MaxLength = 2000f });
    private PooledObject Round => field ??= Prototype(new Recorder { Log = m_Fired.Add });

    /// <summary>
    /// The tracer leaves the far face at z = 1.1 and ends on the backstop's near face at 5, or at
    /// 1000, the range of the whole flight. With 999.9 already flown the 0.1 slab uses up the rest,
    /// so the second effect is told at 999.9 and no line is drawn.
    /// </summary>
    [Theory]
    [InlineData(0.1f, true, 1f, OnFailToPenetrate.InitialEffect, 1, 5f, 5f)]
    [InlineData(0.1f, false, 1f, OnFailToPenetrate.InitialEffect, 1, null, 1000f)]
    [InlineData(0.2f, true, 1f, OnFailToPenetrate.InitialEffect, 1, null, null)]
    [InlineData(0.2f, true, 1f, OnFailToPenetrate.SecondHitEffect, 0, 1f, null)]
    [InlineData(0.1f, true, 999.9f, OnFailToPenetrate.Both, 1, 999.9f, null)]
    public void ARayGoesThroughWhatIsThinEnough(
        float thickness, bool backstop, float flown, OnFailToPenetrate rule, int firstHits, float? secondAt, float? tracerEnd)
    {
        Slab(thickness);
        if (backstop)
            Target(Vector3.Forward * 5.5f);
        Strike(new PenetratingHitscanAmmoEffect
        {
            m_InitialHitEffect = m_First,
            m_SecondHitEffect = m_Second,
            m_OnFailToPenetrate = rule,
            m_MaxScatterAngle = 0f,
            m_TracerPrototype = Tracer,
        }, k_Ray, flown: flown);

        Assert.Equal(firstHits, m_First.All.Count);
        Assert.Equal(secondAt is { } at ? [at] : [], m_Second.Distances.Select(distance => MathF.Round(distance, 1)));
        Assert.Equal(tracerEnd is { } end ? [(1.1f, end)] : [],
            Scenes.FindAll<LineView>([]).Select(line => (MathF.Round(line.Points[0].Z, 1), MathF.Round(line.Points[1].Z, 1))));
    }

    /// <summary>
    /// A 0.05 slab costs 283.33 when the full speed is 850: 425 leaves with 141.67, and a ray,
    /// counted as 850, with 566.67. In proportion 0.08 costs about 453, more than 425, so nothing
    /// comes out.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 425f, 850f, 141.67f)]
    [InlineData(0.05f, k_Ray, 850f, 566.67f)]
    [InlineData(0.08f, 425f, 850f, null)]
    [InlineData(0.05f, 425f, 0f, 0f)]
    public void AProjectileLeavesTheSlowerTheMoreItWentThrough(float thickness, float speed, float fullSpeed, float? left)
    {
        Slab(thickness);
        Strike(new PenetratingProjectileAmmoEffect
        {
            m_InitialHitEffect = m_First,
            m_SecondHitEffect = m_Second,
            m_MaxScatterAngle = 0f,
            m_ProjectilePrefab = Round,
            m_PenetrationSpeed = fullSpeed,
        }, speed);

        Assert.Equal([MathF.Min(speed, fullSpeed)], m_First.Speeds);
        Assert.Equal(left is { } after ? [(1f + thickness, after, m_Second)] : [],
            m_Fired.Select(shot => (MathF.Round(shot.Start.Z, 2), MathF.Round(shot.Velocity.Z, 2), (Hits?)shot.Effect)));
    }

    /// <summary>
    /// The ray comes in at 60 degrees: deflection 0 sends it out along the normal, 1 along the
    /// mirror direction at 60, and 0.5 halfway at 30.
    /// </summary>
    [Theory]
    [InlineData(0f, 1, 0f)]
    [InlineData(0.5f, 1, 30f)]
    [InlineData(1f, 3, 60f)]
    public void ARayGlancesOffBetweenTheNormalAndTheMirror(float deflection, int splits, float degrees)
    {
        Slab(1f);
        Target(Vector3.Back * 4.5f, new(100f, 100f, 1f));
        var struck = Strike(new RicochetHitscanAmmoEffect
        {
            m_HitEffect = m_First,
            m_RicochetEffect = m_Second,
            m_NormalVsDeflection = deflection,
            m_MaxScatterAngle = 0f,
            m_SplitCount = splits,
            m_TracerPrototype = Tracer,
        }, k_Ray, incidence: 60f);

        Assert.Equal((1, splits, splits), (m_First.All.Count, m_Second.All.Count, Scenes.FindAll<LineView>([]).Count));
        Assert.All(m_Second.All,
            hit => Assert.Equal(-degrees, Vector3.SignedAngle(Vector3.Back, hit.Point - struck, Vector3.Up), 0.01f));
        // The plate's near face is at z = -4, so the way back is 5 / cos: 10 at 60 degrees, plus
        // the 1 flown before the bounce.
        Assert.Equal(1f + 5f / Maths.Cos(degrees), m_Second.Distances[0], 0.001f);
    }

    /// <summary>
    /// The angle-based modes blend by 1 - cos(incidence), which is 0.5 at 60 degrees: 10 + 0.5 * 90
    /// = 55. As a multiplier the upper setting of 5 counts as 1, so 0.2 + 0.5 * 0.8 = 0.6 and 200
    /// becomes 120. A ray has no speed to multiply, so it gets 50 and one error.
    /// </summary>
    [Theory]
    [InlineData(RicochetSpeedMode.Multiplier, 0.75f, 0f, 0f, 200f, 150f)]
    [InlineData(RicochetSpeedMode.Multiplier, 0.75f, 0f, 0f, k_Ray, 50f)]
    [InlineData(RicochetSpeedMode.FixedSpeed, 30f, 0f, 60f, 200f, 30f)]
    [InlineData(RicochetSpeedMode.AngleBasedMultiplier, 0.2f, 5f, 60f, 200f, 120f)]
    [InlineData(RicochetSpeedMode.AngleBasedSpeed, 10f, 100f, 0f, 200f, 10f)]
    [InlineData(RicochetSpeedMode.AngleBasedSpeed, 10f, 100f, 60f, 200f, 55f)]
    [InlineData(RicochetSpeedMode.FixedSpeed, 30f, 0f, 88f, 200f, 30f)]
    public void SplintersLeaveTheSurfaceAtTheSpeedOfTheirMode(
        RicochetSpeedMode mode, float least, float most, float incidence, float speed, float after)
    {
        Slab(1f);
        Strike(new RicochetProjectileAmmoEffect
        {
            m_SpeedMode = mode,
            m_MinSpeedSetting = least,
            m_MaxSpeedSetting = most,
            m_ProjectilePrefab = Round,
            m_SplitCount = 40,
            m_MaxScatterAngle = 45f,
        }, speed, incidence);

        // At 88 degrees a scatter of 45 could point into the slab; Z below 0 for the 40 shots
        // shows that none does.
        Assert.Equal(40, m_Fired.Count(shot => MathF.Abs(shot.Velocity.Length() - after) < 0.01f && shot.Velocity.Z < 0f));
        Assert.Equal(speed == k_Ray ? 1 : 0, World.TakeErrors().Length);
    }

    [Theory]
    [InlineData(Default, 0.05f, 0f, 850f, 0f, 0f)]
    [InlineData(Wood, 0.05f, 0f, 850f, 1f, 425f)]
    [InlineData(Wood, 0.11f, 0f, 850f, 0f, 0f)]
    [InlineData(Wood, 0.05f, 0f, k_Ray, 0f, 0f)]
    [InlineData(Plastic, 1f, 80f, 850f, 0f, 0f)] // it may be penetrated, and so never ricochets
    [InlineData(MetalSolid, 1f, 30f, 850f, 0f, 0f)]
    [InlineData(MetalSolid, 1f, 60f, 850f, 0.5f, 425f)]
    [InlineData(MetalSolid, 1f, 80f, 850f, 1f, 765f)]
    [InlineData(MetalSolid, 1f, 80f, 50f, 0f, 0f)]
    [InlineData(PaintTin, 0.05f, 0f, 850f, 0f, 0f)] // beyond the table's end
    public void TheMaterialDecidesWhetherABulletGoesOn(
        byte material, float thickness, float incidence, float speed, float share, float after)
    {
        const int shots = 200;
        Slab(thickness).With(new SimpleSurface { m_Surface = material });
        var table = new SurfaceBulletPhysicsInfo();
        (table.m_Penetration[Wood], table.m_Penetration[Plastic]) = (new(true), new(true, maxPenetrationAngle: 85f));
        // The tables are cut off before Glass only once they are filled in. A material past the
        // end must then count as having no entry, instead of failing on the index.
        table.m_Ricochet[MetalSolid] = table.m_Ricochet[Plastic] = new(true);
        (table.m_Penetration, table.m_Ricochet) = (table.m_Penetration[..Glass], table.m_Ricochet[..Glass]);
        var effect =
            new SurfaceBulletPhysicsAmmoEffect { m_HitEffect = m_First, m_SurfacePhysics = table, m_ProjectilePrefab = Round };
        for (var i = 0; i < shots; i++)
            Strike(effect, speed, incidence);

        Assert.Equal(shots, m_First.All.Count);
        // Shares of 0 and 1 must be met exactly, as share % 1 is then 0; at 0.5 the tolerance is
        // 0.1, or 80 to 120 of the 200 shots.
        Assert.Equal(share, (float)m_Fired.Count / shots, share % 1f * 0.2f);
        Assert.All(m_Fired,
            shot => Assert.Equal((after, effect, true), (MathF.Round(shot.Velocity.Length(), 1), shot.Effect, shot.Waits)));
    }

    /// <summary>
    /// Between two facing plates, effects that name each other would bounce without end. Both
    /// report to m_First, so eight is the length of one chain, and the second Strike must add eight
    /// more, which shows that the count starts anew.
    /// </summary>
    [Fact]
    public void EffectsThatReferToEachOtherHandAHitOnEightTimes()
    {
        Slab(1f);
        Target(Vector3.Back, new(100f, 100f, 1f));
        RicochetHitscanAmmoEffect one = new() { m_HitEffect = m_First }, other = new() { m_HitEffect = m_First };
        (one.m_RicochetEffect, other.m_RicochetEffect) = (other, one);
        Strike(one, k_Ray);
        Strike(one, k_Ray);

        Assert.Equal(16, m_First.All.Count);
    }

    /// <summary>
    /// Both effects name themselves as a follow-up, and Tracer lacks the component a projectile
    /// prefab needs. The strikes must end in messages, not in endless recursion.
    /// </summary>
    [Fact]
    public void AnEffectThatIsSetUpWronglySaysSoAndThrowsNothing()
    {
        Slab(0.1f);
        var (piercing, glancing) = (new PenetratingHitscanAmmoEffect(), new SurfaceBulletPhysicsAmmoEffect());
        (piercing.m_SecondHitEffect, glancing.m_HitEffect, glancing.m_ProjectilePrefab) = (piercing, glancing, Tracer);
        Strike(piercing, k_Ray);
        Strike(glancing, 850f);

        Assert.Equal(
            [
                "You want infinitely recursive bullet penetration? Are you insane??!?",
                "You want an infinitely recursive ricochet? Are you insane??!?",
            ],
            World.TakeErrors());
        Assert.Equal(["Projectile prefab must have BallisticProjectile component attached: Pooled"], World.Logged);
        Assert.False(piercing.isModuleValid || glancing.isModuleValid);
    }

    /// <summary>
    /// The centre moves back by half the thickness, so the near face stays at z = 1. The width
    /// serves slanted shots: at 88 degrees the ray lands 28.6 to the side, within the 50 there is.
    /// </summary>
    private SceneObject Slab(float thickness) => Target(Vector3.Forward * (1f + thickness / 2f), new(100f, 100f, thickness));

    /// <summary>
    /// Here flown is only what the effect is told, not the measured distance. An effect joins the
    /// world on its first strike, so a test may strike with it repeatedly.
    /// </summary>
    private Vector3 Strike(BaseAmmoEffect effect, float speed, float incidence = 0f, float flown = 1f)
    {
        if (!effect.IsCreated)
            World.Add(effect);
        var direction = Quaternion.FromAngles(0f, incidence, 0f) * Vector3.Forward;
        Assert.True(Physics.CastRay(Vector3.Zero, direction, out var hit));
        effect.Hit(hit, direction, flown, speed, null);
        return hit.Point;
    }

    /// <summary>
    /// Notes the arguments of Fire and goes nowhere. Log must be set, by building Round, before a
    /// shot, and the newest prototype receives the shots.
    /// </summary>
    private sealed class Recorder : BallisticProjectile
    {
        private static Action<(Vector3, Vector3, IAmmoEffect?, bool)>? s_Log; // or each copy would get a copy of the list

        public Action<(Vector3, Vector3, IAmmoEffect?, bool)> Log { init => s_Log = value; }

        public override void Fire(Vector3 position, Vector3 velocity, float gravity, IAmmoEffect? effect, Transform? ignoreRoot,
            PhysicsFilter layers, IDamageSource? damageSource = null, bool wait1 = false) =>
            s_Log!((position, velocity, effect, wait1));
    }
}
