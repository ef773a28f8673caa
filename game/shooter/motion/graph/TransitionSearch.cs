namespace Vantrel.Shooter;

/// <summary>Follows a motion graph's transitions, any number of them in one step, to the state that should be current.</summary>
internal sealed class TransitionSearch
{
    private readonly List<MotionGraphConnectable> m_CyclicCheck = new(8);
    private bool m_CyclicError;

    /// <summary>The transitions of the enclosing graphs come before the node's own. Null means: stay where you are.</summary>
    public MotionGraphState? From(MotionGraphConnectable node)
    {
        m_CyclicCheck.Clear();
        return Follow(WayOutOf(node.parent)) ?? Follow(node);
    }

    /// <summary>
    /// The outermost graph decides first. A graph's transitions into its own children only count on entering it.
    /// </summary>
    private static MotionGraphConnectable? WayOutOf(MotionGraph? graph)
    {
        if (graph == null || graph.isRoot)
            return null;

        if (WayOutOf(graph.parent) is { } destination)
            return destination;

        foreach (var connection in graph.connections)
        {
            if (connection.destination.parent != graph && connection.CheckConditions())
                return connection.destination;
        }

        return null;
    }

    private static MotionGraphConnectable? WayOnFrom(MotionGraphConnectable node)
    {
        foreach (var connection in node.connections)
        {
            if (connection.destination.CheckCanEnter() && connection.CheckConditions())
                return connection.destination;
        }

        return null;
    }

    private MotionGraphState? Follow(MotionGraphConnectable? node)
    {
        while (node != null)
        {
            if (m_CyclicCheck.Contains(node))
            {
                ReportCycle(node);
                return null;
            }

            m_CyclicCheck.Add(node);
            var next = WayOnFrom(node);
            if (next == null && node is MotionGraphState state)
                return state;

            node = next ?? (node as MotionGraph)?.defaultEntry;
        }

        return null;
    }

    private void ReportCycle(MotionGraphConnectable metAgain)
    {
        if (m_CyclicError)
            return;

        m_CyclicError = true;
        Log.Info("Cyclic transition detected in motion graph. Using starting state");
        Log.Info($"sequence: {string.Join(", ", m_CyclicCheck.Append(metAgain).Select(node => node.Name))}");
    }
}
