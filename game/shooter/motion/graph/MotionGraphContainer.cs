namespace Vantrel.Shooter;

/// <summary>
/// A whole motion graph with its parameters and tuning data. The authored container is never run: every character runs
/// its own <see cref="DeepCopy"/>.
/// </summary>
public sealed partial class MotionGraphContainer : MotionGraphElement
{
    private static readonly MotionGraphCloner s_Cloner = new();

    internal List<MotionGraphParameter> m_Parameters = [];
    internal List<MotionGraphDataBase> m_Data = [];
    internal MotionGraph m_RootNode = new() { Name = "Root" };

    private IMotionController? m_Controller;

    public MotionGraph rootNode => m_RootNode;

    public MotionGraphContainer DeepCopy()
    {
        var copy = s_Cloner.CloneGraph(this);
        s_Cloner.Clear();
        return copy;
    }

    public void Initialise(IMotionController controller)
    {
        m_Controller = controller;
        RegisterParameters();
        m_RootNode.Initialise(controller);
    }

    public MotionGraphState? GetStateFromKey(int key) => m_RootNode.GetStateFromKey(key);

    /// <summary>For authors: the node, parameter or data item of that name. Throws when there is none.</summary>
    public T Named<T>(string name) where T : MotionGraphElement =>
        Elements().OfType<T>().FirstOrDefault(element => element.Name == name)
        ?? throw new ArgumentException($"The motion graph {Name} has no {typeof(T).Name} named {name}.");

    /// <summary>For authors: lists a parameter or data item and hands it back.</summary>
    public T Add<T>(string name, T item) where T : MotionGraphElement
    {
        item.Name = name;
        if (item is MotionGraphParameter parameter)
            m_Parameters.Add(parameter);
        else
            m_Data.Add((MotionGraphDataBase)(object)item);

        return item;
    }

    public override void Validate()
    {
        m_RootNode.m_Container = this;
        m_RootNode.Validate();
    }

    public void AddDataOverrides(IMotionGraphDataOverride source) => m_Data.ForEach(item => item.AddOverride(source));

    public void ApplyDataOverrides(IMotionGraphDataOverride source) => AddDataOverrides(source);

    public void RemoveDataOverrides(IMotionGraphDataOverride source) => m_Data.ForEach(item => item.RemoveOverride(source));

    /// <summary>The container and everything it holds.</summary>
    internal List<MotionGraphElement> Elements() =>
    [
        this,
        .. m_RootNode.Nodes(),
        .. m_RootNode.Connections(),
        .. m_RootNode.Connections().SelectMany(connection => connection.conditionGroups),
        .. m_RootNode.Conditions(),
        .. m_RootNode.Behaviours(),
        .. m_Parameters,
        .. m_Data,
    ];
}
