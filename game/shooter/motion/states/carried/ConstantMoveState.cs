/*
 * Smooths the measured velocity towards a target made from the direction parameter and the speed,
 * afresh in each update, so changes to either take effect during the move. The smoothing's memory
 * is cleared on entry and saved along with the velocity.
 */
namespace Vantrel.Shooter;

/// <summary>Eases the character to a steady speed along the direction in a parameter.</summary>
public sealed class ConstantMoveState : VelocityState
{
    internal VectorParameter? m_MoveDirection;
    internal FloatDataReference m_MoveSpeed = 1f;
    internal FloatDataReference m_Acceleration = 50f; // 0 never changes the velocity
    internal float m_Damping = 0.25f;

    private Vector3 m_MotorAcceleration;

    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    public override void OnEnter()
    {
        base.OnEnter();
        m_MotorAcceleration = Vector3.Zero;
    }

    public override void Update()
    {
        base.Update();
        // Without a parameter the character keeps its velocity. Only the direction counts, not its
        // length: (0, 0, 4) at speed 3 gives the target (0, 0, 3). The acceleration serves as the
        // smoothing's top speed.
        m_OutVelocity = m_MoveDirection == null
            ? characterController.velocity
            : Vector3.SmoothDamp(characterController.velocity, m_MoveDirection.value.Normalized * m_MoveSpeed.value,
                ref m_MotorAcceleration, MotionMaths.SmoothTime(m_Damping), m_Acceleration.value, Clock.StepTime);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_AccelerationKey, m_MotorAcceleration);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_AccelerationKey, ref m_MotorAcceleration);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
    }
}
