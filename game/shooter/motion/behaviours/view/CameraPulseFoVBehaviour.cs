namespace Vantrel.Shooter;

/// <summary>Widens the view for a moment, as at the start of a dash.</summary>
public sealed class CameraPulseFoVBehaviour : EnterExitBehaviour
{
    internal float m_FovMultiplier = 1.2f;
    internal float m_PulseDuration = 1f;
    internal Curve m_PulseCurve = new(new(0f, 0f), new(0.1f, 1f), new(1f, 0f));

    /// <summary>The curve is made to run from time 0 to 1, and to hold its values outside.</summary>
    public override void Validate()
    {
        m_FovMultiplier = Math.Clamp(m_FovMultiplier, 0.1f, 2f);
        m_PulseDuration = Math.Clamp(m_PulseDuration, 0.1f, 60f);
        m_PulseCurve = m_PulseCurve.Keys switch
        {
            [] => Curve.Eased(0f, 1f, 1f, 0f),
            [var only] => new Curve(only, new CurveKey(1f, 0f)),
            [var first, .. var middle, var last] => new Curve([first with { Time = 0f }, .. middle, last with { Time = 1f }]),
        };
    }

    public void Pulse() =>
        controller.GetInChildren<FirstPersonCameraBase>()?.PulseFoV(m_PulseCurve, m_FovMultiplier, m_PulseDuration);

    protected override void Apply() => Pulse();
}
