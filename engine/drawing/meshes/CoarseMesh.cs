namespace Vantrel.Engine;

/// <summary>
/// Makes meshes of a fraction of the triangles. The vertices in each cell of a grid gather at the first of them, and triangles
/// that lose a corner that way are dropped.
/// </summary>
internal static class CoarseMesh
{
    /// <summary>Casts much the same shadow.</summary>
    public static Mesh ForShadow(Mesh mesh, float cellSize)
    {
        var firsts = FirstsOfCells(mesh, cellSize);
        int[] kept = [.. firsts.Distinct()];
        var triangles = mesh.Parts.SelectMany(part => Surviving(part.Indices, firsts));
        return new(
            [.. kept.Select(i => mesh.Vertices[i])],
            [new(Material.Painted, [.. triangles.Select(index => Array.BinarySearch(kept, firsts[index]))])],
            mesh.Skin is { } skin ? skin with { Ties = [.. kept.Select(i => skin.Ties[i])] } : null);
    }

    /// <summary>Looks the same from where a cell is no larger than a pixel: every face keeps its own colour and shade.</summary>
    public static Mesh ForDistance(Mesh mesh, float cellSize)
    {
        var firsts = FirstsOfCells(mesh, cellSize);
        return new(
            [.. mesh.Vertices.Select((vertex, i) => vertex with { Position = mesh.Vertices[firsts[i]].Position })],
            [.. mesh.Parts.Select(part => part with { Indices = [.. Surviving(part.Indices, firsts)] })]);
    }

    private static int[] FirstsOfCells(Mesh mesh, float cellSize)
    {
        var cells = new Dictionary<Vector3, int>();
        var firsts = new int[mesh.Vertices.Length];
        for (var i = 0; i < firsts.Length; i++)
        {
            var cell = Vector3.Round(mesh.Vertices[i].Position / cellSize);
            firsts[i] = cells.TryAdd(cell, i) ? i : cells[cell];
        }
        return firsts;
    }

    private static List<int> Surviving(int[] indices, int[] firsts)
    {
        var surviving = new List<int>();
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (firsts[indices[i]], firsts[indices[i + 1]], firsts[indices[i + 2]]);
            if (a != b && b != c && c != a)
                surviving.AddRange(indices.AsSpan(i, 3));
        }
        return surviving;
    }
}
