namespace Vantrel.Shooter;

/// <summary>Brackets in a transition's conditions. A group only counts through a <see cref="ConditionGroupCondition"/>.</summary>
public sealed class MotionGraphConditionGroup : MotionGraphElement
{
    internal int m_ID;
    internal MotionGraphConnection m_Connection = null!;
    internal ConditionRequirements m_TransitionOn;
    internal List<MotionGraphCondition> m_Conditions = [];

    private bool m_Checking;

    public int id => m_ID;
    public string name => Name;
    public MotionGraphConnection connection => m_Connection;
    public List<MotionGraphCondition> conditions => m_Conditions;

    public void ResetGroup() => m_Checking = false;

    /// <summary>A group that comes to ask for itself gets false for an answer.</summary>
    public bool CheckConditions()
    {
        if (m_Checking)
            return false;

        m_Checking = true;
        try
        {
            return m_TransitionOn.AreMet(m_Conditions, m_Connection.source);
        }
        finally
        {
            ResetGroup();
        }
    }
}
