/*
 * Checks the four daily tasks: how they are set from the player's level and balance, how a hand
 * advances them, and when a restart keeps them. The tasks lie in the static TodaysTasksDict, so
 * each test boots its own world, with level 7, balance 1001 and an account known to the server.
 */
using Vantrel.App;
using static Vantrel.App.DailyTask1;
using static Vantrel.App.DailyTaskInfo;

namespace Vantrel.Tests;

public sealed class DailyTaskTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public DailyTaskTests() => m_World.Boot(() =>
    {
        (LocalPlayer.level, LocalPlayer.balance, LocalPlayer.PlayerFBonServer) = (7, 1001, true);
    });

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void TasksFollowThePlayersLevelAndBalance()
    {
        instance.checkDailyTask();

        // The level target is two above 7. The balance target is 30 percent of 1001, shown as
        // 300.3 but compared as 300, so that task starts complete.
        Assert.Equal(
        [
            ("Collect 1 Mystery Gift", 0, 1, 2000, TaskSate.InComplete),
            ("Reach Level 9 ", 7, 9, 7000, TaskSate.InComplete),
            ("Reach Balance 300.3  $", 1001, 300, 5000, TaskSate.Complete),
            ("Next Table Unlocked with Amount 100000  $", 0, 1, 0, TaskSate.InComplete),
        ], TodaysTasksDict.Values.Select(task => (task.TaskName, task.fromValue, task.ToValue, task.RewadAmt, task.State)));
    }

    [Fact]
    public void TheLoginTaskComesOnHalfOfTheDaysOfAnUnknownAccount()
    {
        LocalPlayer.PlayerFBonServer = false;

        var days = Enumerable.Range(0, 400).CountBy(_ =>
        {
            instance.SetTodaysTask();
            return string.Concat(TodaysTasksDict.Keys);
        }).ToDictionary();

        Assert.Equal(["1234", "2340"], days.Keys.Order());
        // 400 even draws give 200 on average with a deviation of 10, so these bounds lie four
        // deviations away and fair draws hardly ever miss them.
        Assert.InRange(days["2340"], 160, 240);
    }

    [Fact]
    public void AHandAdvancesTheOpenTasks()
    {
        (LocalPlayer.level, LocalPlayer.balance) = (9, 200_000);
        TodaysTasksDict[k_Balance].State = TaskSate.Collected;

        DailyTaskAchievement.instance.UpdateDailyTaskValues(MysteryGift: 3);

        // The collected balance task keeps 1001 although the balance is now 200,000.
        Assert.Equal([3, 9, 1001, 1], TodaysTasksDict.Values.Select(task => task.fromValue));
        Assert.True(DailyTaskAchievement.instance.tableDisplay);
    }

    /// <summary>
    /// The clock starts at noon, so 11.9 hours later is 23:54 on the same day and 12.1 is 00:06 on
    /// the next.
    /// </summary>
    [Theory]
    [InlineData(11.9, false, true)]
    [InlineData(12.1, false, false)] // past midnight
    [InlineData(1, true, false)]
    public void ALaterStartKeepsTheTasksOnlyOnTheSameDayAndWhenAllCanBeRead(double hoursLater, bool isDamaged, bool isKept)
    {
        DailyTaskAchievement.instance.UpdateDailyTaskValues(MysteryGift: 3);
        // Just one task's text is broken, yet the gift task must start again from 0 too.
        LocalPlayer.DailTask3 = isDamaged ? "{" : LocalPlayer.DailTask3;
        LocalPlayer.SaveLocalPlayer();
        File.Delete(DataFolder.PathOf("preferences.json.old")); // which would mend it

        using var next = m_World.KillAndRestart();
        Clock.Now = Clock.Now.AddHours(hoursLater);
        next.Boot();

        Assert.Equal([1, 2, 3, 4], TodaysTasksDict.Keys);
        Assert.Equal(isKept ? 3 : 0, TodaysTasksDict[k_MysteryGift].fromValue);
    }
}
