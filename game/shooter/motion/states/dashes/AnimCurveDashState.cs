/*
 * Blends between three velocities: the one at entry, the full dash and the one that steering alone
 * would give. DashIn goes from the first to the second, and DashOut from the second to the third,
 * which it simulates alongside. Both finish in WithVertical, which adds the measured vertical
 * motion and remembers the blend's speed for the next step. OnEnter has to set the heading first,
 * since the full dash is built on it.
 */
namespace Vantrel.Shooter;

/// <summary>A dash that hands over, little by little, to the player's own steering.</summary>
public sealed class AnimCurveDashState : TimedDashState
{
    private static readonly TolvSerializationKey k_MoveAccelKey = new("moveAccel");
    private static readonly TolvSerializationKey k_MoveVelKey = new("moveVel");
    private static readonly TolvSerializationKey k_DashVelKey = new("dashVel");

    internal FloatDataReference m_MaxControlSpeed = 5f;
    internal FloatDataReference m_StrafeMultiplier = 0.75f;
    internal FloatDataReference m_ReverseMultiplier = 0.5f;
    internal FloatDataReference m_Acceleration = 50f;
    internal DashDirection m_FrameOfReference;
    internal float m_DashAngle; // degrees to the right
    internal bool m_ApplyGravity = true;
    internal float m_ControlDamping = 0.25f;

    private Vector3 m_EntryVelocity;
    private Vector3 m_MoveAcceleration;
    private Vector3 m_MoveVelocity; // what the steering alone would give
    private Vector3 m_DashVelocity;
    private float m_PreviousMoveSpeed;

    public enum DashDirection { YawRelative, MoveRelative }

    public override bool applyGravity => m_ApplyGravity;

    public override bool applyGroundingForce => characterController.isGrounded;

    /// <summary>
    /// Worked out at each use, so slopes met during the dash change its speed.
    /// </summary>
    private Vector3 FullDash => m_DashHeading * (GetSlopeSpeed() * m_DashSpeed.value);

    public override void OnEnter()
    {
        base.OnEnter();
        m_DashVelocity = m_MoveAcceleration = Vector3.Zero;
        m_EntryVelocity = characterController.velocity;
        var ahead = m_FrameOfReference == DashDirection.YawRelative
            ? characterController.forward
            : characterController.Flatten(m_EntryVelocity).Normalized;
        m_DashHeading = characterController.Turned(ahead, m_DashAngle);
        // Steering inherits only the entry speed along the heading: entering at (3, 0, 4) with a
        // heading of (0, 0, 1) leaves (0, 0, 4), and 4 as the first speed to compare with.
        m_MoveVelocity = Vector3.Project(m_EntryVelocity, m_DashHeading);
        m_PreviousMoveSpeed = m_MoveVelocity.Length();
    }

    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_MoveAccelKey, m_MoveAcceleration);
        writer.WriteValue(k_MoveVelKey, m_MoveVelocity);
        writer.WriteValue(k_DashVelKey, m_DashVelocity);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_MoveAccelKey, ref m_MoveAcceleration);
        reader.Read(k_MoveVelKey, ref m_MoveVelocity);
        reader.Read(k_DashVelKey, ref m_DashVelocity);
    }

    // The entry velocity has a vertical part too, which so counts twice for a moment.
    protected override Vector3 DashIn(float share) => WithVertical(Vector3.Lerp(m_EntryVelocity, FullDash, share));

    protected override Vector3 DashOut(float progress)
    {
        var input = controller.inputMoveDirection;
        var factor = MotionMaths.DirectionFactor(input, m_StrafeMultiplier.value, m_ReverseMultiplier.value);
        var wish = characterController.ToWorld(input);
        // Steering does not brake along its own direction: if it asks for 2.5 and m_MoveVelocity
        // already has 4 that way, the target stays at 4.
        var target =
            wish * MathF.Max(m_MaxControlSpeed.value * controller.inputMoveScale * factor, Vector3.Dot(wish, m_MoveVelocity));
        // Next to no acceleration means that the target is taken at once, not that the velocity
        // stays.
        m_MoveVelocity = m_Acceleration.value < k_TinyValue
            ? target
            : Vector3.SmoothDamp(m_MoveVelocity, target, ref m_MoveAcceleration, MotionMaths.SmoothTime(m_ControlDamping),
                m_Acceleration.value * factor, Clock.StepTime);
        // The square holds the dash longer: at a progress of 0.5 steering has a weight of 0.25 and
        // the dash 0.75.
        return WithVertical(Vector3.Lerp(FullDash, m_MoveVelocity, EasingFunctions.EaseInQuadratic(progress)));
    }

    /// <summary>Rising and falling go on, but die away as the dash does.</summary>
    private Vector3 WithVertical(Vector3 dash)
    {
        var (vertical, speed) = (Vector3.Project(characterController.velocity, characterController.up), dash.Length());
        // Scales only while the dash slows down, which also keeps the divisor above zero. The
        // measured velocity carries earlier cuts, so they multiply: going from 10 to 8 to 4 leaves
        // 0.8 times 0.5, or 0.4, of the vertical speed, other forces aside.
        if (m_PreviousMoveSpeed > speed)
            vertical *= speed / m_PreviousMoveSpeed;
        (m_DashVelocity, m_PreviousMoveSpeed) = (dash, speed);
        return dash + vertical;
    }

    /// <summary>
    /// A normal leaning against the heading means uphill, where its upward part, the cosine of the
    /// slope, slows the dash: 60 degrees halves it. Level ground, downhill and air leave full
    /// speed.
    /// </summary>
    private float GetSlopeSpeed() =>
        characterController.isGrounded && Vector3.Dot(characterController.groundNormal, m_DashHeading) < 0f
            ? Vector3.Dot(characterController.groundNormal, characterController.up)
            : 1f;
}
