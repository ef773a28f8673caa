/*
 * Tests the physics helpers: casts that skip a hierarchy, the layer matrix, and filters as sets of
 * layers. Cast turns a shape name into the matching helper call along one forward ray, so a single
 * test body serves four shapes. The tests that need a scene make their own TestWorld and dispose
 * of it at the end.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class FilteredCastTests
{
    private static readonly Ray s_Forward = new(Vector3.Zero, Vector3.Forward);

    /// <summary>
    /// The reach is how far the shape extends ahead of its centre. The parent's near face lies at 6
    /// - 0.1 = 5.9, so a ray travels 5.9 and a shape of 0.2 only 5.7.
    /// </summary>
    [Theory]
    [InlineData("ray", 0f)]
    [InlineData("sphere", 0.2f)]
    [InlineData("capsule", 0.2f)]
    [InlineData("box", 0.2f)]
    public void ACastPassesItsOwnHierarchyAndAllocatesNothing(string shape, float reach)
    {
        using var world = new TestWorld();
        // Hand's position is relative to Own, which puts it behind Own at z = 3. Ignoring Own must
        // skip Hand as well, yet not the parent above it; ignoring the parent skips all three
        // walls and leaves a default hit.
        var own = Wall("Own", z: 2f, Wall("Hand", z: 1f));
        var parent = world.Add(Wall("Parent", z: 6f));
        own.Transform.SetParent(parent.Transform);

        Assert.True(Cast(shape, null, out var hit));
        Assert.Equal("Own", hit.Collider.Object.Name);
        Assert.True(Cast(shape, own.Transform, out hit));
        Assert.Equal("Parent", hit.Collider.Object.Name);
        Assert.Equal(5.9f - reach, hit.Distance, 0.001f);
        Assert.False(Cast(shape, parent.Transform, out hit));
        Assert.Equal(default, hit);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 25_000; i++)
            Cast(shape, own.Transform, out _);
        // Less than a byte a cast: the smallest object has 24, and the runtime's own work can add a few thousand in all.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 25_000);
    }

    /// <summary>
    /// Each row lists the layers that the given layer collides with, out of 32. A pair must agree
    /// from both sides: 13 is in the row of 0, and 0 in the row of 13. A layer need not meet
    /// itself, as 25 shows, and 27 meets none.
    /// </summary>
    [Theory]
    [InlineData(13, new[] { 0, 4, 9, 11, 12, 13, 21, 23 })]
    [InlineData(0, new[] { 0, 9, 11, 12, 13, 17, 23, 24, 25 })]
    [InlineData(24, new[] { 0, 9, 11, 12, 17, 23, 24 })]
    [InlineData(25, new[] { 0, 9, 11, 23 })]
    [InlineData(27, new int[0])]
    public void LayersMeetAsTheMatrixSays(int layer, int[] met)
    {
        using var world = new TestWorld();
        // The masks are read from the collision matrix, so it has to be applied first.
        CollisionMatrix.Apply();

        Assert.Equal(met, Enumerable.Range(0, 32).Where(PhysicsFilter.GetMatrixMaskFromLayerIndex(layer).ContainsLayer));
    }

    /// <summary>
    /// Layer 35 wraps to 35 - 32 = 3, as a shift of a 32-bit integer does. Adding 11 again and
    /// removing the absent 5 change nothing.
    /// </summary>
    [Fact]
    public void FiltersAreSetsOfLayers()
    {
        var moving = PhysicsFilter.Masks.CharacterBlockers.RemoveFilter(PhysicsFilter.Masks.StaticCharacterBlockers);

        Assert.Equal(PhysicsFilter.Of(11, 12, 23), moving);
        Assert.Equal(PhysicsFilter.Of(3, 11, 12), moving.AddLayer(35).AddLayer(11).RemoveLayer(23).RemoveLayer(5));
    }

    private static SceneObject Wall(string name, float z, params SceneObject[] children) =>
        new(name, new Vector3(0f, 0f, z), components: [new BoxCollider { Size = new(4f, 4f, 0.2f) }], children: children);

    /// <summary>
    /// The capsule stands upright, across the direction of the cast, so only its radius counts as
    /// reach. A shape name that matches no other arm runs as a box.
    /// </summary>
    private static bool Cast(string shape, Transform? ignored, out Hit hit) => shape switch
    {
        "ray" => PhysicsExtensions.RaycastNonAllocSingle(s_Forward, out hit, ignoreRoot: ignored),
        "sphere" => PhysicsExtensions.SphereCastNonAllocSingle(s_Forward, 0.2f, out hit, ignoreRoot: ignored),
        "capsule" => PhysicsExtensions.CapsuleCastNonAllocSingle(Vector3.Down, Vector3.Up, 0.2f, Vector3.Forward, out hit,
            ignoreRoot: ignored),
        _ => PhysicsExtensions.BoxCastNonAllocSingle(Vector3.Zero, new(0.2f), Vector3.Forward, out hit, Quaternion.Identity,
            ignoreRoot: ignored),
    };
}
