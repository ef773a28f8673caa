/*
 * Keeps a firearm's trigger and its sprint pose out of each other's way with blockers in both
 * directions. Connect has to come first, since it finds the firearm and subscribes to its activity
 * and its trigger. From then on sprint states add or remove a trigger blocker, while aiming,
 * reloading and firing reach the handler through Block. Advance runs down the timer that prolongs
 * a short press, and Forget clears the remembered state once the handler has dropped its blockers.
 */
using static Vantrel.Shooter.BaseSprintAnimationHandler;

namespace Vantrel.Shooter;

/// <summary>What pressing the trigger does to a sprint.</summary>
public enum SprintFireAction
{
    CannotFire,
    StopSprinting,
    StopAnimation,
}

/// <summary>What aiming or reloading does to a sprint.</summary>
public enum SprintInterruptAction
{
    StopSprinting,
    StopAnimation,
}

/// <summary>
/// How a firearm and a sprint get in each other's way, for both kinds of sprint handler: the sprint pose blocks the trigger,
/// and firing, aiming and reloading end the pose or the sprint.
/// </summary>
internal sealed class FirearmSprintRules : ISprintRules
{
    internal SprintInterruptAction m_ActionOnAim = SprintInterruptAction.StopAnimation;
    internal SprintInterruptAction m_ActionOnReload = SprintInterruptAction.StopAnimation;
    internal SprintFireAction m_ActionOnFire = SprintFireAction.StopAnimation;
    internal float m_MinFireDuration = 0.5f; // seconds for which a press keeps the pose off

    private BaseSprintAnimationHandler m_Handler = null!;
    private ModularFirearm m_Firearm = null!;
    private FirearmActivity m_Activity = null!;
    private ITrigger? m_Trigger;
    private bool m_TriggerPressed;
    private bool m_BlocksForFiring;
    private float m_TriggerTimer;

    public void Connect(BaseSprintAnimationHandler handler)
    {
        (m_Handler, m_Firearm) = (handler, handler.RequireInChildren<ModularFirearm>());
        m_MinFireDuration = Maths.Clamp(m_MinFireDuration, 0f, 5f);
        m_Activity = new(m_Firearm, onReloading: busy => Block(m_ActionOnReload, busy),
            onAiming: busy => Block(m_ActionOnAim, busy));
        // With CannotFire nothing listens to the trigger, so FollowTrigger never sees a press and
        // adds no blocker.
        if (m_ActionOnFire == SprintFireAction.CannotFire)
            return;

        m_Firearm.onTriggerChange += OnTriggerChange;
        // The event tells only of later changes, so the trigger that is already fitted is taken up
        // here.
        OnTriggerChange(m_Firearm, m_Firearm.trigger);
    }

    public void Advance(float dt)
    {
        m_TriggerTimer -= dt;
        FollowTrigger();
    }

    public void OnSprintStateChanged(SprintState state)
    {
        // ExitingSprint matches neither branch, so the trigger stays blocked until the state
        // reaches NotSprinting.
        if (state == SprintState.NotSprinting)
            m_Firearm.RemoveTriggerBlocker(m_Handler);
        else if (state != SprintState.ExitingSprint)
            m_Firearm.AddTriggerBlocker(m_Handler);
    }

    public void Forget()
    {
        m_Activity.Forget();
        (m_TriggerPressed, m_BlocksForFiring, m_TriggerTimer) = (false, false, 0f);
    }

    private void OnTriggerChange(IModularFirearm firearm, ITrigger? trigger)
    {
        m_Trigger?.onStateChanged -= OnTriggerStateChanged;
        m_Trigger = trigger;
        m_Trigger?.onStateChanged += OnTriggerStateChanged;
    }

    private void OnTriggerStateChanged(bool pressed)
    {
        // Only the change from released to pressed starts the timer. With 0.5 seconds, a tap of
        // 0.1 keeps the pose off for about 0.5, and a hold of 2 keeps it off until the release.
        if (pressed && !m_TriggerPressed && m_ActionOnFire == SprintFireAction.StopAnimation)
            m_TriggerTimer = m_MinFireDuration;
        m_TriggerPressed = pressed;
        FollowTrigger();
    }

    private void FollowTrigger()
    {
        var firing = m_TriggerPressed || m_TriggerTimer > 0f;
        // Block is called only when this value changes, so held presses and repeated updates do
        // not pile up blockers.
        if (firing == m_BlocksForFiring)
            return;

        m_BlocksForFiring = firing;
        var stopsSprint = m_ActionOnFire == SprintFireAction.StopSprinting;
        Block(stopsSprint ? SprintInterruptAction.StopSprinting : SprintInterruptAction.StopAnimation, firing);
    }

    /// <summary>
    /// The action is read anew at the start and at the end, so changing a setting in between would
    /// remove the other kind of blocker than was added.
    /// </summary>
    private void Block(SprintInterruptAction action, bool blocks)
    {
        switch (action, blocks)
        {
            case (SprintInterruptAction.StopSprinting, true): m_Handler.AddSprintBlocker(); break;
            case (SprintInterruptAction.StopSprinting, false): m_Handler.RemoveSprintBlocker(); break;
            case (_, true): m_Handler.AddAnimationBlocker(); break;
            case (_, false): m_Handler.RemoveAnimationBlocker(); break;
        }
    }
}
