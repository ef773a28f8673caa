/*
 * Builds the colliders that the motion tests need, mostly through Things.Put. Ledge and Slope can
 * describe a profile in the y-z plane, which Strip widens into triangles. Both begin at z = 1,
 * ahead of a character at the origin, and rise from the floor's height of 0.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>What the characters of the motion tests stand on and run into.</summary>
internal static class Ground
{
    /// <summary>Its top is at height 0.</summary>
    public static Collider Floor(bool triangles = false) => triangles
        ? Things.Put(new MeshCollider { Mesh = Things.Grid(20, 1f, (_, _) => 0f) })
        : Box(new(0, -0.5f, 0), new(200, 1, 200));

    public static Collider Box(Vector3 at, Vector3 size) => Things.Put(new BoxCollider { Size = size }, at);

    /// <summary>A raised floor that begins at z = 1.</summary>
    public static void Ledge(float height, bool triangles = false)
    {
        if (triangles)
            Strip(new(0, 0, 1), new(0, height, 1), new(0, height, 2), new(0, height, 20));
        else
            Box(new(0, height / 2, 11), new(20, height, 20));
    }

    /// <summary>Triangles that rise from z = 1.</summary>
    public static void Slope(float degrees) =>
        Strip([.. Enumerable.Range(0, 20)
            .Select(metres => new Vector3(0, metres * Maths.Sin(degrees), 1 + metres * Maths.Cos(degrees)))]);

    /// <summary>Its top starts at height 0.</summary>
    public static T Platform<T>(T platform) where T : Component
    {
        Scenes.Add(new SceneObject("Platform", components:
            [new BoxCollider { Size = new(8, 0.4f, 8), Center = new(0, -0.2f, 0) }, new Body { IsKinematic = true }, platform]));
        return platform;
    }

    /// <summary>
    /// Ten times the velocity in ten seconds averages out at that velocity, once the pause of ten
    /// steps is over.
    /// </summary>
    public static SimpleMovingPlatform Ferry(Vector3 velocity) =>
        Platform(new SimpleMovingPlatform { m_OffsetPosition = velocity * 10, m_MovementDuration = 10, m_StartPause = 0.2f });

    /// <summary>
    /// The box is 10 high, so a centre 5 below the surface puts its top at the surface.
    /// </summary>
    public static BasicWaterZone Water(float surface) =>
        Things.Put(new BoxCollider { Size = new(20, 10, 20), Center = new(0, surface - 5, 0) }).Object.Add(new BasicWaterZone());

    /// <summary>
    /// A point becomes two vertices, at x = -9 and x = 9, whatever its own X, and neighbouring
    /// points are joined by two triangles. Points must run towards +z, or upwards for a riser: the
    /// vertex order then gives right-hand normals that point up, or back towards -z.
    /// </summary>
    private static void Strip(params Vector3[] middle) => Things.Put(new MeshCollider
    {
        Mesh = new CollisionMesh(
            [.. middle.SelectMany(point => new[] { point with { X = -9 }, point with { X = 9 } })],
            [.. Enumerable.Range(0, middle.Length - 1).Select(i => 2 * i)
                .SelectMany(a => new[] { a, a + 2, a + 1, a + 1, a + 2, a + 3 })]),
    });
}
