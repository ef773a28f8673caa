/*
 * Gives IntervalBob its fade and turns the swing into a rotation, in which the vertical part
 * pitches the weapon and the horizontal part yaws it.
 */
namespace Vantrel.Shooter;

/// <summary>Bobs and rocks a weapon while its wielder walks.</summary>
public class WeaponBob() : IntervalBob(BobCurves.Swing, horizontalRange: 0.005f)
{
    internal float m_HorizontalAngleRange = 0.5f;
    internal float m_VerticalAngleRange = 0.5f;

    protected override (float Seconds, float Share) Fade => (0.25f, 0.25f);

    protected override Quaternion Rock(Vector2 swing) => m_HorizontalAngleRange > 0f || m_VerticalAngleRange > 0f
        ? Quaternion.FromAngles(swing.Y * m_VerticalAngleRange, swing.X * m_HorizontalAngleRange, 0f)
        : Quaternion.Identity;
}
