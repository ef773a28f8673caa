namespace Vantrel.Engine;

/// <summary>Shows a mesh at its object, bent by bones when it has them.</summary>
public sealed class MeshView : Component
{
    // No pose takes a figure farther from its first bone than this share of its size at rest.
    private const float k_PoseReach = 0.65f;

    public Mesh? Mesh;

    /// <summary>A simpler mesh, on the same bones, that is shown beyond <see cref="FarDistance"/>.</summary>
    public Mesh? FarMesh;

    public float FarDistance = 12f;

    /// <summary>Takes the place of all the mesh's own materials.</summary>
    public Material? Material;

    public bool CastsShadow = true;

    /// <summary>Without it the key light always reaches the mesh, which is much cheaper to draw.</summary>
    public bool TakesShadow = true;

    /// <summary>A promise that it stays where it is, so that its shadow is drawn once and it can be merged with others.</summary>
    public bool IsFixed;

    /// <summary>The bones of a skinned mesh, in the order of its skin. The first is the one that the others hang on.</summary>
    internal Transform[] Bones = [];

    private MaterialValues?[] m_Values = [];

    /// <summary>A box in the world that holds all of it.</summary>
    public Bounds Bounds
    {
        get
        {
            if (Mesh is null)
                return Bounds.Around(Transform.Position, Vector3.Zero);
            if (Mesh.Skin is null)
                return Mesh.Bounds.Transformed(Transform.LocalToWorld);
            var reach = k_PoseReach * (Mesh.Bounds.Size * Transform.Scale).Length();
            return Bounds.Around(Bones[0].Position, new Vector3(2f * reach));
        }
    }

    /// <summary>This object's own changes to the material of one part of its mesh.</summary>
    public MaterialValues Values(int slot = 0)
    {
        if (slot >= m_Values.Length)
            Array.Resize(ref m_Values, slot + 1);
        return m_Values[slot] ??= new();
    }

    internal MaterialValues ValuesOrUnchanged(int slot) =>
        (slot < m_Values.Length ? m_Values[slot] : null) ?? MaterialValues.Unchanged;

    /// <summary>The vertices of a skinned mesh in the world, as its bones stand now.</summary>
    internal void Bend(Mesh mesh, Span<Vertex> bent)
    {
        Span<Matrix4x4> palette = stackalloc Matrix4x4[Bones.Length];
        for (var i = 0; i < Bones.Length; i++)
            palette[i] = mesh.Skin!.MeshToBone[i] * Bones[i].LocalToWorld;
        mesh.Skin!.Bend(mesh.Vertices, palette, bent);
    }

    protected override void OnEnabled() => Stage.Meshes.Add(this);

    protected override void OnDisabled() => Stage.Meshes.Remove(this);
}
