namespace Vantrel.Shooter;

/// <summary>Shows or hides its object by the kind of device, which for this game is always a desktop computer.</summary>
public sealed class PlatformDependentObject : Component
{
    internal bool m_StandaloneState = true;

    protected override void OnCreated() => Object.Active = m_StandaloneState;
}
