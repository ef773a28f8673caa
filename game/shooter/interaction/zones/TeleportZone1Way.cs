/*
 * Keeps at most one teleport pending. Entering starts it as a routine, leaving stops it while it
 * still waits, and the routine clears m_DelayedTeleport just before it moves the traveller.
 */
namespace Vantrel.Shooter;

/// <summary>A zone that sends whoever stays in it for its delay to a target, facing the way the target does.</summary>
public class TeleportZone1Way : CharacterTriggerZone
{
    internal Transform? m_TargetTransform;
    internal float m_TeleportDelay; // seconds
    internal readonly WiredEvent m_OnEntered = new();
    internal readonly WiredEvent m_OnCancelled = new();
    internal readonly WiredEvent m_OnTeleported = new();

    private Routine? m_DelayedTeleport;

    /// <summary>
    /// Keeps the delay between 0 and 10 seconds: 12 becomes 10, and -1 becomes 0.
    /// </summary>
    protected override void Validate() => m_TeleportDelay = Maths.Clamp(m_TeleportDelay, 0f, 10f);

    protected override void OnCharacterEntered(ICharacter c)
    {
        base.OnCharacterEntered(c);
        if (!m_TargetTransform.Exists() || c.Get<ITolvCharacterController>() is not { } traveller)
            return;

        m_OnEntered.Raise();
        // A second tagged collider of the same character starts the delay afresh.
        m_DelayedTeleport?.Stop();
        m_DelayedTeleport = StartRoutine(Teleport(traveller, m_TargetTransform));
    }

    protected override void OnCharacterExited(ICharacter c)
    {
        base.OnCharacterExited(c);
        if (m_DelayedTeleport is not { IsDone: false })
            return;
        m_DelayedTeleport.Stop();
        m_OnCancelled.Raise();
    }

    private IEnumerator<Wait> Teleport(ITolvCharacterController traveller, Transform target)
    {
        if (m_TeleportDelay > 0f)
            yield return Wait.Seconds(m_TeleportDelay);
        // Cleared before the move, so that the exit which the move itself causes is not reported
        // as a cancellation.
        m_DelayedTeleport = null;
        // The traveller may have been destroyed during the delay.
        if (!traveller.Exists())
            yield break;
        traveller.Teleport(target.Position, target.Rotation, relativeRotation: false);
        m_OnTeleported.Raise();
    }
}
