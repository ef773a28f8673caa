/*
 * Ties one mesh triangle in the solver to its collider, and rebuilds it as a world-space convex
 * from the shared mesh when asked.
 */
using Jitter2.Collision.Shapes;

namespace Vantrel.Engine;

/// <summary>One triangle of a mesh collider in the simulation.</summary>
internal sealed class TrianglePiece(Collider collider, int triangle, TriangleMesh mesh, int index)
    : TriangleShape(mesh, index), IColliderPiece
{
    public Collider Collider => collider;

    public int Triangle => triangle;

    public Convex InWorld()
    {
        var corners = Mesh.Indices[Index];
        var (a, b, c) = (Mesh.Vertices[corners.IndexA], Mesh.Vertices[corners.IndexB], Mesh.Vertices[corners.IndexC]);
        // The corners are relative to the body, so its current pose is applied at each call.
        return Convex.Triangle(a.ToVector(), b.ToVector(), c.ToVector())
            .Placed(RigidBody.Position.ToVector(), RigidBody.Orientation.ToQuaternion());
    }
}
