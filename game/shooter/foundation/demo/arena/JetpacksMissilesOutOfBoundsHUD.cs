namespace Vantrel.Shooter;

/// <summary>Shows its object while the player is out of bounds.</summary>
public sealed class JetpacksMissilesOutOfBoundsHUD : Component
{
    protected override void OnCreated()
    {
        JetpacksMissilesOutOfBounds.onIsOutOfBoundsChanged += Show;
        Show(false);
    }

    protected override void OnDestroyed() => JetpacksMissilesOutOfBounds.onIsOutOfBoundsChanged -= Show;

    private void Show(bool isOutOfBounds) => Object.Active = isOutOfBounds;
}
