namespace Vantrel.Shooter;

/// <summary>Compares one measure of the character's velocity with a constant.</summary>
public class VelocityCondition : MotionGraphCondition
{
    internal VelocityType m_VelocityType;
    internal ComparisonType m_ComparisonType = ComparisonType.GreaterThan;
    internal float m_CompareValue;

    /// <summary>Speeds are lengths; velocities are signed, along the character's up or forward.</summary>
    public enum VelocityType
    {
        CharacterSpeed,
        HorizontalSpeed, // in world axes, whatever the character's up
        VerticalVelocity,
        GroundSpeed,
        GroundSurfaceSpeed,
        YawVelocity,
        YawGroundVelocity,
        YawGroundSurfaceVelocity,
    }

    protected virtual Vector3 Velocity => characterController.velocity;

    private Vector3 OnGround => Vector3.ProjectOnPlane(Velocity, characterController.groundNormal);
    private Vector3 OnSurface => Vector3.ProjectOnPlane(Velocity, characterController.groundSurfaceNormal);

    public override bool CheckCondition(MotionGraphConnectable connectable) => m_VelocityType switch
    {
        VelocityType.CharacterSpeed => Speed(Velocity),
        VelocityType.HorizontalSpeed => Speed(Velocity with { Y = 0f }),
        VelocityType.VerticalVelocity => Along(characterController.up, Velocity),
        VelocityType.GroundSpeed => Speed(OnGround),
        VelocityType.GroundSurfaceSpeed => Speed(OnSurface),
        VelocityType.YawVelocity => Along(characterController.forward, Velocity),
        VelocityType.YawGroundVelocity => Along(characterController.forward, OnGround),
        _ => Along(characterController.forward, OnSurface),
    };

    private bool Speed(Vector3 velocity) => m_ComparisonType.HoldsForLength(velocity, m_CompareValue);

    private bool Along(Vector3 axis, Vector3 velocity) => m_ComparisonType.Holds(Vector3.Dot(velocity, axis), m_CompareValue);
}

/// <summary>The same for the velocity that the current state asked for, before gravity and collisions.</summary>
public sealed class TargetVelocityCondition : VelocityCondition
{
    protected override Vector3 Velocity => characterController.targetVelocity;
}
