/*
 * Builds the scene in which the player picks a machine and then a bet limit. Build creates the
 * loader first; the widgets then put themselves into its fields through Into and call it when
 * clicked. A machine leads to OnModeSelect, which opens the limit panel, and a limit leads to
 * SelectLimitPanel, which loads the machine's scene. The lists of machines and sounds are read by
 * enum value, so their order must follow GameMode and MachineClip.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Palette;
using static Vantrel.Kit.Widgets;

namespace Vantrel.VideoPoker;

/// <summary>The three machines side by side, and the panel of bet limits that each of them opens.</summary>
public static class SelectorScene
{
    public static readonly SceneDefinition Definition = new(SceneNames.k_MachineChoice, Build);

    /// <summary>In the order of <see cref="GameMode"/>.</summary>
    internal static readonly (string Title, string Motto, string Art)[] s_Machines =
    [
        ("Deuces Wild",      "Every two is wild",         "deuces-wild"),
        ("Jacks or Better",  "A pair of jacks pays",      "jacks-or-better"),
        ("Three Way Action", "Three bets on seven cards", "three-way-action"),
    ];

    /// <summary>
    /// Must ascend: the loader judges from the first limit whether the player is out of chips, and
    /// leaves the last one its own plate. The highest still fits an int, which ends at
    /// 2,147,483,647.
    /// </summary>
    private static readonly int[] s_Limits = [10, 100, 1_000, 10_000, 100_000, 1_000_000, 10_000_000, 100_000_000, 1_000_000_000];

    /// <summary>
    /// In the order of MachineClip, whose value is the index: SmallWin is 7 and finds "win-1". A
    /// new sound needs its place in both lists.
    /// </summary>
    private static readonly string[] s_Sounds =
        ["win", "lose", "button", "card", "hold", "select", "page", "win-1", "win-2", "win-3", "coins"];

    /// <summary>
    /// The remainder runs from 0 to k_Backgrounds - 1, so the pictures are numbered from 0. It is
    /// worked out anew at each build and follows the player's level.
    /// </summary>
    private static string Backdrop => $"video-poker-{LocalPlayer.level % MachineScene.k_Backgrounds}";

    /// <summary>
    /// Hands out the text because the pill is built without an amount; the loader writes it in
    /// OnFirstFrame.
    /// </summary>
    internal static SceneObject Balance(out UiText amount) =>
        BalancePill("Balance", At(1606, 36, 274, 64)).Into(out amount).With(new UiCanvas { Order = CanvasOrder.k_Balance });

    /// <summary>Covers the window, and all that lies on it, while a scene comes or goes.</summary>
    internal static SceneObject LoadingCover(string picture, float fadeInTime) =>
        Plate("LoadingScreen", Fill, Night,
        [
            Picture("Glow", "ui/glow-round", Centered(1300, 1300, y: -60), tint: Color.White.WithAlpha(0.16f)),
            Picture("Picture", picture, Centered(640, 416, y: -60), fit: ImageFit.Contain),
            Label("Text", "Loading...", Centered(600, 48, y: 220), Title(36), PaleGold, Anchor.Center),
        ]).With(new UiCanvas { Order = CanvasOrder.k_FullScreen }, new PointerBlocker(),
            new UiFade { InTime = fadeInTime, OutTime = 0.25f });

    private static IEnumerable<SceneObject> Build()
    {
        AppShell.EnsureBooted();
        // Comes before the widgets, since Limits lays out the buttons made here. At this point
        // they hold just their amount; Limit adds plate, text and padlock.
        var loader = new VP_GameModeLoader
        {
            Sounds = [.. s_Sounds.Select(sound => SoundClip.Load($"sounds/vp-{sound}"))],
            BtnMode = [.. s_Machines.Select(machine => Texture.Load($"pictures/limit-{machine.Art}"))],
            m_Limits = [.. s_Limits.Select(limit => new LimitButton { m_Limit = limit })],
        };

        // The loader sits in a root object of its own, beside the scene's shell, because it keeps
        // that object across scenes. The canvas for dialogs is its child and so goes along with
        // it.
        return
        [
            .. AppShell.Scene(
                Background(Backdrop),
                Layer(Anchor.TopLeft,
                [
                    RoundButton("back", "white/back", At(40, 36, 64, 64), "Back"),
                    Label("Title", "Video Poker", At(128, 45, 500), Title(), PaleGold),
                ]).WireButtons(loader.OnModeSelect),
                Layer(Anchor.Center, Enum.GetValues<GameMode>().Select(mode => Machine(mode, loader))),
                Limits(loader),
                Layer(Anchor.TopRight, [Balance(out loader.Balance)]),
                LoadingCover("pictures/logo-wide", fadeInTime: 0.4f).Into(out loader.loadingScreen).Hidden()),
            new SceneObject("Controller", components: [loader], children: [Canvas("Dialogs", []).Into(out loader.RootPanel)]),
        ];
    }

    /// <summary>
    /// The cards stand at x = 64, 672 and 1280. With a width of 576 that leaves gaps of 32.
    /// </summary>
    private static SceneObject Machine(GameMode mode, VP_GameModeLoader loader)
    {
        // Shared by the card and its Play button. It passes the enum's own name, which
        // OnModeSelect parses back into a GameMode.
        void Choose() => loader.OnModeSelect($"{mode}");

        var (title, motto, art) = s_Machines[(int)mode];
        var surface = Surfaces.Panel with { Border = HairLine, Shadow = new(20, 48, Color.Black.WithAlpha(0.5f)) };
        // Highlights the machine chosen last. The field is static, so it outlives the loader;
        // before any choice it is DeuceWild, the enum's zero.
        var playLook = mode == VP_GameModeLoader.gameMode ? ButtonLooks.Primary : ButtonLooks.Secondary;
        return Clickable($"{mode}", At(64 + 608 * (int)mode, 230, 576, 600),
        [
            Picture("Art", $"pictures/title-{art}", At(0, 0, 576, 374)),
            Label("Title", title, Across(399), Title(), PaleGold, Anchor.Center),
            Label("Motto", motto, Across(454), Plain(), Muted, Anchor.Center),
            Button("Play", "Play", At(148, 506, 280, 68), playLook, Choose),
        ], ButtonLooks.Of(surface), Choose);
    }

    private static SceneObject Limits(VP_GameModeLoader loader)
    {
        // k_NoLimit makes SelectLimitPanel hide the panel instead of opening a machine. Once a
        // machine is opening, the loader ignores this call.
        void Close() => loader.SelectLimitPanel(VP_GameModeLoader.k_NoLimit);

        // LoadScene plays the animation by this name and waits k_ExitTime before it hides the
        // panel, so both sides must share the constants.
        loader.Exit = new UiAnimator
        {
            Animations = [new(VP_GameModeLoader.k_ExitAnimation, VP_GameModeLoader.k_ExitTime) { Scales = [1f, 1.03f, 0f] }],
        };
        // Three limits to a row: the fifth (i = 4) is in column 1 and row 1, at x = 380 and y =
        // 334. The panel starts hidden until OnModeSelect has set its title and locks.
        return Dimmer("SelectPanel",
        [
            Panel("Panel", Centered(1040, 700),
            [
                Heading("").Into(out loader.SelectedGameMode),
                CloseButton("Close", Close),
                Label("Hint", "", Across(112), Plain(), Muted, Anchor.Center).Into(out loader.Hint),
                .. loader.m_Limits.Select((limit, i) => Limit(limit, At(70 + i % 3 * 310, 172 + i / 3 * 162, 280, 120), loader)),
            ]).With(loader.Exit),
        ]).With(new EscapeKey(Close)).Into(out loader.SelectPanel).Hidden();
    }

    /// <summary>
    /// Fills the parts that SetLocked changes, so it must run before the first ButtonSet. The
    /// LimitButton goes onto the clickable object itself, because SetLocked requires the UiButton
    /// there.
    /// </summary>
    private static SceneObject Limit(LimitButton button, Place at, VP_GameModeLoader loader)
    {
        var lettering = Number(40) with { LetterGap = 1, HasShadow = true };
        // The plate loaded here lasts for the highest limit; OnModeSelect gives the others the
        // plate of the chosen machine.
        return Clickable($"Limit{button.m_Limit}", at,
        [
            Picture("Plate", "pictures/limit-highest", Fill).Into(out button.m_Plate),
            Label("Amount", QuorinExtensions.ToKMBT(button.m_Limit), Fill, lettering, align: Anchor.Center)
                .Into(out button.m_Amount),
            Icon("gold/lock", At(226, 8, 34, 34)).Into(out button.m_Lock),
        ], onClick: () => loader.SelectLimitPanel(button.m_Limit)).With(button);
    }
}
