namespace Vantrel.Engine;

/// <summary>A rectangle of ground within which a walker can go straight anywhere. Flat vectors hold x and z.</summary>
internal sealed class Patch(Vector2 min, Vector2 max, int width, float[] heights)
{
    private const float k_Slack = 1e-4f; // lets a way run exactly along a side

    public Vector2 Min => min;

    public Vector2 Max => max;

    /// <summary>In cells.</summary>
    public int Width => width;

    public int Depth => heights.Length / width;

    public Bounds Bounds { get; } = new(new Vector3(min.X, heights.Min(), min.Y), new Vector3(max.X, heights.Max(), max.Y));

    public Gate[] Gates { get; set; } = [];

    /// <summary>The same for all patches between which there is a way.</summary>
    public int Island { get; set; }

    /// <summary>
    /// The share of a straight way at which it leaves the patch, and over which side; 1 or more if it ends here.
    /// </summary>
    public (float Share, Side Side) Exit(Vector2 from, Vector2 way)
    {
        var x = way.X == 0f ? 1f : ((way.X > 0f ? max.X + k_Slack : min.X - k_Slack) - from.X) / way.X;
        var z = way.Y == 0f ? 1f : ((way.Y > 0f ? max.Y + k_Slack : min.Y - k_Slack) - from.Y) / way.Y;
        return x < z ? (x, way.X > 0f ? Side.East : Side.West) : (z, way.Y > 0f ? Side.North : Side.South);
    }

    /// <summary>
    /// The patch in which a way goes on that leaves this one at a point. At a corner several gates may offer one.
    /// </summary>
    public Patch? Beyond(Vector2 exit, Side side, Vector2 direction)
    {
        Patch? overSide = null;
        foreach (var gate in Gates)
        {
            if (!IsWithin(exit, gate.Start, gate.End, 2f * k_Slack))
                continue;
            if (IsWithin(exit + direction * (10f * k_Slack), gate.To.Min, gate.To.Max, k_Slack))
                return gate.To;
            overSide = gate.Side == side ? gate.To : overSide;
        }

        return overSide;
    }

    /// <summary>The spot on the patch that is nearest to a point, seen from above.</summary>
    public Spot SpotAt(Vector2 point)
    {
        point = Vector2.Clamp(point, min, max);
        var cell = (point - min) / WalkerSize.Cell;
        var height = heights[Math.Min((int)cell.Y, Depth - 1) * width + Math.Min((int)cell.X, width - 1)];
        return new Spot(this, point, height);
    }

    private static bool IsWithin(Vector2 point, Vector2 min, Vector2 max, float slack) =>
        point.X >= min.X - slack && point.X <= max.X + slack && point.Y >= min.Y - slack && point.Y <= max.Y + slack;
}
