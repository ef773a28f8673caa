/*
 * Puts together all that the mission draws over the view, and fills the controller's fields with
 * the parts that it has to reach. The order of the list is the order of drawing: the fade covers
 * the counters and the banner, while the panels lie in front of it. The three panels that end a
 * fight are wrapped in PressGuard, which holds off clicks for a moment whenever they appear.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Mission;

/// <summary>
/// What the mission itself puts over the view: its counters, the instruction, the banner, the fade and the panels.
/// </summary>
internal static class MissionScreen
{
    public const string Icons = "mission/hud/icons/";

    private static readonly BoxLook s_Banner = BoxLook.Flat(24f, Palette.HudShade.WithAlpha(0.88f), Palette.GoldLine);

    /// <summary>From the back to the front.</summary>
    public static SceneObject[] Create(GameSceneController mission)
    {
        // Built first because the settings pad and the pause panel both need it, yet listed last
        // so that it opens in front of the pause panel.
        var settings = SettingsPanel.Create();
        return
        [
            PlayerScreen.Create(
            [
                Counter("EnemiesLeft", x: 102f, "soldier", Color.White).Into(out mission.enemyLeftText),
                Counter("LivesCounter", x: 238f, "heart", Palette.Hurt).Into(out mission.totalLives2),
                Box("Instruction", From(Anchor.Top, 0f, 60f, 908f, 44f), Surfaces.HudPlate,
                    [Label("MissionText", "", Inset(12f, 0f, 12f, 0f), align: Anchor.Center).Into(out mission.missionText)]),
                VisionUI.Create(),
            ]),
            TouchControls.Pad("OpenSettings", Corner(-140f, 60f, 56f), Corner(-176f, 72f, 80f), FpsInputButton.None,
                () => settings.Active = true, icon: "white/settings"),
            TouchControls.Pad("Pause", Corner(-68f, 60f, 56f), Corner(-80f, 72f, 80f), FpsInputButton.Menu,
                mission.EnablePause),
            Banner(mission).Into(out mission.checkpointPanel),
            Group("ToastHolder", From(Anchor.Top, 0f, 220f, 1600f, 72f)).Into(out mission.tostHolder),
            Fade(),
            MissionPanels.NoAmmunition(mission).Into(out mission.noAmmo),
            MissionPanels.Reserve(mission).Into(out mission.reservedAmmo),
            MissionPanels.Received().Into(out mission.recivedPopup),
            PressGuard.Over(MissionPanels.Died(mission)).Into(out mission.Died),
            PressGuard.Over(MissionPanels.NoLives(mission)).Into(out mission.NoLiveLeft),
            PressGuard.Over(MissionPanels.Win(mission)).Into(out mission.winPanel),
            MissionPanels.Pause(mission, settings).Into(out mission.pausePanel),
            settings,
        ];
    }

    /// <summary>Sounds whenever its object appears.</summary>
    public static SoundSource Fanfare() =>
        new() { Clip = MissionSounds.Clip("floor-cleared"), PlayOnEnable = true, Group = SoundGroup.Ui };

    /// <summary>
    /// Measured from the top right, so a negative x goes to the left. The pads at -68 and -140 are
    /// 72 apart and 56 wide, which leaves 16 between them.
    /// </summary>
    private static Place Corner(float x, float y, float size) => From(Anchor.TopRight, x, y, size, size);

    /// <summary>
    /// The label bears the plain name and its plate the same with "Plate" added, so the two can be
    /// told apart. The number is empty until the mission writes it.
    /// </summary>
    private static SceneObject Counter(string name, float x, string icon, Color tint) =>
        Box(name + "Plate", From(Anchor.TopLeft, x, 60f, 124f, 56f), Surfaces.HudPlate,
        [
            Icon(Icons + icon, At(16f, 11f, 34f, 34f), tint),
            Label(name, "", At(56f, 0f, 56f, 56f), Lettering.Number(36f), align: Anchor.Center),
        ]);

    /// <summary>
    /// Starts hidden, with the floor's name empty. Showing it sets off the fanfare, so the name
    /// should be written before the banner is made active.
    /// </summary>
    private static SceneObject Banner(GameSceneController mission) =>
        Box("Banner", From(Anchor.Top, 0f, 278f, 720f, 176f), s_Banner,
        [
            Box("InnerLine", Inset(7f), BoxLook.Flat(17f, Color.Clear, Palette.Gold.WithAlpha(0.13f))),
            Label("FloorName", "", Across(23f, margin: 24f), Lettering.Title(64f), Palette.PaleGold, Anchor.Center)
                .Into(out mission.floorText),
            Picture("Rule", "ui/rule", From(Anchor.Top, 0f, 106f, 340f, 10f)),
            Label("Cleared", "Cleared", Across(122f), Lettering.Caps() with { LetterGap = 6f }, Palette.GoodText, Anchor.Center),
        ]).With(new UiFade { GrowsFrom = 0.9f, InTime = 0.3f, OutTime = 0.2f }, Fanfare()).Hidden();

    private static SceneObject Fade()
    {
        // Black stands first and second, so the screen stays dark for a while before it clears.
        var lift = new UiAnimation("Lift", 1.2f)
        {
            Colors = [Color.Black, Color.Black, Color.Black.WithAlpha(0.3f), Color.Clear],
        };
        // Enabling the animator is what starts the lift. It is built disabled, so the plate stays
        // black until then, and GamesceneFade is given the reference to it.
        var animator = new UiAnimator { Animations = [lift], PlaysOnEnable = lift.Name, Enabled = false };
        return Plate("Fade", Fill, Color.Black).With(animator, new GamesceneFade { gamefade = animator });
    }
}
