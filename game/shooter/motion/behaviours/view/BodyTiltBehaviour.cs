namespace Vantrel.Shooter;

/// <summary>Leans the character's body, as into a wall run or a slide.</summary>
public sealed class BodyTiltBehaviour : MotionGraphBehaviour
{
    internal float m_TiltAngle = 15f;
    internal float m_NormalisedTiltPoint; // where the body bends: 0 at the feet, 1 at the head
    internal TiltMode m_TiltMode;
    internal VectorParameter? m_DirectionVector;
    internal bool m_VelocityBased = true; // the lean grows from the lowest speed to the highest
    internal float m_MinSpeed;
    internal float m_MaxSpeed = 10f;

    private BodyTilt? m_BodyTilt;

    /// <summary>The first two modes read the direction vector as a direction, the last as a point in the world.</summary>
    public enum TiltMode { CharacterRelative, WorldSpace, Velocity, VelocityLateral, Input, InputLateral, TiltTowards }

    private Vector3 TowardsPoint => (m_DirectionVector?.value - controller.localTransform.Position)?.Normalized ?? Vector3.Zero;

    public override void Validate()
    {
        m_TiltAngle = Math.Clamp(m_TiltAngle, -45f, 45f);
        m_MinSpeed = MathF.Max(m_MinSpeed, 0f);
        m_MaxSpeed = MathF.Max(m_MaxSpeed, MathF.Max(m_MinSpeed, 0.1f));
    }

    public override void Initialise(MotionGraphConnectable o)
    {
        base.Initialise(o);
        m_BodyTilt = controller.Get<ICharacter>()?.bodyTransformHandler?.Get<BodyTilt>();
        if (m_BodyTilt == null)
            Log.Info("Body tilt not found");
    }

    public override void Update()
    {
        var tilt = Tilt();
        if (tilt.Length() < 0.001f)
            m_BodyTilt?.ResetTilt();
        else
            m_BodyTilt?.SetTilt(tilt.Normalized, Strength(tilt.Normalized) * m_TiltAngle, m_NormalisedTiltPoint);
    }

    public override void OnExit() => m_BodyTilt?.ResetTilt();

    private Vector2 Tilt()
    {
        var vector = m_DirectionVector?.value ?? Vector3.Zero;
        var tilt = m_TiltMode switch
        {
            TiltMode.CharacterRelative => new Vector2(vector.X, vector.Z),
            TiltMode.WorldSpace => characterController.ToPlan(vector),
            TiltMode.Velocity or TiltMode.VelocityLateral => characterController.ToPlan(characterController.velocity),
            TiltMode.Input or TiltMode.InputLateral => controller.inputMoveDirection * controller.inputMoveScale,
            _ => characterController.ToPlan(TowardsPoint),
        };
        return m_TiltMode is TiltMode.VelocityLateral or TiltMode.InputLateral ? tilt with { Y = 0f } : tilt;
    }

    private float Strength(Vector2 direction)
    {
        if (m_TiltMode == TiltMode.TiltTowards)
            return 1f - MathF.Abs(Vector3.Dot(TowardsPoint, characterController.up));
        if (!m_VelocityBased)
            return 1f;

        // Where the tilt follows the input, only motion that goes with the input counts.
        var velocity = characterController.ToPlan(characterController.velocity);
        var along = Vector2.Max(direction * velocity, Vector2.Zero);
        var speed = m_TiltMode is TiltMode.Input or TiltMode.InputLateral or TiltMode.VelocityLateral
            ? along.X + along.Y
            : velocity.Length();
        return MotionMaths.Ramp(m_MinSpeed, m_MaxSpeed, speed);
    }
}
