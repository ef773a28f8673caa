using static Vantrel.App.DailyTaskInfo;

namespace Vantrel.App;

/// <summary>Advances the tasks of the day after a mystery gift, and after a hand that was won or lost at the table.</summary>
public sealed class DailyTaskAchievement : Component
{
    public static DailyTaskAchievement instance = null!;

    /// <summary>The table task's balance was met by the last hand; the card table then shows a special picture.</summary>
    public bool tableDisplay;

    /// <summary>Counts a gift that was just collected. The next save of the profile takes it to the disk.</summary>
    public static void CountMysteryGift()
    {
        if (DailyTask1.TodaysTasksDict.TryGetValue(k_MysteryGift, out var task))
            task.fromValue++;
        DailyTask1.saveDailyTask();
    }

    /// <param name="MysteryGift">The number of mystery gifts collected.</param>
    public void UpdateDailyTaskValues(int MysteryGift)
    {
        foreach (var task in DailyTask1.TodaysTasksDict.Values.Where(task => task.State == TaskSate.InComplete))
        {
            switch (task.KEYNo) // nothing advances the login task
            {
                case k_MysteryGift:
                    task.fromValue += MysteryGift;
                    break;
                case k_Level:
                    task.fromValue = LocalPlayer.level;
                    break;
                case k_Balance:
                    task.fromValue += LocalPlayer.balance;
                    break;
                case k_Table:
                    tableDisplay = LocalPlayer.balance == (DailyTask1.instance.tablePoint + 1) * DailyTask1.k_ChipsPerTableStep;
                    task.fromValue += tableDisplay ? 1 : 0;
                    break;
            }
        }
        DailyTask1.instance.SaveData();
    }

    protected override void OnCreated() => instance = this;
}
