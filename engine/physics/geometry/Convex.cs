namespace Vantrel.Engine;

internal enum CoreKind
{
    Point,
    Segment,
    Box,
    Triangle,
    Hull,
}

/// <summary>
/// A convex shape as a sharp core with a radius around it: a sphere is a point, a capsule a segment. Distances are taken
/// between cores, so they are exact and keep a direction while shapes overlap by less than their radii.
/// </summary>
internal record struct Convex
{
    /// <summary>The radius that sharp shapes get for a sweep: cores that touch exactly would have no normal.</summary>
    public const float Hair = 1e-4f;

    public CoreKind Kind;
    public double Radius;
    public Double3 Center;

    /// <summary>From the centre: a segment's end (U alone), a box's half axes, a triangle's corners, a hull's axes.</summary>
    public Double3 U, V, W;

    public Vector3[]? HullPoints;

    /// <summary>The front of a triangle, not of unit length.</summary>
    public readonly Double3 TriangleNormal => Double3.Cross(V - U, W - V);

    public static Convex Sphere(Double3 center, double radius) => new() { Center = center, Radius = radius };

    public static Convex Capsule(Double3 end1, Double3 end2, double radius) =>
        new() { Kind = CoreKind.Segment, Center = (end1 + end2) * 0.5, U = (end2 - end1) * 0.5, Radius = radius };

    public static Convex Box(Double3 center, Vector3 halfSize) => new()
    {
        Kind = CoreKind.Box,
        Center = center,
        U = Double3.UnitX * halfSize.X,
        V = Double3.UnitY * halfSize.Y,
        W = Double3.UnitZ * halfSize.Z,
    };

    /// <summary>A box of the given outer size whose edges are rounded by a hair.</summary>
    public static Convex RoundedBox(Vector3 center, Vector3 halfSize, Quaternion rotation)
    {
        var core = Vector3.Max(Vector3.Abs(halfSize) - new Vector3(Hair), new Vector3(Hair));
        return Box(default, core).Placed(center, rotation) with { Radius = Hair };
    }

    public static Convex Triangle(Double3 a, Double3 b, Double3 c) =>
        new() { Kind = CoreKind.Triangle, Center = a, V = b - a, W = c - a };

    /// <summary>The hull of points that lie around the origin, scaled and then moved to a centre.</summary>
    public static Convex Hull(Double3 center, Vector3[] points, Vector3 scale) =>
        Box(center, scale) with { Kind = CoreKind.Hull, HullPoints = points };

    /// <summary>This shape turned about the origin and then moved.</summary>
    public readonly Convex Placed(Double3 position, Quaternion rotation)
    {
        var placed = this;
        if (!rotation.IsIdentity)
        {
            placed.Center = Center.Rotated(rotation);
            placed.U = U.Rotated(rotation);
            placed.V = V.Rotated(rotation);
            placed.W = W.Rotated(rotation);
        }

        placed.Center += position;
        return placed;
    }

    /// <summary>The point of the core that lies furthest in a direction.</summary>
    public readonly Double3 Support(Double3 direction)
    {
        if (Kind == CoreKind.Point)
            return Center;

        var u = Double3.Dot(direction, U);
        if (Kind == CoreKind.Segment)
            return u >= 0 ? Center + U : Center - U;

        double v = Double3.Dot(direction, V), w = Double3.Dot(direction, W);
        return Center + Kind switch
        {
            CoreKind.Box => (u >= 0 ? U : -U) + (v >= 0 ? V : -V) + (w >= 0 ? W : -W),
            CoreKind.Triangle => u >= v && u >= w ? U : v >= w ? V : W,
            _ => FurthestHullPoint(new Double3(u, v, w)),
        };
    }

    /// <summary>The corners of the axis-aligned box around the whole shape.</summary>
    public readonly (Vector3 Min, Vector3 Max) Corners()
    {
        var radius = new Double3(Radius, Radius, Radius);
        if (Kind is CoreKind.Triangle or CoreKind.Hull)
        {
            var min = new Double3(Support(-Double3.UnitX).X, Support(-Double3.UnitY).Y, Support(-Double3.UnitZ).Z);
            var max = new Double3(Support(Double3.UnitX).X, Support(Double3.UnitY).Y, Support(Double3.UnitZ).Z);
            return ((Vector3)(min - radius), (Vector3)(max + radius));
        }

        var extent = Vector3.Abs((Vector3)U) + Vector3.Abs((Vector3)V) + Vector3.Abs((Vector3)W) + (Vector3)radius;
        return ((Vector3)Center - extent, (Vector3)Center + extent);
    }

    /// <summary>Whether a unit normal is that of a flat face of a triangle or box, and not of an edge or corner.</summary>
    public readonly bool IsFaceNormal(Double3 normal) => Kind switch
    {
        CoreKind.Triangle => AreParallel(normal, TriangleNormal),
        CoreKind.Box => AreParallel(normal, U) || AreParallel(normal, V) || AreParallel(normal, W),
        _ => false,
    };

    private static bool AreParallel(Double3 unit, Double3 other) =>
        Double3.Cross(unit, other).LengthSquared <= 1e-12 * other.LengthSquared;

    private readonly Double3 FurthestHullPoint(Double3 localDirection)
    {
        var furthest = double.MinValue;
        Vector3 found = default;
        foreach (var point in HullPoints!)
        {
            var reach = Double3.Dot(localDirection, point);
            if (reach > furthest)
            {
                furthest = reach;
                found = point;
            }
        }

        return U * found.X + V * found.Y + W * found.Z;
    }
}
