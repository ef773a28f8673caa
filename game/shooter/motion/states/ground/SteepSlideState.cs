/*
 * Drives the slide as two separate speeds, one down the slope and one across it, which Update
 * joins into the output velocity. SpeedDown works from steepness and gravity, SpeedAcross from the
 * input; both start from the controller's current velocity and share the smoothing helper Ease.
 * The rates that Ease carries from step to step are part of the state and are saved with it.
 * OnEnter takes the slope friction away and OnExit gives it back, so the two must come in pairs.
 */
namespace Vantrel.Shooter;

/// <summary>Slides down ground that is too steep to walk on. The input steers across the slope.</summary>
public sealed class SteepSlideState : VelocityState
{
    private static readonly TolvSerializationKey k_FrictionKey = new("friction");
    private static readonly TolvSerializationKey k_SlideKey = new("slide");

    internal FloatDataReference m_SlideAngle = 60f; // the minimums hold up to this slope, the maximums at 90 degrees
    internal FloatDataReference m_SpeedMinimum = 25f;
    internal FloatDataReference m_SpeedMaximum = 40f;
    internal FloatDataReference m_AccelerationMinimum = 0.25f; // shares of gravity
    internal FloatDataReference m_AccelerationMaximum = 0.75f;
    internal FloatDataReference m_HorizontalSpeedLimit = 5f; // 0 allows no motion across the slope
    internal FloatDataReference m_HorizontalAcceleration = 10f;

    /// <summary>
    /// Positive is downhill, as Update subtracts the uphill direction times this speed.
    /// </summary>
    private float m_VerticalSlideSpeed;
    private float m_VerticalSlideAcceleration;
    private float m_HorizontalSlideSpeed;
    private float m_HorizontalSlideAcceleration;
    private float m_SlopeFriction; // before the entry

    public override bool applyGravity => false;

    /// <summary>
    /// Packs the four running values into one, so that they are reset, written and read together.
    /// Both accessors and the saved data rely on the same order; changing it in one place mixes up
    /// speeds and rates.
    /// </summary>
    private Vector4 Slide
    {
        get => new(m_VerticalSlideSpeed, m_VerticalSlideAcceleration, m_HorizontalSlideSpeed, m_HorizontalSlideAcceleration);
        set => (m_VerticalSlideSpeed, m_VerticalSlideAcceleration, m_HorizontalSlideSpeed, m_HorizontalSlideAcceleration) =
            (value.X, value.Y, value.Z, value.W);
    }

    public override void Validate()
    {
        base.Validate();
        m_SlideAngle.ClampValue(30f, 80f);
        m_SpeedMinimum.ClampValue(1f, 50f);
        m_SpeedMaximum.ClampValue(1f, 50f);
        m_AccelerationMinimum.ClampValue(0f, 1f);
        m_AccelerationMaximum.ClampValue(0f, 1f);
        m_HorizontalSpeedLimit.ClampValue(0f, 20f);
        m_HorizontalAcceleration.ClampValue(0f, 1000f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Slide = Vector4.Zero;
        (m_SlopeFriction, characterController.slopeFriction) = (characterController.slopeFriction, 0f);
    }

    public override void Update()
    {
        base.Update();
        var uphill = characterController.UpAlong(characterController.groundSurfaceNormal);
        // Level and at right angles to the steepest line, so motion along it neither gains nor
        // loses height.
        var across = Vector3.Cross(characterController.up, uphill).Normalized;
        m_VerticalSlideSpeed = SpeedDown(uphill);
        m_HorizontalSlideSpeed = m_HorizontalSpeedLimit.value > 0f ? SpeedAcross(across) : 0f;
        m_OutVelocity = across * m_HorizontalSlideSpeed - uphill * m_VerticalSlideSpeed;
    }

    public override void OnExit()
    {
        base.OnExit();
        characterController.slopeFriction = m_SlopeFriction;
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_VelocityKey, m_OutVelocity);
        // OnExit hands this value back, so it must survive a save made during the slide.
        writer.WriteValue(k_FrictionKey, m_SlopeFriction);
        writer.WriteValue(k_SlideKey, Slide);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_VelocityKey, ref m_OutVelocity);
        reader.Read(k_FrictionKey, ref m_SlopeFriction);
        Slide = reader.ValueOr(k_SlideKey, Slide);
    }

    private float SpeedDown(Vector3 uphill)
    {
        var (velocity, up) = (characterController.velocity, characterController.up);
        // At 75 degrees with a slide angle of 60 the ramp is halfway: with the default values the
        // top speed is then 32.5 and the pull half of gravity.
        var steepness = MotionMaths.Ramp(
            MathF.Min(m_SlideAngle.value, 90f), 90f, Vector3.Angle(up, characterController.groundSurfaceNormal));
        var top = float.Lerp(m_SpeedMinimum.value, m_SpeedMaximum.value, steepness);
        var pull = float.Lerp(m_AccelerationMinimum.value, m_AccelerationMaximum.value, steepness);

        // Who comes up the slope keeps only his rise, and is braked harder.
        if (Vector3.Dot(uphill, velocity) > 0f)
            (velocity, pull) = (Vector3.Project(velocity, up), pull + 1f);
        // A rise makes the starting speed negative, so easing towards the positive top speed first
        // brakes it to 0 and then lets the slide begin.
        var speed = Ease(-Vector3.Dot(uphill, velocity), top, ref m_VerticalSlideAcceleration, 0.01f,
            pull * -Vector3.Dot(characterController.gravity, up));
        return Maths.Clamp(speed, -top, top);
    }

    private float SpeedAcross(Vector3 across)
    {
        var wish = controller.inputMoveScale > 0f ? characterController.ToWorld(controller.inputMoveDirection) : Vector3.Zero;
        // Only the part of the input across the slope counts: straight up or down gives 0, and
        // full input at 45 degrees gives about 3.5 at a limit of 5.
        var target = m_HorizontalSpeedLimit.value * Vector3.Dot(across, wish);
        return m_HorizontalAcceleration.value < k_TinyValue
            ? target
            : Ease(Vector3.Dot(across, characterController.velocity), target, ref m_HorizontalSlideAcceleration, 0.1f,
                m_HorizontalAcceleration.value);
    }

    private static float Ease(float speed, float target, ref float rate, float smoothTime, float maxRate) =>
        Maths.Approximately(speed, target)
            ? speed
            : Maths.SmoothDamp(speed, target, ref rate, smoothTime, maxRate, Clock.StepTime);
}
