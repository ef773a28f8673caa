namespace Vantrel.Shooter;

/// <summary>A one-way transition between two nodes of a motion graph.</summary>
public sealed class MotionGraphConnection : MotionGraphElement
{
    internal MotionGraphConnectable m_Source = null!;
    internal MotionGraphConnectable m_Destination = null!;
    internal ConditionRequirements m_TransitionOn;
    internal List<MotionGraphCondition> m_Conditions = [];
    internal List<MotionGraphConditionGroup> m_ConditionGroups = [];

    public MotionGraphConnectable source => m_Source;
    public MotionGraphConnectable destination => m_Destination;
    public List<MotionGraphCondition> conditions => m_Conditions;
    public List<MotionGraphConditionGroup> conditionGroups => m_ConditionGroups;

    /// <summary>Transitions lead to a sibling, or from a graph into one of its own children.</summary>
    public bool isValid =>
        m_Source != null && m_Destination != null
            && (m_Destination.parent == m_Source.parent || m_Destination.parent == m_Source);

    /// <summary>For authors: adds a group and returns the condition that stands for it, to be put into a list.</summary>
    public ConditionGroupCondition AddGroup(string name, ConditionRequirements rule, params MotionGraphCondition[] members)
    {
        var id = m_ConditionGroups.Count + 1;
        m_ConditionGroups.Add(
            new() { Name = name, m_ID = id, m_Connection = this, m_TransitionOn = rule, m_Conditions = [.. members] });
        return new() { m_Connection = this, id = id };
    }

    public override void Validate()
    {
        foreach (var condition in AllConditions())
            condition.Validate();
    }

    public void Initialise(IMotionController controller)
    {
        foreach (var condition in AllConditions())
            condition.Initialise(controller);
    }

    public bool CheckConditions() =>
        !(m_Destination.active && m_Destination is MotionGraphState) && m_TransitionOn.AreMet(m_Conditions, m_Source);

    internal IEnumerable<MotionGraphCondition> AllConditions() =>
        m_Conditions.Concat(m_ConditionGroups.SelectMany(group => group.conditions));
}
