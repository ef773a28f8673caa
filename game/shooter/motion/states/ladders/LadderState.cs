namespace Vantrel.Shooter;

/// <summary>Climbing the ladder in a transform parameter. While it is not active, it counts as completed.</summary>
public abstract class LadderState : VelocityState
{
    private const float k_Clearance = 0.05f; // between the capsule and the rungs

    private static readonly TolvSerializationKey k_LookingUpKey = new("lookingUp");
    private static readonly TolvSerializationKey k_WasUpLockedKey = new("wasUpLocked");

    internal TransformParameter? m_TransformParameter;
    internal FloatDataReference m_ClimbSpeed = 2f;
    internal FloatDataReference m_Acceleration = 50f;
    internal float m_CenterZone = 15f; // degrees off the level at which the aim reverses the climb, or gives full speed

    private Vector3 m_MotorAcceleration;
    private float m_Radius;
    private bool m_LookingUp;
    private bool m_WasUpLocked;

    public override bool applyGravity => false;

    public override bool applyGroundingForce => false;

    public override bool ignorePlatformMove => true;

    public override bool completed => Path == null;

    protected Vector3 Aim => controller.aimController?.forward ?? characterController.forward;

    // Looked up anew each time: a load enters the state before it fills the parameter.
    private LadderPath? Path => active && m_TransformParameter?.value?.Get<ILadder>() is { } ladder
        ? new LadderPath(ladder, controller.localTransform.Position, m_Radius)
        : null;

    public override void OnEnter()
    {
        base.OnEnter();
        m_MotorAcceleration = Vector3.Zero;
        m_Radius = characterController.radius + k_Clearance;
        m_WasUpLocked = characterController.characterGravity.lockUpVector;
        if (Path is not { } path)
            return;
        m_LookingUp = Vector3.Dot(Aim, path.DirectionAt(path.Angle)) > 0f;
        characterController.characterGravity.lockUpVector = true;
        Attach(path);
    }

    public override void Update()
    {
        base.Update();
        if (Path is { } path)
            Climb(path);
    }

    public override void OnExit()
    {
        base.OnExit();
        characterController.characterGravity.lockUpVector = m_WasUpLocked;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_LookingUpKey, m_LookingUp);
        writer.WriteValue(k_WasUpLockedKey, m_WasUpLocked);
        writer.WriteValue(k_AccelerationKey, m_MotorAcceleration);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_LookingUpKey, ref m_LookingUp);
        reader.Read(k_WasUpLockedKey, ref m_WasUpLocked);
        reader.Read(k_AccelerationKey, ref m_MotorAcceleration);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
    }

    private protected virtual void Attach(LadderPath path) { }

    private protected abstract void Climb(LadderPath path);

    protected void Detach() => m_TransformParameter?.value = null;

    protected bool IsCharacterGrounded() => characterController.isGrounded
        && Vector3.Angle(characterController.up, characterController.groundNormal) < characterController.slopeLimit;

    /// <summary>1 for an aim up the ladder and -1 for one down it. Within the centre zone it stays what it was.</summary>
    protected float AimSign(float alongLadder)
    {
        if (m_CenterZone <= float.Epsilon || MathF.Abs(alongLadder) > Maths.Sin(m_CenterZone))
            m_LookingUp = alongLadder >= 0f;
        return m_LookingUp ? 1f : -1f;
    }

    /// <summary>From -1 to 1 across the centre zone.</summary>
    protected float AimFactor(float alongLadder) => m_CenterZone <= float.Epsilon
        ? Maths.Sign(alongLadder)
        : Math.Clamp(MathF.Asin(Math.Clamp(alongLadder, -1f, 1f)) * Maths.RadiansToDegrees / m_CenterZone, -1f, 1f);

    /// <summary>The velocity that covers a way in this step, as far as the climb speed allows.</summary>
    protected Vector3 VelocityFor(Vector3 way) => Vector3.ClampLength(way / Clock.StepTime, m_ClimbSpeed.value);

    protected Vector3 Ease(Vector3 velocity, Vector3 target, float factor = 1f) =>
        Vector3.SmoothDamp(velocity, target, ref m_MotorAcceleration, 0.01f, m_Acceleration.value * factor, Clock.StepTime);
}
