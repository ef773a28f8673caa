/*
 * Flies projectiles step by step and checks where they are, when they are seen, what they hit and
 * when they go back to their pool. Tests of a single projectile use Fire, which launches a pooled
 * one from the origin without a gun; tests of shooters build one with Shooter and call Shoot. Hits
 * are gathered in m_Hits, and time passes only through World. A speed of 50 with steps of 0.02 s
 * makes one unit a step, on which many expected numbers rest.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Falling projectiles, and the shooters that fire them.</summary>
public sealed class ProjectileTests : Gunsmith
{
    private static readonly Vector3 s_Wall = new(100f, 100f, 1f);

    private readonly Hits m_Hits = new();

    /// <summary>
    /// Drag of 0.25 multiplies the speed by 0.9875 a step, so ten steps cover 9.456 in place of 10.
    /// When drag ignores gravity the fall stays 0.882; otherwise it is slowed too, to 0.853.
    /// </summary>
    [Theory]
    [InlineData(0f, true, 10f, -0.882f)] // after 10 steps: 49 * 0.02² * (0 + 1 + … + 9)
    [InlineData(0.25f, true, 9.456f, -0.882f)] // (1 - 0.9875^10) / 0.0125
    [InlineData(0.25f, false, 9.456f, -0.853f)]
    public void ItMovesThenFallsAndTheAirSlowsIt(float drag, bool fallsFreely, float ahead, float height)
    {
        var pellet = new BallisticProjectileWithSimpleDrag { m_DragEffect = drag, m_DragIgnoresGravity = fallsFreely };
        var shot = Fire(Prototype(pellet), Vector3.Forward * 50f, gravity: 49f);
        World.RunSteps(10); // it is drawn a step late

        Assert.Equal(ahead, shot.Transform.Position.Z, 0.002f);
        Assert.Equal(height, shot.Transform.Position.Y, 0.002f);
    }

    /// <summary>
    /// Five frames of a quarter step make 1.25 steps, at one unit a step. A projectile moved only
    /// in whole steps would be at 1 or 2.
    /// </summary>
    [Fact]
    public void BetweenStepsItGlides()
    {
        var shot = Fire(Prototype(new BallisticProjectile()), Vector3.Forward * 50f);
        World.FrameTime = Clock.StepTime / 4f;
        World.RunFrames(5);

        Assert.Equal(1.25f, shot.Transform.Position.Z, 0.01f);
    }

    /// <summary>
    /// The world is not run after the shot, so the hit must come from firing and activation alone.
    /// wait1 holds it back even when m_Instant is set.
    /// </summary>
    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    [InlineData(false, false, 0)]
    public void APointBlankTargetIsHitAsItIsFired(bool instant, bool wait1, int hits)
    {
        Target(Vector3.Forward);
        Fire(Prototype(new BallisticProjectile { m_Instant = instant }), Vector3.Forward * 50f, wait1: wait1);

        Assert.Equal(hits, m_Hits.All.Count);
    }

    /// <summary>
    /// A delay of 0.49 s is 24.5 steps, so it takes 25. The target's face at 2.5 is the resting
    /// place, not the 3 that a third full step would reach. With no delay the projectile is still
    /// drawn when it is checked there; with one, the mesh is already off.
    /// </summary>
    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.49f, 25)]
    public void AfterAHitItRestsUnseenOnTheSpotThenGoesBack(float delay, int steps)
    {
        Target(Vector3.Forward * 3f);
        var shot = Fire(Prototype(new MeshView(), new BallisticProjectile { m_RecycleDelay = delay }), Vector3.Forward * 50f);
        World.RunSteps(2 + steps - 1);
        Assert.Equal((true, steps == 1), (shot.Object.Active, shot.meshRenderer!.Enabled));
        Assert.Equal(2.5f, shot.Transform.Position.Z, 1e-4f);
        World.RunSteps();

        Assert.False(shot.Object.Active);
        Assert.Equal((2.5f, 50f), (MathF.Round(m_Hits.Distances.Single(), 3), m_Hits.Speeds.Single()));
    }

    /// <summary>
    /// It covers 3,000 a step: 9,000 after three moves is within range, 12,000 after four is
    /// beyond.
    /// </summary>
    [Fact]
    public void AMissGoesBackAfterTenKilometres()
    {
        var shot = Fire(Prototype(new BallisticProjectile()), Vector3.Forward * 150_000f);
        World.RunSteps(2);
        Assert.True(shot.Object.Active);
        World.RunSteps();
        Assert.False(shot.Object.Active);
    }

    /// <summary>
    /// The samples are two units apart. Near lies within the 2.5 in which the shooter is ignored,
    /// and is passed through; Far, with its face at 8.5, lies beyond and is hit. The fourth sample
    /// shows the smoke stopping before the mesh is hidden.
    /// </summary>
    [Fact]
    public void ItShowsAndSmokesAndMayHitItsShooterOnlyOnceItIsClear()
    {
        var shooter = World.Add(new SceneObject("Shooter", children:
        [
            new("Near", Vector3.Forward, components: [new BoxCollider()]),
            new("Far", Vector3.Forward * 9f, components: [new BoxCollider()]),
        ]));
        var smoke = new ParticleEmitter { Loops = true };
        var shot = Fire(Prototype(new MeshView(), smoke, new BallisticProjectileWithParticles
        {
            m_MinDistance = 2.5f,
            m_ForgetIgnoreRoot = true,
            m_ParticleSystems = [null, smoke],
            m_ParticleStartDistance = 4.5f,
        }), Vector3.Forward * 50f, ignore: shooter.Transform);
        List<(bool, bool)> seen = [];
        for (var i = 0; i < 5; i++)
        {
            World.RunSteps(2);
            // The emitter is looked up on the shot, since smoke belongs to the prototype and not
            // to the pooled copy.
            seen.Add((shot.meshRenderer!.Enabled, shot.Require<ParticleEmitter>().IsPlaying));
        }

        Assert.Equal([(false, false), (true, true), (true, true), (true, false), (false, false)], seen);
        Assert.Equal("Far", m_Hits.All.Single().Transform.Object.Name);
    }

    /// <summary>
    /// The shot flies at a heading of 90. A relative teleport adds its own 90 and gives 180;
    /// otherwise its rotation is the new heading, 90.
    /// </summary>
    [Theory]
    [InlineData(true, 180f)]
    [InlineData(false, 90f)]
    public void ATeleportTurnsItsFlight(bool relative, float heading)
    {
        var shot = Fire(Prototype(new BallisticProjectile()), Vector3.Right * 50f);
        var told = 0;
        shot.onTeleported += () => told++;
        shot.Teleport(Vector3.Up * 7f, Quaternion.FromAngles(0f, 90f, 0f), relative);
        World.RunSteps(2);

        var expected = Vector3.Up * 7f + Quaternion.FromAngles(0f, heading, 0f) * Vector3.Forward;
        Assert.Equal((1, true), (told, Vector3.Distance(expected, shot.Transform.Position) < 0.001f));
    }

    [Theory]
    [InlineData("lifetime")]
    [InlineData("target gone")]
    public void ADartMovesWithWhatItHitUntilEitherEnds(string end)
    {
        var target = Target(new(0.2f, 0f, 3f));
        var dart = Fire(Dart(lifetime: 1f), Vector3.Forward * 50f);
        World.RunSteps(3);
        target.Transform.SetPose(Vector3.Up * 5f, Quaternion.FromAngles(0f, 90f, 0f));
        World.RunSteps();

        var tip = dart.RequireChild("Tip").Transform;
        // The dart struck at (0, 0, 2.5), which is (-0.2, 0, -0.5) from the target's centre. A yaw
        // of 90 turns that into (-0.5, 0, 0.2), and the target's new place adds 5 to the height.
        Assert.True(Vector3.Distance(new(-0.5f, 5f, 0.2f), tip.Position) < 0.001f);
        Assert.True(Vector3.Angle(Vector3.Right, tip.Forward) < 0.1f);
        if (end == "target gone")
            target.Destroy();
        World.RunSteps(3);
        Assert.Equal(end == "lifetime", dart.Object.Active);
        World.Run(1f);
        Assert.False(dart.Object.Active);
    }

    /// <summary>
    /// The pool holds one projectile, so both shots use the same instance, and state left over from
    /// the first flight shows up as a difference. The dart, with 100 s to live, is still stuck when
    /// the second shot comes and must be taken out of the wall.
    /// </summary>
    [Theory]
    [InlineData("falling", 0)]
    [InlineData("falling", 100)]
    [InlineData("dart", 0)]
    [InlineData("missile", 0)]
    [InlineData("missile", 100)]
    public void ARecycledProjectilesSecondFlightEqualsItsFirst(string kind, int pause)
    {
        Target(new(3f, 0f, 12f), new(3f)).Tag = "AI";
        Target(Vector3.Forward * 15f, s_Wall);
        var prototype = kind switch
        {
            "dart" => Dart(lifetime: 100f),
            "missile" => Prototype(new MeshView(), new GuidedBallisticProjectile { m_MinVisibleDistance = 1f },
                new SimpleSteeringMotor(), new NearestObjectWithTagTracker { m_DetectionLayers = ~0 },
                new SoundSource { Clip = MissionSounds.Clip("missile-flight") }),
            _ => Prototype(new MeshView(), new BallisticProjectile { m_MinDistance = 1f }),
        };
        PoolManager.CreatePool(prototype, 1);
        var gun = Gun(new BallisticShooter { m_ProjectilePrefab = prototype, m_MuzzleSpeed = 30f, m_MaximumSpread = 0f },
            new SemiAutoTrigger(), new InfiniteAmmo { m_Effect = m_Hits });
        var shot = Scenes.FindFirst<SteppedProjectile>(includeInactive: true)!;

        // At 0.6 a step, 30 steps reach 18, past the wall's face at 14.5. Sounds are cleared first
        // so that both flights count from 0.
        List<object> Flight()
        {
            List<object> log = [];
            World.Sounds.Clear();
            gun.trigger!.Press();
            for (var i = 0; i < 30; i++)
            {
                World.RunSteps();
                log.Add((shot.Transform.Position, shot.meshRenderer?.Enabled, World.Sounds.Count));
            }

            World.RunSteps(pause);
            return log;
        }

        Assert.Equal(Flight(), Flight());
        Assert.Equal(2, m_Hits.All.Count);
    }

    /// <summary>
    /// The first hit asks the pool of one for a projectile and gets the one that is just hitting.
    /// Relaunched during its own hit, it must not be sent back when that hit ends. m_Hits hears
    /// only of the second hit, on the near face at -4.5.
    /// </summary>
    [Fact]
    public void AProjectileThatItsOwnHitTakesFromADryPoolFliesOn()
    {
        Target(Vector3.Forward * 3f);
        Target(Vector3.Back * 5f);
        var prototype = Prototype(new BallisticProjectile());
        PoolManager.CreatePool(prototype, 1);
        var effect = World.Add(new RicochetProjectileAmmoEffect
        {
            m_ProjectilePrefab = prototype,
            m_RicochetEffect = m_Hits,
            m_MaxScatterAngle = 0f,
            m_Gravity = 0f,
        });
        Fire(prototype, Vector3.Forward * 50f, effect: effect);
        World.Run(0.4f);

        Assert.Equal(-4.5f, m_Hits.All.Single().Point.Z, 0.001f);
    }

    /// <summary>
    /// Positions must match exactly after 30 more steps, so the velocity has to be carried over
    /// too, not just the place and the distance.
    /// </summary>
    [Fact]
    public void ALoadedProjectileFallsOnAsTheSavedOneDoes()
    {
        var prototype = Prototype(new BallisticProjectile());
        var saved = Fire(prototype, new(0f, 5f, 20f), gravity: 9.8f, withEffect: false);
        World.RunSteps(10);
        var loaded = PoolManager.GetPooledObject<BallisticProjectile>(prototype)!;
        SaveData.Copy(saved, loaded);
        World.RunSteps(30);

        Assert.Equal((saved.Transform.Position, saved.distanceTravelled), (loaded.Transform.Position, loaded.distanceTravelled));
    }

    /// <summary>
    /// The angle is taken from the origin, and gravity is 0, so it measures spread alone: 0.573
    /// degrees is 1 in 100. Half a second is enough for the slowest cone shot, which needs 0.325 s
    /// for 19.5 units at 60.
    /// </summary>
    [Theory]
    [InlineData("plain", "", 1, 0f)]
    [InlineData("simple", "Shoot 1", 1, 0f)]
    [InlineData("pattern", "Shoot 2", 5, 0.573f)]
    [InlineData("cone", "Shoot 3", 8, 7.5f)]
    public void EachShooterSendsItsProjectilesAndRegistersThem(string kind, string line, int count, float degrees)
    {
        Target(Vector3.Forward * 20f, s_Wall);
        var (shooter, registry) = (Shooter(kind), new Registry());
        shooter.m_ProjectilePrefab = Prototype(new BallisticProjectile(), new TargetingSystemTracker());
        Gun(shooter, registry).shooter!.Shoot(1f, m_Hits);
        World.Run(0.5f);

        Assert.Equal((count, count), (m_Hits.All.Distinct().Count(), registry.Trackers.Count));
        Assert.InRange(m_Hits.All.Max(hit => Vector3.Angle(Vector3.Forward, hit.Point)), degrees * 0.4f, degrees + 0.01f);
        Assert.All(m_Hits.Speeds, speed => Assert.InRange(speed, kind == "cone" ? 60f : 99.99f, 100.01f));
        Assert.Equal(line, string.Concat(World.Logged.Where(text => text.StartsWith("Shoot", StringComparison.Ordinal))));
    }

    [Theory]
    [InlineData("plain", 1)]
    [InlineData("simple", 1)]
    [InlineData("pattern", 0)]
    [InlineData("cone", 0)]
    public void WithoutATemplateOnlyTheSingleShootersTellOfAShot(string kind, int told)
    {
        var (shooter, shots) = (Shooter(kind), 0);
        Gun(shooter).shooter!.onShoot += _ => shots++;
        shooter.Shoot(1f, m_Hits);

        Assert.Equal((told, false), (shots, shooter.isModuleValid));
    }

    /// <summary>
    /// The muzzle tip is moved one unit forward, past a wall that spans 0.55 to 0.65. A shot that
    /// started there would land on the far wall, so the hit must be on the near side, with its
    /// normal facing back.
    /// </summary>
    [Theory]
    [InlineData("plain")]
    [InlineData("simple")]
    [InlineData("pattern")]
    [InlineData("cone")]
    public void AMuzzleThatReachesThroughAWallStillHitsIt(string kind)
    {
        var shooter = Shooter(kind);
        shooter.m_ProjectilePrefab = Prototype(new BallisticProjectile());
        Wielded(shooter);
        shooter.m_MuzzleTip.LocalPosition = Vector3.Forward;
        var wall = Target(new(0f, 1f, 0.6f), new(4f, 4f, 0.1f));
        Target(Vector3.Forward * 10f, s_Wall);
        shooter.Shoot(1f, m_Hits);
        World.Run(0.3f);

        Assert.NotEmpty(m_Hits.All);
        Assert.All(m_Hits.All, hit => Assert.Equal((wall, Vector3.Back), (hit.Collider.Object, hit.Normal)));
    }

    private static ProjectileShooter Shooter(string kind) => kind switch
    {
        "plain" => new BallisticShooter { m_Gravity = 0f },
        "simple" => new SimpleBallisticShooter { m_Gravity = 0f },
        "pattern" => new PatternBallisticShooter { m_Gravity = 0f },
        _ => new SpreadBallisticShooter { m_Gravity = 0f, m_MinMuzzleSpeed = 60f },
    };

    private static PooledObject Dart(float lifetime)
    {
        var tip = new SceneObject("Tip");
        var dart = Prototype(
            new StickyBallisticProjectile { m_OffsetTransform = tip.Transform, m_MaxLifetime = lifetime }, new PoseFollower());
        dart.Object.AddChild(tip);
        return dart;
    }

    /// <summary>
    /// The object is taken from the pool inactive and switched on only after Fire, so it wakes with
    /// its flight already set. m_Hits is used unless effect is given; withEffect: false passes
    /// null.
    /// </summary>
    private SteppedProjectile Fire(PooledObject prototype, Vector3 velocity, float gravity = 0f, Transform? ignore = null,
        bool wait1 = false, IAmmoEffect? effect = null, bool withEffect = true)
    {
        var shot = PoolManager.GetPooledObject<SteppedProjectile>(prototype, activate: false)!;
        shot.Fire(Vector3.Zero, velocity, gravity, withEffect ? effect ?? m_Hits : null, ignore, ~0, wait1: wait1);
        shot.gameObject.Active = true;
        return shot;
    }

    private sealed class Registry : Component, ITargetingSystem
    {
        /// <summary>
        /// A set, so a tracker that registers twice counts once.
        /// </summary>
        public HashSet<ITargetTracker> Trackers { get; } = [];

        public void RegisterTracker(ITargetTracker tracker) => Trackers.Add(tracker);
    }
}
