/*
 * Climbs in two stages, told apart by m_TopDistance. In each step Update casts from the feet
 * against the last known normal, and lets go when it meets nothing. While m_TopDistance is 0,
 * Climb follows the wall and refreshes the normal, until a step that finds the feet on top makes
 * the distance positive. From then on PushOverEdge drives the character forward, against the
 * starting wall normal, until the overshoot distance is used up.
 */
namespace Vantrel.Shooter;

/// <summary>Climbs the wall whose normal is in a parameter, and pushes on over its edge.</summary>
public sealed class MantleState : CompletingState
{
    private const float k_WeightlessTime = 0.25f;
    private const float k_OnTopAngle = 5f; // between what the feet stand on and what they find ahead

    private static readonly TolvSerializationKey k_WallNormalKey = new("wallN");
    private static readonly TolvSerializationKey k_ClimbSpeedKey = new("climbV");
    private static readonly TolvSerializationKey k_ClimbAccelerationKey = new("climbA");
    private static readonly TolvSerializationKey k_TopDistanceKey = new("topD");

    internal VectorParameter? m_WallNormal;
    internal FloatDataReference m_ClimbSpeed = 5f;
    internal PhysicsFilter m_WallCollisionMask = PhysicsFilter.Masks.StaticCharacterBlockers;
    internal FloatDataReference m_WallCheckDistance = 0.25f;
    internal float m_StartingSpeedMultiplier = 0.25f;
    internal float m_EndingSpeedMultiplier = 0.5f;
    internal float m_OvershootDistance = 0.5f;

    private Vector3 m_StartingWallNormal;
    private float m_ClimbMotorSpeed;
    private float m_ClimbMotorAcceleration;
    private float m_TopDistance;

    public override bool applyGravity => elapsedTime > k_WeightlessTime;

    public override bool applyGroundingForce => elapsedTime > k_WeightlessTime;

    public override void Validate()
    {
        base.Validate();
        m_OvershootDistance = Math.Clamp(m_OvershootDistance, 0.01f, 2f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        m_ClimbMotorSpeed = m_ClimbSpeed.value * m_StartingSpeedMultiplier;
        (m_StartingWallNormal, m_ClimbMotorAcceleration, m_TopDistance) = (Vector3.Zero, 0f, 0f);
    }

    // The normal is not saved, so a load ends the climb.
    public override void Update()
    {
        base.Update();
        // A unit normal has a squared length of 1 and passes; a zero one means that no wall is
        // known.
        if (m_Completed || m_WallNormal is not { value: var known } || known.LengthSquared() <= 0.5f
            || WallContact.AtFeet(characterController, known, m_WallCheckDistance.value, m_WallCollisionMask) is not { } normal)
            LetGo();
        else if (m_TopDistance > 0f)
            PushOverEdge();
        else
            Climb(m_WallNormal.value = normal);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
        writer.WriteValue(k_CompletedKey, m_Completed);
        writer.WriteValue(k_WallNormalKey, m_StartingWallNormal);
        writer.WriteValue(k_ClimbSpeedKey, m_ClimbMotorSpeed);
        writer.WriteValue(k_ClimbAccelerationKey, m_ClimbMotorAcceleration);
        writer.WriteValue(k_TopDistanceKey, m_TopDistance);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
        reader.Read(k_CompletedKey, ref m_Completed);
        reader.Read(k_WallNormalKey, ref m_StartingWallNormal);
        reader.Read(k_ClimbSpeedKey, ref m_ClimbMotorSpeed);
        reader.Read(k_ClimbAccelerationKey, ref m_ClimbMotorAcceleration);
        reader.Read(k_TopDistanceKey, ref m_TopDistance);
    }

    private void Climb(Vector3 normal)
    {
        // Taken once, while it is still the zero from OnEnter, because the normals found later
        // turn upwards at the edge and could not give the push its direction.
        if (m_StartingWallNormal.LengthSquared() < 0.25f)
            m_StartingWallNormal = characterController.Flatten(normal).Normalized;
        // In the air the angle counts as 90 and gives full speed. On the ground, 45 degrees gives
        // 0.75 of it at the default ending multiplier, so 3.75 of 5.
        var angle = characterController.isGrounded ? Vector3.Angle(normal, characterController.groundSurfaceNormal) : 90f;
        var speed = m_ClimbSpeed.value * Maths.LerpClamped(m_EndingSpeedMultiplier, 1f, angle / 90f);
        m_ClimbMotorSpeed = Maths.SmoothDamp(m_ClimbMotorSpeed, speed, ref m_ClimbMotorAcceleration, 0.25f, 25f, Clock.StepTime);
        m_OutVelocity = characterController.UpAlong(normal) * m_ClimbMotorSpeed - normal * 0.1f;
        if (angle < k_OnTopAngle)
            m_TopDistance += m_ClimbMotorSpeed * Clock.StepTime;
    }

    private void PushOverEdge()
    {
        // The parameter keeps the normal of the last Climb step, which was within 5 degrees of the
        // ground's. The cast in Update therefore now reaches down for the floor.
        var speed = m_ClimbSpeed.value * m_EndingSpeedMultiplier;
        m_OutVelocity =
            Vector3.Lerp(characterController.velocity, -m_StartingWallNormal * speed, 0.25f) + characterController.up * 0.01f;
        // Counts the intended way, not the real one, so a blocked character still finishes. At the
        // defaults, 2.5 m/s in steps of 0.02 s adds 0.05 m a step.
        m_TopDistance += speed * Clock.StepTime;
        if (m_TopDistance > m_OvershootDistance)
            LetGo();
    }
}
