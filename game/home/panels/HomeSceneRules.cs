/*
 * Shows the rules as two columns, the steps of a round on the left and the ranking of hands on the
 * right. Build turns the two tables into rows, whose position and number come from their place in
 * the table. Nothing changes after that, so the class needs no Display of its own; closing goes
 * through OnUIButtonClick.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>The rules of four-card poker on one page.</summary>
public sealed class HomeSceneRules : HomePanel
{
    /// <summary>
    /// The order here is the order and numbering on the page. Rows start at 184 and are 130 apart,
    /// so the fifth ends at 820; a sixth would end at 950, below the sheet's height of 890.
    /// </summary>
    private static readonly (string Name, string Text)[] s_Steps =
    [
        ("Ante", "Put chips on Ante. The same amount goes on Super."),
        ("Queens Up", "A side bet on your own hand, if you like."),
        ("Deal", "You and the dealer get five cards. The best four count."),
        ("Play or Fold", "Play 1x your Ante, or 3x with a pair of aces or better."),
        ("Result", "The dealer needs a king or better. If not, Ante and Play come back. The higher hand wins 1 : 1."),
    ];

    /// <summary>
    /// Listed from highest to lowest, as the heading says. The codes are split at single spaces and
    /// each names a picture in the cards folder, so a double space would ask for a picture without
    /// a name. The seventh row ends at 184 + 92 * 6 + 84 = 820, level with the last step.
    /// </summary>
    private static readonly (string Name, string Cards)[] s_Hands =
    [
        ("Four of a Kind", "KS KH KD KC"),
        ("Straight Flush", "9H 8H 7H 6H"),
        ("Three of a Kind", "8S 8D 8C 2H"),
        ("Flush", "JC 9C 5C 3C"),
        ("Straight", "QS JD 0H 9C"),
        ("Two Pair", "0S 0D 4H 4C"),
        ("Pair", "1S 1D 7C 3H"),
    ];

    /// <summary>
    /// Cards in a row stand 60 apart from 420 on, so the fourth ends at 652 of the row's 684; a
    /// fifth would stick out.
    /// </summary>
    public static SceneObject Build()
    {
        var page = new HomeSceneRules();
        // The sheet's own closing action is sent through the "back" name, which adds the click
        // sound before Hide.
        return HomeWidgets.Sheet(page, "RulesPanel", "Rules", At(180, 132, 1560, 890), () => page.OnUIButtonClick("back"),
        [
            Label("Steps", "How to play", At(56, 124, 600), Title(30), Palette.PaleGold),
            .. s_Steps.Select((step, i) => Box("Step", At(56, 184 + 130 * i, 720, 116), Surfaces.Row,
            [
                Box("Disc", At(24, 30, 56, 56), Surfaces.GoldFill,
                    [Label("Number", $"{i + 1}", Fill, Heavy(), Palette.Ink, Anchor.Center)]),
                Label("Name", step.Name, At(104, 16, 560), Strong(), Palette.Gold),
                Label("Text", step.Text, At(104, 52, 600, 56), Plain(20), Color.Hex(0xD9D4E2), Anchor.TopLeft, TextFit.Wrap),
            ])),
            Label("Hands", "Hands, highest first", At(820, 124, 600), Title(30), Palette.PaleGold),
            .. s_Hands.Select((hand, i) => Box("Hand", At(820, 184 + 92 * i, 684, 84), Surfaces.Row,
            [
                Label("Name", hand.Name, At(28, 0, 300, 84), Strong()),
                .. hand.Cards.Split(' ').Select((card, place) =>
                    Picture("Card", $"cards/{card}", At(420 + 60 * place, 6, 52, 72.8f))),
            ])),
        ]);
    }

    public void OnUIButtonClick(string btnName)
    {
        PlayClick();
        if (btnName == "back")
            Hide();
    }
}
