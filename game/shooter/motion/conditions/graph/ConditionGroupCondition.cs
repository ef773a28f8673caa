/*
 * Looks its group up by ID in Initialise and hands each check to it; without a connection or a
 * matching group it is false.
 */
namespace Vantrel.Shooter;

/// <summary>Stands for one of a transition's condition groups.</summary>
public sealed class ConditionGroupCondition : MotionGraphCondition
{
    internal MotionGraphConnection? m_Connection;
    internal int m_ID;

    private MotionGraphConditionGroup? m_Group;

    /// <summary>
    /// Setting it leaves m_Group alone until Initialise runs again.
    /// </summary>
    public int id { get => m_ID; set => m_ID = value; }

    public override void Initialise(IMotionController c)
    {
        base.Initialise(c);
        m_Group = m_Connection?.conditionGroups.Find(group => group.id == m_ID);
    }

    public override bool CheckCondition(MotionGraphConnectable connectable) => m_Group?.CheckConditions() ?? false;
}
