namespace Vantrel.Engine;

/// <summary>A mesh view that a camera sees in this frame, and the mesh that it shows at its distance.</summary>
/// <param name="View">Where it stands and how it is painted.</param>
/// <param name="Mesh">The near or the far one.</param>
/// <param name="Bounds">In the world.</param>
/// <param name="Reach">The distance to its far end. Drawn in this order, near things spare the work on what they hide.</param>
internal readonly record struct VisibleMesh(MeshView View, Mesh Mesh, Bounds Bounds, float Reach) : IComparable<VisibleMesh>
{
    public int CompareTo(VisibleMesh other) => Reach.CompareTo(other.Reach);
}
