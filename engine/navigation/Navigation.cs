namespace Vantrel.Engine;

/// <summary>Questions about the ground that the scene's <see cref="WalkableArea"/> has baked.</summary>
public static class Navigation
{
    internal static NavigationMesh? Mesh { get; set; }

    internal static List<NavigationAgent> Agents { get; } = [];

    /// <summary>The nearest point that an agent can stand on, if there is one within the distance.</summary>
    public static Vector3? NearestPoint(Vector3 point, float maxDistance) => Mesh?.Nearest(point, maxDistance)?.Position;
}
