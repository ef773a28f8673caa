/*
 * Plays the mission floor by floor, with its deaths, panels, menu and settings. Tests enter
 * through EnterMission, at a chosen floor and enemy group where needed, then kill soldiers or the
 * player, press keys and buttons, and read screen texts, shutters, live groups and the cursor.
 * Lives, attempts, the clock and the firing options are static, so tests that change them do so
 * after entering. Stored settings and volumes are the opposite case: they are written before the
 * mission is entered, because it has to pick them up.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class MissionFlowTests : IDisposable
{
    /// <summary>
    /// Steps of a fiftieth of a second: a run of 60 seconds takes 3000 frames.
    /// </summary>
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    private static GameSceneController Mission => GameSceneController.instance!;

    /// <summary>
    /// One flag for each floor's stairs, the ground floor first; true means they are still closed.
    /// </summary>
    private static bool[] Shutters => [.. Mission.ladderHider.Select(shutter => shutter.Active)];

    private static string[] LiveGroups => [.. Scenes.FindAll<EnemyCount>([]).Select(group => group.Object.Name)];

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void AClearedFloorIsAnnouncedOpensItsStairsAndMakesTheNextOneLive()
    {
        m_World.EnterMission();
        Assert.Equal(("4", "3"), (m_World.TextOf("EnemiesLeft"), m_World.TextOf("LivesCounter")));
        Assert.Equal([true, true, true], Shutters);

        m_World.KillAllSoldiers();
        Assert.Equal("GROUND FLOOR", m_World.TextOf("Banner"));
        // Just long enough for the pause after the banner, at whose end the toast, the enemy count
        // and the shutter change.
        m_World.Run(2.1f);

        Assert.Equal(("Find a stairs to go up", "5"), (m_World.TextOf("Toast"), m_World.TextOf("EnemiesLeft")));
        Assert.Equal([false, true, true], Shutters);
        Assert.StartsWith("Floor1", Assert.Single(LiveGroups));
        Assert.True(Input.CursorCaptured);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ANewPlayerWhoStandsAndReadsIsLeftInPeace(int group)
    {
        m_World.EnterMission(group: group);
        m_World.Run(60f);
        Assert.DoesNotContain(Scenes.FindAll<NPCVision>([]), eyes => eyes.playerDetected);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheLastKillReleasesTheTriggerOfTheGunInHand(int slot)
    {
        m_World.EnterMission();
        m_World.Player.quickSlots!.SelectSlot(slot);
        // Gives the chosen gun time to come up before its trigger is looked for.
        m_World.Run(1.5f);
        var trigger = Scenes.FindFirst<ModularFirearm>()!.trigger!;
        trigger.Press();
        Assert.True(trigger.pressed);

        // ToList makes a copy, so the walk holds even if a death takes a soldier off the list.
        CoverList.sceneActiveNPC.ToList().ForEach(soldier => soldier.Death());

        // No frame has run since the last death, so the release must happen within that call.
        Assert.False(trigger.pressed);
    }

    [Fact]
    public void AFloorCanAlsoBeAnnouncedByToasts()
    {
        m_World.EnterMission();
        GameVar.ladderCount = 0;

        Mission.StartRoutine(NPC.CheckWin(2f, "Well done"));
        m_World.Run(1f);
        // The call asks for a delay of two seconds. After one the text is up but the stairs are
        // still closed; after 2.5 they must be open.
        Assert.Equal(("Well done", true), (m_World.TextOf("Toast"), Shutters[0]));

        m_World.Run(1.5f);
        Assert.Equal(("Find a stairs to go up", false), (m_World.TextOf("Toast"), Shutters[0]));
    }

    [Fact]
    public void EarlierStairsCloseOnlyOnceThePlayerIsAboveThem()
    {
        m_World.EnterMission();
        for (var floor = 0; floor < 2; floor++)
        {
            m_World.KillAllSoldiers();
            m_World.Run(2.1f);
        }
        Assert.Equal([false, false, true], Shutters);

        // Being on floor 1 closes the stairs below him, while those that lead on from there stay
        // open.
        m_World.MovePlayer(FloorPlan.Of(1).Spawn.Position);
        Assert.Equal([true, false, true], Shutters);
    }

    [Fact]
    public void TwoDeathsCanBeContinuedAndTheThirdTakesAVideo()
    {
        m_World.EnterMission(floor: 2);
        CoverList.sceneActiveNPC[0].health = 0;
        foreach (var livesLeft in new[] { "2", "1" })
        {
            m_World.KillPlayer();
            // The clock must show the same value half a second later, so it stands still while the
            // panel is up.
            var clock = GameSceneController.timer;
            m_World.Run(0.5f);
            Assert.Equal((livesLeft, clock, false),
                (m_World.TextOf("LivesLeft"), GameSceneController.timer, Input.CursorCaptured));
            m_World.Press("Continue");
        }

        m_World.KillPlayer();
        Assert.Equal((false, true, "0"), (m_World.IsShown("Died"), m_World.CanPress("Restart"), m_World.TextOf("LivesCounter")));
        m_World.Press("WatchVideo");
        m_World.WatchVideo();
        m_World.Run(0.3f);

        Assert.True(m_World.Player.isAlive && Input.CursorCaptured);
        // One life from the video, and one attempt at the start plus three for the deaths make 4.
        Assert.Equal(("1", "5", 4f), (m_World.TextOf("LivesCounter"), m_World.TextOf("EnemiesLeft"), GameVar.noOfAttempts));
        Assert.True(Vector3.Distance(Stairway.Refuge(FloorPlan.Of(1)).Position, m_World.Player.Transform.Position) < 0.2f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AContinueBeginsInSafetyAFewStepsBelowTheFight(int floor)
    {
        m_World.EnterMission(floor);
        // Waits for the first hit, so that he dies while soldiers are already firing at him and
        // the continue has a fight to keep him out of.
        m_World.RunUntil(() => m_World.Player.healthManager!.health < 100f);
        m_World.KillPlayer();
        m_World.Press("Continue");
        m_World.Run(10f);
        Assert.Equal(100f, m_World.Player.healthManager!.health);

        // Three seconds of walking must bring him up to the floor's height, so the safe place may
        // not be far below it.
        m_World.Hold(3f, Key.W);
        Assert.Equal(FloorPlan.Of(floor).Height, m_World.Player.Transform.Position.Y, 0.1f);
        Assert.NotNull(Scenes.FindAll<MeshView>([]).Single(view => view.Object.Name == "Furniture").Mesh);
        Assert.False(m_World.IsShown("Toast"));
    }

    [Fact]
    public void TheUpperStairsAreNoSafePlace()
    {
        m_World.EnterMission(floor: 1);
        // With automatic fire off he does not shoot the soldiers who are meant to hit him.
        GameVar.autoFire = false;
        m_World.RunUntil(() => m_World.Player.healthManager!.health < 100f);
        var ramp = FloorPlan.Of(0).Stairs!.Ramp!;
        m_World.MovePlayer(Vector3.Lerp(ramp[0], ramp[1], 0.7f) + Vector3.Up * 0.1f);
        m_World.Run(1f);
        // Read again after the move, so only damage taken on the stairs counts. The wait that
        // follows is the actual check.
        var health = m_World.Player.healthManager!.health;

        m_World.RunUntil(() => m_World.Player.healthManager!.health < health);
    }

    [Fact]
    public void TheTooltipsReadWellAfterPress()
    {
        m_World.EnterMission();
        Assert.All(Scenes.FindAll<InteractiveObject>([]), usable => Assert.StartsWith("to ", usable.tooltipAction));
    }

    [Fact]
    public void APanelAboutAmmunitionDoesNotOutliveThePlayer()
    {
        m_World.EnterMission();
        Mission.noAmmo.Active = true;
        m_World.KillPlayer();
        m_World.Press("Continue");
        m_World.Run(0.2f);
        Assert.Equal((false, true), (m_World.IsShown("NoAmmo"), Input.CursorCaptured));
    }

    [Fact]
    public void TheAimAssistSlowsTheMouseButLetsItFollowASoldier()
    {
        m_World.EnterMission(group: 1);
        GameVar.autoFire = false;
        var aim = m_World.Player.Require<MouseAndGamepadAimController>();
        // The turning rate with no soldier in the sights serves as the measure. On a soldier it
        // must fall to between a third and a half, slower but not stuck.
        var free = aim.mouseTurnAngleH;
        m_World.LookAt(CoverList.sceneActiveNPC[0].Transform.Position + Vector3.Up * 1.2f);
        m_World.Run(0.5f);
        Assert.InRange(aim.mouseTurnAngleH / free, 0.33f, 0.5f);
    }

    [Fact]
    public void AGamepadOpensAndClosesTheMenu()
    {
        m_World.EnterMission();
        var pad = InputFeed.Connect("Any pad");
        foreach (var isOpen in new[] { true, false })
        {
            // The button has to be let go in between, or the second round would bring no new press
            // to close the menu.
            foreach (var pressed in new[] { true, false })
            {
                InputFeed.Set(pad, PadButton.Start, pressed);
                m_World.RunFrames(3);
            }
            Assert.Equal((isOpen, !isOpen), (m_World.IsShown("PausePanel"), Input.CursorCaptured));
        }
    }

    [Fact]
    public void ARestartAfterADeathKeepsTheAttemptsAndTheGroupNumber()
    {
        m_World.EnterMission(floor: 1, group: 1);
        m_World.KillPlayer();
        m_World.Press("Restart");
        // The pattern asks for exactly one live group, the second of the ground floor, so the
        // floor starts over while group number 1 is kept.
        m_World.RunUntil(() => LiveGroups is ["Floor0_GroupB"] && GameVar.isPlayerAlive);

        Assert.Equal((2f, 3), (GameVar.noOfAttempts, GameVar.noOfLives));
        Assert.InRange(GameSceneController.timer, 0f, 0.2f);
        Assert.InRange(m_World.Player.Transform.Position.Y, -0.1f, 0.1f);
    }

    [Fact]
    public void AKeptGroupNumberThatTheFloorLacksIsDrawnAnew()
    {
        m_World.EnterMission(group: 7);
        Assert.Single(LiveGroups);
    }

    [Fact]
    public void TheClockRunsBehindTheMenuAndTheWinPanelSumsUp()
    {
        m_World.EnterMission(floor: 3);
        m_World.Tap(Key.Escape);
        // Set with the menu open. One more second gives at least 125.5, which the panel shows as
        // 2:05 in whole seconds, so a clock that stopped behind the menu would miss the range.
        GameSceneController.timer = 124.5f;
        m_World.Run(1f);
        m_World.Press("Exit", "NO Button");
        m_World.KillAllSoldiers();

        string[] lines = [m_World.TextOf("TimeTaken"), m_World.TextOf("TotalKills"), m_World.TextOf("Attempts")];
        Assert.Equal(["Time Taken : 2:05", "Total Kills : 7", "No Of Attempts : 1"], lines);
        Assert.InRange(LocalPlayer.TimeTaken, 125.5f, 126f);
    }

    [Fact]
    public void TheSettingsStartAtTheStoredValuesAndChangeThem()
    {
        m_World.Boot();
        // Has to come after Boot and before the panel is opened, whose row shows the value times a
        // hundred: 0.29 becomes 29.
        FpsSettings.input.verticalMouseSensitivity = 0.29f;
        m_World.EnterMission();
        m_World.Tap(Key.Escape);
        m_World.Press("Settings");
        Assert.Equal("29", m_World.TextOf("Vertical sensitivity row/Number"));
        Assert.True(GeneralFX.instance.IsPlaying("lobby_sound2"));

        m_World.Press("autoShoot", "sensitivityAcceleration", "music");
        // Drags far past the end of the slider, so the value must stop at 1.
        m_World.Drag("Horizontal sensitivity", new Vector2(1000f, 0f));

        // autoAim is not among the buttons pressed and must still be on; the other two have
        // changed.
        Assert.Equal((false, true, true), (GameVar.autoFire, GameVar.autoAim, GameVar.mouseAccelration));
        Assert.False(LocalPlayer.isMusicEnabled || GeneralFX.instance.IsPlaying("lobby_sound2"));
        Assert.Equal(1f, FpsSettings.input.horizontalMouseSensitivity, 1e-4f);

        // A second world started after the first was killed can know about the music only from
        // what was stored.
        using var next = m_World.KillAndRestart();
        next.Boot();
        Assert.False(LocalPlayer.isMusicEnabled);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GunfireFollowsTheSoundSwitch(bool isOn)
    {
        // Music is off in both cases, so any sample that is not zero comes from the sound effects.
        m_World.Boot(() => (LocalPlayer.isSoundEnabled, LocalPlayer.isMusicEnabled) = (isOn, false));
        m_World.EnterMission();

        InputFeed.KeyDown(Key.MouseLeft);

        Assert.Equal(isOn, m_World.Listen(0.5f).Any(sample => sample != Vector2.Zero));
    }

    [Theory]
    [InlineData("as.masterVolume")]
    [InlineData("as.musicVolume", "as.effectsVolume")]
    public void TheLevelsVolumesHoldInTheMissionAndNotInTheCasino(params string[] volumes)
    {
        Array.ForEach(volumes, volume => Preferences.SetFloat(volume, 0f));
        m_World.Load(SceneNames.k_Home);
        Assert.True(IsHeard());

        m_World.EnterMission();
        Assert.False(IsHeard());

        Mission.ExitToHome();
        m_World.RunUntil(() => m_World.IsShown("CardTables"));
        Assert.True(IsHeard());

        bool IsHeard()
        {
            // Lets half a second pass first, so that the change of scene is not what is measured.
            m_World.Run(0.5f);
            return m_World.Listen(0.5f).Max(sample => sample.Length()) > 0.01f;
        }
    }

    [Theory]
    [InlineData(3, "Continue")]
    [InlineData(1, "WatchVideo")]
    [InlineData(0, "Restart")]
    public void APanelThatHasJustComeUpTakesNoPressThatWasMeantAsAShot(int lives, string button)
    {
        m_World.EnterMission(floor: 3);
        // With 3 lives a death offers to continue, and with 1 it leaves none, so the video is
        // offered. For 0 the soldiers die instead, and the last floor's win panel brings Restart.
        GameVar.noOfLives = lives;
        if (lives == 0)
            m_World.KillAllSoldiers();
        else
            m_World.Player.Kill();
        m_World.Run(0.45f);

        m_World.ClickOn(button);
        // Begins about 0.45 s after the panel's cause and ends near 0.75 s. The button must ignore
        // it although it is released when presses already count.
        m_World.Hold(0.3f, Key.MouseLeft); // begun in that time, and ended after it
        m_World.RunFrames();

        Assert.DoesNotContain($"Clicked {button}", m_World.Logged);
        Assert.True(m_World.CanPress(button));
    }

    [Fact]
    public void EscapeClosesTheSettingsAndThenTheMenuAndGivesTheMouseBackToTheGun()
    {
        m_World.EnterMission();
        m_World.Tap(Key.Escape);
        m_World.Press("Settings");

        m_World.Tap(Key.Escape);
        Assert.Equal((true, false), (m_World.CanPress("Resume"), Input.CursorCaptured));
        m_World.Tap(Key.Escape);
        Assert.Equal((false, true), (m_World.IsShown("PausePanel"), Input.CursorCaptured));

        m_World.Tap(Key.Escape);
        m_World.Press("Exit");
        // From the settings Escape goes back one step at a time, but here one press must close the
        // dialog and the menu together and capture the cursor again.
        m_World.Tap(Key.Escape);
        Assert.Equal((false, true), (m_World.IsShown("Dialog"), Input.CursorCaptured));
    }
}
