/*
 * Builds the panels and hands GameSceneController the labels and buttons that it needs later.
 * Modal is the base of them all: it centres the content over a dimmer, hides the whole and gives
 * its buttons the click sound. Closable builds on Modal and adds an action that hides the panel,
 * which Escape runs as well. Died, NoLives and Win use Modal directly, so they get neither that
 * action nor the Escape key.
 */
using Vantrel.App;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Mission;

/// <summary>The layouts of the panels that interrupt the mission. All start hidden.</summary>
internal static class MissionPanels
{
    private const string k_Heart = MissionScreen.Icons + "heart", k_Rounds = MissionScreen.Icons + "ammunition";
    /// <summary>
    /// These fit a panel 720 wide: 720 less two margins of 48 is 624, and two halves of 304 leave a
    /// gap of 16 between them.
    /// </summary>
    private const float k_Margin = 48f, k_ButtonHeight = 76f, k_Wide = 624f, k_Half = 304f;

    /// <summary>
    /// The settings open over this panel, which stays active beneath them. The buttons are 464
    /// wide, the panel's 560 less two margins, and their tops lie 92 apart: 76 of height and a gap
    /// of 16.
    /// </summary>
    public static SceneObject Pause(GameSceneController mission, SceneObject settings) =>
        Closable("PausePanel", 560f, 444f, _ =>
        [
            Heading("Menu"),
            Button("Resume", "Resume", ButtonAt(136f, 464f), ButtonLooks.Primary, mission.Resume, icon: "white/play"),
            Button("Settings", "Settings", ButtonAt(228f, 464f), onClick: () => settings.Active = true, icon: "gold/settings"),
            Button("Exit", "Exit", ButtonAt(320f, 464f), onClick: mission.DoExit, icon: "gold/sign-out"),
        ]);

    /// <summary>
    /// The number of lives is empty until the mission writes it through totalLives. The last row
    /// starts at 384, which is 292 plus the button's 76 and a gap of 16.
    /// </summary>
    public static SceneObject Died(GameSceneController mission) =>
        Modal("Died", 720f, 508f,
        [
            Heading("You died"),
            Box("Lives", At(k_Margin, 132f, k_Wide, 128f), Surfaces.Well,
            [
                Icon(k_Heart, At(48f, 32f, 64f, 64f), Palette.Hurt),
                Label("Text", "Lives left", At(136f, 0f, 300f, 128f), Lettering.Strong(30f)),
                Label("LivesLeft", "", At(456f, 0f, 120f, 128f), Lettering.Number(74f), align: Anchor.Right)
                    .Into(out mission.totalLives),
            ]),
            Button("Continue", "Continue", ButtonAt(292f, k_Wide), ButtonLooks.Primary, mission.Continue, icon: "white/play"),
            .. RestartAndHome(mission, 384f),
        ]);

    public static SceneObject NoLives(GameSceneController mission)
    {
        // The controller keeps the very objects that go into the panel, so it can show them later.
        // Until then the video button is the only one to be seen.
        mission.missionUnsucessfullButtons = [.. RestartAndHome(mission, 424f).Select(button => button.Hidden())];
        return Modal("NoLiveLeft", 720f, 548f,
        [
            .. Lack("No lives left", k_Heart, "Watch a video to go on with one more life."),
            Video(mission, GameVar.k_RewardLife, ButtonAt(332f, k_Wide)),
            .. mission.missionUnsucessfullButtons,
        ]);
    }

    /// <summary>
    /// The three results stay empty until the mission fills them in. The fanfare sits on the object
    /// that is shown and hidden, so it sounds each time the panel appears.
    /// </summary>
    public static SceneObject Win(GameSceneController mission) =>
        Modal("WinPanel", 720f, 700f,
        [
            Heading("Mission complete"),
            Glow(y: 194f, size: 280f),
            Icon("gold/trophy", From(Anchor.Top, 0f, 194f, 128f, 128f)),
            Result(0, "white/clock", "TimeTaken").Into(out mission.timeText),
            Result(1, MissionScreen.Icons + "soldier", "TotalKills").Into(out mission.killCountText),
            Result(2, k_Heart, "Attempts").Into(out mission.noOfAttempts),
            .. RestartAndHome(mission, 576f, homeIsNext: true),
        ]).With(MissionScreen.Fanfare());

    public static SceneObject NoAmmunition(GameSceneController mission) =>
        Closable("NoAmmo", 720f, 456f, close =>
        [
            .. Lack("No ammunition", k_Rounds, "Watch a video to get more ammunition."),
            Button("CloseNoAmmo", "Close", ButtonAt(332f, k_Half), onClick: close),
            Video(mission, GameVar.k_RewardAmmo, ButtonAt(332f, k_Half, second: true)),
        ]);

    public static SceneObject Reserve(GameSceneController mission)
    {
        // Made before the panel because the Use button needs its method, and then attached to that
        // same panel. The button's actions run in order: the panel is hidden first, and UseAmmo is
        // called after that.
        var reserve = new ReserveAmmoManager();
        return Closable("ReservedAmmo", 800f, 416f, close =>
        [
            Heading("Reserve ammunition"),
            CloseButton("CloseReserve", close),
            Box("Amount", At(k_Margin, 132f, 704f, 128f), Surfaces.Well,
            [
                Row("Line", Fill, gap: 24f, children:
                [
                    Icon(k_Rounds, Centered(72f, 72f), Palette.Gold),
                    Word("Reserve", "", Lettering.Number(62f)).Into(out mission.reservedAmmoText),
                ]),
            ]),
            Button("UseAmmo", "Use", From(Anchor.Top, 0f, 330f, k_Half, k_ButtonHeight), ButtonLooks.Primary,
                close + reserve.UseAmmo),
        ]).With(reserve);
    }

    public static SceneObject Received() =>
        Closable("RecivedPopup", 720f, 352f, close =>
        [
            Glow(y: 84f, size: 160f),
            Icon(k_Rounds, From(Anchor.Top, 0f, 84f, 80f, 80f), Palette.Gold),
            Label("Text", "Ammunition received", Across(150f), Lettering.Strong(30f), align: Anchor.Center),
            Button("CloseReceived", "Ok", From(Anchor.Top, 0f, 266f, 290f, k_ButtonHeight), ButtonLooks.Primary, close),
        ]);

    /// <summary>A panel that Escape closes too. Its content is given the action that closes it.</summary>
    public static SceneObject Closable(string name, float width, float height, Func<Action, IEnumerable<SceneObject>> content)
    {
        // The content needs the closing action before the panel exists. The action captures the
        // variable and not its value, so it finds the finished panel later, but it must not run
        // while the content is being built.
        SceneObject panel = null!;
        Action close = () => panel.Active = false;
        // Escape presses no button, so the click sound that Modal wires to the buttons has to be
        // added to its action here.
        return panel = Modal(name, width, height, content(close)).With(new EscapeKey(close + PlayClick));
    }

    /// <summary>A hidden panel over a dimmer.</summary>
    private static SceneObject Modal(string name, float width, float height, IEnumerable<SceneObject> content)
    {
        // The dimmer is what callers get and switch on and off, so the panel inside it comes and
        // goes with it.
        var dimmer = Dimmer(name, [Panel("Panel", Centered(width, height), content)]).Hidden();
        // Inactive objects have to be included, since the dimmer has just been hidden and NoLives
        // hides two of its buttons. The search runs once, so a button that is added later gets no
        // click sound.
        foreach (var button in dimmer.GetAllInChildren<UiButton>([], includeInactive: true))
            button.Clicked.Wire(PlayClick);
        return dimmer;
    }

    /// <summary>
    /// The instance is looked up at the click and not when the panel is built, so the layouts can
    /// be made before it is set.
    /// </summary>
    private static void PlayClick() => GeneralFX.instance.PlayClip("buttonclick");

    /// <summary>
    /// The second place is flush with the right margin: for a half it starts at 48 + 624 - 304 =
    /// 368, 16 after the first one ends at 352. This holds only in a panel 720 wide.
    /// </summary>
    private static Place ButtonAt(float top, float width, bool second = false) =>
        At(second ? k_Margin + k_Wide - width : k_Margin, top, width, k_ButtonHeight);

    /// <summary>
    /// Each call makes new buttons, so no two panels share one. On the win panel Home takes the
    /// primary look, as the expected next step.
    /// </summary>
    private static SceneObject[] RestartAndHome(GameSceneController mission, float top, bool homeIsNext = false) =>
    [
        Button("Restart", "Restart", ButtonAt(top, k_Half), onClick: mission.Restart, icon: "gold/repeat"),
        Button("Home", "Home", ButtonAt(top, k_Half, second: true), homeIsNext ? ButtonLooks.Primary : null, mission.ExitToHome,
            icon: homeIsNext ? "white/home" : "gold/home"),
    ];

    /// <summary>
    /// The reward is handed to WatchAd at the click, and it is all that tells the request for a
    /// life from the one for ammunition.
    /// </summary>
    private static SceneObject Video(GameSceneController mission, int reward, Place at) =>
        Button("WatchVideo", "Watch video", at, ButtonLooks.Primary, () => mission.WatchAd(reward), icon: "white/video");

    private static SceneObject[] Lack(string title, string icon, string text) =>
    [
        Heading(title),
        Icon(icon, From(Anchor.Top, 0f, 188f, 104f, 104f), Color.White.WithAlpha(0.22f)),
        Label("Text", text, Across(264f), Lettering.Plain(24f), align: Anchor.Center),
    ];

    private static SceneObject Glow(float y, float size) =>
        Picture("Glow", "ui/glow-round", From(Anchor.Top, 0f, y, size, size), tint: Color.White.WithAlpha(0.28f));

    /// <summary>
    /// Rows are 72 high and 84 apart: row 0 starts at 288 and row 2 at 456, ending at 528, which
    /// leaves 48 above the buttons at 576.
    /// </summary>
    private static SceneObject Result(int row, string icon, string name) =>
        Box("Result", At(k_Margin, 288f + row * 84f, k_Wide, 72f), Surfaces.Row,
        [
            Icon(icon, At(28f, 16f, 40f, 40f), Palette.Gold),
            Label(name, "", At(92f, 0f, 500f, 72f), Lettering.Strong(28f)),
        ]);
}
