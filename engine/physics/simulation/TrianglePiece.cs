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
        var points = Mesh.Vertices;
        return Convex.Triangle(points[corners.IndexA].ToVector(), points[corners.IndexB].ToVector(), points[corners.IndexC].ToVector())
            .Placed(RigidBody.Position.ToVector(), RigidBody.Orientation.ToQuaternion());
    }
}
