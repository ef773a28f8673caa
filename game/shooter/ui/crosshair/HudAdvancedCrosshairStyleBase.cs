namespace Vantrel.Shooter;

/// <summary>One look of the crosshair. Its object is active while its kind is shown.</summary>
public abstract class HudAdvancedCrosshairStyleBase : Component
{
    public abstract void SetAccuracy(float accuracy);

    public abstract void ShowHitMarker(bool critical);

    public abstract void SetColour(Color colour);
}
