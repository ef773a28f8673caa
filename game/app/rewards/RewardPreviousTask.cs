namespace Vantrel.App;

/// <summary>The current target of each reward task. Saved and sent as JSON, so names and order are fixed.</summary>
public sealed class RewardPreviousTask
{
    public const int k_NoTarget = -1;

    public long LevelToset = k_NoTarget;
    public long playGamesnum = k_NoTarget;
    public long Betamount = k_NoTarget;
    public long unlockcount = k_NoTarget;
    public long scorehigh = k_NoTarget;
    public long ranktoset = k_NoTarget;
    public long maxbetround = k_NoTarget;
    public long giftcount = k_NoTarget;
    public long playfrorounds = k_NoTarget;
    public long tablesunlocked = k_NoTarget;
    public long ClaimBonus = k_NoTarget;
    public long ClaimMystery = k_NoTarget;
    public int PlayedTables = k_NoTarget;

    /// <summary>The tables joined since the program started. Not saved.</summary>
    public HashSet<int> Roomindex { get; } = [];
}
