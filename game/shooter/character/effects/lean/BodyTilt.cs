/*
 * Eases m_CurrentTilt towards the tilt set by SetTilt, as far as AllowedTilt finds room, and turns
 * it into a rotation with a matching shift about a chosen height. ResetTilt or disabling sets the
 * target to zero, and Advance rests once the tilt has died away.
 */
namespace Vantrel.Shooter;

/// <summary>Tilts the upper body in any direction, as a slide or a wall run asks for.</summary>
public class BodyTilt : PostureEffect
{
    internal float m_MaxTiltAngle = 20f;
    internal float m_TiltSpeed = 0.4f; // 0 to 1
    internal float m_RequiredClearance = 1f;

    // Degrees; x to the right, y forward.
    private Vector2 m_CurrentTilt;
    private Vector2 m_TargetTilt;
    private Vector3 m_TiltVelocity;
    private float m_NormalisedHeight;

    public Vector2 currentLean => -m_CurrentTilt;
    public Vector2 targetLean => -m_TargetTilt;

    /// <summary>The height of the point it turns about is a share of the upper body's height over the feet.</summary>
    public void SetTilt(Vector2 direction, float angle, float normalisedHeight)
    {
        m_NormalisedHeight = normalisedHeight;
        // A unit direction makes the angle come out in degrees; a negative angle tilts the other
        // way.
        m_TargetTilt = direction * Maths.Clamp(angle, -m_MaxTiltAngle, m_MaxTiltAngle);
    }

    public void ResetTilt() => m_TargetTilt = Vector2.Zero;

    protected override void Validate()
    {
        m_MaxTiltAngle = Maths.Clamp(m_MaxTiltAngle, 1f, 45f);
        m_RequiredClearance = Maths.Clamp(m_RequiredClearance, 0f, 2f);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetTilt();
    }

    protected override void Advance(float dt)
    {
        if (m_TargetTilt == Vector2.Zero && m_CurrentTilt.LengthSquared() < 0.00001f)
        {
            Rest();
            return;
        }

        // The square gives finer control at low settings: 0.4 becomes 0.16 and allows 10 + 190 *
        // 0.16 = 40.4 degrees a second.
        var maxSpeed = Maths.LerpClamped(10f, 200f, m_TiltSpeed * m_TiltSpeed);
        m_CurrentTilt = Vector3.SmoothDamp(
            m_CurrentTilt.WithZ(0f), AllowedTilt().WithZ(0f), ref m_TiltVelocity, SmoothTime(m_TiltSpeed), maxSpeed, dt).XY;
        // A positive roll leans to the left, hence the minus for x.
        rotation = Quaternion.FromAngles(m_CurrentTilt.Y, 0f, -m_CurrentTilt.X);
        position = AboutHeight(rotation, m_NormalisedHeight * HeightOverFeet());
    }

    private Vector2 AllowedTilt()
    {
        if (m_TargetTilt.LengthSquared() <= 0.00025f)
            return m_TargetTilt;
        var free = FreeShare(new Vector3(m_TargetTilt.X, 0f, m_TargetTilt.Y).Normalized, m_RequiredClearance);
        // With half the room free and a maximum of 20, the tilt is cut to 10 degrees and keeps its
        // direction. The target stays, so the tilt recovers with the room.
        return free < 1f ? Vector2.ClampLength(m_TargetTilt, free * m_MaxTiltAngle) : m_TargetTilt;
    }

    /// <summary>
    /// Measured along the character's own up axis, so it holds when the character isn't upright in
    /// the world.
    /// </summary>
    private float HeightOverFeet() => Motion?.Transform is { } feet && Transform.Parent is { } parent
        ? Vector3.Dot(parent.Position - feet.Position, feet.Up)
        : 0f;
}
