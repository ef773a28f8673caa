namespace Vantrel.Shooter;

/// <summary>Jolts the character's head, if a switch and a trigger allow it. Either may be left out.</summary>
public abstract class HeadSpringBehaviour<TEffect> : EnterExitBehaviour where TEffect : Component
{
    internal SwitchParameter? m_SwitchCondition;
    internal TriggerParameter? m_TriggerCondition;

    /// <summary>
    /// The head's effect, if it has one and it is to be fired. The trigger is used up even while the switch is off.
    /// </summary>
    protected TEffect? EffectToFire()
    {
        var effect = controller.Get<ICharacter>()?.headTransformHandler?.Get<TEffect>();
        return effect != null && (m_TriggerCondition?.CheckTrigger() ?? true) && (m_SwitchCondition?.on ?? true) ? effect : null;
    }
}
