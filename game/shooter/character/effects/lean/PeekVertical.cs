/*
 * Moves the head up or down by up to m_PeekDistance. SetPeek, ResetPeek, the switch and the speed
 * limit change only targetPeek. Advance, which the handler runs through UpdateTransform, eases
 * currentPeek after it and turns the result into position.
 */
namespace Vantrel.Shooter;

/// <summary>Raises or lowers the head a little, to look over or under cover.</summary>
public class PeekVertical : PostureEffect
{
    internal float m_PeekDistance = 0.15f;
    internal float m_PeekSpeed = 0.4f; // 0 to 1
    internal float m_MaxMoveSpeed = 5.5f; // 0: at any speed
    internal string m_MotionGraphKey = "CanPeek";

    private SwitchParameter? m_CanPeekSwitch;
    private float m_PeekVelocity;

    /// <summary>From -1 (down) to 1 (up).</summary>
    public float currentPeek { get; private set; }

    public float targetPeek { get; private set; }

    /// <summary>
    /// Only a switch that is off makes this do nothing; with no switch found, peeking is allowed.
    /// </summary>
    public void SetPeek(float amount)
    {
        if (m_CanPeekSwitch is not { on: false })
            targetPeek = Maths.Clamp(amount, -1f, 1f);
    }

    public void ResetPeek() => targetPeek = 0f;

    protected override void Validate() => m_MaxMoveSpeed = Maths.Clamp(m_MaxMoveSpeed, 0f, 50f);

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_CanPeekSwitch = FindSwitch(m_MotionGraphKey);
        // Switching off drops the target to 0, and switching on again does not bring the old one
        // back.
        m_CanPeekSwitch?.onValueChanged += allowed => targetPeek = allowed ? targetPeek : 0f;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetPeek();
    }

    protected override void Advance(float dt)
    {
        if (m_MaxMoveSpeed > 0.0001f && Speed > m_MaxMoveSpeed)
            ResetPeek();
        // At the target, the position from the last step stays in force.
        if (Maths.Approximately(currentPeek, targetPeek))
            return;
        currentPeek = Approach(currentPeek, targetPeek, ref m_PeekVelocity, m_PeekSpeed, dt);
        position = Vector3.Up * currentPeek * m_PeekDistance;
    }
}
