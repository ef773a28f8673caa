namespace Vantrel.App;

/// <summary>One task of the day. Saved as JSON, so names and order are fixed.</summary>
public sealed class DailyTaskInfo
{
    // The kinds of task: values of KEYNo.
    public const int k_Login = 0;
    public const int k_MysteryGift = 1;
    public const int k_Level = 2;
    public const int k_Balance = 3;
    public const int k_Table = 4;

    public string TaskName = "";
    public long RewadAmt; // the prize in chips
    public long fromValue; // progress
    public long ToValue; // target
    public long MovesMade;
    public long MovesUpto;
    public int KEYNo = -1;
    public GameMode Mode = GameMode.both;
    public TaskSate State;

    public enum GameMode
    {
        multiplayer,
        singleplayer,
        both,
    }

    public enum TaskSate
    {
        InComplete,
        Complete,
        Collected,
    }

    public bool CanBeClaimed => State != TaskSate.Collected && Percent == 100;

    /// <summary>How much of the task is done, rounded down.</summary>
    public int Percent =>
        State != TaskSate.InComplete || Progress >= ToValue ? 100 : (int)(100m * Math.Max(0, Progress) / Math.Max(1, ToValue));

    // A hand is counted before its chips raise the level, so the stored progress may lag behind.
    private long Progress => KEYNo == k_Level ? Math.Max(fromValue, LocalPlayer.level) : fromValue;
}
