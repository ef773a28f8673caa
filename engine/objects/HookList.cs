namespace Vantrel.Engine;

/// <summary>
/// The components that have one hook, in calling order: by order number, then by when they were added.
/// Nothing is ever removed by hand; a component drops out when its turn finds it not running.
/// </summary>
internal sealed class HookList(Hook hook)
{
    private readonly int m_Bit = 1 << (int)hook;
    private readonly List<Component> m_Members = [];
    private readonly List<Component> m_Arrivals = [];

    public bool HasArrivals => m_Arrivals.Count > 0;

    /// <summary>Safe during a pass: a new member takes part from the next one on.</summary>
    public void Add(Component component)
    {
        if ((component.HookLists & m_Bit) == 0)
            m_Arrivals.Add(component);
        component.HookLists |= m_Bit;
    }

    public void Run(float dt)
    {
        AdmitArrivals();
        var kept = 0;
        for (var i = 0; i < m_Members.Count; i++)
        {
            var component = m_Members[i];
            if (component.IsRunning && hook != Hook.FirstFrame)
                m_Members[kept++] = component;
            else
                component.HookLists &= ~m_Bit;
            if (component.IsRunning)
                component.Call(hook, dt);
        }
        m_Members.RemoveRange(kept, m_Members.Count - kept);
    }

    public void Clear()
    {
        m_Members.Clear();
        m_Arrivals.Clear();
    }

    private void AdmitArrivals()
    {
        foreach (var arrival in m_Arrivals)
        {
            var index = m_Members.Count;
            while (index > 0 && m_Members[index - 1].Kind.Order > arrival.Kind.Order)
                index--;
            m_Members.Insert(index, arrival);
        }
        m_Arrivals.Clear();
    }
}
