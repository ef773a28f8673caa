namespace Vantrel.Shooter;

/// <summary>What the crosshair reads from the item in hand. It sits on the item's own object.</summary>
public interface ICrosshairDriver
{
    /// <summary>The kind to show now.</summary>
    FpsCrosshair crosshair { get; }

    /// <summary>From 0, the widest spread, to 1.</summary>
    float accuracy { get; }

    /// <summary>Reports the kind None, unless the crosshair is hidden already or has that kind anyway.</summary>
    void HideCrosshair();

    /// <summary>Reports the driver's kind again, if it was hidden and that kind is not None.</summary>
    void ShowCrosshair();

    event Action<FpsCrosshair>? onCrosshairChanged;
    event Action<float>? onAccuracyChanged;
}
