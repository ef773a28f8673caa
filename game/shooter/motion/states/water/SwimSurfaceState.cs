/*
 * Builds each step's displacement from three parts: the swell of the surface, the swimmer's own
 * motor and the water's flow. Update measures the surface, takes the speed and power from the
 * derived class's Pace, steers along the surface, nudges the height and adds the flow last. The
 * height of the surface is kept from step to step, since the swell is the difference between two
 * measurements.
 */
namespace Vantrel.Shooter;

/// <summary>Swimming with the head above water. The swimmer rises and sinks with the surface.</summary>
public abstract class SwimSurfaceState : SwimState
{
    private const float k_SmoothTime = 0.5f;

    private static readonly TolvSerializationKey k_MoveKey = new("move");
    private static readonly TolvSerializationKey k_SurfaceKey = new("surface");

    internal float m_TargetHeadHeight = 0.35f; // of the capsule's top, above the surface

    private Vector3 m_OutMoveVector;
    /// <summary>
    /// NaN means that no surface has been measured since entry, so the first step has no swell
    /// instead of a leap from height 0.
    /// </summary>
    private float m_LastSurfaceHeight = float.NaN;

    public override Vector3 moveVector => m_OutMoveVector;

    public override void Validate()
    {
        base.Validate();
        m_TargetHeadHeight = Math.Clamp(m_TargetHeadHeight, 0.05f, 1f);
    }

    public override void Update()
    {
        base.Update();
        var (normal, swell, tooLow) = MeasureSurface();
        var (speed, power) = Pace();
        var input = IsSteering ? controller.inputMoveDirection * (Effort * speed) : Vector2.Zero;
        var target = Along(normal, characterController.right) * input.X + Along(normal, characterController.forward) * input.Y;

        // Swell and flow are added separately below. Left in here, they would be damped by the
        // motor as if they were the swimmer's own speed.
        var own = characterController.velocity - Flow - Vector3.Up * (swell / Clock.StepTime);
        m_OutMoveVector = Vector3.Up * swell + Motor(own, target, k_SmoothTime, power) * Clock.StepTime;

        // The correction only ever hastens the way to the right height.
        var correction = tooLow * 0.15f;
        // Acts only if the move falls short of the correction or goes the other way. With a
        // correction of 0.03, a move of 0.01 becomes 0.015, while one of 0.05 is left alone.
        if ((correction - m_OutMoveVector.Y) * correction > 0f)
            m_OutMoveVector.Y = float.Lerp(m_OutMoveVector.Y, correction, 0.25f);

        // Comes after the motor, which has to subtract the flow of the step before.
        FollowFlow(k_SmoothTime);
        m_OutMoveVector += Flow * Clock.StepTime;
    }

    public override void OnExit()
    {
        base.OnExit();
        (m_OutMoveVector, m_LastSurfaceHeight) = (Vector3.Zero, float.NaN);
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_MoveKey, m_OutMoveVector);
        writer.WriteValue(k_SurfaceKey, m_LastSurfaceHeight);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_MoveKey, ref m_OutMoveVector);
        reader.Read(k_SurfaceKey, ref m_LastSurfaceHeight);
    }

    private static Vector3 Along(Vector3 normal, Vector3 axis) => Vector3.Approximately(normal, Vector3.Up)
        ? axis
        : (axis + Vector3.Up * MotionMaths.DistanceToPlane(axis, Vector3.Up, normal)).Normalized;

    /// <summary>The swell is how far the surface has risen since the last step; the rest is missing after riding it.</summary>
    private (Vector3 Normal, float Swell, float TooLow) MeasureSurface()
    {
        if (Water is not { } water)
            return (Vector3.Up, 0f, 0f);
        var head = WaterZoneHelpers.GetHighestSphereCenter(controller);
        var (normal, height) = water.SurfaceInfoAtPosition(head);
        var swell = float.IsNaN(m_LastSurfaceHeight) ? 0f : height - m_LastSurfaceHeight;
        m_LastSurfaceHeight = height;
        // If the surface rises from 10 to 10.1 and the capsule's top is at 10.4, riding the swell
        // brings it to 10.5. The goal is 10.45, so the result is -0.05.
        return (normal, swell, height + m_TargetHeadHeight - (head.Y + characterController.radius) - swell);
    }
}
