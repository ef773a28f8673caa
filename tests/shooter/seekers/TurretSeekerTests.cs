/*
 * Puts a turret and two cameras into a running world and checks how they see, fire, reload, die
 * and survive a save. The constructor defines and enters the level, so each test begins with the
 * player already facing the turret, and Dispose ends the world. Time passes only as a test asks
 * for it, mostly by running until a condition holds; "Rounds < 20" stands for the first shot from
 * a full magazine. The properties search the scene again at each use, so after a load they read
 * the seekers that are there then, and a value to compare has to be copied to a local first.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Shooter.AiSeeker.State;

namespace Vantrel.Tests;

/// <summary>A turret that faces the real player from 5 m, and two cameras behind him that look away.</summary>
public sealed class TurretSeekerTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public TurretSeekerTests()
    {
        Scenes.Define(new("Guarded", () => new Level("Guarded") { Player = PlayerTemplate.Build().With(new BasicDamageHandler()) }
            .Around(
                Blocks.Slab(new(new(-20f), new(20f))),
                Seekers.Turret(Vector3.Forward * 5f, yaw: 180f),
                Seekers.Camera(new(-2f, 3f, -4f), yaw: 180f),
                Seekers.Camera(new(2f, 3f, -4f), yaw: 180f))));
        m_World.Enter("Guarded");
    }

    private static TurretSeeker Turret => Scenes.FindFirst<TurretSeeker>()!;
    private static int Rounds => Turret.reloader!.currentMagazine;
    /// <summary>
    /// Looks at the scene's roots only, and in their order, which is what gives Cameras[0] and
    /// Cameras[1] their meaning. A TurretSeeker is a CameraSeeker too, so it has to be filtered out
    /// by type.
    /// </summary>
    private static CameraSeeker[] Cameras =>
        [.. Scenes.Current.Roots.Select(root => root.Get<CameraSeeker>()!).Where(seeker => seeker is not (null or TurretSeeker))];

    private float Health => m_World.Player.healthManager!.health;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void HurtsThePlayerReloadsAndFiresAgain()
    {
        Assert.True(GameVar.autoAim);
        m_World.RunUntil(() => Turret.state == Engaged);
        // Twenty rounds in 4 s make about 5 a second, a rate that the numbers in the loading test
        // also lean on.
        Assert.Equal(4f, SecondsUntil(() => Turret.reloader!.isReloading), tolerance: 0.1f);
        Assert.InRange(Health, 40f, 55f);
        Assert.True(Turret.trigger!.blocked);

        var before = Health;
        // The magazine has just run empty, so 19 can be seen only once it is full again and one
        // round has left it. The 2 s therefore cover the whole reload.
        Assert.Equal(2f, SecondsUntil(() => Rounds == 19), tolerance: 0.1f);
        m_World.Run(1f);
        Assert.InRange(before - Health, 9f, 18f);
    }

    /// <summary>
    /// The first wall blocks sight as well, so the turret drops to Hunting and stops firing. The
    /// second leaves it Engaged and spending rounds, yet the player's health must stay as it was.
    /// </summary>
    [Theory]
    [InlineData(PhysicsFilter.LayerIndex.EnvironmentRough, Hunting, false)]
    [InlineData(PhysicsFilter.LayerIndex.CharacterPhysics, Engaged, true)] // it stops bullets, and is seen through
    public void NeverHurtsHimThroughAWall(int layer, AiSeeker.State state, bool fires)
    {
        m_World.RunUntil(() => Rounds < 20);
        // Both are copied before the wall goes up between the two, so anything that changes
        // afterwards happened with the wall in place.
        var (health, rounds) = (Health, Rounds);

        m_World.Add(Blocks.Block(Vector3.Forward * 2f, new(6f, 3f, 0.2f), Color.White)).Layer = layer;
        m_World.Run(2f);

        Assert.Equal((state, health, fires), (Turret.state, Health, Rounds < rounds));
    }

    [Fact]
    public void SixRifleShotsEndItAndItsFire()
    {
        m_World.RunUntil(() => Rounds < 20);
        for (var i = 0; i < 6; i++)
        {
            // Checked before each shot, the sixth included, so five hits must not be enough to
            // kill it.
            Assert.True(Turret.isAlive);
            m_World.FireAt(Turret.m_LookTransform);
        }

        // Copied after the last shot. The 4 s that follow are as long as a full magazine lasts, so
        // a turret still firing would show in the health.
        var health = Health;
        m_World.Run(4f);
        Assert.Equal((Dead, health), (Turret.state, Health));
    }

    [Fact]
    public void TheMenuHoldsItsFireAndItsAlarmAndLeavingTheLevelLiftsThat()
    {
        float Loudness() => m_World.Listen(1f).Max(sample => MathF.Abs(sample.X));
        // With the wind gone, the peak heard after the menu closes cannot come from it.
        Scenes.FindByName("Wind")!.Destroy();
        m_World.RunUntil(() => Rounds < 20);

        m_World.Tap(Key.Escape);
        var rounds = Rounds;
        m_World.Run(1f);
        Assert.Equal((0f, rounds), (Loudness(), Rounds));
        InputFeed.Tap(Key.DownArrow);
        InputFeed.Type(new Keystroke(Key.DownArrow));
        Assert.True(Loudness() > 0f); // the menu itself is heard

        m_World.Tap(Key.Escape);
        Assert.True(Loudness() > 0f && Rounds < rounds);

        // The menu is opened again so that the level is left while the sound is paused. Loading
        // the next scene has to lift the pause, as no second Escape does it here.
        m_World.Tap(Key.Escape);
        m_World.Load(MainMenuScene.Name);
        Assert.False(Audio.Paused);
    }

    [Fact]
    public void ABlockerCountsOnceAndANewTriggerTakesOverTheBlock()
    {
        var (old, blocker) = (Turret.trigger!, new object());
        Turret.AddTriggerBlocker(blocker);
        Turret.AddTriggerBlocker(blocker);

        // The blocker was added to the turret and not to this trigger, so the turret has to hand
        // the block on, and release and disable the trigger it replaces.
        var next = Turret.Object.Add(new BurstFireTrigger());
        Assert.Equal((next, true, false, false), (Turret.trigger, next.blocked, old.blocked, ((Component)old).Enabled));

        // One removal has to undo both additions. If the blocker were counted twice, the new
        // trigger would stay blocked and no round would be spent within the 3 s.
        Turret.RemoveTriggerBlocker(blocker);
        m_World.RunUntil(() => Rounds < 20, seconds: 3f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALoadedTurretGoesOnFiringOrReloading(bool reloading)
    {
        m_World.RunUntil(() => reloading ? Turret.reloader!.isReloading : Rounds == 15);
        m_World.Run(0.5f);

        m_World.SaveAndLoad();

        Assert.Equal((Engaged, true, reloading), (Turret.state, Turret.trigger!.pressed, Turret.trigger.blocked));
        // Half a second at 5 rounds a second takes 15 down to 12 or 13, and 11 leaves room for a
        // shot around the load. While reloading the magazine is still empty.
        Assert.InRange(Rounds, reloading ? 0 : 11, reloading ? 0 : 13);
        // A reload that goes on needs its remaining 1.5 s and about 0.2 s for the second shot, 1.7
        // s in all. One that began anew would need some 2.2 s and miss the limit.
        m_World.RunUntil(() => Rounds == (reloading ? 18 : 10), seconds: 1.9f);
    }

    [Theory]
    [InlineData(0.05f)] // while the dead one sinks
    [InlineData(1f)]
    public void ALoadHealsNoCameraAndTurnsNoHead(float sinceDeath)
    {
        Turret.Object.Destroy();
        Cameras[0].AddDamage(25f);
        // Set after the damage, so the narrower filter has no say in those 25 points.
        Cameras[0].inDamageFilter = DamageFilter.FromTypeAndTeam(DamageType.Fall, 8);
        // The two runs add up to 3 s in both cases; only the moment at which the second camera
        // dies, counted back from the save, differs.
        m_World.Run(3f - sinceDeath);
        Cameras[1].AddDamage(50f);
        m_World.Run(sinceDeath);
        var (yaw, deadYaw) = (Cameras[0].currentRotation.X, Cameras[1].currentRotation.X);

        m_World.SaveAndLoad();

        var (damaged, dead) = (Cameras[0], Cameras[1]);
        Assert.Equal((25f, DamageFilter.FromTypeAndTeam(DamageType.Fall, 8)),
            (damaged.health, damaged.GetInChildren<IDamageHandler>()!.inDamageFilter));
        // The head turns at 45 degrees a second, so 8 degrees allow for about 0.18 s of turning
        // around the load. A head put back to its starting angle would normally fall outside.
        Assert.InRange(damaged.currentRotation.X - yaw, 0f, 8f);
        yaw = damaged.currentRotation.X;
        m_World.Run(0.4f);
        Assert.Equal(0.4f * 45f, damaged.currentRotation.X - yaw, tolerance: 1f);
        Assert.Equal((Dead, false, new Vector2(deadYaw, -45f)), (dead.state, dead.m_CameraLight.IsRunning, dead.currentRotation));
        Assert.Equal(45f, dead.m_LookTransform.Angles.X, tolerance: 0.01f);
    }

    /// <summary>
    /// Measures in game time how long the condition takes to come true, and leaves the world at
    /// that moment, so the next step of a test carries on from there.
    /// </summary>
    private float SecondsUntil(Func<bool> condition)
    {
        var start = Clock.Time;
        m_World.RunUntil(condition);
        return Clock.Time - start;
    }
}
