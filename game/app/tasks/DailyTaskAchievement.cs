using static Vantrel.App.DailyTaskInfo;

namespace Vantrel.App;

/// <summary>Advances the tasks of the day after a hand that was won or lost at the card table.</summary>
public sealed class DailyTaskAchievement : Component
{
    public static DailyTaskAchievement instance = null!;

    /// <summary>The table task's balance was met by the last hand; the card table then shows a special picture.</summary>
    public bool tableDisplay;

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
