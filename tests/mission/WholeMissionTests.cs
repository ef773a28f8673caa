/*
 * Plays whole missions from the home screen and back, and the ways in which a player gets rounds
 * or a second life. StartFromHome and AwaitHome carry a test across the scene changes, while
 * StandAtCrateWithoutRounds enters the mission directly and puts him before the crate with an
 * empty supply. GameVar, LocalPlayer and GameSceneController.instance are static and outlive a
 * single scene, which is why values are noted before a mission and compared after it.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class WholeMissionTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    /// <summary>
    /// Reads the inventory afresh each time; a missing item counts as zero rounds.
    /// </summary>
    private int RifleRounds => m_World.Player.inventory!.GetItem(Ammunition.Rifle.itemIdentifier)?.quantity ?? 0;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void APlayerWinsFromTheHomeScreenAndComesBackWithHisChips(int group)
    {
        m_World.Load(SceneNames.k_Home);
        var chips = LocalPlayer.balance;
        // Must be hooked up before the mission is started, as the soldiers are thinned out when
        // its scene is entered.
        Scenes.Entered.Add(_ => KeepOnlyGroup(group));
        StartFromHome();

        new ScriptedPlayer(m_World).PlayUntil(() => GameSceneController.instance!.winPanel.Active);
        Assert.Equal("Total Kills : 22", m_World.TextOf("TotalKills"));
        m_World.RunUntil(() => m_World.CanPress("Home"));
        m_World.Press("Home");

        AwaitHome();
        Assert.Equal((chips, false), (LocalPlayer.balance, Input.CursorCaptured));
    }

    [Fact]
    public void LeavingInMidFightWithFireHeldLetsTheNextMissionStartClean()
    {
        m_World.Load(SceneNames.k_Home);
        StartFromHome();
        var rounds = RifleRounds;
        // Leaves at an awkward moment on purpose: one kill is counted, fire is on, and the mouse
        // button is still down while the scene changes.
        new ScriptedPlayer(m_World).PlayUntil(() => GameVar.killcount == 1 && GameVar.doFire);
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.RunFrames(2);
        GameVar.rewardNo = GameVar.k_RewardAmmo; // as after a video that was not ready
        GameSceneController.instance!.ExitToHome();
        AwaitHome();
        InputFeed.KeyUp(Key.MouseLeft);
        Assert.Equal((false, GameVar.k_RewardChips, 0f), (Input.CursorCaptured, GameVar.rewardNo, GameSceneController.timer));

        // Forgets the shots of the first mission, so that a rifle shot found below can only come
        // from the second.
        m_World.Sounds.Clear();
        StartFromHome();
        m_World.Run(1f);
        Assert.Equal(("4", "3", 0, rounds),
            (m_World.TextOf("EnemiesLeft"), m_World.TextOf("LivesCounter"), GameVar.killcount, RifleRounds));
        Assert.DoesNotContain(m_World.Sounds, sound => sound.StartsWith("rifle-shot", StringComparison.Ordinal));
        Assert.Equal(1f, FpsSettings.input.sensitivityShare);
    }

    /// <summary>
    /// A refill gives 150 rounds. A reserve of 300 keeps 150, while one of 100 is used up and still
    /// yields the full 150.
    /// </summary>
    [Theory]
    [InlineData(100, 0)]
    [InlineData(300, 150)]
    public void TheCrateSpendsTheReserveIfThereIsOne(int reserve, int left)
    {
        StandAtCrateWithoutRounds();
        LocalPlayer.ReservedAmmo = reserve;
        m_World.Tap(Key.F);
        Assert.Equal($"{reserve} AMMO", m_World.TextOf("Reserve"));
        m_World.Press("UseAmmo");

        Assert.Equal((left, 150, false), (LocalPlayer.ReservedAmmo, RifleRounds, m_World.IsShown("ReservedAmmo")));
    }

    [Theory]
    [InlineData(Key.F)]
    [InlineData(Key.R)]
    public void WithoutAReserveTheCrateOrAnEmptyReloadLeadsToAVideoBehindWhichTheFightStands(Key key)
    {
        StandAtCrateWithoutRounds();
        m_World.Tap(key);
        // An empty reload first offers the video and needs this press; the crate leads to it
        // directly.
        if (key == Key.R)
            m_World.Press("WatchVideo");
        var clock = GameSceneController.timer;
        m_World.WatchVideo();

        // Mission time may move on by no more than 0.2 seconds across the whole video.
        Assert.InRange(GameSceneController.timer - clock, 0f, 0.2f);
        Assert.True(RifleRounds > 0);
        m_World.Press("CloseReceived");
        m_World.RunFrames(2);
        Assert.True(Input.CursorCaptured);
    }

    [Fact]
    public void AContinueBringsBothWeaponsBack()
    {
        m_World.EnterMission();
        m_World.KillPlayer();
        m_World.Press("Continue");
        m_World.Run(0.5f);
        // Inactive objects are included, so a weapon that is not in his hands counts too.
        Assert.Equal(2, m_World.Player.GetAllInChildren<IModularFirearm>([], includeInactive: true).Count);
        Assert.True(RifleRounds > 0);
    }

    /// <summary>
    /// Replaces each floor's list by one holding the chosen group alone. It does nothing in a scene
    /// without a mission controller, so it can run on every scene change.
    /// </summary>
    private static void KeepOnlyGroup(int group)
    {
        if (GameSceneController.instance is { } mission)
            mission.enemySoldiers = [.. mission.enemySoldiers.Select(floor => new FloorEnemys([floor.enemys[group]]))];
    }

    private void StartFromHome()
    {
        m_World.Run(1f);
        m_World.Press("Mission");
        // The camera and the captured cursor together mark the point from which the mission takes
        // input.
        m_World.RunUntil(() => Camera.Main != null && Input.CursorCaptured);
        m_World.RunFrames(5);
    }

    private void AwaitHome()
    {
        m_World.RunUntil(() => Scenes.Current.Name == SceneNames.k_Home);
        m_World.RunFrames(2);
    }

    private void StandAtCrateWithoutRounds()
    {
        m_World.EnterMission();
        m_World.Player.inventory!.GetItem(Ammunition.Rifle.itemIdentifier)!.quantity = 0;
        m_World.LookAt(new Vector3(-15.2f, 0.5f, -11.2f));
        m_World.Hold(0.2f, Key.W);
        // The short walk has changed his position and with it the angle to the crate, so he has to
        // be aimed again.
        m_World.LookAt(new Vector3(-15.2f, 0.5f, -11.2f));
        m_World.Run(0.3f);
    }
}
