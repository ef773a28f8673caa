namespace Vantrel.Engine;

/// <summary>Makes a mesh of a fraction of the triangles that still casts much the same shadow.</summary>
internal static class CoarseMesh
{
    /// <summary>
    /// Of the vertices in each cell of a grid the first is kept; triangles that lose a corner that way are dropped.
    /// </summary>
    public static Mesh Of(Mesh mesh, float cellSize)
    {
        var cells = new Dictionary<Vector3, int>();
        var kept = new List<int>();
        var newNumbers = new int[mesh.Vertices.Length];
        for (var i = 0; i < newNumbers.Length; i++)
        {
            var cell = Vector3.Round(mesh.Vertices[i].Position / cellSize);
            if (cells.TryAdd(cell, kept.Count))
                kept.Add(i);
            newNumbers[i] = cells[cell];
        }

        var triangles = mesh.Parts.SelectMany(part => part.Indices).Select(index => newNumbers[index]).Chunk(3)
            .Where(corners => corners.Distinct().Count() == 3);
        return new(
            [.. kept.Select(i => mesh.Vertices[i])],
            [new(Material.Painted, [.. triangles.SelectMany(corners => corners)])],
            mesh.Skin is { } skin ? skin with { Ties = [.. kept.Select(i => skin.Ties[i])] } : null);
    }
}
