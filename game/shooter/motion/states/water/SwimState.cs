namespace Vantrel.Shooter;

/// <summary>What all swimming shares: the move input drives a motor, and the water's flow is added to that.</summary>
public abstract class SwimState : MotionGraphState
{
    private const float k_TinyValue = 0.001f;

    private static readonly TolvSerializationKey k_AccelerationKey = new("acceleration");
    private static readonly TolvSerializationKey k_FlowAccelerationKey = new("flowA");
    private static readonly TolvSerializationKey k_FlowVelocityKey = new("flowV");

    internal TransformParameter? m_WaterZoneParameter;
    internal FloatDataReference m_Acceleration = 25f; // without any, the motor follows the input at once
    internal FloatDataReference m_StrafeMultiplier = 0.75f;
    internal FloatDataReference m_ReverseMultiplier = 0.5f;
    internal FloatDataReference m_IdleMultiplier = 0.5f;

    private IWaterZone? m_WaterZone;
    private Vector3 m_MotorAcceleration;
    private Vector3 m_FlowAcceleration;
    private Vector3 m_FlowVelocity;

    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    /// <summary>The last water that the parameter held, unless it was destroyed.</summary>
    protected IWaterZone? Water => m_WaterZone.OrNone();

    protected Vector3 Flow => m_FlowVelocity;

    protected bool IsSteering => controller.inputMoveScale >= 0.02f;

    /// <summary>The share of the top speed that the input asks for, by its strength and its direction.</summary>
    protected float Effort
    {
        get
        {
            var input = controller.inputMoveDirection;
            var scaled = input * new Vector2(m_StrafeMultiplier.value, input.Y < 0f ? m_ReverseMultiplier.value : 1f);
            return (IsSteering ? scaled.Length() : m_IdleMultiplier.value) * controller.inputMoveScale;
        }
    }

    public override void Validate()
    {
        base.Validate();
        m_Acceleration.ClampValue(0f, 100f);
        m_StrafeMultiplier.ClampValue(0f, 2f);
        m_ReverseMultiplier.ClampValue(0f, 2f);
        m_IdleMultiplier.ClampValue(0f, 1f);
    }

    public override void Update()
    {
        base.Update();
        m_WaterZone = WaterZoneHelpers.ZoneIn(m_WaterZoneParameter) ?? m_WaterZone;
    }

    public override void OnExit()
    {
        base.OnExit();
        m_MotorAcceleration = m_FlowAcceleration = m_FlowVelocity = Vector3.Zero;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_AccelerationKey, m_MotorAcceleration);
        writer.WriteValue(k_FlowAccelerationKey, m_FlowAcceleration);
        writer.WriteValue(k_FlowVelocityKey, m_FlowVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_AccelerationKey, ref m_MotorAcceleration);
        reader.Read(k_FlowAccelerationKey, ref m_FlowAcceleration);
        reader.Read(k_FlowVelocityKey, ref m_FlowVelocity);
    }

    /// <summary>Lets a step pass, and gives the top speed and the share of the acceleration that hold in it.</summary>
    protected abstract (float Speed, float Power) Pace();

    /// <summary>One step of the swimmer's own velocity towards a target.</summary>
    protected Vector3 Motor(Vector3 velocity, Vector3 target, float smoothTime, float power) =>
        m_Acceleration.value < k_TinyValue || Vector3.Approximately(velocity, target)
            ? target
            : Vector3.SmoothDamp(
                velocity, target, ref m_MotorAcceleration, smoothTime, m_Acceleration.value * power, Clock.StepTime);

    protected void FollowFlow(float smoothTime)
    {
        if (Water is not { } water)
            return;
        var flow = water.FlowAtPosition(controller.localTransform.Position + characterController.up * characterController.radius);
        m_FlowVelocity =
            Vector3.SmoothDamp(m_FlowVelocity, flow, ref m_FlowAcceleration, smoothTime, m_Acceleration.value, Clock.StepTime);
    }
}
