/*
 * Speeds the character up towards a velocity that the subclass names, and ends once enough
 * distance is covered. A subclass sets m_DashHeading in its OnEnter, after the base call; Update
 * then asks TargetVelocity for the goal in each step, eases towards it and adds up the distance.
 * With no acceleration the first Update jumps to the goal and completes.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A burst of speed that completes after a distance. Against a wall that takes long, and without a heading for ever.
/// </summary>
public abstract class DistanceDashState : CompletingState
{
    private static readonly TolvSerializationKey k_DashHeadingKey = new("heading");
    private static readonly TolvSerializationKey k_TotalDashDistanceKey = new("distance");

    internal FloatDataReference m_DashSpeed = 50f;
    internal FloatDataReference m_Acceleration = 250f; // 0 dashes in one step
    internal FloatDataReference m_DashDistance = 0f;

    protected Vector3 m_DashHeading;

    private Vector3 m_MotorAcceleration; // carries over into the next dash
    private float m_TotalDashDistance;

    public bool isInstant => m_Acceleration.value == 0f;

    /// <summary>The heading, raised where it points into the ground.</summary>
    protected Vector3 HeadingOverGround => characterController.LiftedOntoGround(m_DashHeading)?.Normalized ?? m_DashHeading;

    public override void OnEnter()
    {
        base.OnEnter();
        m_TotalDashDistance = 0f;
    }

    public override void Update()
    {
        base.Update();
        var target = TargetVelocity();
        if (m_Acceleration.value <= 0f)
        {
            (m_OutVelocity, m_Completed) = (target, true);
            return;
        }

        // What is smoothed is a velocity, so the cap on its rate is an acceleration: from rest,
        // 250 needs about 0.2 s to reach 50.
        m_OutVelocity = Vector3.SmoothDamp(
            characterController.velocity, target, ref m_MotorAcceleration, 0.01f, m_Acceleration.value, Clock.StepTime);
        // This adds up the length of the path, so turns and climbs use up distance too. At a speed
        // of 50 and a step of 0.02 s it grows by 1.
        m_TotalDashDistance += m_OutVelocity.Length() * Clock.StepTime;
        // The test is strict, yet at a distance of 0 the first step with any speed completes the
        // dash.
        m_Completed |= m_TotalDashDistance > m_DashDistance.value;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_AccelerationKey, m_MotorAcceleration);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
        writer.WriteValue(k_DashHeadingKey, m_DashHeading);
        writer.WriteValue(k_TotalDashDistanceKey, m_TotalDashDistance);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_AccelerationKey, ref m_MotorAcceleration);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
        reader.Read(k_DashHeadingKey, ref m_DashHeading);
        reader.Read(k_TotalDashDistanceKey, ref m_TotalDashDistance);
    }

    protected abstract Vector3 TargetVelocity();
}
