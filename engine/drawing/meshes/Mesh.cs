namespace Vantrel.Engine;

/// <summary>Triangles in one or more parts, each with a material. Seen from its front, a triangle runs clockwise.</summary>
public sealed class Mesh : Asset
{
    private const int k_LargeTriangleCount = 1500;
    private const int k_PlainTriangleCount = 150;
    private const int k_CoarserCopies = 4; // each with cells twice as large
    private const float k_FinestCell = 0.025f;

    private readonly Mesh?[]? m_Coarser;

    public Mesh(Vertex[] vertices, params MeshPart[] parts) : this(vertices, parts, null)
    {
    }

    internal Mesh(Vertex[] vertices, MeshPart[] parts, Skin? skin)
    {
        (Vertices, Parts, Skin) = (vertices, parts, skin);
        Bounds = vertices.Select(vertex => new Bounds(vertex.Position, vertex.Position))
            .DefaultIfEmpty().Aggregate((all, next) => all.Including(next));
        var rigidTriangles = skin is null ? parts.Sum(part => part.Indices.Length / 3) : 0;
        if (rigidTriangles >= k_LargeTriangleCount)
            Chunks = [.. parts.Select(part => new TriangleChunks(vertices, part.Indices))];
        else if (rigidTriangles > k_PlainTriangleCount)
            m_Coarser = new Mesh?[k_CoarserCopies];
    }

    public Vertex[] Vertices { get; }

    /// <summary>A part's place in this list is its material slot.</summary>
    public MeshPart[] Parts { get; }

    public Bounds Bounds { get; }

    /// <summary>How the bones bend it; none for a rigid mesh.</summary>
    internal Skin? Skin { get; }

    /// <summary>For a large rigid mesh, one for each part.</summary>
    internal TriangleChunks[]? Chunks { get; }

    /// <summary>Itself, or a coarser copy that lacks only details below that size. Large and plain meshes have none.</summary>
    internal Mesh WithoutDetailsBelow(float size)
    {
        if (m_Coarser is null || size < k_FinestCell)
            return this;
        var step = Math.Min(MathF.ILogB(size / k_FinestCell), m_Coarser.Length - 1);
        return m_Coarser[step] ??= CoarseMesh.ForDistance(this, MathF.ScaleB(k_FinestCell, step));
    }
}

/// <summary>The triangles of a mesh that share a material, as three vertex numbers each.</summary>
public sealed record MeshPart(Material Material, int[] Indices);
