/*
 * Plays the yard's stations with keys and mouse: dropping and picking up, supplies, explosions,
 * zones, the pool, checkpoints, teleporters and props. A test first calls InYard, which readies
 * the world and hands back the inventory of the chosen kind, then goes to a station with Enter or
 * works it with Use. Results come from screen texts, components and scene objects. Many run times
 * are chosen to stop just before and just after a limit, so changing a duration at a station can
 * break them. After a load or a new life the player is looked up again, and the inventory to ask
 * is the one SaveAndLoad returns.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Tests.Carrier;

namespace Vantrel.Tests;

/// <summary>The stations of the yard, played with keys and mouse.</summary>
public sealed class YardTests : IDisposable
{
    private readonly TestWorld m_World = new();

    /// <summary>
    /// Health and Position go through m_World.Player at each reading, so they follow the new player
    /// after a load or respawn.
    /// </summary>
    private IHealthManager Health => m_World.Player.healthManager!;
    private Vector3 Position => m_World.Player.Transform.Position;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(InventoryKind.QuickSwitch)]
    [InlineData(InventoryKind.Stacked)]
    [InlineData(InventoryKind.Swappable)]
    public void WhatIsDroppedCanBePickedUpAgainWithItsQuantity(InventoryKind kind)
    {
        var inventory = InYard(m_World, kind);
        m_World.Wield("Grenade", count: 3);
        m_World.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.3f);

        m_World.Tap(Key.G);
        m_World.Run(2f);
        // The zero shows that all three left his hands together, so the three at the end must come
        // from the pickup.
        Assert.Equal(0, inventory.Count(FpsInventoryKey.ThrownFragGrenade));
        m_World.Use("Grenade", distance: 0.8f);

        Assert.Equal(3, inventory.Count(FpsInventoryKey.ThrownFragGrenade));
    }

    [Theory]
    [InlineData(InventoryKind.QuickSwitch)]
    [InlineData(InventoryKind.Stacked)]
    [InlineData(InventoryKind.Swappable)]
    public void TidyingUpLeavesTheRifleWhereHeHasLaidItDown(InventoryKind kind)
    {
        // Searches anew at each call, because the respawn in between may replace the objects.
        static SceneObject[] Rifles() => [.. Scenes.FindAll<FpsInventoryWieldableDrop>([])
            .Where(thing => thing.pickup!.tooltipName == "Rifle").Select(thing => thing.Object)];

        InYard(m_World, kind);
        m_World.Wield("Rifle");
        m_World.Tap(Key.MouseLeft);
        // Read after the shot, so that a rifle handed out with a fresh magazine would not match at
        // the end.
        var rounds = m_World.Firearm.reloader!.currentMagazine;
        // The swappable inventory gives up the rifle in exchange for another gun, the other two by
        // the drop key. Either way one rifle must lie on the ground.
        if (kind == InventoryKind.Swappable)
            m_World.Use("Submachine gun"); // for which he has no third place
        else
            m_World.Tap(Key.G);
        m_World.Run(2f);
        var place = Assert.Single(Rifles()).Transform.Position;

        m_World.AwaitNextLife(() => m_World.Use(ReloadStation.Name));
        m_World.Run(1f);

        // Besides the place, Single checks that the new life has not brought a second rifle into
        // the yard.
        Assert.InRange(Vector3.Distance(place, Assert.Single(Rifles()).Transform.Position), 0f, 0.5f);
        m_World.Use("Rifle");
        m_World.Run(1f);
        Assert.Equal(("Rifle", rounds), (m_World.Firearm.Object.Name, m_World.Firearm.reloader!.currentMagazine));
    }

    [Fact]
    public void WhatIsDroppedAgainstTheOuterWallStaysInTheYard()
    {
        InYard(m_World);
        // Facing 180 degrees and walking for a second presses him against the wall, so each gun is
        // dropped with no room in front of it.
        m_World.WalkFrom(new(-1.2f, 0f, -11f), yaw: 180f, seconds: 1f, Key.W);
        for (var weapon = 0; weapon < 3; weapon++)
        {
            m_World.Tap(Key.G);
            m_World.Run(1.5f);
        }

        var dropped = Scenes.FindAll<FpsInventoryWieldableDrop>([]).Select(thing => thing.Transform.Position)
            .Where(place => Vector3.Distance(place, Position) < 2f);
        Assert.Equal(3, dropped.Count());
    }

    [Theory]
    [InlineData(80f)]
    [InlineData(30f)]
    [InlineData(0f)]
    public void WhatHeDropsFliesForwardBelowHisEyesHoweverHighHeLooks(float pitch)
    {
        InYard(m_World);
        m_World.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.3f);
        var eyes = Camera.Main!.Transform.Position;
        // The minus turns the view upwards. At 80 degrees the point ten metres away lies about 9.8
        // m above his eyes and only 1.7 m ahead.
        m_World.LookAt(eyes + Quaternion.FromAngles(-pitch, 0f, 0f) * Vector3.Forward * 10f);

        // Guns already lying about are noted first, so that Except leaves only the one he drops.
        var laidOut = Scenes.FindAll<FpsInventoryWieldableDrop>([]);
        m_World.Tap(Key.G);
        var dropped = Scenes.FindAll<FpsInventoryWieldableDrop>([]).Except(laidOut).Single().Transform;
        // Checked frame by frame, since a gun that rose past his eyes for a moment would be lower
        // again by the end.
        for (var frame = 0; frame < 30; frame++)
        {
            m_World.RunFrames();
            Assert.True(dropped.Position.Y < eyes.Y - 0.2f);
        }

        Assert.True(dropped.Position.Z > eyes.Z + 1f);
    }

    [Theory]
    [InlineData("Supply crate", false)]
    [InlineData("Supply crate", true)]
    [InlineData("Range crate", false)]
    public void ACrateTellsWhoeverIsFull(string crate, bool afterALoad)
    {
        InYard(m_World);
        m_World.Face(crate);
        if (afterALoad)
            m_World.SaveAndLoad();
        m_World.Run(0.5f);

        m_World.Tap(Key.F);

        Assert.Equal("You can carry no more", $"{m_World.TextOf("Tooltip/Name/Action/Input")} {m_World.TextOf("Verb")}");
        // The refusal must come without the crate opening, so its sound may not be heard either.
        Assert.DoesNotContain(m_World.Sounds, sound => sound.Contains("crate-open"));
    }

    [Theory]
    [InlineData(Key.Digit1, "Rifle rounds", "40", "150")]
    [InlineData(Key.Digit2, "Pistol rounds", "22", "90")]
    public void SuppliesFillTheGunInHand(Key gun, string pickup, string afterPickup, string afterCrate)
    {
        InYard(m_World);
        m_World.Tap(gun);
        m_World.Run(1f);
        // Leaves exactly 10 rounds in reserve, whatever he started with. A pickup then gives 10 +
        // 30 = 40 for the rifle and 10 + 12 = 22 for the pistol.
        m_World.Firearm.ammo!.DecrementAmmo(m_World.Firearm.ammo.currentAmmo - 10);

        Enter(pickup, seconds: 0.1f);
        Assert.Equal(afterPickup, m_World.TextOf("Ammunition/Firearm/Total"));
        m_World.Use("Supply crate");
        // The tracker must read 150 with the pistol in hand too, where the gun's own total is 90,
        // so it does not follow the gun.
        Assert.Equal((afterCrate, "150"), (m_World.TextOf("Ammunition/Firearm/Total"), m_World.TextOf("Trackers/Rounds")));
    }

    [Theory]
    [InlineData(InventoryKind.QuickSwitch)]
    [InlineData(InventoryKind.Stacked)]
    [InlineData(InventoryKind.Swappable)]
    public void AGameSavedDuringASwitchAndARespawnWaitGoesOn(InventoryKind kind)
    {
        var inventory = InYard(m_World, kind);
        m_World.Use("Club");
        m_World.Wield("Grenade", count: 3);
        // A known amount to count from: one pickup before the save and one after the respawn must
        // end at 10 + 2 * 30 = 70.
        inventory.GetItem(FpsInventoryKey.Ammo556mm)!.quantity = 10;
        Enter("Rifle rounds", seconds: 0.1f);
        m_World.WalkFrom(new(2f, 0f, -6f), yaw: 0f, seconds: 2f);
        inventory.SelectPreviousSlot();
        // Two frames are too few to finish the switch: InHand already names the new item while
        // Shown still gives the grenade. The save therefore falls in the middle.
        m_World.RunFrames(2);
        var (wanted, contents, lying) = (inventory.InHand(), Contents(inventory), Scenes.FindAll<InteractivePickup>([]).Count);
        Assert.Equal("Grenade", inventory.Shown());

        var loaded = m_World.SaveAndLoad();

        Assert.Equal((wanted, wanted, contents), (loaded.InHand(), loaded.Shown(), Contents(loaded)));
        Assert.Equal(lying, Scenes.FindAll<InteractivePickup>([]).Count);
        Assert.True(Vector3.Distance(new(2f, 0f, -6f), Position) < 0.1f);
        var rounds = Station("Rifle rounds").Require<InventoryItemPickup>();
        // Two seconds of the wait passed before the save, so this stops about half a second short,
        // and 0.6 s more completes it. A wait begun anew by the load would still have almost two
        // seconds to go.
        m_World.Run(SupplyStation.RespawnSeconds - 2.5f);
        Assert.Null(rounds.item);
        m_World.Run(0.6f);
        Enter("Rifle rounds", seconds: 0.1f);
        Enter("Armour", seconds: 0.1f);
        Assert.Equal((10 + 2 * 30, 30), (loaded.Count(FpsInventoryKey.Ammo556mm), loaded.Count(FpsInventoryKey.ArmourBody)));
        Assert.DoesNotContain(m_World.Logged, line => line.Contains("TolvSerialized"));
    }

    [Fact]
    public void TheDetonatorSetsAllBarrelsOffAndABlastReachesThePlayer()
    {
        InYard(m_World);
        m_World.Player.GetAllInChildren<SoundSource>([]).ForEach(source => source.Stop()); // he has just drawn his knife
        Scenes.FindByName("Wind")!.Active = false;
        // These samples are thrown away, so that the tail of the sounds just stopped is not
        // measured.
        m_World.Listen(0.05f);
        Assert.All(m_World.Listen(0.2f), sample => Assert.True(sample.Length() < 0.05f)); // filling the pool makes no bang
        m_World.Use("Detonator");
        Assert.Null(Scenes.FindFirst<ExplosiveObject>());
        Assert.Equal(100f, Health.health);

        m_World.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.1f);
        // The blast is placed ahead of him on the Z axis at body height, so its push must lower
        // his Z.
        Scenes.FindFirst<PooledExplosion>()!.Transform.Position = Position + new Vector3(0f, 0.9f, 1.4f);
        var before = Position;
        Scenes.FindFirst<PooledExplosion>()!.Explode(60f, 80f);
        m_World.Run(0.3f);

        // 60 * 0.75 is 45, the shield takes 25 of it, and the remaining 20 leave him at 80.
        Assert.Equal(100f - (60f * 0.75f - 25f), Health.health, 0.5f); // a metre from his capsule, through 25 of shield
        Assert.True(Position.Z < before.Z - 0.05f);
    }

    [Fact]
    public void ZonesHurtHealAndSlowTime()
    {
        InYard(m_World);
        Enter("Hurts", seconds: 2f);
        // Two seconds cost 40 and one second of healing gives 20 back. The tolerances allow for a
        // few frames more or less in the zone.
        Assert.Equal(60f, Health.health, 1f);
        Enter("Heals", seconds: 1f);
        Assert.Equal(80f, Health.health, 1.5f);

        Enter("Slow", seconds: 1f);
        Assert.Equal(0.25f, Clock.Scale);
        m_World.WalkFrom(YardScene.Start, yaw: 0f, seconds: 1f);
        Assert.Equal(1f, Clock.Scale);

        // This zone works by time instead of by presence: still slow after 2.9 s, normal again at
        // 3.9 s though he has not been moved out.
        Enter("Slow for 3 s", seconds: 2.9f);
        Assert.Equal(0.25f, Clock.Scale);
        m_World.Run(1f);
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void ThePoolDrownsSlowlyAndLeavingItGivesTheBreathBack()
    {
        InYard(m_World);
        var lungs = m_World.Player.Require<DrowningMotionGraphWatcher>();

        m_World.WalkIn("Pool", new(3f, -1.75f, 12f), yaw: 180f, seconds: 10f, Key.LeftControl); // diving takes half a second
        // By now his breath is used up and he has lost 10 health once; two seconds more cost
        // another 10, as the next test shows.
        Assert.Equal((true, 0f, 90f), (lungs.underwater, lungs.breathRemaining, Health.health));
        InputFeed.KeyUp(Key.LeftControl);
        m_World.Hold(6f, Key.W, Key.Space);
        m_World.Run(1f);

        Assert.Equal((false, lungs.holdBreathDuration), (lungs.underwater, lungs.breathRemaining));
        Assert.Equal(0f, Position.Y, 0.05f);
    }

    [Fact]
    public void ALoadUnderWaterDealsNoOldDamageAndHeDrownsOnSchedule()
    {
        InYard(m_World);
        m_World.WalkIn("Pool", new(0f, -1.75f, 12f), yaw: 180f, seconds: 12f, Key.LeftControl);
        Assert.Equal(80f, Health.health);

        m_World.SaveAndLoad();
        // A short run is enough to show damage that the load might deal all at once for the time
        // already spent under water.
        m_World.Run(0.2f);
        Assert.Equal(80f, Health.health);

        // Losing 10 about every two seconds, his 80 health lasts some sixteen seconds. He must
        // therefore be alive just after 15 and dead just after 16.
        m_World.Run(15f);
        Assert.True(m_World.Player.isAlive);
        m_World.Run(1f);
        Assert.False(m_World.Player.isAlive);
    }

    [Fact]
    public void DeathGoesBackToTheCheckpointWhichDoesNotSaveAgain()
    {
        InYard(m_World);
        Mission.GameSceneController.fsm!.m_DeathAction = FpsSoloGameMinimal.DeathAction.ContinueFromSave;
        List<SaveGameType> requests = [];
        // Successful and failed saves go into one list, so its single entry at the end proves that
        // coming back onto the checkpoint started no second attempt.
        SaveGameManager.onSaveInProgess += requests.Add;
        SaveGameManager.onSaveFailed += requests.Add;
        Enter("Checkpoint", seconds: 0.1f);
        var reached = Position;
        // Takes him away from the checkpoint and costs him some health, so that the return and the
        // full 100 are real changes.
        Enter("Hurts", seconds: 0.1f);

        m_World.AwaitNextLife(m_World.Player.Kill);
        m_World.Run(0.5f);

        Assert.True(Vector3.Distance(reached, Position) < 0.1f);
        Assert.Equal((100f, "CheckpointSpawn"), (Health.health, Assert.Single(SpawnManager.spawnPoints).Object.Name));
        Assert.Single(requests);
    }

    [Fact]
    public void TheDeadGetBackToTheCheckpointAsItsSignSays()
    {
        InYard(m_World);
        Assert.Contains(Scenes.FindAll<WorldText>([]), sign => sign.Text.Contains("""[Esc], "Load game" leads"""));
        Enter("Checkpoint", seconds: 0.1f);
        var reached = Position;
        m_World.AwaitNextLife(m_World.Player.Kill);
        // Under the default death action he starts at the yard's beginning, so only the menu can
        // bring him back to the checkpoint.
        Assert.True(Vector3.Distance(YardScene.Start, Position) < 0.2f);

        m_World.Tap(Key.Escape);
        m_World.Press("Load game");
        m_World.RunFrames(3);
        m_World.AwaitNextLife(() => m_World.Tap(Key.Return));
        Assert.True(Vector3.Distance(reached, Position) < 0.1f);
    }

    [Fact]
    public void DeathLeadsToTheFirstSceneWhenTheLastSaveIsDamaged()
    {
        // The first scene keeps its name but is given no objects, so arriving there depends on
        // nothing else.
        Scenes.Define(new(Scenes.Definitions[0].Name, () => []));
        InYard(m_World);
        Mission.GameSceneController.fsm!.m_DeathAction = FpsSoloGameMinimal.DeathAction.ContinueFromSave;
        Enter("Checkpoint", seconds: 0.1f);
        // The checkpoint must be entered first, as it writes this autosave. Two bytes in its place
        // make the load fail.
        File.WriteAllBytes(SaveGameManager.availableAutosaves![0].FullName, [1, 2]);

        m_World.Player.Kill();
        m_World.RunUntil(() => Scenes.Current.Index == 0, seconds: 5f);

        Assert.Single(m_World.TakeErrors());
    }

    [Fact]
    public void AGameSavedAfterTheDeathGoesOnToTheDeathAction()
    {
        InYard(m_World);
        var dead = m_World.Player;
        dead.Kill();
        FpsSoloCharacter.localPlayerCharacter = null; // or he could not save any more, as he could once
        Assert.True(SaveGameManager.QuickSave());
        m_World.RunUntil(() => SaveGameManager.canQuickLoad);
        FpsSoloCharacter.localPlayerCharacter = dead;
        m_World.AwaitNextLife(() => Assert.True(SaveGameManager.QuickLoad()));
        // The load brings back a dead player, and the wait for the death action must go on from
        // there; the new life has to follow within the two seconds below.
        Assert.False(m_World.Player.isAlive);

        m_World.AwaitNextLife(() => m_World.Run(2f));

        Assert.True(m_World.Player.isAlive);
    }

    [Theory]
    [InlineData(0.2f, "Teleporter A")] // during the delay
    [InlineData(0.7f, "Teleporter B")] // during the cooldown
    public void ATeleporterWorksAfterALoadFromTheMiddleOfAJourney(float seconds, string booth)
    {
        InYard(m_World);
        Enter("Teleporter A", seconds: 0.1f);
        Station("Teleporter A").Require<Teleporter>().Teleport();
        m_World.Run(seconds);

        m_World.SaveAndLoad();

        // After 0.2 s he still stands in A, after 0.7 s he is already in B. The booth he stands in
        // must not stay locked by a journey that the save cut in two.
        Assert.True(Station(booth).Require<Teleporter>().m_Interactable.interactable);
    }

    [Theory]
    [InlineData(0.8f, false)]
    [InlineData(1.2f, true)]
    public void TheOneWayZoneSendsOnlyThoseWhoStay(float seconds, bool sent)
    {
        InYard(m_World);
        Enter("Way back", seconds);
        // Having left early he waits another second outside, long enough to show a journey that
        // was not called off.
        if (!sent)
            m_World.WalkFrom(new(0f, 0f, 10f), yaw: 0f, seconds: 1f);

        Assert.Equal(sent, Position.Z < 0f);
    }

    [Theory]
    [InlineData(false, 10f)]
    [InlineData(true, 190f)]
    public void TeleportersKeepTheSpotInTheBoothAndWorkBothWays(bool reversed, float yaw)
    {
        InYard(m_World);
        var (near, far) = (Station("Teleporter A").Require<Teleporter>(), Station("Teleporter B").Require<Teleporter>());
        near.m_ReverseRotation = reversed;
        // Off the middle and turned by 10 degrees, so that the arrival shows whether both are
        // kept. A reversed booth adds half a turn: 10 + 180 = 190.
        var spot = near.Transform.PointToWorld(Vector3.Left * 0.3f);
        m_World.WalkFrom(spot, near.Transform.Angles.Y + 10f, seconds: 0.1f);

        near.m_Interactable.Interact(m_World.Player);
        m_World.Run(0.7f);
        // If this call were accepted, he would be back in the first booth when the next second is
        // over.
        far.Teleport(); // too soon
        m_World.Run(1f);
        Assert.True(Vector3.Distance(far.Transform.PointToWorld(Vector3.Left * 0.3f), Position) < 0.05f);
        Assert.Equal(yaw, m_World.Player.Transform.Angles.Y, 0.5f);

        far.Teleport();
        m_World.Run(1f);
        Assert.True(Vector3.Distance(spot, Position) < 0.05f);
    }

    [Fact]
    public void OneSwitchOfThePropsCallsAFigureThatTheKeysSteerAndOneLeadsToTheCasino()
    {
        InYard(m_World);
        m_World.Use("Figure");
        var figure = Scenes.FindAll<Mission.Props.PlayerMove3D>([]).Single().Transform;
        // Fixed before the key is pressed, since the figure's own position moves with it. One
        // second of W must bring it within a metre of this point.
        var ahead = figure.Position + figure.Forward * 5f;

        m_World.Hold(1f, Key.W);
        Things.AssertNear(ahead, figure.Position, 1f);

        m_World.Use("To the casino");
        m_World.RunUntil(() => Scenes.Current.Name == App.SceneNames.k_Home);
    }

    /// <summary>
    /// Takes the first collider whose object has the name and throws if there is none, so a
    /// misspelt station fails at once.
    /// </summary>
    private static SceneObject Station(string name) =>
        Scenes.FindAll<Collider>([]).First(collider => collider.Object.Name == name).Object;

    /// <summary>
    /// Sorted, so that two inventories compare equal when they hold the same items, amounts and
    /// quick slots in a different order. Items without a quick slot leave that part empty.
    /// </summary>
    private static string Contents(FpsInventoryBase inventory) =>
        string.Join(", ", inventory.GetItems()
            .Select(item => $"{item.Object.Name} {item.quantity} {(item as IQuickSlotItem)?.quickSlot}").Order());

    /// <summary>
    /// He stays in the zone afterwards, so its effect goes on through later runs until something
    /// moves him.
    /// </summary>
    private void Enter(string zone, float seconds) => m_World.WalkFrom(Station(zone).Transform.Position, yaw: 0f, seconds);
}
