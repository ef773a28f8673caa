namespace Vantrel.Engine;

/// <summary>
/// Running components in calling order: by order number, then by when they were added.
/// Nothing is ever removed by hand; an entry lapses when its component stops running.
/// </summary>
internal sealed class HookList
{
    private readonly List<Entry> m_Entries = [];
    private readonly List<Entry> m_Arrivals = [];

    public bool HasArrivals => m_Arrivals.Count > 0;

    /// <summary>Safe during a pass: the component takes part from the next one on.</summary>
    public void Add(Component component) => m_Arrivals.Add(new Entry(component, component.RunStamp));

    public void Run(Action<Component, float> call, float dt)
    {
        AdmitArrivals();
        var kept = 0;
        for (var i = 0; i < m_Entries.Count; i++)
        {
            var entry = m_Entries[i];
            if (entry.Stamp != entry.Component.RunStamp)
                continue;
            if (kept != i)
                m_Entries[kept] = entry;
            kept++;
            call(entry.Component, dt);
        }
        m_Entries.RemoveRange(kept, m_Entries.Count - kept);
    }

    /// <summary>Forgets the entries that have had their turn, and keeps those that arrived since.</summary>
    public void ClearServed() => m_Entries.Clear();

    public void Clear()
    {
        m_Entries.Clear();
        m_Arrivals.Clear();
    }

    private void AdmitArrivals()
    {
        foreach (var arrival in m_Arrivals)
        {
            var index = m_Entries.Count;
            while (index > 0 && m_Entries[index - 1].Component.Kind.Order > arrival.Component.Kind.Order)
                index--;
            m_Entries.Insert(index, arrival);
        }
        m_Arrivals.Clear();
    }

    private readonly record struct Entry(Component Component, int Stamp);
}
