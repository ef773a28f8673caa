/*
 * Entry and exit each have their own action, and by default only entry sets the trigger. Ignore
 * matches neither test in Apply, so the animator is left alone.
 */
namespace Vantrel.Shooter;

/// <summary>Sets or resets a trigger of the character's animator.</summary>
public sealed class SetAnimatorTriggerBehaviour : SetAnimatorBehaviour
{
    internal Action m_OnEnter = Action.Set;
    internal Action m_OnExit = Action.Ignore;

    public enum Action { Set, Reset, Ignore }

    public override void OnEnter() => Apply(m_OnEnter);

    public override void OnExit() => Apply(m_OnExit);

    private void Apply(Action action)
    {
        if (action == Action.Set)
            Animator?.SetTrigger(ParameterHash);
        else if (action == Action.Reset)
            Animator?.ResetTrigger(ParameterHash);
    }
}
