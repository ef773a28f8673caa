using System.Collections.Concurrent;

namespace Vantrel.Engine;

/// <summary>The content of a GLB file: a tree of named nodes and bones, their meshes, and clips.</summary>
public sealed class ModelFile : Asset
{
    private static readonly ConcurrentDictionary<string, Lazy<ModelFile>> s_Loaded = [];

    private readonly ModelNode[] m_Nodes;
    private readonly AnimationClip[] m_Clips;

    internal ModelFile(string name, ModelNode[] nodes, AnimationClip[] clips) => (Name, m_Nodes, m_Clips) = (name, nodes, clips);

    /// <summary>The first mesh, which for a simple thing is all there is.</summary>
    public Mesh Mesh => m_Nodes.First(node => node.Mesh is not null).Mesh!;

    /// <summary>Reads a model such as "mission/weapons/rifle" once and keeps it. May be called from any thread.</summary>
    public static ModelFile Load(string name) => s_Loaded.GetOrAdd(name, key => new(() => Read(key))).Value;

    /// <summary>
    /// Reads a model on a worker thread without keeping it, so that its memory is free again when its last user lets go.
    /// </summary>
    public static Task<ModelFile> ReadInBackground(string name) => Task.Run(() => Read(name));

    public AnimationClip Clip(string name) =>
        m_Clips.FirstOrDefault(clip => clip.Name == name) ?? throw new ArgumentException($"{Name} has no clip '{name}'.");

    /// <summary>Builds a new object with a child for every node and bone, under the names that they have in the file.</summary>
    /// <param name="look">Of several meshes on one skeleton, the one to show. Its far mesh is named "look_far".</param>
    public SceneObject Create(string? look = null)
    {
        var root = new SceneObject(Name);
        var objects = m_Nodes.Select(node => node.IsPartOf(look) ? node.Create() : null).ToArray();
        foreach (var (node, made) in m_Nodes.Zip(objects))
        {
            if (made is null)
                continue;
            (node.Parent is { } parent ? objects[parent]! : root).AddChild(made);
            if (node.Mesh is not null)
            {
                made.Add(new MeshView
                {
                    Mesh = node.Mesh,
                    FarMesh = m_Nodes.FirstOrDefault(other => other.Name == node.Name + "_far")?.Mesh,
                    Bones = [.. node.Bones.Select(bone => objects[bone]!.Transform)],
                });
            }
        }
        return root;
    }

    private static ModelFile Read(string name) => GlbReader.Read(Locate(name, ".glb"));
}

/// <summary>One node of a model; its parent and its bones are places in the model's list of nodes.</summary>
internal sealed record ModelNode(string Name, int? Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale, Mesh? Mesh,
    int[] Bones)
{
    public bool IsPartOf(string? look) => look is null || Mesh?.Skin is null || Name == look;

    public SceneObject Create() => new(Name, Position, scale: Scale) { Transform = { LocalRotation = Rotation } };
}
