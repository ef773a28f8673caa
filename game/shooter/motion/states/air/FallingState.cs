/*
 * Steers the horizontal part of the measured velocity and passes the vertical part through
 * unchanged. Each update splits the two, picks a horizontal target, lets the inherited easing
 * approach it and joins the parts in m_OutVelocity, which moveVector turns into a displacement.
 */
namespace Vantrel.Shooter;

/// <summary>Flying through the air under gravity, with some steering.</summary>
public class FallingState : SteeredState
{
    internal FloatDataReference m_HorizontalAcceleration = 50f;
    internal FloatDataReference m_HorizontalDrag = 0f; // share of the speed lost in a second
    internal bool m_ClampSpeed;

    public override bool applyGroundingForce => false;
    public override bool ignorePlatformMove => true;
    public Vector3 fallVelocity => m_OutVelocity;

    public override void Validate()
    {
        base.Validate();
        m_HorizontalAcceleration.ClampValue(0f, 1000f);
        m_StrafeMultiplier.ClampValue(0f, 1f);
        m_ReverseMultiplier.ClampValue(0f, 1f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        // Smoothing keeps its rate of change here between steps and leaving does not clear it, so
        // an earlier flight would bend this one.
        m_MotorAcceleration = Vector3.Zero;
        m_OutVelocity = characterController.velocity;
    }

    public override void Update()
    {
        base.Update();
        var up = characterController.up;
        var vertical = up * Vector3.Dot(up, characterController.velocity);
        var horizontal = characterController.velocity - vertical;

        var steering = controller.inputMoveScale >= k_TinyValue;
        var factor = steering ? AirDirectionFactor : 1f;
        var target = steering ? Steered(horizontal, factor) : Unsteered(horizontal);
        // Drag of 0.5 in a step of 0.02 seconds scales the target by 0.99; the clamp keeps a large
        // drag from reversing it.
        if (m_HorizontalDrag.value > k_TinyValue)
            target *= Maths.Clamp01(1f - m_HorizontalDrag.value * Clock.StepTime);

        // The last output loses its vertical part first, as it is compared with a purely
        // horizontal velocity.
        var result = EaseOrCoast(horizontal, target, Vector3.ProjectOnPlane(m_OutVelocity, up),
            m_HorizontalAcceleration.value, factor);
        m_OutVelocity = Vector3.ProjectOnPlane(result, up) + vertical;
    }

    private Vector3 Unsteered(Vector3 horizontal) =>
        m_ClampSpeed ? Vector3.ClampLength(horizontal, m_TopSpeed.value) : horizontal;

    /// <summary>Steering adds speed in its direction, but never takes away what the character already has there.</summary>
    private Vector3 Steered(Vector3 horizontal, float factor)
    {
        var top = m_TopSpeed.value;
        var wish = characterController.ToWorld(controller.inputMoveDirection);
        var carried = Vector3.Dot(horizontal, wish);
        // With a top speed of 5, full input and a factor of 0.5, steering asks for 2.5. A
        // character carrying 8 that way keeps 8, or 5 if m_ClampSpeed is set.
        return wish * MathF.Max(top * controller.inputMoveScale * factor, m_ClampSpeed ? MathF.Min(carried, top) : carried);
    }
}
