/*
 * Builds the scene objects, meshes and logs on which the physics tests rely. The Put methods wrap
 * components in a SceneObject, add it to the current scenes and hand back the component they were
 * given, so a test can go on using it; Named does the same for stock shapes. A TestWorld must be
 * running before they are called. ContactLog then records what the engine reports to such an
 * object.
 */
namespace Vantrel.Tests;

/// <summary>The colliders and bodies that the physics tests are made of.</summary>
internal static class Things
{
    /// <summary>A static collider at the origin, by name. The floors have their top at height 0.</summary>
    public static Collider Named(string name) => Put<Collider>(name switch
    {
        "floor" => new BoxCollider { Size = new(10, 1, 10), Center = new(0, -0.5f, 0) },
        "cube" or "tilted cube" => new BoxCollider { Size = new(2) },
        "wall" => new BoxCollider { Size = new(1000, 1000, 0.01f) },
        "mesh" => new MeshCollider { Mesh = Grid(1, 10f, (_, _) => 0f) },
        "ball" => new SphereCollider { Radius = 1 },
        "pill" => new CapsuleCollider { Height = 3, Axis = Vector3.Right },
        "pyramid" => new ConvexCollider
        {
            Points = [new(-1, -1, -1), new(1, -1, -1), new(1, -1, 1), new(-1, -1, 1), new(0, 1, 0)],
        },
        _ => throw new ArgumentException(name),
    }, angles: new(0, 0, name == "tilted cube" ? 45 : 0));

    /// <summary>
    /// With no Body among the components the object stays static.
    /// </summary>
    public static T Put<T>(T collider, Vector3 at = default, Vector3 angles = default, int layer = 0) where T : Collider
    {
        Scenes.Add(new SceneObject("Static", at, angles, components: [collider]) { Layer = layer });
        return collider;
    }

    public static Body Put(Body body, Collider collider, Vector3 at = default, int layer = 0)
    {
        Scenes.Add(new SceneObject("Body", at, components: [collider, body]) { Layer = layer });
        return body;
    }

    /// <summary>A square of cells around the origin, two triangles each.</summary>
    public static CollisionMesh Grid(int cells, float cellSize, Func<float, float, float> height)
    {
        // Two cells of size 1 give the coordinates -1, 0 and 1.
        var side = Enumerable.Range(0, cells + 1).Select(i => (i - cells / 2f) * cellSize).ToArray();
        // A row has one corner more than it has cells, so each finished row skips one. With two
        // cells a side, the first corners are 0, 1, 3 and 4.
        var firstCorners = Enumerable.Range(0, cells * cells).Select(cell => cell + cell / cells);
        // Corners run along x first, then z, and the indices below depend on that order. For two
        // cells, corner 0 gives the triangles 0, 3, 1 and 1, 3, 4, both wound the same way;
        // swapping two indices would turn a triangle over.
        return new CollisionMesh(
            [.. side.SelectMany(z => side.Select(x => new Vector3(x, height(x, z), z)))],
            [.. firstCorners.SelectMany(a => new[] { a, a + cells + 1, a + 1, a + 1, a + cells + 1, a + cells + 2 })]);
    }

    public static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, got {actual}.");
}

/// <summary>Writes down the contact hooks of its object.</summary>
internal sealed class ContactLog : Component
{
    public List<string> Lines { get; } = [];

    public List<Collision> Collisions { get; } = [];

    public Action<Collider>? Entered { get; set; }

    protected override void OnTriggerEntered(Collider other)
    {
        // Logged before the callback runs, so entered stays ahead of anything the callback sets
        // off.
        Lines.Add("entered");
        Entered?.Invoke(other);
    }

    protected override void OnTriggerStayed(Collider other) => Lines.Add("stayed");

    protected override void OnTriggerLeft(Collider other) => Lines.Add("left");

    protected override void OnCollisionBegan(in Collision collision) => Collisions.Add(collision);
}
