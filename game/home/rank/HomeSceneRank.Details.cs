/*
 * Fills the card with the details of one ranked player, chosen by a click on a row or by the
 * delayed clickFirstplayer. OnPlayerInfoClick first calls resetPlayerInfo, which empties the card
 * and stops both pending routines, then marks the row and writes the new values. The two routine
 * fields are kept so that work begun for an earlier choice can be stopped.
 */
using Vantrel.App;

namespace Vantrel.Home;

// The card beside the lists, which shows the chosen player.
public sealed partial class HomeSceneRank
{
    private const float k_DetailsDelay = 2f; // seconds

    private UiText otherplayerRank = null!;
    private UiText otherPlayerName = null!;
    private UiText otherPlayerLevel = null!;
    private UiText otherPlayerBalance = null!;
    private UiText otherRoundsPlayedNo = null!;
    private UiText otherHandsWonNO = null!;
    private UiText otherRewardsCompleteNo = null!;
    private UiImage OtherPlayerImage = null!;

    private Routine? m_FirstPlayer;
    private Routine? m_Picture;

    /// <summary>Marks the row of this rank and shows its player.</summary>
    public void OnPlayerInfoClick(int Rank, Board type)
    {
        PlayClick();
        if (!m_Lists.TryGetValue(type, out var list))
        {
            Log.Error($"selector type was invalid: {type}");
            return;
        }

        Log.Info("player info clicked");
        resetPlayerInfo();
        foreach (var row in list.Rows.GetAllInChildren<RankElement>([]))
            row.Mark(row.Rank == Rank);
        // Ranks count from 1 in the order of Playerinfo, so rank 1 is entry 0; a rank outside the
        // list would throw.
        SetOtherPlayerData(Rank, list.Playerinfo[Rank - 1], type);
    }

    public void resetPlayerInfo()
    {
        m_FirstPlayer?.Stop();
        m_Picture?.Stop();
        otherPlayerName.Text = "----";
        otherPlayerLevel.Text = "LEVEL : --";
        otherPlayerBalance.Text = "$----";
        otherplayerRank.Text = "#--";
        otherRoundsPlayedNo.Text = otherRewardsCompleteNo.Text = "--";
        otherHandsWonNO.Text = "$--";
        PlayerPicture.ShowAvatar(OtherPlayerImage, LocalPlayer.k_NoAvatar);
    }

    private void SetOtherPlayerData(int rank, DashboardPayload entry, Board board)
    {
        otherPlayerName.Text = entry.username;
        otherPlayerLevel.Text = "LEVEL :" + entry.level;
        // ShowEntries keeps out entries whose chips cannot be read, so the value is there.
        otherPlayerBalance.Text = "$" + ChipsOf(entry, board)!.Value.ToKMBT();
        otherplayerRank.Text = $"#{rank}";
        otherRoundsPlayedNo.Text = entry.gameplayedOffline;
        otherHandsWonNO.Text = entry.wins;
        // Statistics that cannot be read count as 0 rewards.
        otherRewardsCompleteNo.Text =
            $"{(Json.TryRead<PlayerStatistics>(entry.userstats, out var OtherplayerStats) ? OtherplayerStats.RewardNo : 0)}";
        // Kept so that the next reset can stop it, or a late picture could land on another
        // player's card.
        m_Picture = StartRoutine(PlayerPicture.Show(OtherPlayerImage, AvatarOf(entry), entry.userid));
    }

    /// <summary>The top row opens by itself, unless the player has chosen one or changed the tab by then.</summary>
    private IEnumerator<Wait> clickFirstplayer(Board board)
    {
        yield return Wait.Seconds(k_DetailsDelay);
        OnPlayerInfoClick(1, board);
    }
}
