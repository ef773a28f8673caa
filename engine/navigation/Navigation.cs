namespace Vantrel.Engine;

/// <summary>Questions about the ground that the scene's <see cref="WalkableArea"/> has baked.</summary>
public static class Navigation
{
    internal static NavigationMesh? Mesh { get; set; }

    internal static List<NavigationAgent> Agents { get; } = [];

    /// <summary>The nearest point that an agent can stand on, if there is one within the distance.</summary>
    public static Vector3? NearestPoint(Vector3 point, float maxDistance) => Mesh?.Nearest(point, maxDistance)?.Position;

    /// <summary>
    /// The corners of the shortest way between two places, or as far as it leads; none without ground at the start.
    /// </summary>
    public static Vector3[] Way(Vector3 from, Vector3 to)
    {
        if (Mesh?.Nearest(from, WalkerSize.Height) is not { } start)
            return [];
        var corners = new List<Spot>();
        Mesh.Search.Find(start, Mesh.Nearest(to, float.PositiveInfinity, start.Patch.Island) ?? start, corners);
        return [.. corners.Select(corner => corner.Position)];
    }
}
