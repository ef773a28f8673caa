namespace Vantrel.Engine;

/// <summary>A rectangle of ground within which a walker can go straight anywhere. Flat vectors hold x and z.</summary>
internal sealed class Patch(Vector2 min, Vector2 max, int width, float[] heights)
{
    public Vector2 Min => min;

    public Vector2 Max => max;

    /// <summary>In cells.</summary>
    public int Width => width;

    public int Depth => heights.Length / width;

    public Bounds Bounds { get; } = new(new Vector3(min.X, heights.Min(), min.Y), new Vector3(max.X, heights.Max(), max.Y));

    public Gate[] Gates { get; set; } = [];

    /// <summary>The same for all patches between which there is a way.</summary>
    public int Island { get; set; }

    /// <summary>The gate on a side that a point of that side lies in.</summary>
    public Gate? GateAt(Side side, Vector2 point)
    {
        foreach (var gate in Gates)
        {
            if (gate.Side == side && Vector2.DistanceSquared(point, Vector2.Clamp(point, gate.Start, gate.End)) < 1e-8f)
                return gate;
        }

        return null;
    }

    /// <summary>The place on the patch that is nearest to a point, seen from above.</summary>
    public Place PlaceAt(Vector2 point)
    {
        point = Vector2.Clamp(point, min, max);
        var cell = (point - min) / WalkerSize.Cell;
        var height = heights[Math.Min((int)cell.Y, Depth - 1) * width + Math.Min((int)cell.X, width - 1)];
        return new Place(this, point, height);
    }
}
