namespace Vantrel.Shooter;

/// <summary>A state in which the move input sets a target velocity and the character's velocity eases towards it.</summary>
public abstract class SteeredState : VelocityState
{
    private const float k_MaxDrift = 0.01f; // metres a second

    internal FloatDataReference m_TopSpeed = 5f;
    internal FloatDataReference m_StrafeMultiplier = 0.75f;
    internal FloatDataReference m_ReverseMultiplier = 0.5f;
    internal float m_Damping = 0.25f; // 0 to 1: a smoothing time of 0.05 to 0.25 seconds

    protected Vector3 m_MotorAcceleration;

    /// <summary>The share of the top speed that is left in the direction of the input, in the air.</summary>
    protected float AirDirectionFactor =>
        MotionMaths.DirectionFactor(controller.inputMoveDirection, m_StrafeMultiplier.value, m_ReverseMultiplier.value);

    public override void Validate()
    {
        base.Validate();
        m_TopSpeed.ClampValue(0.1f, 50f);
        m_StrafeMultiplier.ClampValue(0f, 2f);
        m_ReverseMultiplier.ClampValue(0f, 2f);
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

    /// <summary>
    /// One step towards the target. The acceleration is the smoothing's top speed; without any the target is taken.
    /// </summary>
    protected Vector3 Ease(Vector3 velocity, Vector3 target, float acceleration, float directionFactor)
    {
        if (acceleration < k_TinyValue)
            return target;

        return Vector3.SmoothDamp(velocity, target, ref m_MotorAcceleration, MotionMaths.SmoothTime(m_Damping),
            acceleration * directionFactor, Clock.StepTime);
    }

    /// <summary>
    /// As <see cref="Ease"/>, but on target the last output is kept, so that rounding in the measured velocity does not add up.
    /// It is given up once the two disagree, as they do after hitting a wall.
    /// </summary>
    protected Vector3 EaseOrCoast(Vector3 velocity, Vector3 target, Vector3 lastOutput, float acceleration, float directionFactor)
    {
        if (acceleration < k_TinyValue || !Vector3.Approximately(velocity, target))
            return Ease(velocity, target, acceleration, directionFactor);

        return Vector3.Distance(lastOutput, velocity) <= k_MaxDrift ? lastOutput : velocity;
    }
}
