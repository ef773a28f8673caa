/*
 * Turns the move input into a velocity over the ground and eases the character towards it. Update
 * works out how far the direction of the input slows the character, asks GetTargetVelocity for the
 * goal and hands both to Ease. GetTargetVelocity is virtual, so a subclass can scale the goal and
 * keep the rest. The slope curve acts only on the ground, and only if one is set.
 */
namespace Vantrel.Shooter;

/// <summary>Walking, running or creeping over the ground.</summary>
public class MovementState : SteeredState
{
    private const float k_MinSlopeEffectAngle = 3f;

    internal SlopeSpeedCurve? m_SlopeSpeedCurve;
    internal FloatDataReference m_Acceleration = 50f;
    internal FloatDataReference m_Deceleration = 50f;
    internal GravityMode m_GravityMode;

    public enum GravityMode { AlwaysApply, WhenNotGrounded, NeverApply }

    public override bool applyGravity =>
        m_GravityMode == GravityMode.AlwaysApply
            || (m_GravityMode == GravityMode.WhenNotGrounded && !characterController.isGrounded);

    public override void Validate()
    {
        base.Validate();
        m_Acceleration.ClampValue(0f, 1000f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        m_MotorAcceleration = Vector3.Zero;
    }

    public override void Update()
    {
        base.Update();
        var input = controller.inputMoveDirection;
        // The multipliers squeeze the input, and the length that is left is the factor: a pure
        // step back at a reverse multiplier of 0.5 gives 0.5.
        var scaled = input * new Vector2(m_StrafeMultiplier.value, input.Y < 0f ? m_ReverseMultiplier.value : 1f);
        var directionMultiplier = controller.inputMoveScale > 0.005f ? scaled.Length() : 1f;

        var velocity = characterController.velocity;
        var target = GetTargetVelocity(directionMultiplier);
        var acceleration = target.LengthSquared() < velocity.LengthSquared() ? m_Deceleration : m_Acceleration;
        m_OutVelocity = Ease(velocity, target, acceleration.value, directionMultiplier);
    }

    protected virtual Vector3 GetTargetVelocity(float directionMultiplier)
    {
        if (controller.inputMoveScale < 0.01f)
            return Vector3.Zero;

        var wish = controller.inputMoveDirection * (m_TopSpeed.value * controller.inputMoveScale * directionMultiplier);
        if (m_SlopeSpeedCurve == null || !characterController.isGrounded)
            return characterController.ToWorld(wish);

        var target = AlongGround(characterController.right) * wish.X + AlongGround(characterController.forward) * wish.Y;
        return target * SlopeFactor(m_SlopeSpeedCurve, target.Normalized);
    }

    /// <summary>
    /// Moves the axis along up until it lies in the ground, which keeps its direction as seen from
    /// above, then restores length 1 so that the tilt alone does not change the speed.
    /// </summary>
    private Vector3 AlongGround(Vector3 axis)
    {
        var up = characterController.up;
        return (axis + up * MotionMaths.DistanceToPlane(axis, up, characterController.groundSurfaceNormal)).Normalized;
    }

    /// <summary>The curve has its full effect straight up or down a slope and none across it.</summary>
    private float SlopeFactor(SlopeSpeedCurve speeds, Vector3 direction)
    {
        var normal = characterController.groundSurfaceNormal;
        var angle = Vector3.Angle(characterController.up, normal);
        if (angle <= k_MinSlopeEffectAngle)
            return 1f;

        // The cosine between the motion and the steepest way up. At the slope limit, with a curve
        // value of 0 there, straight up gives a factor of 0, and 60 degrees off that line (cosine
        // 0.5) gives 0.5.
        var uphill = Vector3.Dot(Vector3.ProjectOnPlane(characterController.up, normal).Normalized, direction);
        var slope = Math.Clamp((uphill >= 0f ? angle : -angle) / characterController.slopeLimit, -1f, 1f);
        return float.Lerp(1f, speeds.curve.Evaluate(slope), MathF.Min(MathF.Abs(uphill), 1f));
    }
}
