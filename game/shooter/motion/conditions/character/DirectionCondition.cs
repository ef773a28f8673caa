/*
 * Takes a direction from the character's yaw, aim, velocity or input, measures its angle to the
 * vector parameter and tests that against m_Angle. A missing aim controller, a vector or velocity
 * near zero, or too weak an input makes the condition false whichever way m_LessThan is set. The
 * Horizontal modes drop Y first, so height differences do not count.
 */
namespace Vantrel.Shooter;

/// <summary>Compares the angle between a vector parameter and where the character faces, aims, moves or steers.</summary>
public sealed class DirectionCondition : MotionGraphCondition
{
    private const float k_MinSpeedSquared = 0.0001f;
    /// <summary>
    /// Compared with LengthSquared, so 0.0001 stands for a length of 0.01.
    /// </summary>
    private const float k_MinVectorLength = 0.0001f; // squared too
    private const float k_MinInputScale = 0.025f;

    internal VectorParameter? m_VectorParameter;
    internal float m_Angle = 45f;
    internal bool m_LessThan = true;
    internal ComparisonType m_Comparison = ComparisonType.YawVsHorizontal;

    public enum ComparisonType
    {
        YawVsVector,
        YawVsHorizontal,
        AimVsVector,
        VelocityVsVector,
        VelocityVsHorizontal,
        InputVsHorizontal,
    }

    /// <summary>
    /// Angles between two vectors run from 0 to 180 degrees; a limit outside that range would make
    /// the test constant.
    /// </summary>
    public override void Validate() => m_Angle = Math.Clamp(m_Angle, 0f, 180f);

    public override bool CheckCondition(MotionGraphConnectable connectable)
    {
        if (m_VectorParameter?.value is not { } vector || vector.LengthSquared() <= k_MinVectorLength)
            return false;

        var horizontal = vector with { Y = 0f };
        var velocity = characterController.velocity;
        return m_Comparison switch
        {
            ComparisonType.YawVsVector => Passes(characterController.forward, vector),
            ComparisonType.YawVsHorizontal => Passes(characterController.forward, horizontal),
            ComparisonType.AimVsVector => controller.aimController is { } aim && Passes(aim.forward, vector),
            ComparisonType.VelocityVsVector => PassesMoving(velocity, vector),
            ComparisonType.VelocityVsHorizontal => PassesMoving(velocity with { Y = 0f }, horizontal),
            _ => controller.inputMoveScale >= k_MinInputScale
                && Passes(characterController.ToWorld(controller.inputMoveDirection), horizontal),
        };
    }

    private bool PassesMoving(Vector3 velocity, Vector3 vector) =>
        velocity.LengthSquared() >= k_MinSpeedSquared && Passes(velocity, vector);

    private bool Passes(Vector3 direction, Vector3 vector)
    {
        var angle = Vector3.Angle(direction, vector);
        // Both comparisons are strict: with m_Angle at 45, an angle of exactly 45 fails either
        // way.
        return m_LessThan ? angle < m_Angle : angle > m_Angle;
    }
}
