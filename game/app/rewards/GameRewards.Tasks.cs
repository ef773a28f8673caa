/*
 * Sets the targets, texts and prizes of the reward tasks and measures the player's progress
 * towards them. SetRewards moves the targets in the shared static records, then writes texts and
 * prizes by key; GetProgressText compares the counters with those targets, and
 * CheckforRewardStatus uses its result to mark a task Complete. A key is the task's position from
 * 0 to 11, so key 0 belongs to task1 and key 8 to task9. The texts, the progress cases and
 * RewardStatus.Of must therefore keep the same order.
 */
using static Vantrel.App.RewardPreviousTask;
using static Vantrel.App.RewardStatus;

namespace Vantrel.App;

// The twelve tasks: what each asks for, and how its target moves on once it is collected.
public sealed partial class GameRewards
{
    private const int k_RankKey = 8;
    private const long k_Prize = 10_000;
    private const long k_FirstRankPrize = 20_000;
    private const long k_RankPrizeRise = 50; // percent per tier

    /// <summary>
    /// Must stay in descending order: a tier's position is the number of rises in its prize, and
    /// the next target is the first tier below the current one.
    /// </summary>
    private static readonly long[] s_RankTiers = [50, 25, 20, 15, 10, 5, 3, 2, 1];

    // The second tier is a million, so the two after it are never reached. Saved targets rely on that.
    private static readonly long[] s_BetTiers =
    [
        0, 1_000_000, 200_000, 500_000, 1_000_000, 2_000_000, 5_000_000, 10_000_000,
        200_000_000, 500_000_000, 1_000_000_000, 2_000_000_000, 5_000_000_000,
    ];

    /// <summary>Gives every new or collected task its next target, then rebuilds the texts and prizes.</summary>
    public Dictionary<int, string> SetRewards()
    {
        // Has to come first, because the texts and the rank prize are built from the moved
        // targets.
        MoveTargets(Rewardprevious, RewardStatusEnum, RewardsTaskVariable);

        var targets = Rewardprevious;
        string[] texts =
        [
            $"Reach level {targets.LevelToset}",
            $"Bet- {targets.Betamount.ToKMB()} Chips",
            $"Unlock {targets.tablesunlocked.ToKMB()} Tables",
            $"Play {QuorinExtensions.ToKMB(targets.PlayedTables)} Tables",
            "First Flush",
            "First Straight Flush",
            "First Three Of A Kind",
            "First Straight",
            $"Rank {targets.ranktoset} on  weekly leaderboard.",
            "Login Facebook",
            $"Claim {targets.ClaimMystery.ToKMB()} Mystery Boxes",
            $"Claim {targets.ClaimBonus.ToKMB()} Bonuses",
        ];
        var rankTier = Array.IndexOf(s_RankTiers, targets.ranktoset);
        foreach (var (key, text) in texts.Index())
        {
            RewardsTask[key] = text;
            // Rank 50 is tier 0 and pays 20,000; rank 25 is raised once to 30,000, rank 20 twice
            // to 45,000. A target outside the tiers gives -1, which raises nothing.
            RewardValues[key] = key == k_RankKey ? GetIncrementValue(k_FirstRankPrize, k_RankPrizeRise, rankTier, true) : k_Prize;
        }
        return RewardsTask;
    }

    /// <summary>
    /// Changes no record, so it can be asked at any time. A lower rank is better, so that task is
    /// met at or below its target; 0 is excluded because no rank has been reported yet.
    /// </summary>
    public static RewardProgress GetProgressText(int key)
    {
        var (done, targets) = (RewardsTaskVariable, Rewardprevious);
        return key switch
        {
            0 => RewardProgress.Plain(LocalPlayer.level, targets.LevelToset),
            1 => RewardProgress.Short(done.Bet, targets.Betamount),
            2 => RewardProgress.Short(done.TablesUnlocked, targets.tablesunlocked),
            3 => RewardProgress.Plain(targets.Roomindex.Count, targets.PlayedTables),
            4 => RewardProgress.Once(done.FirstFlush),
            5 => RewardProgress.Once(done.FirstStraightFlush),
            6 => RewardProgress.Once(done.FirstThreeKind),
            7 => RewardProgress.Once(done.FirstStraight),
            k_RankKey => RewardProgress.Once(done.rank != 0 && done.rank <= targets.ranktoset) with
            {
                Text = done.rank is 0 or k_Unranked ? "Rank --" : $"Rank {done.rank.ToKMB()}",
            },
            9 => RewardProgress.Once(LocalPlayer.PlayerFBonServer),
            10 => RewardProgress.Short(done.mysterycount, targets.ClaimMystery),
            11 => RewardProgress.Short(done.BonusCount, targets.ClaimBonus),
            _ => throw new ArgumentOutOfRangeException(nameof(key), key, "There is no such reward task."),
        };
    }

    private static void MoveTargets(RewardPreviousTask targets, RewardStatus states, RewardData done)
    {
        // Each collection moves the level target from 2 to 5, then 10, then 15.
        targets.LevelToset = Move(ref states.task1, targets.LevelToset, first: 2, next: NextMultiple(5, targets.LevelToset));
        targets.tablesunlocked = Move(ref states.task3, targets.tablesunlocked, first: 1, next: targets.tablesunlocked + 1);
        // Setting the lowest bit keeps the target odd: 1, 3, 5.
        targets.PlayedTables = (int)Move(ref states.task4, targets.PlayedTables, first: 1, next: (targets.PlayedTables + 1) | 1);

        // These two count on from what the player has done, not from the old target: with 23 gifts
        // at collection the next target is 30, even if the last was 10.
        var (nextMystery, nextBonus) = (NextMultiple(10, done.mysterycount), NextMultiple(10, done.BonusCount));
        targets.ClaimMystery = Move(ref states.task11, targets.ClaimMystery, first: nextMystery, next: nextMystery);
        targets.ClaimBonus = Move(ref states.task12, targets.ClaimBonus, first: nextBonus, next: nextBonus);

        MoveBetTarget(ref states.task2, ref targets.Betamount, done.Bet);
        MoveRankTarget(ref states.task9, ref targets.ranktoset);
    }

    /// <summary>
    /// A missing target gets its first value and leaves the state alone. Otherwise only a collected
    /// task moves on and is reopened; a Complete one keeps its target until the prize is taken.
    /// </summary>
    private static long Move(ref Status state, long target, long first, long next)
    {
        if (target == k_NoTarget)
            return first;
        if (state != Status.Collected)
            return target;

        state = Status.NotComplete;
        return next;
    }

    // Unlike the others, this target follows the chips wagered even before it is collected.
    private static void MoveBetTarget(ref Status state, ref long target, long wagered)
    {
        // With nothing wagered this finds 1,000,000; at exactly 1,000,000 it finds 2,000,000. From
        // 5,000,000,000 on it finds none, and an existing target and its state stay as they are.
        var tier = Array.FindIndex(s_BetTiers, tier => tier > wagered);
        if (tier >= 0 && (state != Status.Complete || target == k_NoTarget))
            (target, state) = (s_BetTiers[tier], Status.NotComplete);
        else if (target == k_NoTarget)
            target = s_BetTiers[1];
    }

    // Collecting the prize for rank 2 ends the task, which then shows rank 1 as claimed: its prize is never paid.
    private static void MoveRankTarget(ref Status state, ref long target)
    {
        // Read before Move, which resets a collected state. At rank 1 the state is put back, so
        // further calls change nothing.
        var wasCollected = state == Status.Collected;
        var rank = target;
        target = Move(ref state, rank, first: s_RankTiers[0], next: s_RankTiers.FirstOrDefault(tier => tier < rank, 1));
        if (target == 1)
            state = wasCollected ? Status.Collected : Status.Complete;
    }

    /// <summary>
    /// The result is strictly above the value: with step 10, 0 gives 10 and 10 gives 20.
    /// </summary>
    private static long NextMultiple(long step, long above) => (above / step + 1) * step;
}
