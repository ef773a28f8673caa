namespace Vantrel.Shooter;

/// <summary>Swims on the surface at an even speed.</summary>
public sealed class SwimSmoothSurfaceState : SwimSurfaceState
{
    internal FloatDataReference m_SwimSpeed = 5f;

    public override void Validate()
    {
        base.Validate();
        m_SwimSpeed.ClampValue(0.1f, 50f);
    }

    protected override (float Speed, float Power) Pace() => (m_SwimSpeed.value, 1f);
}
