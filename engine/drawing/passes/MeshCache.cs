namespace Vantrel.Engine;

/// <summary>
/// Puts meshes on the graphics card when they are first drawn, and frees those that have not been drawn for a while.
/// </summary>
internal sealed class MeshCache
{
    private const int k_FramesKept = 600;

    private readonly Dictionary<Mesh, LoadedMesh> m_Loaded = [];
    private int m_Frame;

    public LoadedMesh this[Mesh mesh]
    {
        get
        {
            if (!m_Loaded.TryGetValue(mesh, out var loaded))
                m_Loaded[mesh] = loaded = new(mesh);
            loaded.LastFrame = m_Frame;
            return loaded;
        }
    }

    /// <summary>Frees what is overdue, or everything when nothing three-dimensional was shown.</summary>
    public void EndFrame(bool keepsAny)
    {
        m_Frame++;
        foreach (var (mesh, loaded) in m_Loaded)
        {
            if (keepsAny && m_Frame - loaded.LastFrame <= k_FramesKept)
                continue;
            loaded.Dispose();
            m_Loaded.Remove(mesh);
        }
    }
}
