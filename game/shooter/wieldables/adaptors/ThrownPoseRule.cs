/*
 * Turns throw events into a countdown: Listen hooks them, OnThrow starts the timer, and the
 * inherited Advance runs it down until Follow lifts the blocker.
 */
namespace Vantrel.Shooter;

/// <summary>A thrown weapon is in use for the duration of each throw.</summary>
internal sealed class ThrownPoseRule : PoseRule
{
    private float m_Timer;

    protected override bool IsInUse => m_Timer > 0f;

    protected override void Listen(SceneObject wieldable)
    {
        if (wieldable.Get<IThrownWeapon>() is not { } weapon)
            return;

        weapon.onThrowLight += () => OnThrow(weapon.durationLight);
        weapon.onThrowHeavy += () => OnThrow(weapon.durationHeavy);
    }

    protected override void CountDown(float dt) => m_Timer -= dt;

    protected override void Clear() => m_Timer = 0f;

    private void OnThrow(float duration)
    {
        // A shorter throw never cuts the countdown: with 2 seconds left, a duration of 1 leaves 2.
        m_Timer = MathF.Max(m_Timer, duration);
        Follow();
    }
}
