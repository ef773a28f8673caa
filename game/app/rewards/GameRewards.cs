using static Vantrel.App.RewardStatus;

namespace Vantrel.App;

/// <summary>Keeps the twelve reward tasks: their records, which of them are complete, and what each of them pays.</summary>
public sealed partial class GameRewards : Component
{
    public const long k_Unranked = 999_999;

    public static GameRewards instance = null!;
    public static RewardData RewardsTaskVariable = new();
    public static RewardStatus RewardStatusEnum = new();
    public static RewardPreviousTask Rewardprevious = new();
    public static PlayerStatistics playerStats = new();

    /// <summary>Each task's text by its key; empty until <see cref="SetRewards"/> has run.</summary>
    public readonly Dictionary<int, string> RewardsTask = [];

    /// <summary>Each task's prize in chips by its key.</summary>
    public readonly Dictionary<int, long> RewardValues = [];

    private readonly List<int> CompletedRewads = [];

    public void GetRewardData()
    {
        RewardsTask.Clear();
        RewardsTaskVariable = Read<RewardData>(LocalPlayer.RewardData);
        RewardStatusEnum = Read<RewardStatus>(LocalPlayer.RewardDataStatus);
        Rewardprevious = Read<RewardPreviousTask>(LocalPlayer.RewardDataPevious);
        playerStats = Read<PlayerStatistics>(LocalPlayer.PlayerStats);
    }

    /// <summary>Puts the records into the profile and saves both together.</summary>
    public void SaveRewardData()
    {
        LocalPlayer.RewardData = Json.Write(RewardsTaskVariable);
        LocalPlayer.RewardDataStatus = Json.Write(RewardStatusEnum);
        LocalPlayer.RewardDataPevious = Json.Write(Rewardprevious);
        LocalPlayer.PlayerStats = Json.Write(playerStats);
        Log.Info($"Saving the reward counters {LocalPlayer.RewardData}");
        Log.Info($"Saving the reward states {LocalPlayer.RewardDataStatus}");
        LocalPlayer.SaveLocalPlayer();
    }

    /// <summary>Marks the tasks whose target is met and returns their keys. A new rank only counts in the next check.</summary>
    public List<int> CheckforRewardStatus()
    {
        RewardsTaskVariable.TablesUnlocked = GameVar.TablesUnlockedAt(LocalPlayer.level);
        if (LocalPlayer.serverID != "")
            StartRoutine(CoreWebAPI.instance.OtherUserData(LocalPlayer.serverID, OnRankingReady));

        CompletedRewads.Clear();
        foreach (var key in RewardsTask.Keys)
        {
            if (GetProgressText(key).IsMet && RewardStatusEnum.Of(key) != Status.Collected)
            {
                RewardStatusEnum.Of(key) = Status.Complete;
                CompletedRewads.Add(key);
            }
        }
        return CompletedRewads;
    }

    /// <summary>How many prizes a check would offer now. Unlike the check, it asks the backend nothing.</summary>
    public int CountCollectable()
    {
        RewardsTaskVariable.TablesUnlocked = GameVar.TablesUnlockedAt(LocalPlayer.level);
        var keys = (RewardsTask.Count == 0 ? SetRewards() : RewardsTask).Keys;
        return keys.Count(key => RewardStatusEnum.Of(key) == Status.Complete || IsNewlyMet(key));
    }

    public void OnRankingReady()
    {
        if (GameVar.PlayerData?.message.AsInt() is { } rank)
            RewardsTaskVariable.rank = rank == 0 ? k_Unranked : rank;
    }

    /// <summary>Raises a value by a percentage <paramref name="rewardcount"/> times, or once less.</summary>
    public static long GetIncrementValue(long basevalue, long percentincrement, int rewardcount, bool dontdecrease)
    {
        for (var i = dontdecrease ? 0 : 1; i < rewardcount; i++)
            basevalue += percentincrement * basevalue / 100;
        return basevalue;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnAppQuit() => SaveRewardData();

    private static bool IsNewlyMet(int key) => RewardStatusEnum.Of(key) == Status.NotComplete && GetProgressText(key).IsMet;

    private static T Read<T>(string text) where T : class, new()
    {
        Log.Info($"Stored {typeof(T).Name}: {text}");
        if (!Json.TryRead<T>(text, out var record) && text != "")
            Log.Warning($"The stored {typeof(T).Name} cannot be read; it starts afresh.");
        return record ?? new T();
    }
}
