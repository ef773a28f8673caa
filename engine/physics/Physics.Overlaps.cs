namespace Vantrel.Engine;

// The overlap queries fill in each collider once, as many as fit, and return their number. A mesh is a surface with no inside.
public static partial class Physics
{
    private const int k_Few = 8;

    public static int OverlapSphere(
        Vector3 center, float radius, Span<Collider> found, int layers = DefaultLayers,
        TriggerMode triggers = TriggerMode.Global) =>
        Overlap(Convex.Sphere(center, radius), found, new(layers, triggers));

    public static int OverlapCapsule(
        Vector3 end1, Vector3 end2, float radius, Span<Collider> found,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global) =>
        Overlap(Capsule(end1, end2, radius), found, new(layers, triggers));

    public static bool AnyInCapsule(
        Vector3 end1, Vector3 end2, float radius,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global, Transform? ignore = null) =>
        Any(Capsule(end1, end2, radius), new(layers, triggers, ignore));

    public static bool AnyInBox(
        Vector3 center, Vector3 halfSize, Quaternion rotation,
        int layers = DefaultLayers, TriggerMode triggers = TriggerMode.Global, Transform? ignore = null) =>
        Any(Convex.RoundedBox(center, halfSize, rotation), new(layers, triggers, ignore));

    /// <summary>
    /// The direction and distance that free one collider from another if their objects stood at the given poses.
    /// False when they would not overlap. Of a mesh, which must be switched on, the deepest triangle counts.
    /// </summary>
    public static bool Penetration(
        Collider collider, Vector3 position, Quaternion rotation, Collider obstacle,
        Vector3 obstaclePosition, Quaternion obstacleRotation,
        out Vector3 direction, out float depth)
    {
        Gap gap = default;
        if (collider is SolidCollider solid)
        {
            gap = obstacle.DeepestGap(solid.ShapeAt(position, rotation), obstaclePosition, obstacleRotation);
        }
        else if (obstacle is SolidCollider solidObstacle)
        {
            gap = collider.DeepestGap(solidObstacle.ShapeAt(obstaclePosition, obstacleRotation), position, rotation);
            gap = gap with { Normal = -gap.Normal };
        }

        var overlap = gap.Width < 0;
        (direction, depth) = overlap ? ((Vector3)gap.Normal, (float)-gap.Width) : default;
        return overlap;
    }

    private static bool Any(in Convex shape, in QueryFilter filter)
    {
        Collider first = null!;
        return Overlap(shape, new Span<Collider>(ref first), filter) > 0;
    }

    private static int Overlap(in Convex shape, Span<Collider> found, in QueryFilter filter)
    {
        var (tree, count) = (FreshTree, 0);

        // A wide look for a rare thing would walk most of the tree.
        if (filter.OnlyLayer is { } layer && Simulation.Layers[layer] is { Count: <= k_Few } few
            && few.TrueForAll(static collider => collider is SolidCollider))
        {
            foreach (var collider in few)
                Collect((IColliderPiece)collider.Pieces[0], shape, filter, found, ref count);
            return count;
        }

        var walk = new TreeWalk(tree, shape);
        while (count < found.Length && walk.Next(0f, out var piece))
            Collect(piece, shape, filter, found, ref count);
        return count;
    }

    private static void Collect(IColliderPiece piece, in Convex shape, in QueryFilter filter, Span<Collider> found, ref int count)
    {
        var isNew = filter.Sees(piece.Collider) && (piece.Triangle < 0 || !found[..count].Contains(piece.Collider));
        if (isNew && count < found.Length && Gjk.Overlap(shape, piece.InWorld()))
            found[count++] = piece.Collider;
    }
}
