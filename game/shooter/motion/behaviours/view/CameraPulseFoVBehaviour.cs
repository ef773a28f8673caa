/*
 * Sends a field-of-view pulse to the camera found among the controller's children, from Apply or a
 * direct call to Pulse; without a camera nothing happens.
 */
namespace Vantrel.Shooter;

/// <summary>Widens the view for a moment, as at the start of a dash.</summary>
public sealed class CameraPulseFoVBehaviour : EnterExitBehaviour
{
    internal float m_FovMultiplier = 1.2f;
    internal float m_PulseDuration = 1f;
    /// <summary>
    /// Climbs from 0 to 1 in the first tenth, then falls back to 0 at the end.
    /// </summary>
    internal Curve m_PulseCurve = new(new(0f, 0f), new(0.1f, 1f), new(1f, 0f));

    public override void Validate()
    {
        m_FovMultiplier = Math.Clamp(m_FovMultiplier, 0.1f, 2f);
        m_PulseDuration = Math.Clamp(m_PulseDuration, 0.1f, 60f);
        m_PulseCurve = MotionMaths.OverUnitTime(m_PulseCurve);
    }

    public void Pulse() =>
        controller.GetInChildren<FirstPersonCameraBase>()?.PulseFoV(m_PulseCurve, m_FovMultiplier, m_PulseDuration);

    protected override void Apply() => Pulse();
}
