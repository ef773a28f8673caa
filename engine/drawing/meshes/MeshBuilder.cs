namespace Vantrel.Engine;

/// <summary>Collects triangles, or whole meshes, into one mesh with a part for each material.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vertex> m_Vertices = [];
    private readonly OrderedDictionary<Material, List<int>> m_Parts = [];

    /// <summary>Adds a flat, convex face whose corners run clockwise as seen from its front.</summary>
    public void AddFace(Material material, params ReadOnlySpan<Vertex> corners)
    {
        var indices = IndicesOf(material);
        var first = m_Vertices.Count;
        m_Vertices.AddRange(corners);
        for (var i = 2; i < corners.Length; i++)
            indices.AddRange(first, first + i - 1, first + i);
    }

    /// <summary>Adds a mesh where the matrix puts it, in its own materials or all in the one given.</summary>
    public void Add(Mesh mesh, Matrix4x4 place, Material? material = null)
    {
        Matrix4x4.Invert(place, out var inverse);
        var normalPlace = Matrix4x4.Transpose(inverse);
        var first = m_Vertices.Count;
        m_Vertices.AddRange(mesh.Vertices.Select(vertex => vertex with
        {
            Position = Vector3.Transform(vertex.Position, place),
            Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normalPlace)),
        }));
        foreach (var part in mesh.Parts)
            IndicesOf(material ?? part.Material).AddRange(part.Indices.Select(index => first + index));
    }

    public Mesh Build() => new([.. m_Vertices], [.. m_Parts.Select(part => new MeshPart(part.Key, [.. part.Value]))]);

    private List<int> IndicesOf(Material material) =>
        m_Parts.TryGetValue(material, out var indices) ? indices : m_Parts[material] = [];
}
