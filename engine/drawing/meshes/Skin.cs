using System.Runtime.CompilerServices;

namespace Vantrel.Engine;

/// <summary>Ties each vertex of a mesh to up to four bones.</summary>
/// <param name="MeshToBone">For each bone, from the mesh's axes at rest into the bone's own.</param>
/// <param name="Ties">One for each vertex.</param>
internal sealed record Skin(Matrix4x4[] MeshToBone, BoneTie[] Ties)
{
    /// <param name="vertices">The mesh at rest.</param>
    /// <param name="palette">For each bone, from the mesh's axes at rest to where the bone has moved them.</param>
    /// <param name="bent">Receives the mesh in that pose.</param>
    public void Bend(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Matrix4x4> palette, Span<Vertex> bent)
    {
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var tie = ref Ties[i];
            var matrix = palette[tie.Bones[0]] * tie.Weights[0];
            for (var k = 1; k < 4; k++)
            {
                if (tie.Weights[k] > 0f)
                    matrix += palette[tie.Bones[k]] * tie.Weights[k];
            }
            ref readonly var rest = ref vertices[i];
            bent[i] = new(Vector3.Transform(rest.Position, matrix), Vector3.TransformNormal(rest.Normal, matrix), rest.Color,
                rest.Uv);
        }
    }
}

/// <summary>The bones that move one vertex, and their shares.</summary>
internal struct BoneTie
{
    public InlineArray4<byte> Bones;
    public InlineArray4<float> Weights;
}
