/*
 * Checks the reward tasks: their texts, rising targets, prizes and stored records. SetRewards
 * fills the texts and prizes and moves a collected task to its next target; CheckforRewardStatus
 * then returns the keys of the tasks that are complete. Progress and status lie in static records
 * shared with the app, so the constructor boots a fresh world for each test.
 */
using Vantrel.App;
using static Vantrel.App.GameRewards;
using static Vantrel.App.RewardStatus;

namespace Vantrel.Tests;

public sealed class GameRewardsTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public GameRewardsTests() => m_World.Boot();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void ANewPlayerHasTheFirstTargetsAndOnlyTheFirstTableComplete()
    {
        // Before SetRewards has run there are no targets, so nothing counts as complete.
        Assert.Empty(instance.CheckforRewardStatus());

        Assert.Equal(
        [
            "Reach level 2", "Bet- 1M Chips", "Unlock 1 Tables", "Play 1 Tables", "First Flush", "First Straight Flush",
            "First Three Of A Kind", "First Straight", "Rank 50 on  weekly leaderboard.", "Login Facebook",
            "Claim 10 Mystery Boxes", "Claim 10 Bonuses",
        ], instance.SetRewards().Values);
        Assert.All(instance.RewardValues, prize => Assert.Equal(prize.Key == 8 ? 20_000 : 10_000, prize.Value));
        Assert.Equal([2], instance.CheckforRewardStatus());
    }

    [Theory]
    [InlineData(0, "Reach level 5", "Reach level 10", "Reach level 15")]
    [InlineData(2, "Unlock 2 Tables", "Unlock 3 Tables", "Unlock 4 Tables")]
    [InlineData(3, "Play 3 Tables", "Play 5 Tables", "Play 7 Tables")]
    public void ACollectedTaskComesBackWithItsNextTarget(int key, params string[] texts)
    {
        instance.SetRewards();

        // Collects once for each expected text, while the assertion enumerates the query; the
        // status is therefore checked afterwards.
        Assert.Equal(texts, texts.Select(_ => Collect(key)));
        Assert.Equal(Status.NotComplete, RewardStatusEnum.Of(key));
    }

    [Fact]
    public void RankPrizesRiseByHalfUntilTheTaskEnds()
    {
        instance.SetRewards();

        // The tuple collects first and reads the prize second. Prizes start at 20,000 and grow by
        // half, rounded down: 151,875 becomes 227,812, not 227,812.5.
        var prizes = Enumerable.Range(0, 8).Select(_ => (Collect(8), instance.RewardValues[8]).Item2);

        Assert.Equal([30_000, 45_000, 67_500, 101_250, 151_875, 227_812, 341_718, 512_577], prizes);
        // Keys count from 0 but the task fields from 1, so key 8 is task9. With rank 1 reached
        // there is no next target and the status stays Collected.
        Assert.Equal((1, Status.Collected), (Rewardprevious.ranktoset, RewardStatusEnum.task9));
    }

    /// <summary>
    /// A tier that is met exactly counts as passed: 1,000,000 wagered asks for 2,000,000.
    /// </summary>
    [Theory]
    [InlineData(300_000, 1_000_000)]
    [InlineData(1_000_000, 2_000_000)]
    [InlineData(10_000_000, 200_000_000)]
    public void TheBetTargetIsTheNextTier(long wagered, long target)
    {
        RewardsTaskVariable.Bet = wagered;

        instance.SetRewards();

        Assert.Equal(target, Rewardprevious.Betamount);
    }

    [Fact]
    public void TenBoxesAndTenBonusesPayOnlyOnce()
    {
        instance.SetRewards();
        RewardsTaskVariable.mysterycount = RewardsTaskVariable.BonusCount = 10;
        Assert.Equal([2, 10, 11], instance.CheckforRewardStatus());

        Assert.Equal(["Claim 20 Mystery Boxes", "Claim 20 Bonuses"], [Collect(10), Collect(11)]);
        // The counts are still 10 but the targets are now 20. Key 2 stays because it was not
        // collected.
        Assert.Equal([2], instance.CheckforRewardStatus());
    }

    /// <summary>
    /// The rank arrives as text. The first target is 50 and includes 50 itself, while 0 and text
    /// that is no number are not ranks.
    /// </summary>
    [Theory]
    [InlineData("50", true)]
    [InlineData("51", false)]
    [InlineData("0", false)]
    [InlineData("soon", false)]
    public void OnlyARealRankWithinTheTargetCounts(string message, bool completes)
    {
        instance.SetRewards();
        GameVar.PlayerData = new() { message = message };

        instance.OnRankingReady();

        Assert.Equal(completes, instance.CheckforRewardStatus().Contains(8));
    }

    [Fact]
    public void RecordsComeBackAfterARestartButForThePlayedTablesAndADamagedOne()
    {
        instance.SetRewards();
        (RewardsTaskVariable.Bet, RewardStatusEnum.task5, playerStats.RewardNo) = (123, Status.Collected, 4);
        Rewardprevious.Roomindex.Add(3);
        instance.SaveRewardData();
        Assert.StartsWith("""{"task1":0,"task2":0,"task3":0,"task4":0,"task5":2,""", LocalPlayer.RewardDataStatus);
        // Breaks one record and saves it directly, so RewardNo returns as 0 instead of 4 while the
        // other records keep their values.
        LocalPlayer.PlayerStats = "{broken";
        LocalPlayer.SaveLocalPlayer();
        File.Delete(DataFolder.PathOf("preferences.json.old")); // which would mend it

        using var next = m_World.KillAndRestart();
        next.Boot();

        Assert.Equal((123, Status.Collected, 2), (RewardsTaskVariable.Bet, RewardStatusEnum.task5, Rewardprevious.LevelToset));
        Assert.Equal((0, 0), (Rewardprevious.Roomindex.Count, playerStats.RewardNo));
    }

    private static string Collect(int key)
    {
        // Of returns a reference, so this assignment changes the task's own status field.
        RewardStatusEnum.Of(key) = Status.Collected;
        return instance.SetRewards()[key];
    }
}
