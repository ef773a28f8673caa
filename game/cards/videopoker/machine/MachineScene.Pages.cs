/*
 * Builds the hidden pages that explain the machine: numbered steps with an example hand, and the
 * payouts of each way. Pages runs while the scene is built and stores every page in a field of the
 * manager or the table. WayTabs puts one page per way behind a row of tabs, with Teach or
 * WayPayTable making the content. Ways count from 1 in names and callbacks but from 0 in arrays,
 * hence the way - 1 in the lookups.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Palette;
using static Vantrel.Kit.Widgets;

namespace Vantrel.VideoPoker;

// The rules of each machine, and the pay table of Three Way Action.
public static partial class MachineScene
{
    private const string k_LevelRule = "Level multiplies your stake, and your wins far more. It is back at x1 after each hand.";
    private const string k_HoldRule = "Click the cards you want to keep, then press Draw to replace the others.";

    private static readonly Lesson s_DeucesWild = new("2H 2S KD KC 7S", "Two deuces and two kings: Four of a Kind",
    [
        "Choose your bet and press Deal. You get five cards.",
        k_HoldRule,
        "Every two is wild and stands for the card that helps you most. The joker is not wild.",
        "Three of a Kind or better wins. One bet comes back with every hand.",
        k_LevelRule,
    ]);

    private static readonly Lesson s_JacksOrBetter = new("JH JS 4D 8C KS", "The smallest win: Jacks or Better",
    [
        "Choose your bet and press Deal. You get five cards.",
        k_HoldRule,
        "No card is wild. The joker only fits into a straight, just below the ace.",
        "A pair of jacks or better wins. One bet comes back with every hand.",
        k_LevelRule,
    ]);

    /// <summary>
    /// Indexed by way minus one, so there has to be a lesson for each way up to ThreeWayRules.Ways,
    /// or building the tabs fails.
    /// </summary>
    private static readonly Lesson[] s_WayLessons =
    [
        new("3H 3S 9D JC KS", "The smallest win: Pair of 3",
        [
            "A round has three ways, and each costs one bet.",
            "Deal gives you five cards. They are way 1, just as they lie.",
            "Any pair from threes up wins, and way 1 pays the most.",
            "No card is wild. The joker only fits into a straight, just below the ace.",
        ]),
        new("JH JS 4D 8C KS", "The smallest win: Jacks or Better",
        [
            k_HoldRule,
            "Draw costs the second bet. Your new hand is way 2.",
            "A pair of jacks or better wins.",
        ]),
        new("JH JS 4D 4C KS 8H 2C", "The smallest win: Double Pair Jacks Up",
        [
            "7 Cards costs the third bet and adds two cards. All seven are way 3.",
            "Two pairs with jacks or better win. A straight flush pays only if it is royal or has seven cards.",
            "Then the three ways are paid together, with one bet on top.",
        ]),
    ];

    /// <summary>
    /// All three pages are built whatever the mode, so their fields are set in each game. A title
    /// is also a command once lowercased, so renaming one changes what its cross sends to the
    /// table.
    /// </summary>
    private static SceneObject[] Pages(VP_Manager manager, VP_Table table)
    {
        // Any mode other than DeuceWild gets the jacks lesson; the three ways have a page of their
        // own below.
        var lesson = VP_GameModeLoader.gameMode == GameMode.DeuceWild ? s_DeucesWild : s_JacksOrBetter;
        return
        [
            Page("RulesPage", "Rules", table, [Teach(lesson, top: 150)]).Into(out manager.RulesPage),
            Page("RulesPageThreeWay", "Rules", table,
                WayTabs(manager.RulePages, table.OnRuleMode, way => Teach(s_WayLessons[way - 1], top: 230)))
                .Into(out manager.RulesPageThreeWay),
            Page("ThreeWayPayTable", "Payout", table, WayTabs(table.PayoutTabes, table.OnTableMode, WayPayTable))
                .Into(out table.ThreeWayPayTable),
        ];
    }

    // Its cross does what the button that opened it does: "rules" or "payout".
    private static SceneObject Page(string name, string title, VP_Table table, SceneObject[] content) =>
        Panel(name, At(240, 122, 1440, 770),
        [
            Heading(title),
            CloseButton("Close", () => table.OnButtonClick(title.ToLowerInvariant())),
            .. content,
        ]).Hidden();

    /// <summary>
    /// The pages array belongs to the caller and is filled in place, so it needs a slot for each
    /// way.
    /// </summary>
    private static SceneObject[] WayTabs(SceneObject[] pages, Action<int> turnTo, Func<int, SceneObject> page)
    {
        var ways = Enumerable.Range(1, ThreeWayRules.Ways).ToArray();
        var tabs = Tabs("Tabs", At(360, 126, 720, 62), [.. ways.Select(way => ($"Tab{way}", $"Way {way}"))]);
        foreach (var way in ways)
        {
            pages[way - 1] = page(way);
            pages[way - 1].Active = way == 1;
            // The click marks the tab and hands over the number counted from 1. It switches no
            // page itself, so that is left to turnTo.
            tabs.RequireChild($"Tab{way}").WireButtons(_ =>
            {
                tabs.Require<TabStrip>().Chosen = way - 1;
                turnTo(way);
            });
        }
        return [tabs, .. pages];
    }

    /// <summary>
    /// Steps lie 66 apart and must end above the cards at 510. From 150 the fifth step ends at 150
    /// + 264 + 48 = 462 and a sixth would reach 528; from 230 four fit, ending at 476.
    /// </summary>
    private static SceneObject Teach(Lesson lesson, float top) =>
        Group("Lesson", Fill,
        [
            .. lesson.Steps.Select((step, i) => Group("Step", At(150, top + 66 * i, 1200, 48),
            [
                Box("Number", At(0, 0, 48, 48), Surfaces.GoldFill,
                    [Label("Text", $"{i + 1}", Fill, Heavy(28), Ink, Anchor.Center)]),
                Label("Text", step, Inset(72, 0, 0, 0), Plain(24)),
            ])),
            Row("Example", Across(510, 168),
                lesson.Cards.Split(' ').Select(card => Picture(card, $"cards/{card}", Centered(120, 168))), gap: 10),
            Label("Caption", lesson.Caption, Across(696), Plain(22), Muted, Anchor.Center),
        ]);

    private static SceneObject WayPayTable(int way)
    {
        var rows = Array.FindAll(ThreeWayRules.PayTable, row => row.OccursIn(way));
        var perColumn = (rows.Length + 1) / 2;
        return Group($"Way{way}", Fill,
        [
            .. rows.Select((row, i) => Box("Row", At(72 + i / perColumn * 660, 214 + i % perColumn * 60, 636, 52), Surfaces.Row,
            [
                Label("Hand", row.Printed, Inset(24, 0, 130, 0), Strong(22)),
                Label("Bets", $"{row.Bets[way - 1]}", Inset(24, 0, 24, 0), Number(30), Gold, Anchor.Right),
            ])),
            Label("Caption", $"{s_Ways[way - 1]}: wins in multiples of your bet", Across(706), Plain(), Muted, Anchor.Center),
        ]);
    }

    /// <summary>
    /// Cards holds picture names under cards/ with a single space between them; a double space
    /// would yield an empty name.
    /// </summary>
    private sealed record Lesson(string Cards, string Caption, string[] Steps);
}
