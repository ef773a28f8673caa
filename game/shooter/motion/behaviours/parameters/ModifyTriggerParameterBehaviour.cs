/*
 * Calls Trigger or ResetValue on the parameter at the moment that the base class's m_When picks;
 * without a parameter nothing happens.
 */
namespace Vantrel.Shooter;

/// <summary>Sets or clears a trigger.</summary>
public sealed class ModifyTriggerParameterBehaviour : EnterExitBehaviour
{
    internal TriggerParameter? m_Parameter;
    internal What m_What;

    public enum What { Set, Reset }

    protected override void Apply()
    {
        if (m_What == What.Set)
            m_Parameter?.Trigger();
        else
            m_Parameter?.ResetValue();
    }
}
