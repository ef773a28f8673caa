/*
 * Follows a single target, chosen at the moment of the press, and builds its lock for as long as
 * the trigger is held. FixedTriggerUpdate goes through its cases in order: a shot that is due,
 * then the pause after it, then BuildLock. Release only marks the shot as due, and only when the
 * lock is complete. The setters of currentTarget and lockStrength send the events for the HUD, so
 * the state should be changed through them.
 */
namespace Vantrel.Shooter;

/// <summary>Builds up a lock on one target. Let go, it fires only if the lock is complete.</summary>
public class TargetLockTrigger() : LockOnTrigger(coneAngle: 10f)
{
    internal float m_LockOnTime = 2f;
    internal float m_Memory = 0.1f; // seconds after a shot in which no lock builds

    private bool m_Pressed;
    private bool m_LockedOn;
    private bool m_Shoot;
    private float m_EndTimer;

    public override bool pressed => m_Pressed;
    public override bool cancelOnReload => currentTarget != null;

    public Collider? currentTarget
    {
        get => field.OrNone();
        private set
        {
            // Setting the same target again sends no events. On a real change the old lock is
            // reported broken before the new one is announced.
            if (field == value)
                return;

            if (field != null)
                SendLockBroken(field);
            field = value;
            if (value != null)
                SendLock(value, partial: true);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float lockStrength
    {
        get;
        set
        {
            if (field == Maths.Clamp01(value))
                return;

            field = Maths.Clamp01(value);
            if (currentTarget != null)
                SendLockStrength(currentTarget, field);
        }
    }

    protected override Collider? NextTarget => m_LockedOn ? currentTarget : null;

    public override void Press()
    {
        base.Press();
        m_Pressed = true;
        StartOver(FindBestTarget());
    }

    public override void Release()
    {
        base.Release();
        // After Cancel the trigger no longer counts as pressed, so letting go fires nothing.
        if (!m_Pressed)
            return;

        m_Pressed = false;
        if (m_LockedOn)
            (m_Shoot, m_EndTimer) = (true, m_Memory);
        else
            StartOver(null);
    }

    /// <summary>
    /// A shot that is due and the pause after it are left alone, which is why OnDisabled clears
    /// them separately.
    /// </summary>
    public override void Cancel() => (m_Pressed, m_LockedOn, currentTarget) = (false, false, null);

    protected override void FixedTriggerUpdate()
    {
        if (m_Shoot)
        {
            // NextTarget needs m_LockedOn and the target, so both are cleared only after the shot.
            Shoot();
            (m_Shoot, m_LockedOn, currentTarget) = (false, false, null);
        }
        else if (m_EndTimer > 0f)
        {
            m_EndTimer -= Clock.StepTime;
        }
        else if (currentTarget is { } target && !m_LockedOn && Eyes is { } eyes)
        {
            BuildLock(target, eyes);
        }
    }

    // A shot that is due stays so, and leaves without a target once the trigger is free.
    protected override void OnSetBlocked(bool to)
    {
        base.OnSetBlocked(to);
        if (to)
            StartOver(null);
    }

    protected override void OnDisabled()
    {
        Cancel();
        (m_Shoot, m_EndTimer) = (false, 0f);
    }

    /// <summary>
    /// The assignments run from left to right, so the return to 0 is reported for the new target.
    /// After a shot the strength is still 1, and the next press resets it here.
    /// </summary>
    private void StartOver(Collider? target) => (m_LockedOn, currentTarget, lockStrength) = (false, target, 0f);

    private void BuildLock(Collider target, Transform eyes)
    {
        if (Vector3.DistanceSquared(target.Bounds.Center, eyes.Position) > m_DetectionRange * m_DetectionRange)
            currentTarget = null;
        if (currentTarget != null && AngleTo(target, eyes) < m_DetectionConeAngle / 2f)
        {
            lockStrength += Maths.Share(Clock.StepTime, m_LockOnTime);
            // The setter clamps, so a sum just above 1 is stored as exactly 1 and the comparison
            // holds. From then on BuildLock is not called, and range and angle are no longer
            // checked.
            m_LockedOn = lockStrength == 1f;
            return;
        }

        lockStrength = 0f;
        // A target outside the cone is kept and its lock starts again from 0. One out of range is
        // already dropped, so the setter stays silent and only this call reports the loss of
        // strength.
        SendLockStrength(currentTarget, 0f);
    }
}
