/*
 * Turns a triangle mesh into one physics piece per usable triangle and measures how deep a convex
 * shape sinks into the front of them. BuildPieces places the mesh in the frame of the body's
 * object and registers the pieces. DeepestGap later finds those pieces through the physics tree,
 * so it moves the queried shape to them. Bounds uses neither: it goes from the mesh and the
 * current Transform.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>A surface of triangles that stops things from the front. For static and kinematic objects: it has no mass.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>
    /// Compared with the squared cross product of two edges, which is four times the squared area.
    /// Legs of 0.001 at a right angle give 1e-12 and are dropped; legs of 0.002 give 1.6e-11 and
    /// stay.
    /// </summary>
    private const float k_LeastAreaSquared = 1e-11f;

    public CollisionMesh? Mesh { get; set => SetShape(ref field, value); }

    public override Bounds Bounds
    {
        get
        {
            // Without vertices the loop below would leave the corners at infinity.
            if (Mesh is not { Vertices.Length: > 0 })
                return new Bounds(Transform.Position, Transform.Position);

            Vector3 min = Vector3.PositiveInfinity, max = Vector3.NegativeInfinity;
            foreach (var vertex in Mesh.Vertices)
            {
                var point = Transform.PointToWorld(vertex);
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            }

            return new Bounds(min, max);
        }
    }

    internal override Gap DeepestGap(in Convex shape, Vector3 position, Quaternion rotation)
    {
        // The triangles stay where the simulation has them; the shape is taken there instead, and the answer brought back.
        var tree = Physics.FreshTree;
        var (framePosition, frameRotation) = Body is { } body
            ? (body.Position, body.Rotation)
            : (Transform.Position, Transform.Rotation);
        var simulatedPosition = framePosition + Vector3.Transform(Placement.Position, frameRotation);
        // Read from the right: undo the asked rotation, then apply the one the simulated triangles
        // have.
        var turn = frameRotation * Placement.Rotation * Quaternion.Conjugate(rotation);
        var moved = shape.Placed(-position, Quaternion.Identity).Placed(simulatedPosition, turn);

        // Starts at width 0, so only overlaps replace it; with none, the result keeps a zero
        // normal.
        Gap deepest = default;
        var walk = new TreeWalk(tree, moved);
        while (walk.Next(0f, out var piece))
        {
            if (piece.Collider == this)
            {
                var triangle = piece.InWorld();
                Double3 guess = default;
                var gap = Gap.Between(moved, triangle, ref guess);
                deepest = gap.Width < deepest.Width && !gap.IsBehind(triangle) ? gap : deepest;
            }
        }

        return deepest with { Normal = deepest.Normal.Rotated(Quaternion.Conjugate(turn)) };
    }

    private protected override void BuildPieces(Vector3 origin)
    {
        RemovePieces();
        // An odd number of negative factors turns the winding round, so b and c swap to keep the
        // front in front. Scale (-1, 1, 1) swaps; (-1, -1, 1) is only a half turn and does not.
        var isMirrored = Placement.Scale.X * Placement.Scale.Y * Placement.Scale.Z < 0f;
        List<JTriangle> triangles = [];
        // Maps places in the filtered list to triangle numbers of Mesh: if triangle 1 of three is
        // dropped, this holds 0, 2.
        List<int> numbers = [];
        for (var number = 0; number < Mesh?.TriangleCount; number++)
        {
            var (a, b, c) = Mesh.Corners(number);
            (a, b, c) = (Place(a), Place(isMirrored ? c : b), Place(isMirrored ? b : c));
            if (Vector3.Cross(b - a, c - a).LengthSquared() > k_LeastAreaSquared)
            {
                triangles.Add(new JTriangle(a.ToJitter(), b.ToJitter(), c.ToJitter()));
                numbers.Add(number);
            }
        }

        var mesh = new TriangleMesh(triangles);
        for (var i = 0; i < numbers.Count; i++)
            AddPiece(new TrianglePiece(this, numbers[i], mesh, i));

        Vector3 Place(Vector3 vertex) =>
            Vector3.Transform(vertex * Placement.Scale, Placement.Rotation) + (Placement.Position - origin);
    }
}
