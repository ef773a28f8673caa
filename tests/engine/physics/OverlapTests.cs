/*
 * Checks the direct shape queries, which are asked without stepping the world. One test moves a
 * capsule out of obstacles from a table, the other counts what spheres, capsules and boxes touch.
 * Each opens its own TestWorld before placing colliders.
 */
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class OverlapTests
{
    // A capsule of radius 0.5 and height 2.
    public static TheoryData<string, Vector3, Vector3> Penetrations => new()
    {
        // in        at                     way out
        { "floor",   new(0, 0.9f, 0),       new(0, 0.1f, 0) },
        { "floor",   new(0, 0.2f, 0),       new(0, 0.8f, 0) },
        { "cube",    new(1.18f, 1.74f, 0),  new(0.12f, 0.16f, 0) },
        { "cube",    new(0.8f, 0, 0),       new(0.7f, 0, 0) },
        { "cube",    new(3, 0, 0),          default },
        { "ball",    new(1.2f, 0, 0),       new(0.3f, 0, 0) },
        { "mesh",    new(1, 0.8f, -1),      new(0, 0.2f, 0) },
        { "mesh",    new(1, 0.3f, 0),       new(0, 0.7f, 0) },
    };

    [Theory]
    [MemberData(nameof(Penetrations))]
    public void PenetrationIsTheShortestWayOutWhereverThePairIsPlaced(string name, Vector3 at, Vector3 wayOut)
    {
        using var world = new TestWorld();
        var obstacle = Named(name);
        var capsule = Put(new CapsuleCollider(), at: new(50, 0, 0));
        var (shift, turn) = (new Vector3(3, 4, 5), Quaternion.FromAngles(10, 20, 30));

        // Both poses are passed in, so the capsule's real place at x = 50 must not matter. Offset
        // and expected way out are turned alike. For the cube's edge, the lower cap centre is
        // (0.18, 0.24) away, a distance of 0.3, so it must move 0.2 along (0.6, 0.8).
        var overlap = Physics.Penetration(capsule, shift + turn * at, turn, obstacle,
            shift, turn, out var direction, out var depth);

        Assert.Equal(wayOut != default, overlap);
        AssertNear(turn * wayOut, direction * depth, 1e-3f);
    }

    [Fact]
    public void OverlapsListEachColliderOnceAsFarAsThereIsRoom()
    {
        using var world = new TestWorld();
        var mesh = Put(new MeshCollider { Mesh = Grid(10, 0.2f, (_, _) => 0f) });
        var ball = Put(new SphereCollider(), at: new(1, 1, 0));
        var found = new Collider[4];

        // The ball's surface is about 0.914 from the origin, so 0.9 finds only the mesh, listed
        // once despite its 200 triangles, and 1 finds both.
        Assert.Equal([mesh], found[..Physics.OverlapSphere(default, 0.9f, found)]);
        // The ball's surface is 0.5 from the capsule's axis, between the radii 0.51 and 0.49 tried
        // here and below.
        Assert.Equal([ball], found[..Physics.OverlapCapsule(new(0, 1, 0), new(0, 3, 0), 0.51f, found)]);
        Assert.Equal(2, Physics.OverlapSphere(default, 1, found));
        Assert.Equal(1, Physics.OverlapSphere(default, 5, found.AsSpan(0, 1)));
        Assert.False(Physics.AnyInCapsule(new(0, 1, 0), new(0, 3, 0), 0.49f));
        // Turned by 45 degrees, the half extent 0.4 reaches 0.566 along X and meets the ball at
        // 0.5; unturned it would fall short.
        Assert.True(Physics.AnyInBox(new(0, 1, 0), new(0.4f), Quaternion.FromAngles(0, 45, 0)));
        Assert.False(Physics.AnyInBox(new(1, 1, 0), new(0.1f), Quaternion.Identity, ignore: ball.Transform));
    }
}
