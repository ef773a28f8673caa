/*
 * Supplies underwater swimming with a constant pace: Pace returns the configured speed at full
 * power, without the pulls and recoveries of StrokeCycle.
 */
namespace Vantrel.Shooter;

/// <summary>Swims under water at an even speed.</summary>
public sealed class SwimSmoothUnderwaterState() : SwimUnderwaterState(motorSmoothTime: 0.25f, flowSmoothTime: 0.5f)
{
    internal FloatDataReference m_SwimSpeed = 5f;

    public override void Validate()
    {
        base.Validate();
        m_SwimSpeed.ClampValue(0.1f, 50f);
    }

    protected override (float Speed, float Power) Pace() => (m_SwimSpeed.value, 1f);
}
