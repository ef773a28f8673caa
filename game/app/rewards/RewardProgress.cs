namespace Vantrel.App;

/// <summary>How far a reward task has come, and how its row says so.</summary>
public readonly record struct RewardProgress(long Count, long Target, string Text)
{
    public bool IsMet => Count >= Target;

    /// <summary>0 to 1.</summary>
    public float Fill => IsMet ? 1f : (float)Count / Target;

    public static RewardProgress Plain(long count, long target) => new(count, target, $"{count}/{target}");

    public static RewardProgress Short(long count, long target) => new(count, target, $"{count.ToKMB()}/{target.ToKMB()}");

    public static RewardProgress Once(bool isDone) => Plain(isDone ? 1 : 0, 1);
}
