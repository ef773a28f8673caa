using static Vantrel.App.DailyTaskInfo;

namespace Vantrel.App;

/// <summary>Draws the four tasks of the day at the day's first start and keeps them in the profile.</summary>
public sealed class DailyTask1 : Component
{
    public const long k_ChipsPerTableStep = 100_000;

    private const int k_TasksPerDay = 4;

    public static DailyTask1 instance = null!;

    /// <summary>The tasks of the day by their kind, in the order in which they are shown.</summary>
    public static OrderedDictionary<int, DailyTaskInfo> TodaysTasksDict = [];

    /// <summary>The place in <see cref="tableUnlocked"/> of the next table task: 1 after a draw, 0 after a reload.</summary>
    public long tablePoint;

    internal long[] tableUnlocked = [1, 2, 3, 4, 5, 6];

    public void CheckAndSetDailyTask()
    {
        if (LocalPlayer.DailyTasktime > Clock.Now.AddDays(-1) && loadDailyTask())
            return;

        SetTodaysTask();
        LocalPlayer.DailyTasktime = Clock.Now.Date;
        SaveData();
        Log.Info($"daily task set at:{Clock.Now}");
    }

    public void SetTodaysTask()
    {
        var asksForLogin = !LocalPlayer.PlayerFBonServer && Chance.Range(0, 2) == 0;
        int[] kinds = asksForLogin ? [k_Level, k_Balance, k_Table, k_Login] : [k_MysteryGift, k_Level, k_Balance, k_Table];
        TodaysTasksDict = new(kinds.Select(kind => KeyValuePair.Create(kind, Draw(kind))));
    }

    /// <summary>Takes the tasks of the day from the profile; false when it does not hold four different ones.</summary>
    public bool loadDailyTask()
    {
        TodaysTasksDict = [];
        foreach (var text in new[] { LocalPlayer.DailTask1, LocalPlayer.DailTask2, LocalPlayer.DailTask3, LocalPlayer.DailTask4 })
        {
            Log.Info($"Stored daily task: {text}");
            if (Json.TryRead<DailyTaskInfo>(text, out var task) && task.KEYNo is >= k_Login and <= k_Table)
                TodaysTasksDict.TryAdd(task.KEYNo, task);
        }
        return TodaysTasksDict.Count == k_TasksPerDay;
    }

    public void checkDailyTask()
    {
        foreach (var task in TodaysTasksDict.Values)
        {
            Log.Info($"Daily task {task.KEYNo}: {task.TaskName}");
            if (task.CanBeClaimed)
                task.State = TaskSate.Complete;
        }
    }

    public void SaveData()
    {
        saveDailyTask();
        LocalPlayer.SaveLocalPlayer();
    }

    /// <summary>Puts the tasks into the profile, which takes them to the disk with its next save.</summary>
    public static void saveDailyTask()
    {
        if (TodaysTasksDict.Values.Select(task => Json.Write(task)).ToArray() is not [var first, var second, var third, var last])
            return;

        (LocalPlayer.DailTask1, LocalPlayer.DailTask2) = (first, second);
        (LocalPlayer.DailTask3, LocalPlayer.DailTask4) = (third, last);
        Log.Info($"Saving the daily tasks {first} {second} {third} {last}");
    }

    protected override void OnCreated() => instance = this;

    private DailyTaskInfo Draw(int kind)
    {
        var (level, balance) = (LocalPlayer.level, LocalPlayer.balance);
        var share = balance * 0.3m; // less than the balance itself, so this task is complete from the start
        var (text, from, to, prize) = kind switch
        {
            k_Login => ("Login with facebook", 0L, 1L, 5000L),
            k_MysteryGift => ("Collect 1 Mystery Gift", 0, 1, 2000),
            k_Level => ($"Reach Level {level + 2} ", level, level + 2, level * 1000),
            k_Balance => ($"Reach Balance {share:0.#}  $", balance, (long)share, 5000),
            _ => ($"Next Table Unlocked with Amount {NextTableStep() * k_ChipsPerTableStep}  $", 0, 1, 0),
        };
        return new() { KEYNo = kind, TaskName = text, fromValue = from, ToValue = to, RewadAmt = prize };
    }

    private long NextTableStep() => tableUnlocked[Math.Min(tablePoint++, tableUnlocked.Length - 1)];
}
