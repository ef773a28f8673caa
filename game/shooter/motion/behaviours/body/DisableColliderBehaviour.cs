/*
 * Writes the controller's collisionsEnabled on entry and exit, off and then on by default. Exit
 * writes a fixed setting, not the value found on entry.
 */
namespace Vantrel.Shooter;

/// <summary>Lets the character pass through things.</summary>
public sealed class DisableColliderBehaviour : MotionGraphBehaviour
{
    internal What m_OnEnter = What.Disable;
    internal What m_OnExit = What.Enable;

    public enum What { Enable, Disable, Nothing }

    public override void OnEnter() => Apply(m_OnEnter);

    public override void OnExit() => Apply(m_OnExit);

    private void Apply(What what)
    {
        if (what != What.Nothing)
            characterController.collisionsEnabled = what == What.Enable;
    }
}
