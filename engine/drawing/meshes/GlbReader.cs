/*
 * Turns a GLB file into a ModelFile by way of SharpGLTF. Read walks the nodes and the animations;
 * a node brings its mesh and skin along, and each animation channel becomes a track. Positions,
 * normals, rotations, bone matrices and animation keys must all be mirrored alike, or meshes,
 * skeletons and clips would no longer fit each other.
 */
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using Gltf = SharpGLTF.Schema2;

namespace Vantrel.Engine;

/// <summary>
/// Reads a GLB file into the game's axes: the file is right-handed, so x changes its sign and triangles their order.
/// </summary>
internal static class GlbReader
{
    private static readonly Vector3 s_Mirror = new(-1f, 1f, 1f);

    public static ModelFile Read(string file)
    {
        var root = ModelRoot.Load(file, new ReadSettings { Validation = ValidationMode.Skip });
        return new ModelFile(
            Path.GetFileNameWithoutExtension(file),
            [.. root.LogicalNodes.Select(ReadNode)],
            [.. root.LogicalAnimations.Select(ReadClip)]);
    }

    private static ModelNode ReadNode(Node node)
    {
        var pose = node.LocalTransform.GetDecomposed();
        // Parent and bones are logical indices, which are also places in the node list because
        // Read keeps the file's order. A root has a null parent. Scale needs no mirroring, since a
        // scale along the axes is its own mirror image.
        return new(
            node.Name ?? "", node.VisualParent?.LogicalIndex, pose.Translation * s_Mirror, Mirror(pose.Rotation), pose.Scale,
            node.Mesh is null ? null : ReadMesh(node.Mesh, node.Skin),
            [.. node.Skin?.Joints.Select(joint => joint.LogicalIndex) ?? []]);
    }

    private static Mesh ReadMesh(Gltf.Mesh mesh, Gltf.Skin? skin)
    {
        var vertices = new List<Vertex>();
        var parts = new List<MeshPart>();
        foreach (var primitive in mesh.Primitives)
        {
            // Each primitive counts its vertices from 0 while the mesh holds them in one list. If
            // 100 came before, triangle (0, 1, 2) becomes (100, 102, 101), with its last two
            // corners swapped because mirroring reverses the winding.
            var first = vertices.Count;
            vertices.AddRange(ReadVertices(primitive));
            int[] indices = [.. primitive.GetTriangleIndices().SelectMany(t => new[] { first + t.A, first + t.C, first + t.B })];
            // Only the material name "glow" matters; a primitive with another name or no material
            // is painted.
            parts.Add(new(primitive.Material?.Name == "glow" ? Material.Glow : Material.Painted, indices));
        }

        // The first mirror takes a vertex back to the file's axes, where the matrix applies, and
        // the second returns the result to the game's axes.
        var mirror = Matrix4x4.CreateScale(s_Mirror);
        return new([.. vertices], [.. parts], skin is null ? null : new Skin(
            [.. skin.InverseBindMatrices.Select(matrix => mirror * matrix * mirror)],
            [.. mesh.Primitives.SelectMany(ReadTies)]));
    }

    private static IEnumerable<Vertex> ReadVertices(MeshPrimitive primitive)
    {
        var normals = primitive.GetVertexAccessor("NORMAL").AsVector3Array();
        // Colours are optional and default to white, while positions and normals have to be there.
        var colors = primitive.GetVertexAccessor("COLOR_0")?.AsColorArray();
        return primitive.GetVertexAccessor("POSITION").AsVector3Array()
            .Select((position, i) => new Vertex(position * s_Mirror, normals[i] * s_Mirror, colors?[i] ?? Vector4.One));
    }

    private static IEnumerable<BoneTie> ReadTies(MeshPrimitive primitive) =>
        primitive.GetVertexAccessor("JOINTS_0").AsVector4Array()
            .Zip(primitive.GetVertexAccessor("WEIGHTS_0").AsVector4Array(), (bones, weights) =>
            {
                var tie = new BoneTie();
                for (var k = 0; k < 4; k++)
                    (tie.Bones[k], tie.Weights[k]) = ((byte)bones[k], weights[k] / Vector4.Sum(weights));
                return tie;
            });

    private static AnimationClip ReadClip(Gltf.Animation animation) =>
        new(animation.Name, [.. animation.Channels.Select(ReadTrack)]);

    private static AnimationTrack ReadTrack(AnimationChannel channel)
    {
        // Stores each key as a Vector4 so that all kinds of track share one form; a track finds
        // its node by name.
        AnimationTrack Track<T>(TrackChannel kind, IAnimationSampler<T> sampler, Func<T, Vector4> convert)
        {
            var keys = sampler.GetLinearKeys().ToArray();
            return new(channel.TargetNode.Name, kind, [.. keys.Select(key => key.Key)],
                [.. keys.Select(key => convert(key.Value))]);
        }

        return channel.TargetNodePath switch
        {
            PropertyPath.translation =>
                Track(TrackChannel.Position, channel.GetTranslationSampler(), at => new(at * s_Mirror, 0f)),
            PropertyPath.rotation => Track(TrackChannel.Rotation, channel.GetRotationSampler(), turn => Mirror(turn).AsVector4()),
            PropertyPath.scale => Track(TrackChannel.Scale, channel.GetScaleSampler(), scale => new(scale, 0f)),
            var other => throw new InvalidDataException($"Tracks of {other} are not supported."),
        };
    }

    /// <summary>
    /// Mirroring x keeps the x part of the turn and reverses those about y and z: a quarter turn
    /// about y that took z to x now takes z to -x.
    /// </summary>
    private static Quaternion Mirror(Quaternion turn) => new(turn.X, -turn.Y, -turn.Z, turn.W);
}
