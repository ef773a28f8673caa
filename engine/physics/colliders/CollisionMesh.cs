namespace Vantrel.Engine;

/// <summary>Triangles for mesh colliders, three indices each. The front of a triangle a, b, c is (b - a) x (c - b).</summary>
public sealed class CollisionMesh(Vector3[] vertices, int[] indices) : Asset
{
    public ReadOnlySpan<Vector3> Vertices => vertices;

    public int TriangleCount => indices.Length / 3;

    public (Vector3 A, Vector3 B, Vector3 C) Corners(int triangle) =>
        (vertices[indices[3 * triangle]], vertices[indices[3 * triangle + 1]], vertices[indices[3 * triangle + 2]]);
}
