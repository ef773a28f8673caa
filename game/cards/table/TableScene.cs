/*
 * Builds the table's room as one tree of scene objects and, in the same pass, connects it to the
 * components that run it. Build creates the table and the statistics panel first. The helpers then
 * make the widgets and store them through out arguments in fields of those two, or of the
 * ResultPanel, RackChip and ActionButtons objects that the table holds. Clicks travel the other
 * way, to handlers of the table and the panel. A field filled by a helper is unset until that
 * helper has run.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Palette;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Table;

/// <summary>The room of the four-card table: the felt in the middle, and the player's things round the window's edges.</summary>
public static partial class TableScene
{
    /// <summary>
    /// Hands over Build itself, not its result. Static fields are set in the order they are
    /// written, so the two arrays below are still null at this point and Build may only run later.
    /// </summary>
    public static readonly SceneDefinition Definition = new(SceneNames.k_Table, Build);

    /// <summary>
    /// The position here becomes the position in TableSprites, so a change of order changes which
    /// felt an index picks.
    /// </summary>
    private static readonly string[] s_Felts = ["green", "blue", "burgundy", "violet", "black", "ivory"];
    /// <summary>
    /// The position is the chip's kind, 0 to 3, and follows the columns of GameValues: low, mid,
    /// high, 777. It also picks the chip's name, its RackChip and its place in the rack, so these
    /// must keep step.
    /// </summary>
    private static readonly string[] s_Chips = ["chips/chip-low", "chips/chip-mid", "chips/chip-high", "chips/chip-777"];

    /// <summary>
    /// The order must match Cards.Face, with 0 for the ten and 1 for the ace. The queen of hearts
    /// has index 12 and suit 1, so Face is 12 - 2 + 13 = 23, and entry 23 is cards/QH. The card
    /// back follows the 52 faces, at 52.
    /// </summary>
    private static IEnumerable<string> CardPictures =>
        [.. from suit in "SHDC" from rank in "234567890JQK1" select $"cards/{rank}{suit}", "cards/hidden0"];

    private static IEnumerable<SceneObject> Build()
    {
        var stats = new GameStatsPanel();
        // Must exist before the tree, whose helpers write into it. The ResultPanel is made here
        // too, because Results reads it from the table and fills its fields.
        var table = new OfflineTable
        {
            ResultTxtParent = new ResultPanel(),
            TableSprites = [.. s_Felts.Select(felt => Texture.Load($"pictures/table-{felt}"))],
            TableCards = [.. CardPictures.Select(picture => Texture.Load(picture))],
            tableChipsTypes = [.. s_Chips.Select(chip => Texture.Load(chip))],
            movingChipTemplate = Picture("MovingChip", s_Chips[0], Centered(92, 92)),
            movingCardTemplate = Picture("MovingCard", "cards/hidden0", Centered(114, 160)),
        };

        // Elements are evaluated in order, so the out arguments in the scene's own list are
        // assigned before the object that carries table and stats is made.
        return
        [
            .. AppShell.Scene(
                Background("card-table"),
                Felt(table),
                Layer(Anchor.TopLeft, Header(table)),
                RoundButton("Statistics", "white/statistics", From(Anchor.TopRight, -72, 68, 64, 64), "Statistics",
                    stats.Display),
                Layer(Anchor.BottomLeft, [Totals(table)]),
                Layer(Anchor.Bottom, s_Chips.Select((_, kind) => Chip(table, kind))).WireButtons(table.OnChipClicked),
                Actions(table),
                Results(table.ResultTxtParent),
                OutOfChips().Into(out table.m_OutOfChips),
                Group("Flights", Fill).Into(out table.chipsAnimationLayer),
                Statistics(stats),
                Layer(Anchor.TopRight,
                [
                    BalancePill("Balance", At(1546, 36, 250, 64)).Into(out table.PlayerBalance)
                        .With(new UiCanvas { Order = CanvasOrder.k_Balance }),
                ])),
            new SceneObject("Table", components: [table, stats]),
            new SceneObject("Speaker", components: [new SoundSource(), new TextToSpeech()]),
        ];
    }

    /// <summary>
    /// The two avatar pictures share one place, and only the second is handed to the table. The
    /// level's box and the progress bar both end at 480: 384 + 96 and 228 + 252.
    /// </summary>
    private static SceneObject[] Header(OfflineTable table) =>
    [
        RoundButton("Back", "white/back", At(40, 36, 64, 64), "Back").WireButtons(table.ControlButtonClicked),
        Box("Plate", At(168, 32, 336, 72), Surfaces.Pill),
        Picture("NoPicture", "pictures/avatars/avatar-none", At(124, 24, 88, 88)),
        Picture("PlayerImage", "pictures/avatars/avatar-none", At(124, 24, 88, 88)).Into(out table.PlayerImage),
        Label("PlayerName", "", At(228, 41, 150), Strong()).Into(out table.PlayerName),
        Label("PlayerLevel", "", At(384, 43, 96), Number(24), Gold, Anchor.Right).Into(out table.Playerlevel),
        Bar("LevelProgress", At(228, 78, 252, 10)).Into(out table.PlayerLevelProgress),
    ];

    /// <summary>
    /// The divider at 189 halves the 380 wide box. Each column is 156 wide, from 24 to 180 and from
    /// 212 to 368, so a wider amount would run into the divider or the edge.
    /// </summary>
    private static SceneObject Totals(OfflineTable table) =>
        Box("Totals", At(40, 952, 380, 100), BoxLook.Flat(16, Color.Hex(0x100E1A, 0.88f), HairLine),
        [
            Label("Caption", "Total Bets", At(24, 18, 156), Plain(18), Muted),
            Total("TotalBets", left: 24, out table.TotalBets),
            Plate("Divider", At(189, 16, 1, 68), Divider),
            Label("Caption", "Total Wins", At(212, 18, 156), Plain(18), Muted),
            Total("TotalWins", left: 212, out table.TotalWins),
        ]);

    private static SceneObject Total(string name, float left, out UiText amount)
    {
        // Into gives the caller the text component and passes on the scene object, which is what
        // goes into the tree.
        var label = Label(name, "", At(left, 42, 156), Number(40)).Into(out amount);
        amount.MinSize = 16;
        return label;
    }

    /// <summary>
    /// Runs once for each kind when the rack's Select is enumerated. A second enumeration would put
    /// new RackChip objects in the table, and the table would lose hold of the ones on screen.
    /// </summary>
    private static SceneObject Chip(OfflineTable table, int kind)
    {
        var chip = table.BetsRootParent[kind] = new RackChip();
        // Chips are 116 wide and 134 apart, which leaves gaps of 18: kind 0 starts at 702, kind 3
        // at 702 + 402 = 1104. The glow is larger than the chip and starts fully transparent.
        return Clickable(OfflineTable.s_ChipNames[kind], At(702 + 134 * kind, 940, 116, 116),
        [
            Group("Body", Fill,
            [
                Picture("Glow", "chips/chip-highlight", Centered(145, 145), tint: Color.White.WithAlpha(0)).Into(out chip.m_Glow),
                Picture("Chip", s_Chips[kind], Fill),
                Label("Value", "", Centered(54, 34, y: -1), Heavy(), Ink, Anchor.Center).Into(out chip.m_Value),
            ]).Into(out chip.m_Body),
        ]).With(new UiGroup(), chip);
    }

    /// <summary>
    /// The buttons overlap in place and take turns; Undo and Deal are the pair shown at first.
    /// ActionButtons sits on this layer and switches its direct children, requiring a UiButton on
    /// each, so nothing but buttons may be added here.
    /// </summary>
    private static SceneObject Actions(OfflineTable table)
    {
        // Undo and Clear share the inner place, Deal and Rebet the outer one, so the members of a
        // pair must not be shown together.
        var (inner, outer) = (At(1436, 958, 180, 88), At(1636, 958, 244, 88));
        // Beside Play 3x, Play 1x ends at 1664, 16 short of 1680. Alone it ends at 1468 + 412 =
        // 1880, the right edge of Play 3x.
        var buttons = table.ControlButtons = new ActionButtons
        {
            m_PlayBesideTriple = At(1468, 958, 196, 88),
            m_PlayAlone = At(1468, 958, 412, 88),
        };

        // Deal is blocked for the instant in which a chip flies, and would blink if that showed.
        var steadyGold = ButtonLooks.Primary with { Disabled = ButtonLooks.Primary.Normal, DisabledInk = InkOnGold };
        // Play 1x, Play 3x and Rebet get an empty note because ActionButtons writes their cost
        // into the last text it finds in the button.
        return Layer(Anchor.BottomRight,
        [
            Button("Undo", "Undo", inner, icon: "white/undo").Into(out buttons.m_Undo),
            Button("Deal", "Deal", outer, steadyGold, size: 38).Into(out buttons.m_Deal),
            Button("Fold", "Fold", At(1292, 958, 160, 88), ButtonLooks.Danger).Into(out buttons.m_Fold).Hidden(),
            Button("bet1", "Play 1x", buttons.m_PlayBesideTriple, note: "").Into(out buttons.m_Play).Hidden(),
            Button("bet3", "Play 3x", At(1680, 958, 200, 88), ButtonLooks.Primary, note: "")
                .Into(out buttons.m_TriplePlay).Hidden(),
            Button("Clear", "Clear", inner).Into(out buttons.m_Clear).Hidden(),
            Button("Rebet", "Rebet", outer, ButtonLooks.Primary, size: 32, note: "").Into(out buttons.m_Rebet).Hidden(),
        ]).With(buttons).WireButtons(table.ControlButtonClicked);
    }

    private static SceneObject Results(ResultPanel result) =>
        Group("Result", Fill,
        [
            Layer(Anchor.Center,
            [
                HandName("DealerHand", At(830, 342, 260, 36), size: 22, Ivory, HairLine).Into(out result.m_DealerHand),
                HandName("PlayerHand", At(830, 770, 260, 38), size: 24, Gold, Gold).Into(out result.m_PlayerHand),
            ]),
            Panel("Outcome", From(Anchor.Top, 0, 64, 460, 92), [Label("Text", "", Fill, Title(52), align: Anchor.Center)])
                .Into(out result.m_Outcome).Hidden(),
        ]).With(result);

    private static SceneObject OutOfChips() =>
        Box("OutOfChips", Centered(800, 72, y: 162), Surfaces.Toast,
            [Label("Text", Popups.k_OutOfChips, Inset(24, 0, 24, 0), Plain(26), align: Anchor.Center)])
            .With(new UiFade()).Hidden();

    private static SceneObject HandName(string name, Place at, float size, Color ink, Color border) =>
        Box(name, at, BoxLook.Flat(8, Color.Hex(0x090810, 0.92f), border),
        [
            Label("Text", "", Inset(8, 0, 8, 0), Caps(size) with { Capitals = false }, ink, Anchor.Center),
        ]).With(new UiFade()).Hidden();

    /// <summary>
    /// The close button and the Escape key both end in stats.Hide. The seven rows end at 126 + 84 *
    /// 6 + 74 = 704, above Reset at 742; an eighth would end at 788 and overlap it.
    /// </summary>
    private static SceneObject Statistics(GameStatsPanel stats) =>
        Dimmer("StatsPanel",
        [
            Panel("Panel", Centered(720, 850, y: 5),
            [
                Heading("Statistics"),
                CloseButton("Close", stats.Hide),
                Counter(0, "Hands played", out stats.HandsPlayed),
                Counter(1, "Wins", out stats.Playerwins),
                Counter(2, "Push", out stats.Playerpush),
                Counter(3, "Fold", out stats.Playerfold),
                Counter(4, "Lose", out stats.Playerlose),
                Counter(5, "Queens Up played", out stats.QueensUpPlayed),
                Counter(6, "Queens Up won", out stats.QueensUpWon),
                Button("Reset", "Reset", At(210, 742, 300, 72), onClick: stats.ResetStatistics),
            ]),
        ]).With(new EscapeKey(stats.Hide)).Into(out stats.StatsPanel).Hidden();

    /// <summary>
    /// Rows are 74 high and 84 apart. The caption ends at 624 - 360 = 264 and the count starts at
    /// 270, so the two never meet.
    /// </summary>
    private static SceneObject Counter(int row, string caption, out UiText count) =>
        Box(caption, At(48, 126 + 84 * row, 624, 74), Surfaces.Row,
        [
            Label("Count", "", Inset(270, 0, 28, 0), Number(36), align: Anchor.Right).Into(out count),
            Label("Caption", caption, Inset(28, 0, 360, 0), Plain(24)),
        ]);
}
