namespace Vantrel.Shooter;

/// <summary>A jetpack that holds a climbing speed and burns fuel. Running dry is for a transition to notice.</summary>
public sealed class AdaptiveJetpackState : SteeredJetpackState
{
    internal FloatParameter? m_JetpackFuel;
    internal JetpackMode m_Mode;
    internal float m_MaxVerticalSpeed; // 0 hovers
    internal float m_Hysteresis = 0.25f; // the band of speeds in which bursts stay as they are
    internal float m_SpeedFalloff = 10f; // how far below the maximum the smooth push starts to fade
    internal float m_FuelBurnRate = 0.5f;
    internal float m_FuelDamping = 0.25f;
    internal float m_MinFuelBurn = 0.25f;

    private bool m_Firing;
    private float m_FuelConsumption;

    public enum JetpackMode { Smooth, Burst }

    public override void Validate()
    {
        base.Validate();
        m_MaxVerticalSpeed = Math.Clamp(m_MaxVerticalSpeed, -50f, 100f);
        m_Hysteresis = Math.Clamp(m_Hysteresis, 0.01f, 5f);
        m_MinFuelBurn = MathF.Max(0f, MathF.Min(m_MinFuelBurn, m_FuelBurnRate));
    }

    protected override Vector3 Burn()
    {
        var missingSpeed = m_MaxVerticalSpeed - Vector3.Dot(m_OutVelocity, characterController.up);
        return m_Mode == JetpackMode.Smooth ? BurnSmoothly(missingSpeed) : BurnInBursts(missingSpeed);
    }

    private Vector3 BurnSmoothly(float missingSpeed)
    {
        var power = EasingFunctions.EaseOutQuadratic(MotionMaths.Ramp(0f, m_SpeedFalloff, missingSpeed));
        UseFuel(float.Lerp(m_MinFuelBurn, m_FuelBurnRate, power));
        return power > 0f ? FullThrust * power - characterController.gravity : Vector3.Zero;
    }

    private Vector3 BurnInBursts(float missingSpeed)
    {
        if (MathF.Abs(missingSpeed) > m_Hysteresis * 0.5f)
            m_Firing = missingSpeed > 0f;

        var response = Maths.Clamp01(MathF.Pow(1f - m_FuelDamping, 3f) * 0.9f + 0.1f);
        m_FuelConsumption = float.Lerp(m_FuelConsumption, m_Firing ? 1f : 0f, response);
        UseFuel(m_FuelConsumption * m_FuelBurnRate);
        return m_Firing ? FullThrust : Vector3.Zero;
    }

    private void UseFuel(float perSecond) =>
        m_JetpackFuel?.value = MathF.Max(0f, m_JetpackFuel.value - perSecond * Clock.StepTime);
}
