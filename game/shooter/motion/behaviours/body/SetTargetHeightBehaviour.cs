/*
 * Hands a height share, a duration and a resize point to the motion controller on entry, exit or
 * both. By default only entry does so, and leaving the owner then does not bring the old height
 * back.
 */
namespace Vantrel.Shooter;

/// <summary>Makes the character crouch or stand up. The values are shares of its standing height.</summary>
public sealed class SetTargetHeightBehaviour : MotionGraphBehaviour
{
    internal When m_When = When.EnterOnly;
    internal float m_OnEnterValue = 1f;
    internal float m_OnExitValue = 1f;
    internal float m_ResizeDuration = 0.25f;
    internal CharacterResizePoint m_FromPoint;

    public enum When { EnterAndExit, EnterOnly, ExitOnly }

    public override void Validate()
    {
        // For a character 1.8 tall, the limits mean 0.45 to 3.6.
        m_OnEnterValue = Math.Clamp(m_OnEnterValue, 0.25f, 2f);
        m_OnExitValue = Math.Clamp(m_OnExitValue, 0.25f, 2f);
        m_ResizeDuration = Math.Clamp(m_ResizeDuration, 0f, 10f);
    }

    public override void OnEnter()
    {
        if (m_When != When.ExitOnly)
            controller.SetHeightMultiplier(m_OnEnterValue, m_ResizeDuration, m_FromPoint);
    }

    public override void OnExit()
    {
        if (m_When != When.EnterOnly)
            controller.SetHeightMultiplier(m_OnExitValue, m_ResizeDuration, m_FromPoint);
    }
}
