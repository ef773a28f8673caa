/*
 * Fires bare guns to check what a shot leaves behind: flashes, smoke, sounds, and casings as
 * bodies or particles. Each test gives a gun one muzzle effect or ejector, shoots or ejects, and
 * lets the world run until just before and just after the moment something is due. Casings are
 * counted by searching the scene for bodies, while particles are read from their emitter. Most
 * timings are sums of several runs, so changing one wait moves all checks after it.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class FlashAndCasingTests : Gunsmith
{
    /// <summary>
    /// Searches the scene anew at each read, so a stored list would go stale. The prototype from
    /// Casing is not added to the world and does not count.
    /// </summary>
    private static List<Body> Casings => Scenes.FindAll<Body>([]);

    [Fact]
    public void AFlashOutlastsTheLastShotByItsTime()
    {
        var flash = new SceneObject("Flash").Hidden();
        var gun = Gun(new BasicGameObjectMuzzleEffect { m_MuzzleFlash = flash, m_MuzzleFlashDuration = 0.1f });
        gun.Shoot();
        World.Run(0.06f);
        gun.Shoot();

        // The shots are at 0 and 0.06 s. At 0.14 s the first shot's 0.1 s is over but the second's
        // is not, so the flash must still show; at 0.18 s both are over.
        World.Run(0.08f);
        Assert.True(flash.Active);
        World.Run(0.04f);
        Assert.False(flash.Active);
    }

    [Fact]
    public void RandomFlashesRunOutButEveryShotSounds()
    {
        SceneObject[] flashes = [new("A"), new("B"), new("C")];
        var gun = Gun(new RandomObjectMuzzleEffect { m_MuzzleFlashes = flashes, m_FiringSounds = MissionSounds.Takes("hit", 3) });
        // Shots at 0, 0.1, 0.2 and 0.3 s find three flashes. At 0.4 s all three are still lit, so
        // the fourth shot had none free, but it sounds all the same.
        for (var shot = 0; shot < 4; shot++)
        {
            gun.Shoot();
            World.Run(0.1f);
        }
        Assert.Equal((3, 4), (flashes.Count(flash => flash.Active), World.Sounds.Count));

        // Now 0.56 s after the first shot: its flash has gone out, while the two lit 0.1 and 0.2 s
        // later remain.
        World.Run(0.16f);
        Assert.Equal(2, flashes.Count(flash => flash.Active));
        // Switching the gun off must hide the remaining flashes at once; no frame runs before the
        // check.
        gun.Object.Active = false;
        Assert.DoesNotContain(flashes, flash => flash.Active);
    }

    [Fact]
    public void SmokeFollowsTheWeaponForAMomentAndGoesWithIt()
    {
        var smoke = new SceneObject("Smoke", Vector3.Forward, components: [new ParticleEmitter { Burst = 1 }]);
        var effect = new AdvancedParticleMuzzleEffect
        {
            m_EffectTransform = smoke.Transform,
            m_FollowDuration = 0.2f,
            m_ParticleSystems = [new(smoke.Require<ParticleEmitter>(), AdvancedParticleMuzzleEffect.SimulationSpace.Character)],
        };
        // The cube's centre is half a metre down, which puts its top at height 0, where the player
        // stands.
        Target(Vector3.Down * 0.5f);
        var gun = World.SpawnPlayer().Object.AddChild(new("Gun", components: [new ModularFirearm(), effect], children: [smoke]));

        effect.Fire();
        // The smoke follows this move because it falls within the 0.2 s. The move to the left
        // comes after 0.3 s and must leave the smoke where it is.
        gun.Transform.LocalPosition = Vector3.Right;
        World.Run(0.3f);
        gun.Transform.LocalPosition = Vector3.Left;
        World.RunFrames();

        // The gun at x = 1 plus the smoke's metre ahead gives (1, 0, 1). Had the smoke stayed a
        // child of the gun, its local x would still be 0.
        Assert.True(Vector3.Approximately(new(1f, 0f, 1f), smoke.Transform.LocalPosition));
        Assert.Equal(1, smoke.Require<ParticleEmitter>().Particles.Length);
        // The smoke has left the gun's hierarchy by now, so its destruction has to be passed on by
        // the effect.
        gun.Destroy();
        World.RunFrames(2);
        Assert.False(smoke.Exists());
    }

    [Theory]
    [InlineData(FirearmDelayType.None, 1)]
    [InlineData(FirearmDelayType.ElapsedTime, 0)]
    [InlineData(FirearmDelayType.ExternalTrigger, 0)]
    public void ACasingLeavesThePortWhenItIsDue(FirearmDelayType when, int atOnce)
    {
        var port = new SceneObject("Port").Transform;
        var gun =
            Gun(new StandardShellEject
            {
                m_ShellEjectProxy = port,
                m_ShellPrefab = Casing(),
                m_DelayType = when,
                m_Delay = 0.2f,
            });

        gun.Shoot();
        World.RunFrames();
        Assert.Equal(atOnce, Casings.Count);
        // An ejector that does not act on the shot needs this call. One with a delay of 0.2 s has
        // to deliver by itself within the 0.3 s of the wait.
        if (!gun.ejector!.ejectOnFire)
            gun.ejector.Eject();
        World.RunUntil(() => Casings.Count == 1, seconds: 0.3f);

        Assert.Equal(new(0f, 5f, -1f), Casings[0].Velocity);
    }

    [Fact]
    public void ThePlayersCasingFliesThroughThingsAtFirstAndFallsLater()
    {
        // This wall, 0.1 thick at x = 1, is reached after about 0.16 s at 6 m/s. Ending beyond x =
        // 2 proves that the casing flew through it.
        Target(Vector3.Right * 1f, new(0.1f, 9f, 9f));
        Target(Vector3.Down * 3f, new(99f, 1f, 99f));
        var casing = PoolManager.GetPooledObject<PhysicsBulletCasing>(Casing())!;

        casing.Eject(Vector3.Right * 6f, Vector3.Zero, isPlayer: true);
        World.Run(1.9f);

        // The floor's top is at -2.5, so a casing of radius 0.05 that lies on it has its centre
        // near -2.45. It must therefore collide again by then. Its lifespan of 2 s ends between
        // this check and the next.
        Assert.True(casing.Transform.Position is { X: > 2f, Y: > -2.5f and < -2f });
        World.Run(0.2f);
        Assert.False(casing.Object.Active);
    }

    [Theory]
    [InlineData(1f, 5f)]
    [InlineData(0f, 0f)]
    public void ShownShellsAreSwappedForLooseOnesWithTheirMotion(float timeScale, float speed)
    {
        SceneObject[] shells = [new("A"), new SceneObject("B").Hidden(), new("C", Vector3.Right)];
        var targets = Array.ConvertAll(shells, shell => shell.Transform);
        var gun = Gun(new MultiObjectSwapEjector { m_TargetTransforms = targets, m_ShellPrefab = Casing() });
        Clock.Scale = timeScale;

        gun.ejector!.Eject();
        // Moved after Eject and before the next frame, so the motion is measured over that frame:
        // 0.1 m in 0.02 s is 5 m/s along negative z. With the clock stopped no time passes and the
        // speed has to be 0.
        Array.ForEach(shells, shell => shell.Transform.Position += Vector3.Back * 0.1f);
        World.RunFrames();

        // Two casings from three shells: the hidden one gets no replacement.
        Assert.Equal([-speed, -speed], Casings.Select(casing => MathF.Round(casing.Velocity.Z, 3) + 0f));
        Assert.DoesNotContain(shells, shell => shell.Active);
    }

    [Fact]
    public void ParticleShellsAreLimitedAndEndAsBodies()
    {
        var shells = new ParticleEmitter { Burst = 1, Space = ParticleSpace.Local, Spread = 0f };
        var gun = Gun(shells,
            new ParticleToRigibodyShellEject { m_ParticleSystem = shells, m_RigidbodyPrefab = Casing(), m_MaxParticles = 2 });
        // The third shot exceeds the limit of two particles and adds none.
        for (var shot = 0; shot < 3; shot++)
            gun.Shoot();

        World.Run(0.7f);
        Assert.Equal((2, 0), (shells.Particles.Length, Casings.Count));
        World.RunUntil(() => Casings.Count > 0, seconds: 0.2f);

        Assert.Equal((0, 2), (shells.Particles.Length, Casings.Count));
        // The body takes over where the particle ended, about 0.82 m along z, rather than starting
        // at the gun.
        Assert.Equal(0.82f, Casings[0].Position.Z, 0.05f);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void APlainMuzzleEffectSoundsAndMayThrowParticlesWithEachShot(bool hasParticles, int particles)
    {
        // The emitter is on the gun in both rows, but only the particle effect refers to it, so
        // sound alone must leave it empty.
        var sparks = new ParticleEmitter { Burst = 1 };
        BaseMuzzleEffectBehaviour effect =
            hasParticles ? new SimpleParticleMuzzleEffect { m_ParticleSystem = sparks } : new AudioOnlyMuzzleEffect();
        effect.m_FiringSounds = [MissionSounds.Clip("hit-1")];
        var gun = Gun(sparks, effect);

        gun.Shoot();
        gun.Shoot();

        Assert.Equal(["hit-1", "hit-1"], World.Sounds);
        Assert.Equal(particles, sparks.Particles.Length);
    }

    [Theory]
    [InlineData(FirearmDelayType.None, 1)]
    [InlineData(FirearmDelayType.ElapsedTime, 0)]
    public void AShellThatIsOnlyAParticleLeavesWhenItIsDue(FirearmDelayType when, int atOnce)
    {
        var shells = new ParticleEmitter { Burst = 1 };
        var gun = Gun(shells, new ParticleSystemShellEject { m_ParticleSystems = [shells], m_DelayType = when, m_Delay = 0.2f });

        gun.Shoot();
        World.RunFrames();
        Assert.Equal(atOnce, shells.Particles.Length);
        // By now the delayed shell is out as well, and the one that left at once must not have
        // been followed by a second.
        World.Run(0.25f);
        Assert.Equal(1, shells.Particles.Length);
    }

    [Fact]
    public void TheOneShellIsSwappedWithEachShotAlsoWhileItIsHidden()
    {
        var shell = new SceneObject("Shell");
        var gun =
            Gun(new ObjectSwapEjector { m_TargetTransform = shell.Transform, m_ShellPrefab = Casing(), m_EjectOnFire = true });

        // The first shot hides the shell, so the second finds it hidden and must still throw a
        // casing. The ejector for several shells differs here: it skips hidden ones.
        for (var shot = 1; shot <= 2; shot++)
        {
            gun.Shoot();
            World.RunFrames();
            Assert.Equal((shot, false), (Casings.Count, shell.Active));
        }
    }

    /// <summary>
    /// Builds a new prototype at each call. The lifespan of 2 s is what the test of the player's
    /// casing measures against.
    /// </summary>
    private static PooledObject Casing() =>
        Prototype(new MeshView(), new SphereCollider { Radius = 0.05f }, new Body(), new PhysicsBulletCasing { m_Lifespan = 2f });
}
