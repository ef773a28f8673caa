/*
 * Builds the home screen around one HomeSceneUIHandler, whose fields are filled by Into as the
 * widgets and panels are made. Buttons in the front group report their names to OnUIButtonClick,
 * which looks up the effect by that name, so renaming a widget here can cut it off from its
 * action. The panels follow the front group, in an order that decides which of them opens over
 * another. The handler itself is attached last, on an object of its own beside the shell.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>The home screen: three doors, the free chips below them, a dock for all else, and the panels in front.</summary>
internal static class HomeScene
{
    public static readonly SceneDefinition Definition = new(SceneNames.k_Home, Build, Preload);

    /// <summary>
    /// Decoded ahead of the build through Preload. The paths repeat those that Background and Door
    /// put together, so a renamed picture must change in both places.
    /// </summary>
    private static readonly string[] s_LargePictures =
        ["backgrounds/home", "pictures/tile-card-table", "pictures/tile-video-poker", "pictures/tile-mission"];

    /// <summary>
    /// Name is the key that OnUIButtonClick looks up in lower case, so "FbLogin" finds "fblogin";
    /// Label is just what the player reads. The order here is the order on the screen.
    /// </summary>
    private static readonly (string Name, string Icon, string Label)[] s_Dock =
    [
        ("Rank", "leaderboard", "Rank"),
        ("Stats", "statistics", "Stats"),
        ("Gift", "gift", "Gift"),
        ("Invite", "invite", "Invite"),
        ("Inventory", "inventory", "Inventory"),
        ("Rules", "rules", "Rules"),
        ("Feedback", "feedback", "Feedback"),
        ("FbLogin", "sign-in", "Login"),
    ];

    private static IEnumerable<Action> Preload() => Texture.DecodeJobs(s_LargePictures);

    private static IEnumerable<SceneObject> Build()
    {
        // Created before the widgets because the builders below store their parts in it. The same
        // instance must end up on the "Home" object, or the clicks would reach a handler outside
        // the scene.
        var home = new HomeSceneUIHandler();
        // Built ahead of the list since three places need it: its own layer, the lobby, which
        // takes its rectangle, and the mystery gift, which takes the transform of its coin.
        var balance = BalancePill("Balance", At(1346, 36, 230, 64)).With(new UiCanvas { Order = CanvasOrder.k_Balance });
        home.PlayerBalance = balance.RequireInChildren<UiText>();
        // The order matters twice. Arguments are evaluated from first to last, so front is set
        // before the lobby receives it. A panel that opens from within another must also come
        // after that one, as the rules do after the settings.
        return
        [
            .. AppShell.Scene(
                Group("Front", Fill, [Background("home"), .. TopBar(home), Doors(home), FreeChips(home), Dock(home)])
                    .WireButtons(home.OnUIButtonClick).Into(out SceneObject front),
                Layer(Anchor.TopRight, [balance]),
                HomeSceneSingleplayerLobby.Build(front, balance.UiRect).Into(out home.SinglePlayerPanel),
                HomeSceneRank.Build().Into(out home.RankPanel),
                HomeSceneStatistics.Build().Into(out home.StatisticsPanel),
                HomeSceneRewards.Build().Into(out home.RewardsPanel),
                HomeSceneDailyTask1.Build().Into(out home.DailyTaskPanel), // opens over the statistics
                HomeSceneGift.Build().Into(out home.GiftPanel),
                HomeSceneInventory.Build().Into(out home.inventory),
                HomeSceneSettings.Build().Into(out home.SettingsPanel),
                HomeSceneRules.Build().Into(out home.RulesPanel), // these two open over the settings
                HomeSceneFeedback.Build().Into(out home.Feedbackpanel),
                HomeSceneBouns.Build().Into(out home.BounsPanel),
                SpinWheelAnimation.Build().Into(out home.SpinwheelPanel),
                MysteryGiftAnimation.Build(balance.RequireChild("Coin").Transform).Into(out home.MysterAnimationPanel),
                Group("ToastPanel", Popups.ToastPlace).Into(out home.ToastPanel),
                LoadingScreenGameScene.Build().Into(out home.loadingscreen)),
            new SceneObject("Home", components: [home, new HomeSceneController()]),
        ];
    }

    /// <summary>
    /// The player's plate is named "Stats" like the button in the dock, so both open the
    /// statistics. The other names, such as "WatchVideo" and "Back", are likewise keys of
    /// ButtonNamed.
    /// </summary>
    private static IEnumerable<SceneObject> TopBar(HomeSceneUIHandler home) =>
    [
        Layer(Anchor.TopLeft,
        [
            Clickable("Stats", At(40, 24, 380, 88),
            [
                Box("Plate", At(44, 8, 336, 72), Surfaces.Pill),
                HomeWidgets.Portrait(At(0, 0, 88, 88), out home.PlayerImage),
                Label("PlayerName", "", At(104, 17, 190), Strong()).Into(out home.PlayerName),
                Label("PlayerLevel", "", At(296, 19, 60), Number(24), Palette.Gold, Anchor.Right).Into(out home.Playerlevel),
                Bar("LevelBar", At(104, 54, 252, 10)).Into(out home.PlayerLevelProgress),
            ]),
        ]),
        Layer(Anchor.Top, [Picture("Logo", "pictures/logo-wide", At(810, 10, 300, 105))]),
        Layer(Anchor.TopRight,
        [
            Button("WatchVideo", "", At(1592, 36, 128, 64), ButtonLooks.Secondary.WithRadius(32), size: 26, icon: "gold/video")
                .Into(out home.watchVideoText).WithTooltip("Watch a video"),
            RoundButton("Settings", "white/settings", At(1736, 36, 64, 64), "Settings"),
            RoundButton("Back", "white/sign-out", At(1816, 36, 64, 64), "Exit"),
        ]),
    ];

    /// <summary>
    /// The doors' names are keys of ButtonNamed, where "VideoPoker" and "Mission" lead to other
    /// scenes and "CardTables" opens the lobby panel.
    /// </summary>
    private static SceneObject Doors(HomeSceneUIHandler home)
    {
        // Its line starts empty; the text is fetched below by the child name "Line" and kept in
        // the handler, so that name in Door must stay.
        var tables = Door("CardTables", 0, "card-table", "Card Tables", "");
        var mission = Door("Mission", 2, "mission", "Mission", "Kill all enemies on 4 floors");
        home.m_TablesUnlocked = tables.RequireChild("Line").Require<UiText>();
        home.allMissions = [mission];
        return Layer(Anchor.Center, [tables, Door("VideoPoker", 1, "video-poker", "Video Poker", "Three machines"), mission]);
    }

    /// <summary>The whole door takes the click. The first has the screen's one gold button.</summary>
    private static SceneObject Door(string name, int place, string picture, string title, string line)
    {
        // Place 0 alone gets the gold border, and further down the primary button. Places 0, 1 and
        // 2 put the doors at x = 64, 672 and 1280.
        var border = place == 0 ? Palette.Gold : Palette.HairLine;
        var surface = Surfaces.Panel with { Border = border, Shadow = new(20, 48, Color.Hex(0, 0.5f)) };
        // The door and its Play button bear the same name, so a click on either reports the same
        // action.
        return Clickable(name, At(64 + 608 * place, 148, 576, 476), look: ButtonLooks.Of(surface), children:
        [
            Picture("Picture", $"pictures/tile-{picture}", At(0, 0, 576, 374)),
            Label("Title", title, At(32, 390, 330), Title(36) with { LetterGap = 4 }, Palette.PaleGold),
            Label("Line", line, At(32, 436, 330), Plain(18), Palette.Muted),
            Button(name, "Play", At(376, 393, 176, 64), place == 0 ? ButtonLooks.Primary : null),
        ]);
    }

    /// <summary>
    /// The names are keys of ButtonNamed, odd spellings included. "SpinWheel" and "RestingWheel"
    /// share place 1, so one of them must be hidden while the other shows. "RestingWheel" has no
    /// entry there, so a click under that name opens nothing.
    /// </summary>
    private static SceneObject FreeChips(HomeSceneUIHandler home) =>
        Layer(Anchor.Center,
        [
            PrizeTile.Build("Bouns", 0, "Bonus", "bonus-due", "bonus-waiting").Into(out home.m_BonusTile),
            PrizeTile.Build("SpinWheel", 1, "Spin Wheel", "spin-wheel").Into(out home.spinbutton),
            PrizeTile.Build("RestingWheel", 1, "Spin Wheel", "spin-wheel-waiting").Into(out home.m_RestingWheel),
            PrizeTile.Build("MystryGift", 2, "Mystery Gift", "mystery-gift", "mystery-gift-waiting")
                .Into(out home.MystryGiftButton),
            PrizeTile.Build("DailyTask", 3, "Daily Tasks", "daily-task").Into(out home.m_TasksTile),
            PrizeTile.Build("Rewards", 4, "Rewards", "rewards").Into(out home.m_RewardsTile),
        ]);

    /// <summary>
    /// Item i starts at x = 360 + 150 * i. Gift is the third (i = 2), so its button spans x from
    /// 699 to 771. The badge has a fixed place at x = 749, over that button's upper right corner,
    /// and must be moved by hand if Gift changes its place in s_Dock.
    /// </summary>
    private static SceneObject Dock(HomeSceneUIHandler home) =>
        Layer(Anchor.Bottom,
        [
            .. s_Dock.Select((item, i) => Group("DockItem", At(360 + 150 * i, 880, 150, 112),
            [
                RoundButton(item.Name, $"gold/{item.Icon}", At(39, 0, 72, 72), tooltip: null),
                Label("Label", item.Label, Across(84), Plain(20) with { HasShadow = true }, Palette.Muted, Anchor.Center),
            ])),
            Badge("GiftBadge", "", At(749, 874, 30, 30)).Into(out home.m_GiftBadge).Hidden(),
        ]);
}
