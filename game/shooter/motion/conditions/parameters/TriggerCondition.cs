namespace Vantrel.Shooter;

/// <summary>Holds while a trigger is set. Asking marks the trigger to be cleared when the step ends.</summary>
public sealed class TriggerCondition : MotionGraphCondition
{
    internal TriggerParameter? m_Property;

    public override bool CheckCondition(MotionGraphConnectable connectable) => m_Property?.CheckTrigger() ?? false;
}
