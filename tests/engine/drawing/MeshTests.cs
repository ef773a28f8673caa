/*
 * Checks meshes from built-in shapes and from model files: simplification, winding, axes,
 * skinning, and the choice of visible triangles in merged geometry. Most tests load a real model
 * or build a shape and compare its vertices with rules that hold for any such mesh, so they depend
 * on the assets having the named bones and enough detail. The last one builds its own field and
 * works out the needed vertices independently of the code under test.
 */
namespace Vantrel.Tests;

public sealed class MeshTests
{
    private const string k_Soldier = "mission/characters/soldier";

    [Fact]
    public void FromAfarAModelLosesMostOfItsTrianglesButKeepsItsOutlineAndMaterials()
    {
        var model = ModelFile.Load("mission/props/dummy").Mesh;

        var far = model.WithoutDetailsBelow(0.12f);

        // When the threshold is too small to be of use, the same instance comes back, so callers
        // can compare references to see whether a simpler mesh exists.
        Assert.Same(model, model.WithoutDetailsBelow(0.01f));
        // Index counts stand for triangles. The lower bound of 1 keeps an empty mesh from passing
        // as a very good reduction.
        Assert.InRange(far.Parts.Sum(part => part.Indices.Length), 1, model.Parts.Sum(part => part.Indices.Length) / 2);
        Assert.InRange(Vector3.Distance(model.Bounds.Size, far.Bounds.Size), 0f, 0.2f);
        Assert.Equal(model.Parts.Select(part => part.Material), far.Parts.Select(part => part.Material));
    }

    [Fact]
    public void TrianglesOfShapesAndFilesFaceTheWayOfTheirNormals()
    {
        Mesh[] meshes =
        [
            Shapes.Box(new(1f, 2f, 3f), Color.White), Shapes.Capsule(0.5f, 2f, Color.White), Shapes.Cylinder(1f, 1f, Color.White),
            ModelFile.Load("mission/props/crate-small").Mesh,
        ];
        foreach (var corners in meshes.SelectMany(mesh => mesh.Parts[0].Indices.Select(index => mesh.Vertices[index]).Chunk(3)))
        {
            // The cross product of two edges gives the side that the corner order makes the front.
            // It must agree with the stored normals, or the triangle would be culled from the side
            // it is lit on. Triangles without area give zero, which the small negative limit lets
            // through.
            var front = Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position);
            Assert.True(Vector3.Dot(front, corners[0].Normal + corners[1].Normal + corners[2].Normal) > -1e-6f);
        }
    }

    [Fact]
    public void AModelBecomesATreeInTheGamesAxesWithOneLook()
    {
        var soldier = ModelFile.Load(k_Soldier).Create("heavy");
        var view = Assert.Single(soldier.GetAllInChildren<MeshView>([]));

        // The far mesh must have fewer vertices than the near one, but not none.
        Assert.InRange(view.FarMesh!.Vertices.Length, 1, view.Mesh!.Vertices.Length - 1);
        // The right hand at positive X and the toes at positive Z show that the file's axes became
        // X for right and Z for forward. A mirrored or turned import would fail one of the two.
        Assert.True(soldier.RequireChild("hand_r").Transform.Position.X > 0.2f);
        Assert.True(soldier.RequireChild("toe_l").Transform.Position.Z > 0f);
    }

    [Fact]
    public void ASkinKeepsItsShapeAtRestAndFollowsATurnedBone()
    {
        var soldier = ModelFile.Load(k_Soldier).Create("guard");
        var view = soldier.RequireInChildren<MeshView>();
        var rest = view.Mesh!.Vertices;
        var bent = new Vertex[rest.Length];

        // With the bones untouched, each skinned vertex must return to where the file put it,
        // which shows that the bind pose and the bone tree agree.
        view.Bend(view.Mesh, bent);
        Assert.All(rest.Zip(bent), pair => Assert.True(Vector3.Distance(pair.First.Position, pair.Second.Position) < 1e-3f));

        // A quarter turn about X bends the upper body forward, so its height becomes reach along
        // Z. The bounds must follow the pose: bounds kept from the rest pose would miss the bent
        // part.
        soldier.RequireChild("spine").Transform.LocalAngles = new(90f, 0f, 0f);
        view.Bend(view.Mesh, bent);
        Assert.InRange(bent.Max(vertex => vertex.Position.Z), 0.7f, 1f);
        Assert.All(bent, vertex => Assert.True(view.Bounds.Touches(new(vertex.Position, vertex.Position))));
    }

    [Fact]
    public void OfAMergedFieldOfBoxesEveryFaceInViewIsChosenAndLittleElse()
    {
        using var world = new TestWorld();
        // The 900 boxes form a 30 by 30 grid, 2 units apart and with their centres 4 below the
        // origin. After the merge a single enabled view may remain, so the boxes aren't drawn
        // twice.
        var field = FixedGeometry.Merge(new("Field", children: Enumerable.Range(0, 900).Select(i =>
            new SceneObject("Box", new Vector3(i % 30 - 14.5f, -2f, i / 30 - 14.5f) * 2f,
                components: [new MeshView { Mesh = Shapes.Box(Vector3.One, Color.White), IsFixed = true }]))));
        var mesh = Assert.Single(field.GetAllInChildren<MeshView>([]), view => view.Enabled).Mesh!;
        var camera = world.Add(new Camera());
        var sight = new Sight();
        sight.Aim(camera);

        var choice = new TriangleChoice();
        mesh.Chunks![0].Select(sight, Matrix4x4.Identity, towardsKey: Vector3.Up, choice);
        HashSet<int> chosen = [.. choice.FacingKey, .. choice.TurnedAway];

        // The camera stands at the origin, so a vertex position is also the direction from the eye
        // to it. A negative dot product with the normal means the face looks back at the camera.
        bool InView(Vertex vertex) => Vector3.Dot(vertex.Normal, vertex.Position) < 0f
            && camera.WorldToViewport(vertex.Position) is { X: > 0f and < 1f, Y: > 0f and < 1f, Z: > 0f };
        int[] needed = [.. Enumerable.Range(0, mesh.Vertices.Length).Where(i => InView(mesh.Vertices[i]))];
        // Leaving out a needed vertex would tear a hole, so none may be missing. Choosing too many
        // only costs time, so up to twice the number is accepted.
        Assert.Subset(chosen, needed.ToHashSet());
        Assert.InRange(chosen.Count, 1, 2 * needed.Length);
        // The key direction is straight up, so of the chosen vertices those on top faces, and no
        // others, belong in FacingKey.
        Assert.Equal(chosen.Where(i => mesh.Vertices[i].Normal.Y > 0.5f).ToHashSet(), [.. choice.FacingKey]);
    }
}
