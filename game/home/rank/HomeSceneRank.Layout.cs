/*
 * Builds the leaderboard sheet: two tab strips, one page for each board, the player's own rows and
 * the details card. The four pages lie on top of one another, as do the two own rows, and ShowPage
 * picks which of them is seen. ListPage registers each page in m_Lists, through which the rest of
 * the panel reaches a board's rows and entries.
 */
using static Vantrel.Home.HomeWidgets;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class HomeSceneRank
{
    private TabStrip TabsImage = null!;
    private TabStrip WeekelyIneerTabImage = null!;

    public static SceneObject Build()
    {
        var panel = new HomeSceneRank();
        // The second strip passes 1 for Global and 0 for Friends, the reverse of their places in
        // the strip, as the onIneerTabClick methods expect; ShowPage sets Chosen by place.
        var root = Sheet(panel, "RankPanel", "Leaderboards", At(100, 128, 1720, 904), () => panel.OnRankingBtnClick("back"),
        [
            Label("OwnChips", "", At(44, 36, 300), Number(30), Palette.Muted).Into(out panel.balance),
            Tabs("Periods", At(40, 118, 440, 60), ("Weekly", "Weekly"), ("Tournament", "Tournament"))
                .Into(out panel.TabsImage).WireButtons(tab => panel.onTabClick(tab == "Weekly" ? 0 : 1)),
            Tabs("Circles", At(500, 118, 340, 60), ("Global", "Global"), ("Friends", "Friends"))
                .Into(out panel.WeekelyIneerTabImage).WireButtons(tab => panel.OnCircleClick(tab == "Global" ? 1 : 0)),
            Icon("gold/clock", At(876, 131, 34, 34)),
            Label("TimeLeft", "--:--:--", At(922, 118, 116, 60), Number(30)).Into(out panel.timeLeftText),
            Label("DaysLeft", "-- Days", At(1040, 118, 100, 60), Number(30), Palette.Gold, Anchor.Right)
                .Into(out panel.dayLeftText),
            .. Enum.GetValues<Board>().Select(panel.ListPage),
            Plate("Divider", At(40, 798, 1100, 1), Palette.Divider),
            RankElement.OwnRow("OwnRow", At(40, 814, 1100, 66)).Into(out panel.localRank),
            RankElement.OwnRow("OwnRow", At(40, 814, 1100, 66)).Into(out panel.Tournmentrank),
            panel.Details(),
        ]);
        // Has to come after the tree, since it uses the strips, the own rows and the filled
        // m_Lists.
        panel.ShowPage(Board.WeeklyGlobal);
        return root;
    }

    private SceneObject ListPage(Board board)
    {
        // A wheel step of 74 is one row of 66 and the gap of 8, so the list moves by whole rows.
        var page = Group($"{board}", Fill,
        [
            ScrollList("List", At(40, 196, 1100, 586), gap: 8, wheelStep: 74).Into(out UiScroll list),
            Note(IsFriends(board) ? "No friends to show" : "Nobody is ranked yet", At(40, 460, 1100)).Into(out SceneObject note),
        ]);
        // The entry list starts empty; ShowEntries refills it in place and does not replace it.
        m_Lists[board] = new(page, list.Content.Object, note, []);
        return page;
    }

    private SceneObject Details() =>
        Box("Details", At(1190, 118, 490, 762), Surfaces.Well,
        [
            Picture("Glow", "ui/glow-round", At(95, -24, 300, 300), tint: Color.White.WithAlpha(0.26f)),
            Portrait(At(155, 36, 180, 180), out OtherPlayerImage),
            Box("Place", At(197, 196, 96, 44), Surfaces.WinTag with { Radius = 22 },
                [Label("Text", "", Fill, Caps(26), Palette.InkOnGold, Anchor.Center).Into(out otherplayerRank)]),
            Label("Name", "", Across(262, margin: 28), Strong(32), align: Anchor.Center).Into(out otherPlayerName),
            Label("Level", "", Across(309, margin: 28), Number(24), Palette.Muted, Anchor.Center).Into(out otherPlayerLevel),
            Label("Chips", "", Across(348, margin: 28), Number(52), Palette.Gold, Anchor.Center).Into(out otherPlayerBalance),
            Detail("Rounds played", top: 440, out otherRoundsPlayedNo),
            Detail("Hands won", top: 532, out otherHandsWonNO),
            Detail("Rewards complete", top: 624, out otherRewardsCompleteNo),
        ]);

    /// <summary>
    /// The title's box ends at 244 and the figure's starts at 250, so a longer title needs both
    /// insets changed.
    /// </summary>
    private static SceneObject Detail(string name, float top, out UiText figure) =>
        Box(name, At(28, top, 434, 78), Surfaces.Row,
        [
            Label("Figure", "", Inset(250, 0, 24, 0), Number(30), align: Anchor.Right).Into(out figure),
            Label("Title", name, Inset(24, 0, 190, 0), Plain(22), Palette.Muted),
        ]);

    /// <summary>
    /// Sets the chosen tabs as well, because a board can be opened without a click on them, as
    /// Display does.
    /// </summary>
    private void ShowPage(Board shown)
    {
        (TabsImage.Chosen, WeekelyIneerTabImage.Chosen) = (IsTournament(shown) ? 1 : 0, IsFriends(shown) ? 1 : 0);
        (localRank.Object.Active, Tournmentrank.Object.Active) = (!IsTournament(shown), IsTournament(shown));
        foreach (var (board, list) in m_Lists)
            list.Page.Active = board == shown;
    }

    /// <summary>
    /// Playerinfo runs parallel to the children of Rows: entry 0 belongs to the row of rank 1.
    /// </summary>
    private sealed record RankList(
        SceneObject Page, SceneObject Rows, SceneObject EmptyNote, List<App.DashboardPayload> Playerinfo);
}
