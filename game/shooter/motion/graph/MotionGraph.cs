/*
 * Builds and walks the tree of a motion graph. Authors fill it through Add, while Validate and
 * Initialise run down through states and sub-graphs. Nodes lists the tree recursively, and the key
 * lookup and the Collect methods filter that list, so they cover the whole graph when called on
 * the root and just one branch when called on a sub-graph.
 */
namespace Vantrel.Shooter;

/// <summary>A node that holds states and further graphs, such as all the ways of moving on the ground.</summary>
public sealed class MotionGraph : MotionGraphConnectable
{
    internal MotionGraphContainer? m_Container;
    internal List<MotionGraphState> m_States = [];
    internal List<MotionGraph> m_SubGraphs = [];
    internal MotionGraphConnectable? m_DefaultEntry;

    public MotionGraphContainer? container => m_Container;
    public List<MotionGraphState> states => m_States;
    public List<MotionGraph> subGraphs => m_SubGraphs;
    public MotionGraphConnectable? defaultEntry => m_DefaultEntry;
    public bool isRoot => parent == null;

    /// <summary>For authors: takes in a state or sub-graph and hands it back. The first one is the default entry.</summary>
    public T Add<T>(string name, T node) where T : MotionGraphConnectable
    {
        node.Name = name;
        node.m_Parent = this;
        m_DefaultEntry ??= node;
        // The cast goes through object because C# has no direct conversion from T to
        // MotionGraphState. A node that is neither a graph nor a state throws here.
        if (node is MotionGraph graph)
            m_SubGraphs.Add(graph);
        else
            m_States.Add((MotionGraphState)(object)node);

        return node;
    }

    public override void Validate()
    {
        base.Validate();
        m_States.ForEach(state => state.Validate());
        foreach (var graph in m_SubGraphs)
        {
            // Set before the sub-graph validates, since it passes its own container on to the next
            // level. The root needs its container beforehand.
            graph.m_Container = m_Container;
            graph.Validate();
        }
    }

    public override void Initialise(IMotionController c)
    {
        base.Initialise(c);
        m_States.ForEach(state => state.Initialise(c));
        m_SubGraphs.ForEach(graph => graph.Initialise(c));
    }

    public MotionGraph GetGraphRoot() => parent?.GetGraphRoot() ?? this;

    /// <summary>
    /// Searches nested graphs too. If two states share a key, the first in the order of Nodes wins.
    /// </summary>
    public MotionGraphState? GetStateFromKey(int key) =>
        Nodes().OfType<MotionGraphState>().FirstOrDefault(state => state.serializationKey == key);

    /// <summary>
    /// Appends to the caller's list without clearing it, and counts this graph among the results.
    /// </summary>
    public void CollectGraphs(List<MotionGraph> list) => list.AddRange(Nodes().OfType<MotionGraph>());
    public void CollectStates(List<MotionGraphState> list) => list.AddRange(Nodes().OfType<MotionGraphState>());
    public void CollectConnections(List<MotionGraphConnection> list) => list.AddRange(Connections());
    public void CollectConditions(List<MotionGraphCondition> list) => list.AddRange(Conditions());
    public void CollectBehaviours(List<MotionGraphBehaviour> list) => list.AddRange(Behaviours());

    /// <summary>This graph, its states, then the same for each sub-graph.</summary>
    internal IEnumerable<MotionGraphConnectable> Nodes() =>
        [this, .. m_States, .. m_SubGraphs.SelectMany(graph => graph.Nodes())];

    internal IEnumerable<MotionGraphConnection> Connections() => Nodes().SelectMany(node => node.connections);

    internal IEnumerable<MotionGraphBehaviour> Behaviours() => Nodes().SelectMany(node => node.behaviours);

    /// <summary>
    /// Includes the conditions inside groups. One that is used in two places is listed twice.
    /// </summary>
    internal IEnumerable<MotionGraphCondition> Conditions() => Connections().SelectMany(connection => connection.AllConditions());
}
