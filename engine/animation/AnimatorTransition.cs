namespace Vantrel.Engine;

/// <summary>
/// A cross-fade to another state that starts by itself when all its conditions hold. Without conditions it starts when
/// the state has played to its end.
/// </summary>
public sealed class AnimatorTransition(string to, float seconds, params AnimatorCondition[] when)
{
    /// <summary>The share of its length that the state must have played before it is left this way.</summary>
    public float After { get; init; } = when.Length == 0 ? 1f : 0f;

    internal string To => to;

    internal int ToHash { get; } = NameHash.Of(to);

    internal bool NeedsTrigger { get; } = when.Any(condition => condition.IsTrigger);

    internal float Seconds => seconds;

    internal AnimatorCondition[] Conditions => when;

    internal bool TryTake(AnimatorValues values, float played)
    {
        if (After > 0f && played < After)
            return false;
        foreach (var condition in when)
        {
            if (!condition.Holds(values))
                return false;
        }
        foreach (var condition in when)
            condition.Use(values);
        return true;
    }
}
