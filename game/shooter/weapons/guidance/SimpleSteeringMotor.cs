/*
 * Turns the missile's present heading into a velocity of constant speed, bent towards the target
 * by a limited angle in each step. The heading is not stored here: it is read from the transform,
 * which the projectile turns along the velocity it was last given. Speed and flight time are set
 * at launch and saved.
 */
namespace Vantrel.Shooter;

/// <summary>Keeps a missile's speed and turns it towards its target, the more sharply the longer it flies.</summary>
public class SimpleSteeringMotor : Component, IGuidedProjectileMotor, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_SpeedKey = new("speed");
    private static readonly TolvSerializationKey k_ElapsedKey = new("elapsed");

    internal float m_BaseTurnRate = 30f; // degrees a second
    internal float m_TurnGrowRate = 50f; // and so many more for each second

    private float m_Speed;
    private float m_ElapsedTime;

    public void SetStartingVelocity(Vector3 velocity) => (m_Speed, m_ElapsedTime) = (velocity.Length(), 0f);

    public Vector3 GetVelocity(Vector3 currentPosition)
    {
        m_ElapsedTime += Clock.StepTime;
        return Transform.Forward * m_Speed;
    }

    public Vector3 GetVelocity(Vector3 currentPosition, Vector3 targetPosition)
    {
        // This call also adds the step to m_ElapsedTime, so the turn rate below already counts it.
        var straight = GetVelocity(currentPosition);
        var turnRate = m_BaseTurnRate + m_ElapsedTime * m_TurnGrowRate;
        // After 2 seconds the rate is 30 + 2 * 50 = 130 degrees a second, which at a step of 0.02
        // seconds allows 2.6 degrees.
        return Vector3.RotateTowards(straight, targetPosition - currentPosition, turnRate * Clock.StepTime);
    }

    /// <summary>
    /// Nothing to adjust, since the heading comes from the transform.
    /// </summary>
    public void OnTeleport(Vector3 position, Quaternion rotation, bool relativeRotation) { }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_SpeedKey, m_Speed);
        writer.WriteValue(k_ElapsedKey, m_ElapsedTime);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // A negative speed would send the missile backwards.
        m_Speed = MathF.Max(0f, reader.ValueOr(k_SpeedKey, m_Speed));
        m_ElapsedTime = MathF.Max(0f, reader.ValueOr(k_ElapsedKey, m_ElapsedTime));
    }

    protected override void Validate() => m_BaseTurnRate = Maths.Clamp(m_BaseTurnRate, 1f, 1080f);
}
