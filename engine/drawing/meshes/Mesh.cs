namespace Vantrel.Engine;

/// <summary>Triangles in one or more parts, each with a material. Seen from its front, a triangle runs clockwise.</summary>
public sealed class Mesh : Asset
{
    private const int k_LargeTriangleCount = 1500;

    public Mesh(Vertex[] vertices, params MeshPart[] parts) : this(vertices, parts, null)
    {
    }

    internal Mesh(Vertex[] vertices, MeshPart[] parts, Skin? skin)
    {
        (Vertices, Parts, Skin) = (vertices, parts, skin);
        Bounds = vertices.Select(vertex => new Bounds(vertex.Position, vertex.Position))
            .DefaultIfEmpty().Aggregate((all, next) => all.Including(next));
        if (skin is null && parts.Sum(part => part.Indices.Length / 3) >= k_LargeTriangleCount)
            Chunks = [.. parts.Select(part => new TriangleChunks(vertices, part.Indices))];
    }

    public Vertex[] Vertices { get; }

    /// <summary>A part's place in this list is its material slot.</summary>
    public MeshPart[] Parts { get; }

    public Bounds Bounds { get; }

    /// <summary>How the bones bend it; none for a rigid mesh.</summary>
    internal Skin? Skin { get; }

    /// <summary>For a large rigid mesh, one for each part.</summary>
    internal TriangleChunks[]? Chunks { get; }
}

/// <summary>The triangles of a mesh that share a material, as three vertex numbers each.</summary>
public sealed record MeshPart(Material Material, int[] Indices);
