namespace Vantrel.Shooter;

/// <summary>A jetpack whose throttle is a graph parameter.</summary>
public sealed class ControlledJetpackState : SteeredJetpackState
{
    internal FloatParameter? m_JetpackPower;

    protected override Vector3 Burn() => FullThrust * (m_JetpackPower?.value ?? 1f);
}
