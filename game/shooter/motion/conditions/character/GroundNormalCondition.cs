namespace Vantrel.Shooter;

/// <summary>Compares the slope at the character's ground contact with an angle. False in the air.</summary>
public class GroundNormalCondition : MotionGraphCondition
{
    internal float m_SlopeAngle = 45f;
    internal ComparisonType m_Comparison = ComparisonType.GreaterThan;

    protected virtual Vector3 Normal => characterController.groundNormal;

    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        characterController.isGrounded && m_Comparison.Holds(Vector3.Angle(Normal, characterController.up), m_SlopeAngle);
}

/// <summary>The same for the surface past an edge, so that the edge of a step does not count as a slope.</summary>
public sealed class GroundSurfaceNormalCondition : GroundNormalCondition
{
    protected override Vector3 Normal => characterController.groundSurfaceNormal;
}
