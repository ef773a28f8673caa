/*
 * Sends one push to the character controller on entry, on exit or in an update that finds the
 * trigger set, and turns ground snapping off with it.
 */
namespace Vantrel.Shooter;

/// <summary>Gives the character a push that may lift it off the ground.</summary>
public sealed class AddForceBehaviour : MotionGraphBehaviour
{
    internal TriggerParameter? m_Trigger;
    internal VectorParameter? m_ForceParameter;
    internal When m_When;
    internal Vector3 m_Force; // used without the parameter
    internal ForceKind m_ForceMode = ForceKind.Impulse;

    public enum When { OnEnter, OnExit, WhenTriggered }

    public override void OnEnter()
    {
        if (m_When == When.OnEnter)
            ApplyForce();
    }

    public override void Update()
    {
        // The trigger is checked in this mode alone, so the other modes leave it untouched.
        if (m_When == When.WhenTriggered && m_Trigger != null && m_Trigger.CheckTrigger())
            ApplyForce();
    }

    public override void OnExit()
    {
        if (m_When == When.OnExit)
            ApplyForce();
    }

    /// <summary>
    /// A linked parameter wins even when its value is zero; m_Force counts only when none is
    /// linked.
    /// </summary>
    private void ApplyForce() =>
        characterController.AddForce(m_ForceParameter?.value ?? m_Force, m_ForceMode, disableGroundSnapping: true);
}
