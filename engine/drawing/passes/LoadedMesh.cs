using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>A mesh that is ready to be drawn. Skinning happens here, because software rendering is slow at it.</summary>
internal sealed class LoadedMesh : IDisposable
{
    // In metres. A rigid thing may be as thin as a barrel, and keeps all that the shadow map can show.
    private const float k_FigureShadowDetail = 0.11f, k_RigidShadowDetail = 0.03f;

    private static Vertex[] s_Bent = [];

    private readonly Mesh m_Mesh;
    private readonly TriangleBuffer m_Buffer = new();
    private readonly int[] m_PartStarts;
    private bool m_HoldsAllIndices;

    public LoadedMesh(Mesh mesh)
    {
        m_Mesh = mesh;
        m_PartStarts = new int[mesh.Parts.Length + 1];
        for (var i = 0; i < mesh.Parts.Length; i++)
            m_PartStarts[i + 1] = m_PartStarts[i] + mesh.Parts[i].Indices.Length;
        m_Buffer.SetVertices(mesh.Vertices, Gl.StaticDraw);
    }

    public int LastFrame { get; set; }

    /// <summary>What stands in for it in the shadow map of what moves.</summary>
    public Mesh ShadowShape =>
        field ??= CoarseMesh.ForShadow(m_Mesh, m_Mesh.Skin is null ? k_RigidShadowDetail : k_FigureShadowDetail);

    /// <summary>Takes on the view's pose and gives the matrix that leads from its vertices into the world.</summary>
    public Matrix4x4 Place(MeshView view)
    {
        if (m_Mesh.Skin is null)
            return view.Transform.LocalToWorld;
        if (s_Bent.Length < m_Mesh.Vertices.Length)
            s_Bent = new Vertex[m_Mesh.Vertices.Length];
        var bent = s_Bent.AsSpan(0, m_Mesh.Vertices.Length);
        view.Bend(m_Mesh, bent);
        m_Buffer.SetVertices(bent, Gl.StreamDraw);
        return Matrix4x4.Identity;
    }

    public void DrawWhole() => DrawParts(0, m_Mesh.Parts.Length);

    public void DrawPart(int slot) => DrawParts(slot, slot + 1);

    /// <summary>Draws some of its triangles, given by three vertex numbers each.</summary>
    public void Draw(List<int> indices)
    {
        m_HoldsAllIndices = false;
        m_Buffer.SetIndices(CollectionsMarshal.AsSpan(indices), Gl.StreamDraw);
        m_Buffer.Draw(0, indices.Count);
    }

    public void Dispose() => m_Buffer.Dispose();

    private void DrawParts(int first, int end)
    {
        if (!m_HoldsAllIndices)
            m_Buffer.SetIndices([.. m_Mesh.Parts.SelectMany(part => part.Indices)], Gl.StaticDraw);
        m_HoldsAllIndices = true;
        m_Buffer.Draw(m_PartStarts[first], m_PartStarts[end] - m_PartStarts[first]);
    }
}
