/*
 * Steers a velocity of the swimmer's own towards a target made of the tilted move input and the
 * rise, and keeps the water's flow apart from it. Update takes the speed and power from the
 * derived class's Pace, runs the motor, then lets the flow follow; moveVector joins the two
 * velocities.
 */
namespace Vantrel.Shooter;

/// <summary>Swimming under water: forward is where the character looks, and two switches rise and sink.</summary>
/// <param name="motorSmoothTime">Seconds.</param>
/// <param name="flowSmoothTime">Seconds.</param>
public abstract class SwimUnderwaterState(float motorSmoothTime, float flowSmoothTime) : SwimState
{
    private static readonly TolvSerializationKey k_VelocityKey = new("velocity");

    internal SwitchParameter? m_CrouchHold;
    internal SwitchParameter? m_JumpHold;
    internal FloatDataReference m_UpDownSpeed = 1f;

    private Vector3 m_OutVelocity;

    public override Vector3 moveVector => (m_OutVelocity + Flow) * Clock.StepTime;

    /// <summary>1 up, -1 down.</summary>
    protected int Rise => (m_JumpHold is { on: true } ? 1 : 0) - (m_CrouchHold is { on: true } ? 1 : 0);

    public override void Validate()
    {
        base.Validate();
        m_UpDownSpeed.ClampValue(0.1f, 25f);
    }

    public override void Update()
    {
        base.Update();
        var (speed, power) = Pace();
        // Without an aim controller the pitch is 0 and the swimmer moves level.
        var tilt = Quaternion.AroundAxis(characterController.right, -(controller.aimController?.pitch ?? 0f));
        // Rising follows the capsule's own up axis and is not tilted by the view.
        var target = IsSteering || Rise != 0
            ? tilt * characterController.ToWorld(controller.inputMoveDirection) * (Effort * speed)
                + characterController.up * (Rise * m_UpDownSpeed.value)
            : Vector3.Zero;
        // The controller's velocity includes the flow, which moveVector adds again, so the motor
        // must work without it.
        m_OutVelocity = Motor(characterController.velocity - Flow, target, motorSmoothTime, power);
        FollowFlow(flowSmoothTime);
    }

    public override void OnExit()
    {
        base.OnExit();
        m_OutVelocity = Vector3.Zero;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
    }
}
