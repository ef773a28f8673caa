/*
 * Shows the leaderboards as rows and keeps the player's own row and the week's countdown up to
 * date. A tab click ends in Open, which stops the running request, clears the card and switches
 * the page; the weekly global tab then starts a request whose reply arrives in OnRankingReady. The
 * reply handlers go through ShowEntries, which rebuilds a board's rows and its Playerinfo
 * together, so that a rank leads to the right entry.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The leaderboards. Of its four lists only the weekly global one is ever fetched.</summary>
public sealed partial class HomeSceneRank : HomePanel
{
    private readonly Dictionary<Board, RankList> m_Lists = [];

    private RankElement localRank = null!;
    private RankElement Tournmentrank = null!;
    private UiText timeLeftText = null!;
    private UiText dayLeftText = null!;
    private UiText balance = null!;

    /// <summary>
    /// Set by Open, so that the Global and Friends tabs stay within the current period.
    /// </summary>
    private bool istournment;
    private Routine? m_Request;
    private Routine? m_Countdown;

    /// <summary>The four lists.</summary>
    public enum Board
    {
        WeeklyGlobal,
        WeeklyFriends,
        TournamentGlobal,
        TournamentFriends,
    }

    public override void Display()
    {
        base.Display();
        (timeLeftText.Text, dayLeftText.Text) = ("--:--:--", "-- Days");
        onTabClick(0);
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
    }

    public void OnRankingBtnClick(string btnName)
    {
        PlayClick();
        // Calls base.Hide, because the panel's own Hide would play the click a second time.
        if (btnName == "back")
            base.Hide();
    }

    /// <param name="tabindex">0 for the week, 1 for the tournament.</param>
    public void onTabClick(int tabindex)
    {
        if (tabindex == 0)
            onIneerTabClickWeekly(1);
        else
            onIneerTabClickTournment(1);
    }

    /// <param name="index">0 for friends, 1 for everybody.</param>
    public void onIneerTabClickWeekly(int index)
    {
        if (index == 1)
        {
            // Open must come first: it stops whatever m_Request holds, which would be the new
            // request if the order were turned round.
            Open(Board.WeeklyGlobal);
            m_Request = StartRoutine(Api.UpdateDashboard(OnRankingReady));
            return;
        }

        Open(Board.WeeklyFriends);
        if (!Api.CheckInternet() || !LocalPlayer.isLoggedIn)
            FX.ShowFacebookDialog(HomeSceneUIHandler.k_LoginQuestion, WhileOpen(() => StartRoutine(LoadAfterlogin())),
                WhileOpen(() => onTabClick(0)));
    }

    /// <param name="index">0 for friends, 1 for everybody.</param>
    public void onIneerTabClickTournment(int index) => Open(index == 1 ? Board.TournamentGlobal : Board.TournamentFriends);

    public void OnRankingReady(DashboardHeader reply)
    {
        reply.payload.ForEach(entry => Log.Info($"rankiing player id:{entry?.id}"));
        // A null entry, an unreadable balance and 0 all fail the comparison, so only players with
        // chips are ranked.
        ShowEntries(Board.WeeklyGlobal, reply.payload.Where(entry => entry?.balance.AsLong() > 0));
        Log.Info($"rank result :{reply.payload.Count} {m_Lists[Board.WeeklyGlobal].Playerinfo.Count}");
        // The message carries the player's own rank; if it is no number, 0 makes the row show
        // "#--".
        ShowOwnRow(localRank, reply.message.AsInt() ?? 0, LocalPlayer.balance);
        m_Countdown?.Stop();
        m_Countdown = StartRoutine(SetRankingTime(reply.timeleft));
    }

    public void OnSocialRankeingLeaderBoard(DashboardHeader reply) => ShowFriends(Board.WeeklyFriends, reply);

    public void OnTournmentRankingReady(DashboardHeader reply)
    {
        Log.Info($"rank result :{Json.Write(reply)}");
        reply.payload.ForEach(entry => Log.Info($"rankiing player multibalance id:{entry?.username}"));
        ShowEntries(Board.TournamentGlobal, reply.payload);
        ShowOwnRow(Tournmentrank, reply.message.AsInt() ?? 0, LocalPlayer.TournmentWinAmount);
    }

    public void OnSocialTournmentRankeingLeaderBoard(DashboardHeader reply) => ShowFriends(Board.TournamentFriends, reply);

    // Without a network the panel is shown but never opened, and must not be blank then.
    protected override void OnEnabled()
    {
        balance.Text = RankElement.ChipsText(LocalPlayer.balance);
        ShowOwnRow(localRank, rank: 0, LocalPlayer.balance);
        ShowOwnRow(Tournmentrank, rank: 0, LocalPlayer.TournmentWinAmount);
        resetPlayerInfo();
    }

    private static bool IsTournament(Board board) => board is Board.TournamentGlobal or Board.TournamentFriends;

    private static bool IsFriends(Board board) => board is Board.WeeklyFriends or Board.TournamentFriends;

    /// <summary>
    /// Null marks an amount that cannot be read, and ShowEntries drops that entry. An empty
    /// tournament amount is 0 instead, so that player stays in the list.
    /// </summary>
    private static long? ChipsOf(DashboardPayload entry, Board board) =>
        !IsTournament(board) ? entry.balance.AsLong() : entry.multibalance == "" ? 0 : entry.multibalance.AsLong();

    private static int AvatarOf(DashboardPayload entry) => entry.avatar_id.AsInt() ?? LocalPlayer.k_NoAvatar;

    private void ShowOwnRow(RankElement row, int rank, long chips) => row.SetBlockInfo(
        new(rank, PlayerPicture.OwnSocialId, LocalPlayer.name, $"{LocalPlayer.level}", chips, LocalPlayer.AvatarIndex,
            serverid: null));

    /// <summary>
    /// Wraps a dialog's answer so that it does nothing once the panel has been closed.
    /// </summary>
    private Action WhileOpen(Action answer) => () =>
    {
        if (isActive)
            answer();
    };

    private void OnCircleClick(int index)
    {
        if (istournment)
            onIneerTabClickTournment(index);
        else
            onIneerTabClickWeekly(index);
    }

    private void Open(Board board)
    {
        PlayClick();
        // A late weekly reply would otherwise fill its list and restart the countdown after the
        // player has moved on.
        m_Request?.Stop();
        istournment = IsTournament(board);
        resetPlayerInfo();
        if (!istournment)
            ShowEntries(board, []);
        ShowPage(board);
    }

    private void ShowFriends(Board board, DashboardHeader reply)
    {
        Log.Info($"friend rank list :{Json.Write(reply)}");
        reply.payload.ForEach(entry => Log.Info($" friend rank :{entry?.username}"));
        ShowEntries(board, reply.payload);
    }

    private void ShowEntries(Board board, IEnumerable<DashboardPayload?> received)
    {
        var (_, rows, emptyNote, entries) = m_Lists[board];
        Clear(rows);
        // The received entries are read after this, so they must not be a view of this same list.
        entries.Clear();
        entries.AddRange(received.OfType<DashboardPayload>().Where(entry => ChipsOf(entry, board) != null));
        // Ranks are given after the filter and in the order received: if the second of three is
        // dropped, the third gets rank 2.
        foreach (var (index, entry) in entries.Index())
        {
            var player = new RankedPlayer(index + 1, entry.userid, entry.username, entry.level, ChipsOf(entry, board)!.Value,
                AvatarOf(entry), entry.id);
            // Added to the tree before it is filled, because filling needs the panel among the
            // row's parents.
            var row = rows.AddChild(RankElement.rankingElement(player.rank, () => OnPlayerInfoClick(player.rank, board)))
                .Require<RankElement>();
            if (IsFriends(board))
                row.SetSocialBlockInfo(player);
            else
                row.SetBlockInfo(player);
        }

        emptyNote.Active = entries.Count == 0;
        // A reply for a page out of view must not open its top player on the card.
        if (entries.Count > 0 && rows.IsActiveInScene)
        {
            m_FirstPlayer?.Stop();
            m_FirstPlayer = StartRoutine(clickFirstplayer(board));
        }
    }

    private IEnumerator<Wait> LoadAfterlogin()
    {
        // Gives a login that is still under way four seconds; the state is read again afterwards.
        yield return LocalPlayer.isLoggedIn ? Wait.NextFrame : Wait.Seconds(4f);
        if (!LocalPlayer.isLoggedIn)
            Home.Toast(HomeSceneUIHandler.k_WentWrong, 1.5f);
        onTabClick(LocalPlayer.isLoggedIn ? 1 : 0);
    }

    private IEnumerator<Wait> SetRankingTime(string payloadTimeLeft)
    {
        // A time that cannot be read ends the routine and leaves the labels as they are.
        while (payloadTimeLeft.AsTime() is { } weekStart)
        {
            // The week ends seven days after the received time, and the floor of 0 keeps the text
            // from running past the end: a week begun 2 days and 6 hours ago has 4 days and
            // 18:00:00 left.
            var left = TimeSpan.FromTicks(Math.Max(0, (weekStart - Clock.Now + TimeSpan.FromDays(7)).Ticks));
            (timeLeftText.Text, dayLeftText.Text) = ($@"{left:hh\:mm\:ss} ", $"{left.Days} Days");
            yield return Wait.Seconds(0.5f);
        }
    }
}
