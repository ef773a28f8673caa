/*
 * Plays the arena: its opening messages, the line beyond which missiles come, the loop, the
 * towers, and saves made in the midst of them. The constructor only loads the scene, and the
 * player does not exist until the messages are read, so most tests begin with Enter, which reads
 * them and starts recording launches in m_Launches. Position, Health and Capsule ask m_World for
 * the player at each use and therefore stay valid after a death or a load.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class ArenaTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };
    private readonly List<(float Time, Vector3 From)> m_Launches = [];

    public ArenaTests() => m_World.Load(ArenaScene.Name);

    private static bool IsWarned => Scenes.FindFirst<JetpacksMissilesOutOfBoundsHUD>() != null;

    private Vector3 Position => m_World.Player.Transform.Position;
    private float Health => m_World.Player.healthManager!.health;
    private ITolvCharacterController Capsule => m_World.Player.motionController!.characterController;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void ThePlayerComesAfterThreeMessagesAndADeathBeginsThemAnew()
    {
        m_World.Run(2f);
        Assert.Null(FpsSoloCharacter.localPlayerCharacter);
        Assert.Equal("Overview", Assert.Single(Scenes.FindAll<Camera>([])).Object.Name);

        var messages = m_World.ReadIntroduction();
        Assert.Equal(3, messages.Count);
        Assert.Equal(Camera.Main, Assert.Single(Scenes.FindAll<Camera>([])));

        m_World.Player.Kill();
        // The first message again, not just any, shows that the sequence restarts from its
        // beginning.
        m_World.RunUntil(() => Driver.Message == messages[0], seconds: 4f);
    }

    [Fact]
    public void ADoubleClickConfirmsOneMessage()
    {
        m_World.Run(0.5f);
        m_World.DoubleClick("OK");
        m_World.Run(0.5f);

        // This is the second message: the second click of the pair must not have confirmed it too.
        Assert.StartsWith("Run into the striped loop", Driver.Message);
    }

    [Fact]
    public void AGameSavedDuringTheMessagesShowsThemAgain()
    {
        m_World.Run(0.5f);
        var first = Scenes.FindFirst<JetpacksMissilesIntro>();
        Assert.True(SaveGameManager.QuickSave());
        // QuickLoad is itself the condition, so it is tried again until it returns true, which it
        // cannot do before the save is finished.
        m_World.RunUntil(SaveGameManager.QuickLoad);
        // Waits for the old introduction to go first, or its message, still on screen, would pass
        // for the new one.
        m_World.RunUntil(() => !first.Exists() && Driver.Message != null);

        Assert.Equal(3, m_World.ReadIntroduction().Count);
    }

    [Fact]
    public void AMissileComesFiveSecondsAfterHeCrossedTheLineFromTheNearestTurret()
    {
        Assert.True(GameVar.autoAim);
        Enter();
        m_World.WalkFrom(new(23f, 0f, 10f), yaw: 90f, seconds: 0.1f, Key.W);
        m_World.RunUntil(() => IsWarned);
        var crossed = Clock.Time;
        Assert.InRange(Position.X, 25f, 25.2f);
        InputFeed.KeyUp(Key.W);

        // Long enough for the launches at 5 s and 10 s and for the second to arrive, but short of
        // a third at 15 s. One hit costs 38 to 40, so two leave 20 to 24 of 100.
        m_World.Run(13f);

        Assert.Equal([5f, 10f], m_Launches.Select(launch => MathF.Round(launch.Time - crossed, 1)));
        Assert.All(m_Launches, launch => Assert.Equal(new Vector3(35f, 0f, 35f), launch.From));
        Assert.InRange(Health, 20f, 24f);
    }

    [Theory]
    [InlineData(26f, 0f)]
    [InlineData(26f, 26f)]
    [InlineData(31f, 31f)]
    [InlineData(39f, 39f)] // behind it
    public void AMissileFindsWhoeverStandsStillHoweverNearToItsTurret(float x, float z)
    {
        Enter();

        // Five seconds until the launch and four for the flight, and still short of the second
        // launch at ten. A health of 60 to 62 thus means exactly one hit.
        m_World.WalkFrom(new(x, 0f, z), yaw: 0f, seconds: 9f);

        Assert.InRange(Health, 60f, 62f);
    }

    [Fact]
    public void ComingBackInTimeFiresNothingAndTheWarningBeginsAnew()
    {
        Enter();
        // The line is at z = -25, and he is outside for 4.5 s twice. Were the time added up
        // instead of begun anew, the 5 s would be over early in the third leg and a missile would
        // fly.
        foreach (var z in new[] { -25.1f, -24.9f, -25.1f, -24.9f })
        {
            m_World.WalkFrom(new(0f, 0f, z), yaw: 0f, seconds: 4.5f);
            Assert.Equal(z < -25f, IsWarned);
        }

        Assert.Empty(m_Launches);
    }

    [Fact]
    public void ATriggerThatIsStillHeldIsReleasedBeforeTheNextIsPressed()
    {
        Enter();
        var bounds = Scenes.FindFirst<JetpacksMissilesOutOfBounds>()!;
        bounds.m_ShotSpacing = 0.5f;
        // At x = 0 the turrets at -35 and 35 are equally far, and the first is chosen. After 5.1 s
        // its shot has just begun, so its trigger is still held.
        m_World.WalkFrom(new(0f, 0f, 30f), yaw: 0f, seconds: 5.1f); // midway between two
        var first = bounds.GetClosestTurretFirearm()!;
        Assert.Equal((true, -35f), (first.trigger!.pressed, first.Transform.Position.X));

        // At x = 10 the other turret is nearer, and with a spacing of 0.5 s the next shot falls
        // within these 0.6 s.
        m_World.WalkFrom(new(10f, 0f, 30f), yaw: 0f, seconds: 0.6f);

        Assert.Equal((false, true), (first.trigger.pressed, bounds.GetClosestTurretFirearm()!.trigger!.pressed));
    }

    [Fact]
    public void WhoeverWalksOffStartsAfresh()
    {
        Enter();
        // A wounded man makes the 100 at the end proof of a new life.
        m_World.Player.healthManager!.health = 50f;

        m_World.AwaitNextLife(() => m_World.WalkFrom(new(0f, 0f, -39f), yaw: 180f, seconds: 0.1f, Key.W));
        InputFeed.KeyUp(Key.W);

        Assert.Equal((100f, false), (Health, IsWarned));
        Assert.True(Vector3.Distance(ArenaScene.Start, Position) < 0.5f);
    }

    [Fact]
    public void TheJetpackCarriesHimOntoTheHighestTower()
    {
        Enter();
        var top = ArenaScene.Towers.MaxBy(tower => tower.Y);
        m_World.WalkFrom(new(top.X, 0f, top.Z - 3.5f), yaw: 0f, seconds: 0.1f, Key.Space, Key.W);

        // Lets go 1.5 m short of the tower's centre and leaves the rest to his momentum and the
        // fall, so the height is measured when he has landed.
        m_World.RunUntil(() => Position.Z > top.Z - 1.5f, seconds: 6f);
        Array.ForEach([Key.Space, Key.W], InputFeed.KeyUp);
        m_World.Run(2f);

        Assert.Equal(top.Y, Position.Y, tolerance: 0.1f);
    }

    [Fact]
    public void HeRunsALapOfTheLoopAndALoadKeepsHimAtItsTop()
    {
        Enter();
        m_World.WalkFrom(ArenaScene.Loop + Vector3.Up * 0.05f, yaw: 0f, seconds: 1f, Key.W, Key.LeftShift);
        RunOnHisFeetUntil(() => Capsule.up == Vector3.Down);
        InputFeed.KeyUp(Key.W);
        m_World.Run(0.7f);
        // A value that no fresh character has, so that the check after the load can tell a
        // restored one from a new one.
        m_World.Player.healthManager!.health = 70f;
        var top = Position;

        m_World.SaveAndLoad();
        m_World.Run(1f);

        // No message and only one character: the load must neither replay the introduction nor
        // spawn a second player beside the saved one.
        Assert.Equal((70f, null, 1), (Health, Driver.Message, Scenes.FindAll<FpsSoloCharacter>([]).Count));
        Assert.True(Vector3.Distance(top, Position) < 0.1f);
        InputFeed.KeyDown(Key.W);
        RunOnHisFeetUntil(() => Capsule.up == Vector3.Up && Position.Z > ArenaScene.Loop.Z);
        Assert.Equal(70f, Health);
    }

    [Fact]
    public void TheLoopForgetsACharacterThatIsReplacedInIt()
    {
        Enter();
        m_World.WalkFrom(ArenaScene.Loop + Vector3.Up * 0.05f, yaw: 0f, seconds: 2f, Key.W);
        InputFeed.KeyUp(Key.W);

        // Replaces him while he is in the loop, so he never leaves it on foot; the new character
        // must not inherit its tilted up direction.
        m_World.AwaitNextLife(Scenes.FindFirst<FpsSoloGameMinimal>()!.SpawnPlayer);
        m_World.Run(0.5f);

        Assert.Equal(Vector3.Up, Capsule.up);
    }

    [Fact]
    public void AMissileThatWasSavedInFlightStillArrives()
    {
        Enter();
        // The missile leaves at 5 s, so at 5.5 s it is in the air and has not hit yet, as the full
        // health after the load confirms.
        m_World.WalkFrom(new(27f, 0f, 0f), yaw: 0f, seconds: 5.5f);

        m_World.SaveAndLoad();

        Assert.Equal((100f, true), (Health, IsWarned));
        m_World.Run(4f);
        Assert.InRange(Health, 60f, 62f);
    }

    private void Enter()
    {
        // The handlers go only to the shooters present now; those that a later load brings are not
        // recorded.
        m_World.ReadIntroduction();
        foreach (var shooter in Scenes.FindAll<BallisticShooter>([]))
            shooter.onShoot += turret => m_Launches.Add((Clock.Time, turret.Transform.Position));
    }

    /// <summary>
    /// The check for ground sits inside the condition, so it is made each time RunUntil asks, and a
    /// single moment in the air fails the test.
    /// </summary>
    private void RunOnHisFeetUntil(Func<bool> condition) => m_World.RunUntil(() =>
    {
        Assert.True(Capsule.isGrounded);
        return condition();
    }, seconds: 10f);
}
