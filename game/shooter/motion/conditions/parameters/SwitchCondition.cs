namespace Vantrel.Shooter;

/// <summary>Holds while a switch is on, or while it is off.</summary>
public sealed class SwitchCondition : MotionGraphCondition
{
    internal SwitchParameter? m_Property;
    internal bool m_CompareValue = true;

    public override bool CheckCondition(MotionGraphConnectable connectable) => m_Property?.on == m_CompareValue;
}
