namespace Vantrel.Engine;

/// <summary>Where the middle of a walker can be: rectangles of ground, joined by gates.</summary>
internal sealed class NavigationMesh
{
    private static readonly Vector3 s_DistrictSize = new(6f, 2f, 6f);

    // Neighbouring patches of one island, so that a search for the nearest point can pass over most of them at once.
    private readonly (Bounds Bounds, Patch[] Patches)[] m_Districts;

    private NavigationMesh(List<Patch> patches) => m_Districts =
    [
        .. patches
            .GroupBy(patch => (patch.Island, Vector3.Round(patch.Bounds.Center / s_DistrictSize)))
            .Select(group => (group.Select(patch => patch.Bounds).Aggregate((a, b) => a.Including(b)), group.ToArray())),
    ];

    public PathSearch Search { get; } = new();

    public IEnumerable<Patch> Patches => m_Districts.SelectMany(district => district.Patches);

    public static NavigationMesh Bake(List<Collider> colliders)
    {
        if (colliders.Count == 0)
            return new NavigationMesh([]);

        var field = new SolidField(colliders.Select(collider => collider.Bounds).Aggregate((a, b) => a.Including(b)));
        foreach (var collider in colliders)
        {
            var obstacle = collider.Get<NotWalkable>();
            var shapes = obstacle is { AsBoxes: true } && collider is not BoxCollider
                ? [Convex.Box(collider.Bounds.Center, collider.Bounds.Size / 2f)]
                : ShapesOf(collider);
            foreach (var shape in shapes)
                field.Add(shape, isWalkable: obstacle is null);
        }

        return new NavigationMesh(new PatchCutter(new FloorCells(field)).Cut());
    }

    /// <summary>The nearest spot within a distance, on any island or on the given one.</summary>
    public Spot? Nearest(Vector3 point, float maxDistance, int? island = null)
    {
        // No district is nearer than its nearest corner or holds nothing nearer than its furthest.
        var reach = maxDistance * maxDistance;
        foreach (var (bounds, patches) in m_Districts)
        {
            if (island is null || patches[0].Island == island)
                reach = MathF.Min(reach, Vector3.Max(point - bounds.Min, bounds.Max - point).LengthSquared());
        }

        Spot? nearest = null;
        foreach (var (bounds, patches) in m_Districts)
        {
            if (DistanceSquared(point, bounds) > reach || (island is not null && patches[0].Island != island))
                continue;
            foreach (var patch in patches)
            {
                if (DistanceSquared(point, patch.Bounds) > reach)
                    continue;
                var spot = patch.SpotAt(Spot.Flatten(point));
                if (Vector3.DistanceSquared(point, spot.Position) is var distance && distance <= reach)
                    (nearest, reach) = (spot, distance);
            }
        }

        return nearest;
    }

    private static float DistanceSquared(Vector3 point, Bounds bounds) =>
        Vector3.DistanceSquared(point, Vector3.ClampNative(point, bounds.Min, bounds.Max));

    private static IEnumerable<Convex> ShapesOf(Collider collider)
    {
        var transform = collider.Transform;
        if (collider is SolidCollider solid)
            yield return solid.ShapeAt(transform.Position, transform.Rotation);

        var mesh = (collider as MeshCollider)?.Mesh;
        for (var triangle = 0; triangle < mesh?.TriangleCount; triangle++)
        {
            // As a hull, a triangle is solid from both sides.
            var (a, b, c) = mesh.Corners(triangle);
            (a, b, c) = (transform.PointToWorld(a), transform.PointToWorld(b), transform.PointToWorld(c));
            yield return Convex.Hull(a, [default, b - a, c - a], Vector3.One);
        }
    }
}
