namespace Vantrel.Bench;

/// <summary>How many there are of each thing.</summary>
internal sealed class Census(IEnumerable<(string Name, int Count)> things)
{
    private readonly Dictionary<string, int> m_Counts =
        things.GroupBy(thing => thing.Name).ToDictionary(kind => kind.Key, kind => kind.Sum(thing => thing.Count));

    /// <summary>Such as "Club 1 -> 0", for each kind that has become more, or fewer without being one to use up.</summary>
    public string ChangesSince(Census before, Func<string, bool>? getsUsedUp = null) => string.Join(", ",
        from name in m_Counts.Keys.Union(before.m_Counts.Keys)
        let old = before.m_Counts.GetValueOrDefault(name)
        let now = m_Counts.GetValueOrDefault(name)
        where now > old || (now < old && getsUsedUp?.Invoke(name) != true)
        select $"{name} {old} -> {now}");

    public void MustFollowFrom(Census? before, string when, Func<string, bool>? getsUsedUp = null)
    {
        if (before != null && ChangesSince(before, getsUsedUp) is { Length: > 0 } changes)
            throw new SoakFault($"{when}: {changes}");
    }
}
