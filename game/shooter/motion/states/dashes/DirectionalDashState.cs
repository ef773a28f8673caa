/*
 * Samples the move input once, on entry, for both heading and speed; from then on the input no
 * longer counts, and each step only lifts the fixed heading over the ground below the character.
 */
namespace Vantrel.Shooter;

/// <summary>A dash the way of the move input, or straight ahead without any.</summary>
public sealed class DirectionalDashState : DistanceDashState
{
    private const float k_MinInput = 0.05f;

    internal FloatDataReference m_StrafeMultiplier = 0.75f;
    internal FloatDataReference m_ReverseMultiplier = 0.5f;

    private float m_TargetSpeed;

    public override void OnEnter()
    {
        base.OnEnter();
        var input = controller.inputMoveScale > k_MinInput ? controller.inputMoveDirection : Vector2.UnitY;
        m_DashHeading = characterController.ToWorld(input);
        m_TargetSpeed =
            m_DashSpeed.value * MotionMaths.DirectionFactor(input, m_StrafeMultiplier.value, m_ReverseMultiplier.value);
    }

    protected override Vector3 TargetVelocity() => HeadingOverGround * m_TargetSpeed;
}
