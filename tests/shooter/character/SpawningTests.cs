/*
 * Checks how characters enter play: how controllers take them, how spawn points are chosen, tested
 * and rested, and how a player comes back from a save. Every test starts on a floor laid by the
 * constructor. Points builds three registered spawn points, and the tests compare the chosen one
 * by its index in that array, where -1 means that none was found. PlainMode supplies the least a
 * game mode needs to spawn a player.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SpawningTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public SpawningTests()
    {
        ShooterStartUp.Run();
        Ground.Floor();
    }

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void EveryAssignmentOfACharacterIsAnnouncedOldOneFirst()
    {
        var first = m_World.SpawnPlayer();
        first.Object.Name = "first";
        var (controller, log) = (first.controller!, new List<string>());
        FpsSoloCharacter.onLocalPlayerCharacterChange += character => log.Add($"local {character?.Object.Name}");
        controller.onCharacterChanged += character => log.Add($"holds {character?.Object.Name}");

        // The controller holds this character already, yet the assignment is announced in full. A
        // missing character prints as nothing, hence the entry "local " before each new name.
        controller.currentCharacter = first;
        var second = PlayerTemplate.Build().Spawn().Require<ICharacter>();
        controller.currentCharacter = second;

        Assert.Equal(["local ", "local first", "holds first", "local ", "local Player", "holds Player"], log);
        // The character that is replaced is switched off, not destroyed.
        Assert.Equal((false, true), (first.Object.Active, second.Object.Active));
    }

    [Fact]
    public void ACharacterThatNobodyTakesSwitchesItselfOff()
    {
        var unclaimed = m_World.Add(PlayerTemplate.Build());
        m_World.RunFrames();

        Assert.False(unclaimed.Active);
    }

    [Fact]
    public void AWatcherTellsItsSubscribersAFrameLaterAlsoWhileHidden()
    {
        var player = m_World.SpawnPlayer();
        var (watcher, subscriber) = (m_World.Add(new SoloPlayerCharacterEventWatcher()), new Subscriber());
        watcher.AttachSubscriber(subscriber);
        // The second attachment is refused with an error. Were it accepted, each change would
        // appear twice in the list.
        watcher.AttachSubscriber(subscriber);
        m_World.RunFrames();
        watcher.Object.Active = false;
        m_World.RunFrames();
        player.controller!.currentCharacter = null;

        // The first null is told on attaching, when the watcher knows of no player yet. The player
        // follows with the next frame, and the last null arrives although the watcher is inactive.
        Assert.Equal([null, player, null], subscriber.Told);
        Assert.Contains("already attached", Assert.Single(m_World.TakeErrors()));
    }

    [Fact]
    public void WithoutAGameModeDeathStartsTheSceneAnewEvenInFrozenTime()
    {
        Scenes.Define(new("Placed",
            () => [Blocks.Block(Vector3.Down, Vector3.One, Color.White), PlayerTemplate.Placed(default)]));
        m_World.Load("Placed");
        var first = m_World.Player;
        first.Kill();
        // With the clock stopped, the restart can come only from a wait in real time. It falls
        // between 4.9 and 5.1 s.
        Clock.Scale = 0f;
        m_World.Run(4.9f);
        Assert.Same(first, m_World.Player);

        m_World.Run(0.2f);
        Assert.True(m_World.Player.isAlive);
    }

    [Fact]
    public void APlacedPlayerSurvivesALoad()
    {
        Scenes.Define(new("Placed", () =>
        [
            new SceneObject("Saves", components: [new SceneSaveInfo()]),
            PlayerTemplate.Build(new FpsInventoryQuickSwitch()).With(new FpsPrototypePlayerController()),
        ]));
        m_World.Load("Placed");
        var saved = m_World.Player;
        saved.healthManager!.AddDamage(30f);
        Assert.True(SaveGameManager.QuickSave());
        // The save is not ready to load at once, so this waits for it.
        m_World.RunUntil(() => SaveGameManager.canQuickLoad);

        Assert.True(SaveGameManager.QuickLoad());
        // The scene's name is right even before the load begins, so the old player must be gone as
        // well.
        m_World.RunUntil(() => !saved.Exists() && Scenes.Current.Name == "Placed");
        m_World.Run(0.5f);

        Assert.Equal((true, 70f), (m_World.Player.Object.Active, m_World.Player.healthManager!.health));
    }

    [Theory]
    [InlineData(SpawnPoint.OverlapTest.Box, new[] { 0, 2, 0 })]
    [InlineData(SpawnPoint.OverlapTest.Capsule, new[] { 0, 1, 2 })] // the crate only reaches into a corner
    public void RoundRobinSkipsABlockedPoint(SpawnPoint.OverlapTest test, int[] order)
    {
        var points = Points(SpawnManager.SpawnMode.RoundRobin);
        points[1].m_OverlapTest = test;
        // The crate covers 0.5 to 1.5 m from the point on both horizontal axes. Its nearest edge
        // is therefore about 0.71 m from the point's axis, which the capsule clears and the box
        // does not.
        Ground.Box(points[1].Transform.Position + new Vector3(1f, 1f, 1f), Vector3.One);

        // Asks once per expected entry, and each call moves the round robin on. The blocked point
        // 1 is passed over and the turn goes to 2, then back to 0.
        Assert.Equal(order, order.Select(_ => Array.IndexOf(points, SpawnManager.GetNextSpawnPoint(force: false))).ToArray());
    }

    /// <summary>
    /// The floor number is the index into the group. Floor 2 takes the third point, floor 3 has
    /// none, and without lives no point is given at all.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 2)]
    [InlineData(2, 0, -1)]
    [InlineData(3, 3, -1)]
    public void TheMissionsRuleTakesTheFloorsPointWhileLivesAreLeft(int floor, int lives, int chosen)
    {
        var points = Points(SpawnManager.SpawnMode.FirstValid);
        (GameVar.floorNo, GameVar.noOfLives) = (floor, lives);

        Assert.Equal(chosen, Array.IndexOf(points, SpawnManager.GetNextSpawnPoint(force: false)));
    }

    [Theory]
    [InlineData(0, 200f)]
    [InlineData(1, 90f)] // no entry: the point's own way, which its parent turns
    public void ASpawnFacesItsFloorsWayFromTheFirstPicture(int floor, float yaw)
    {
        Points(SpawnManager.SpawnMode.FirstValid);
        var mode = m_World.Add(new PlainMode());
        // The list has one entry, so floor 0 finds its 200 degrees and floor 1 finds nothing.
        // Floor 1 then takes the 90 degrees that Points gives to the parent.
        mode.Template.Require<MouseLookMobile>().rotationList = [new(0f, 200f, 0f)];
        (GameVar.floorNo, FpsGameMode.inGame, m_World.FrameTime) = (floor, true, 1f / 144f);

        // The game must be marked as running by now, or the mode refuses to spawn.
        mode.Respawn(m_World.Add(new FpsSoloPlayerController()));

        for (var frame = 0; frame < 10; frame++)
        {
            m_World.RunFrames();
            // Looks at every frame from the first, so a view that starts the wrong way and is
            // corrected later fails.
            Assert.Equal(yaw, Quaternion.Looking(m_World.Player.aimController!.heading).Angles.Y, 0.01f);
        }
    }

    [Fact]
    public void ALoadedPlayerStandsLooksAndLeansAsHeWasSaved()
    {
        var saved = m_World.SpawnPlayer();
        saved.healthManager!.AddDamage(30f);
        m_World.LookAt(new(5f, 4f, 5f));
        m_World.Hold(1f, Key.W, Key.E);
        var (eyes, look) = (saved.fpCamera!.cameraTransform.Position, saved.aimController!.forward);

        // Placed 20 m away, so the position found below must come from the saved data.
        var loaded = m_World.Add(PlayerTemplate.Placed(new(20f, 0f, 0f))).Require<BaseCharacter>();
        SaveData.CopyTree(saved.Object, loaded.Object);
        // Both characters now claim the same spot, so the old one goes before the world runs on.
        saved.Object.DestroyNow();
        m_World.RunFrames();

        Assert.Equal(70f, loaded.healthManager!.health);
        Assert.InRange(Vector3.Distance(eyes, loaded.fpCamera!.cameraTransform.Position), 0f, 0.2f); // a frame's walk on
        Assert.InRange(Vector3.Angle(look, loaded.aimController!.forward), 0f, 1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APointOnAWallGivesItsCharacterTheWallAsGround(bool upFollowsGravity)
    {
        // The wall's near face is at x = 5. The point hangs half a metre before it, and its roll
        // of 90 degrees turns its up to the left, so the character falls sideways onto the wall.
        Ground.Box(new(5.5f, 5f, 0f), new(1f, 10f, 20f));
        var point = m_World.Add(new SceneObject("Point", new(4.5f, 5f, 0f), angles: new(0f, 0f, 90f)))
            .Add(new SpawnPoint { m_ReorientGravity = true });
        var template = PlayerTemplate.Build();
        template.Require<TolvCharacterController>().m_OrientUpWithGravity = upFollowsGravity;

        point.SpawnCharacter(template.Require<ICharacter>(), m_World.Add(new FpsSoloPlayerController()),
            force: true, scene: null);
        m_World.Run(1f);

        var capsule = m_World.Player.motionController!.characterController;
        Assert.True(capsule.isGrounded);
        Things.AssertNear(new(5f, 5f, 0f), capsule.Transform.Position, 0.01f);
        // He stands upright on the wall even when his up does not follow gravity, because the
        // spawn itself turned him.
        Things.AssertNear(Vector3.Left, capsule.Transform.Up, 0.001f);
    }

    [Fact]
    public void APointRestsAfterASpawn()
    {
        // Without an overlap test the first character cannot block the point, so a refusal comes
        // from the delay alone.
        var point = m_World.Add(new SpawnPoint { m_OverlapTest = SpawnPoint.OverlapTest.None, m_ReuseDelay = 1f });
        var (prototype, player) = (PlayerTemplate.Build().Require<ICharacter>(), m_World.Add(new FpsSoloPlayerController()));
        Assert.NotNull(point.SpawnCharacter(prototype, player, force: false, scene: null));

        m_World.Run(0.9f);
        Assert.Null(point.SpawnCharacter(prototype, player, force: false, scene: null));
        m_World.Run(0.2f);
        Assert.True(point.CanSpawnCharacter());
    }

    [Fact]
    public void TheGameEndsWithTheFirstModeAndNotWithASecond()
    {
        var (first, player) = (m_World.Add(new PlainMode()), m_World.Add(new FpsSoloPlayerController()));
        FpsGameMode.inGame = true;
        var second = m_World.Add(new PlainMode());
        m_World.RunFrames();
        first.Respawn(player);
        // The second mode removes itself, and its removal must not end the game that the first one
        // runs.
        Assert.Equal((false, true), (second.Exists(), FpsGameMode.inGame));

        first.Object.DestroyNow();
        first.Respawn(player);
        // The first call got as far as looking for a point, and there is none here. After the
        // first mode is destroyed the game has ended, so the second call is refused earlier.
        Assert.Equal(["No valid spawn points found", "Attempting to spawn character while not in game"], m_World.TakeErrors());
    }

    // The group's order is not that of the scene.
    private SpawnPoint[] Points(SpawnManager.SpawnMode mode)
    {
        // The points do not register themselves, which leaves it to the group to fix their order.
        SpawnPoint[] points = [.. Enumerable.Range(0, 3).Select(_ => new SpawnPoint { m_RegisterOnAwake = false })];
        // The children are added in reverse, as 2, 1, 0. A choice by scene order would thus give
        // the wrong index.
        m_World.Add(new SceneObject("Spawns", angles: new(0f, 90f, 0f),
            components: [new SpawnManager { m_SpawnMode = mode }, new OrderedSpawnPointGroup { m_SpawnPoints = points }],
            children: points.Select((point, i) => new SceneObject("Point", Vector3.Right * 10f * i).With(point)).Reverse()));
        return points;
    }

    private sealed class Subscriber : IPlayerCharacterSubscriber
    {
        public List<ICharacter?> Told { get; } = [];

        public void OnPlayerCharacterChanged(ICharacter? character) => Told.Add(character);
    }

    private sealed class PlainMode : FpsGameMode
    {
        /// <summary>
        /// One prototype serves every spawn of this mode, so a test can change it beforehand and
        /// find the change in the spawned character.
        /// </summary>
        public SceneObject Template { get; } = PlayerTemplate.Build();

        protected override void ProcessOldPlayerCharacter(ICharacter? oldCharacter) { }

        protected override IController InstantiatePlayer() => Object.Add(new FpsSoloPlayerController());

        protected override ICharacter GetPlayerCharacterPrototype(IController player) => Template.Require<ICharacter>();
    }
}
