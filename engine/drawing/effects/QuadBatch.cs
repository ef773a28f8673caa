namespace Vantrel.Engine;

/// <summary>The quads that effects build for one camera. Their colours are those of the screen, not linear.</summary>
internal sealed class QuadBatch
{
    public readonly List<Vertex> Vertices = [];

    public Vector3 Eye { get; private set; }

    public Quaternion EyeRotation { get; private set; }

    public void Begin(Transform eye)
    {
        Vertices.Clear();
        (Eye, EyeRotation) = (eye.Position, eye.Rotation);
    }

    /// <summary>
    /// Adds a quad that shows a whole picture; <paramref name="right"/> and <paramref name="up"/> reach to its edges.
    /// </summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color) =>
        Add(center, right, up, color, Vector2.Zero, Vector2.One);

    /// <summary>Adds a quad that shows the part of a picture between its top left and its bottom right corner.</summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Color color, Vector2 uvMin, Vector2 uvMax)
    {
        Corner(center - right - up, color, new(uvMin.X, uvMax.Y));
        Corner(center - right + up, color, uvMin);
        Corner(center + right + up, color, new(uvMax.X, uvMin.Y));
        Corner(center + right - up, color, uvMax);
    }

    /// <summary>
    /// Adds a band through the points that turns its face to the eye. The picture's left edge is at the first point.
    /// </summary>
    public void AddRibbon(ReadOnlySpan<Vector3> points, RibbonEnd start, RibbonEnd end, float offsetU = 0f)
    {
        var (lastSide, lastColor, lastU) = (Vector3.Zero, start.Color, 0f);
        for (var i = 0; i < points.Length && points.Length > 1; i++)
        {
            float share = i / (points.Length - 1f), u = share + offsetU;
            var along = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var side = Across(along, points[i]) * float.Lerp(start.Width, end.Width, share) / 2f;
            var color = Color.Lerp(start.Color, end.Color, share);
            if (i > 0)
            {
                Corner(points[i - 1] - lastSide, lastColor, new(lastU, 1f));
                Corner(points[i - 1] + lastSide, lastColor, new(lastU, 0f));
                Corner(points[i] + side, color, new(u, 0f));
                Corner(points[i] - side, color, new(u, 1f));
            }
            (lastSide, lastColor, lastU) = (side, color, u);
        }
    }

    /// <summary>The unit vector that is square to a direction and to the line of sight; zero where the two are one.</summary>
    public Vector3 Across(Vector3 direction, Vector3 at) => Vector3.Cross(at - Eye, direction).Normalized;

    private void Corner(Vector3 position, Color color, Vector2 uv) =>
        Vertices.Add(new(position, default, color.ToVector(), uv));
}

internal readonly record struct RibbonEnd(float Width, Color Color);
