namespace Vantrel.Shooter;

/// <summary>A body of water that characters wade or swim in.</summary>
public interface IWaterZone
{
    /// <summary>The current, in metres a second.</summary>
    Vector3 FlowAtPosition(Vector3 position);

    WaterSurfaceInfo SurfaceInfoAtPosition(Vector3 position);
}

/// <summary>The water's surface above or below some point; the height is the world's y.</summary>
public readonly record struct WaterSurfaceInfo(Vector3 normal, float height);
