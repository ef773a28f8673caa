namespace Vantrel.App;

/// <summary>The figures that others see on the leaderboards. Saved and sent as JSON, so names and order are fixed.</summary>
public sealed class PlayerStatistics
{
    public long TRoundNo; // video poker bets
    public long TBetAmt; // chips wagered at video poker
    public long TwinAmt;
    public int UTournment;
    public int uMultiplayer; // unlocked tables
    public int Winrate;
    public long MaxBetNo; // the largest video poker bet
    public long MaxWinNo;
    public int RewardNo; // reward tasks collected
    public int BadgesNo;
    public long TourPlayNo;
    public long MpPlayedNo;
}
