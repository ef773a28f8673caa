/*
 * Exercises explosions from the single blast to the chain reaction, using one template, m_Blast,
 * with a radius of 5. The template is not added to the world itself; spawners, barrels, charges
 * and the pool make working copies from it. Targets are placed by the distance of their nearest
 * face, since damage is measured to the collider surface and not to its centre. The start-up run
 * in the constructor comes before any test body.
 */
using System.Diagnostics;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ExplosionTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly PooledExplosion m_Blast = new SceneObject("Blast", components: [new PooledObject()])
        .Add(new PooledExplosion { m_Radius = 5f });

    public ExplosionTests() => ShooterStartUp.Run();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Damage falls in a straight line to zero at the radius: 100 * (1 - 3 / 5) = 40 at distance 3.
    /// The box reaches 0.5 from its centre, hence the 0.5 added to the position. The wall at z = 2
    /// lies between the blast and the target at 3, and takes away both damage and push.
    /// </summary>
    [Theory]
    [InlineData(-0.3f, false, 100f)] // the centre lies inside
    [InlineData(1f, false, 80f)]
    [InlineData(3f, false, 40f)]
    [InlineData(3f, true, 0f)]
    [InlineData(5.1f, false, 0f)]
    public void DamageFallsOffWithDistanceAndStopsAtWalls(float distance, bool sheltered, float damage)
    {
        // Gravity is off so that any velocity found at the end comes from the blast.
        var (health, body) = (new BasicHealthManager(), new Body { UsesGravity = false });
        m_World.Add(new SceneObject("Target", Vector3.Forward * (distance + 0.5f), components:
            [new BoxCollider(), body, health, new BasicDamageHandler()]));
        if (sheltered)
            Ground.Box(Vector3.Forward * 2f, new(3f, 3f, 0.1f));

        m_World.Add(new PooledExplosionSpawner { m_Explosion = m_Blast, m_Damage = 100f }).SpawnExplosion();
        m_World.RunSteps();

        Assert.Equal(damage, 100f - health.health, 0.01f);
        Assert.Equal(damage > 0f, body.Velocity.Length() > 0.01f);
    }

    /// <summary>
    /// The nearest faces lie at 4 and 3, worth 20 and 40 damage. Only the 40 may count, leaving 60;
    /// adding both would leave 40. The farther collider is listed first, so taking the first one
    /// found would fail too.
    /// </summary>
    [Fact]
    public void AHandlerWithSeveralCollidersIsHitOnceByTheNearest()
    {
        var health = new BasicHealthManager();
        m_World.Add(new SceneObject("Target", components:
            [new BoxCollider { Center = new(4.5f, 0f, 0f) }, new BoxCollider { Center = new(0f, 0f, 3.5f) }, health,
                new BasicDamageHandler()]));

        m_Blast.TakeFromPool(Vector3.Zero, Quaternion.Identity)!.Explode(100f, 0f);

        Assert.Equal(60f, health.health, 0.01f);
    }

    /// <summary>
    /// Two hits of 0.5 are needed to destroy the barrel, so the refused fall damage must not have
    /// counted. Once it has exploded, further damage is ignored, and the blast is gone again after
    /// 2.1 seconds.
    /// </summary>
    [Fact]
    public void ABarrelTakesOnlyItsKindsOfDamageAndExplodesOnce()
    {
        var barrel = Barrel(0f);

        Assert.Equal(DamageResult.Ignored, barrel.AddDamage(5f, new Attacker(DamageType.Fall)));
        barrel.AddDamage(0.5f);
        Assert.Null(Scenes.FindFirst<PooledExplosion>());
        barrel.AddDamage(0.5f);
        Assert.NotNull(Scenes.FindFirst<PooledExplosion>());
        Assert.Equal(DamageResult.Ignored, barrel.AddDamage(5f));

        m_World.Run(2.1f);
        Assert.Null(Scenes.FindFirst<PooledExplosion>());
    }

    /// <summary>
    /// Barrels 4 apart with a blast radius of 5 reach only their direct neighbours, so the chain
    /// must pass from one to the next, both ways from the middle. The pool holds a single blast,
    /// and no frame runs before the asserts: all 21 have to go off inside the one AddDamage call.
    /// The player stands 50 away, out of reach.
    /// </summary>
    [Fact]
    public void AChainLongerThanThePoolRunsAtOnceAtOneDepthInTheAttackersName()
    {
        var player = m_World.SpawnPlayer(at: new(50f, 0f, 0f));
        PoolManager.CreatePool(m_Blast.Require<PooledObject>(), 1);
        var barrels = Enumerable.Range(0, 21).Select(i => Barrel(i * 4f)).ToArray();
        var (depths, reports) = (new List<int>(), 0);
        Array.ForEach(barrels, barrel => barrel.m_OnDestroyed.Add(() => depths.Add(new StackTrace().FrameCount)));
        player.onHitTarget += (_, _) => reports++;

        barrels[10].AddDamage(5f, new Attacker(owner: player.controller));

        // The stack depth at each destruction tells a loop from recursion, which would grow deeper
        // with each barrel. Comparison starts at depths[1], the first barrel set off by another,
        // because the first one is reached straight from the test.
        Assert.Equal((21, 21), (depths.Count, reports));
        Assert.InRange(depths.Max() - depths[1], 0, 4); // the compiler may inline a few calls on the way
    }

    /// <summary>
    /// With frames of 0.1 seconds, the delay of 0.13 is still running after the first frame and has
    /// passed by the second, at 0.2. One blast must appear and the charge must be gone.
    /// </summary>
    [Fact]
    public void ATimedChargeGoesOffOnceEvenInASlowFrame()
    {
        var charge = m_World.Add(new TimedExplosive { m_Explosion = m_Blast.Require<PooledObject>(), m_Delay = 0.13f });
        m_World.FrameTime = 0.1f;

        m_World.RunFrames();
        Assert.Empty(Scenes.FindAll<PooledExplosion>([]));
        m_World.RunFrames();

        Assert.Single(Scenes.FindAll<PooledExplosion>([]));
        Assert.False(charge.Exists());
    }

    private ExplosiveObject Barrel(float along) =>
        m_World.Add(new SceneObject("Barrel", Vector3.Forward * along, components: [new BoxCollider()]))
            .Add(new ExplosiveObject { m_Explosion = m_Blast });
}
