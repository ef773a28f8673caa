using Vantrel.App;
using Vantrel.Table;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class RewardPanelTests : HomeTest
{
    [Fact]
    public void ARewardPaysItsPrizeOnceAndMovesOn()
    {
        GoHome(() => GameRewards.RewardsTaskVariable.FirstFlush = true, "Rewards");
        Assert.Equal(("2 to collect", "$10000"), (World.TextOf("Rewards/State"), World.TextOf("Reward2/Prize")));

        World.Press("Reward2/Collect", "Reward4/Collect");
        Assert.Equal(("You have recieved $10000 chips", "$20000"), (Toast, Balance));
        KillAndComeBack("Rewards", "Reward2/Collect");
        Assert.Equal("This task is not yet complete", Toast);
        World.Press("Reward4/Collect");
        Assert.Equal("You have already Completed this task", Toast);

        Assert.Equal(["Unlock 2 Tables", "1/2", "Claimed"],
            new[] { "Reward2", "Reward2/Progress", "Reward4/Prize" }.Select(World.TextOf));
        Assert.Equal(("$20000", 2), (Balance, GameRewards.playerStats.RewardNo));
    }

    [Fact]
    public void ADailyTaskPaysOnceEvenAcrossAKill()
    {
        GoHome("DailyTask", "Task2/Claim");
        Assert.Equal("This task is not yet complete", Toast);
        World.Press("Task3/Claim");
        Assert.Equal(("You have recieved $5000 chips", "1"), (Toast, GameVar.taskcompleteNo));

        KillAndComeBack("DailyTask", "Task3/Claim");

        Assert.Equal(("You have already Completed this task", "$5000"), (Toast, Balance));
    }

    [Theory]
    [InlineData("0", "Rank --")]
    [InlineData("17", "Rank 17")]
    public void TheRankTaskShowsTheWeeklyRankIfThereIsOne(string reported, string text)
    {
        UsePeer().AnswerWith($$"""{"success":true,"message":"{{reported}}"}""");
        GoHome(() => LocalPlayer.serverID = "77", "Rewards");
        Assert.Equal("Rank --", World.TextOf("Reward8/Progress")); // not known yet

        World.Press("Close", "Rewards");

        Assert.Equal(text, World.TextOf("Reward8/Progress"));
    }

    [Fact]
    public void TheLevelTaskCanBeClaimedAfterTheHandThatReachedTheLevel()
    {
        World.Boot(() => LocalPlayer.balance = 5000); // at level 1
        (LocalPlayer.level, LocalPlayer.levelProgress) = (2, 99.9f);
        World.Load(SceneNames.k_Table);
        World.Bet("AnteBox");
        World.Deal(Outcome.Loss, Scoring.Nothing);
        World.Decide("bet1");

        World.Press("OK Button", "Back", "YES Button");
        World.RunFrames(2);
        Assert.Equal(["3", "2 to claim"], new[] { "PlayerLevel", "DailyTask/State" }.Select(World.TextOf));
        World.Press("DailyTask", "Task2/Claim");

        Assert.Equal("You have recieved $1000 chips", Toast);
    }

    [Theory]
    [InlineData(3, 4, "75%")]
    [InlineData(29, 100, "29%")]
    [InlineData(9, 4, "100%")]
    [InlineData(0, 0, "100%")]
    public void ADailyTaskShowsItsProgress(long progress, long target, string text)
    {
        GoHome();
        var task = DailyTask1.TodaysTasksDict[DailyTaskInfo.k_Level];
        (task.fromValue, task.ToValue) = (progress, target);

        World.Press("DailyTask");

        Assert.Equal(text, World.TextOf("Task2/Percent"));
    }
}
