/*
 * Checks ray, sphere, box and capsule casts against distances worked out by geometry, against a
 * slow reference search, and after changes to the scene. Named or Put places the colliders, a
 * Physics call follows at once, and the Hit is compared. The world is created with the test
 * object, so shapes can be placed without further setup. Tables write a miss as k_Miss, while
 * Ahead returns the hit as the cast leaves it, with distance 0 on a miss.
 */
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class CastTests : IDisposable
{
    /// <summary>
    /// No distance is negative, so one number in a table can stand for both the hit and the miss.
    /// </summary>
    private const float k_Miss = -1f;
    private static readonly Vector3 s_Up = Vector3.Up, s_Down = Vector3.Down, s_Right = Vector3.Right;
    /// <summary>
    /// For approaches at a flat slant: a gap of 0.005 closed along such a direction takes 0.005 /
    /// s_Sin1.
    /// </summary>
    private static readonly float s_Cos1 = Maths.Cos(1), s_Sin1 = Maths.Sin(1);

    private readonly TestWorld m_World = new();

    // A capsule of radius 0.5 and height 2.
    public static TheoryData<string, Vector3, Vector3, float, float, Vector3> CapsuleCasts => new()
    {
        // against       from                      direction                max   distance                   normal
        { "floor",       new(0, 2, 0),             s_Down,                  10,   1,                         s_Up },
        { "floor",       new(0, 2, 0),             s_Down * 7,              1,    1,                         s_Up },
        { "floor",       new(0, 1, 0),             s_Down,                  10,   0,                         s_Up },
        { "floor",       new(0, 1, 0),             s_Right,                 3,    k_Miss,                    default },
        { "floor",       new(0, 1, 0),             s_Up,                    3,    k_Miss,                    default },
        { "floor",       new(0, 0.995f, 0),        s_Down,                  3,    0,                         s_Up },
        { "floor",       new(0, 0.995f, 0),        s_Right,                 3,    k_Miss,                    default },
        { "floor",       new(0, 0.3f, 0),          s_Down,                  3,    0,                         s_Up },
        { "floor",       new(0, 0.3f, 0),          s_Up,                    3,    k_Miss,                    default },
        { "floor",       new(0, 1, 0),             default,                 3,    k_Miss,                    default },
        { "floor",       new(0, 1, 0),             s_Down,                  0,    k_Miss,                    default },
        { "cube",        new(1.3f, 4.5f, 0),       s_Down,                  10,   2.6f,                      new(0.6f, 0.8f, 0) },
        { "cube",        new(1.3f, 4.5f, 1.3f),    s_Down,                  10,   2.735425f,        new(0.6f, 0.52915f, 0.6f) },
        { "cube",        new(1.5001f, 4.5f, 0),    s_Down,                  10,   k_Miss,                    default },
        { "wall",        new(123, 77, -400),       Vector3.Forward,         1000, 399.495f,                  Vector3.Back },
        { "wall",        new(0, 0, -1),            new(s_Cos1, 0, s_Sin1),  1000, 0.495f / s_Sin1,           Vector3.Back },
        { "mesh",        new(0, 2, 0),             s_Down,                  10,   1,                         s_Up },
        { "mesh",        new(-2, 1.005f, 0),       new(s_Cos1, -s_Sin1, 0), 10,   0.005f / s_Sin1,           s_Up },
        { "mesh",        new(-2, 1, 0),            s_Right,                 10,   k_Miss,                    default },
        { "mesh",        new(1, -3, 0),            s_Up,                    10,   k_Miss,                    default },
        { "tilted cube", new(0, 5, 0),             s_Down,                  10,   4 - MathF.Sqrt(2),         s_Up },
        { "ball",        new(0, 5, 0),             s_Down,                  10,   3,                         s_Up },
        { "pill",        new(0.7f, 5, 0),          s_Down,                  10,   3.5f,                      s_Up },
        { "pyramid",     new(0, 5, 0),             s_Down,                  10,   3,                         s_Up },
    };

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The start is the capsule's middle. Over the cube, whose edge is at x = 1, y = 1, a start at
    /// x = 1.3 leaves 0.3 sideways. With radius 0.5 the lower ball's centre stops 0.4 above the
    /// edge, at 1.4, having come from 4: distance 2.6 and normal (0.6, 0.8, 0). A direction of
    /// length 7 gives the same distance as one of length 1. A start in contact gives distance 0
    /// only when moving into the surface.
    /// </summary>
    [Theory]
    [MemberData(nameof(CapsuleCasts))]
    public void ACapsuleStopsWhereGeometrySays(string against, Vector3 from, Vector3 direction,
        float max, float distance, Vector3 normal)
    {
        Named(against);

        // The two points are the centres of the end balls, 1 apart; with 0.5 of radius at either
        // end the height is 2.
        var isHit = Physics.CastCapsule(from - s_Up / 2, from + s_Up / 2, 0.5f,
            direction, out var hit, max, reportTouching: true);

        Assert.Equal(distance, isHit ? hit.Distance : k_Miss, 1e-4f);
        AssertNear(normal, hit.Normal, 1e-5f);
    }

    /// <summary>
    /// A ray that starts on the cube's surface hits at 0, while one that starts inside a solid
    /// misses it. At x = 0.6 the ball of radius 1 is 0.8 high, so a ray from y = 5 travels 4.2.
    /// </summary>
    [Theory]
    [InlineData("cube", 0, 5, 4)]
    [InlineData("cube", 0, 1, 0)]
    [InlineData("cube", 0, 0, k_Miss)]
    [InlineData("ball", 0.6f, 5, 4.2f)]
    [InlineData("ball", 0, 0.5f, k_Miss)]
    [InlineData("pill", 0.7f, 5, 4.5f)]
    [InlineData("pill", 1.3f, 5, 4.6f)]
    [InlineData("pill", 1.2f, 0.2f, k_Miss)]
    [InlineData("pyramid", 0.5f, 5, 5)]
    [InlineData("pyramid", 1.01f, 5, k_Miss)]
    [InlineData("pyramid", 0, 0, k_Miss)]
    [InlineData("mesh", 0, 5, 5)]
    public void ARayHitsWhatItDoesNotStartInside(string against, float x, float y, float distance)
    {
        Named(against);

        Assert.Equal(distance, Physics.CastRay(new(x, y, 0), s_Down, out var hit) ? hit.Distance : k_Miss, 1e-4f);
    }

    /// <summary>
    /// A box with half size 0.5 reaches 0.5 below its centre, or 0.7071 when rolled by 45 degrees.
    /// From y = 3 that leaves 2.5 and 2.2929 to the floor.
    /// </summary>
    [Theory]
    [InlineData("floor", 0, 2.5f)]
    [InlineData("floor", 45, 2.2929f)]
    [InlineData("mesh", 0, 2.5f)]
    [InlineData("ball", 0, 1.5f)]
    public void ABoxLandsOnItsLowestPoint(string against, float roll, float distance)
    {
        Named(against);

        Assert.True(Physics.CastBox(new(0, 3, 0), new(0.5f), Quaternion.FromAngles(0, 0, roll), s_Down, out var hit));
        Assert.Equal(distance, hit.Distance, 2e-4f);
        AssertNear(s_Up, hit.Normal);
    }

    [Fact]
    public void APlainCastLeavesOutWhatItTouchesAtTheStart()
    {
        Named("floor");
        var below = Put(new BoxCollider(), at: new(0, -5, 0));

        // The ball starts 0.1 deep in the floor. Without reportTouching the cast passes over the
        // floor and finds the box underneath.
        Assert.True(Physics.CastSphere(new(0, 0.4f, 0), 0.5f, s_Down, out var hit));
        Assert.Same(below, hit.Collider);
    }

    [Fact]
    public void RandomCapsuleCastsAgreeWithBruteForce()
    {
        var box = Put(new BoxCollider());
        var hits = 0;
        for (var i = 0; i < 300; i++)
        {
            // One collider gets a new size and pose in each round, so the cast also has to notice
            // these changes.
            box.Size = new(Chance.Range(0.1f, 8f), Chance.Range(0.1f, 8f), Chance.Range(0.1f, 8f));
            box.Transform.SetPose(Chance.InsideSphere() * 50, Chance.Rotation());
            // The start is 12 from the box's centre. The farthest corner is under 7 away and the
            // capsule reaches at most 1.2, so no round starts in contact. Aiming up to 5 off the
            // centre makes some rounds miss.
            Vector3 from = box.Transform.Position + Chance.OnSphere() * 12, half = Chance.OnSphere() * 0.6f;
            var direction = (box.Transform.Position + Chance.InsideSphere() * 5 - from).Normalized;
            var radius = Chance.Range(0.1f, 0.6f);

            float travelled = 0, gap;
            // The reference moves forward by the free gap each time. The box cannot be closer than
            // that gap, so a move cannot jump past the contact; the loop ends when the gap is
            // nearly closed or after 30.
            while (travelled < 30 && (gap = DistanceToSegment(box, from + direction * travelled, half) - radius) > 2e-5f)
                travelled += gap;

            var isHit = Physics.CastCapsule(from - half, from + half, radius, direction, out var hit, 30);
            // A miss counts as 30 on both sides, so hits and misses go through one comparison.
            Assert.Equal(MathF.Min(travelled, 30), isHit ? hit.Distance : 30, 3e-3f);
            hits += isHit ? 1 : 0;
        }

        // Guards the test itself: at least 100 rounds must hit and at least 20 must miss, or the
        // agreement would say little.
        Assert.InRange(hits, 100, 280);
    }

    [Fact]
    public void NoRaySlipsThroughTheSeamsOfAMesh()
    {
        var mesh = Grid(20, 0.37f, (x, z) => MathF.Sin(x) * MathF.Cos(z) * 0.4f);
        Put(new MeshCollider { Mesh = mesh });
        for (var i = 0; i < 3000; i++)
        {
            var (a, b, _) = mesh.Corners(Chance.Range(0, mesh.TriangleCount));
            // The target lies on an edge between two corners, and in every third round exactly on
            // a corner, where several triangles meet.
            var target = Vector3.Lerp(a, b, i % 3 == 0 ? 0 : Chance.Value());
            var from = target + s_Up * 10 + Chance.InsideSphere() * 3;
            // Targets more than 3.6 from the middle are left out, since near the mesh's rim a
            // slanted ray may rightly pass beside it.
            Assert.True(MathF.Max(MathF.Abs(target.X), MathF.Abs(target.Z)) > 3.6f
                || Physics.CastRay(from, target - from, out _));
        }
    }

    [Theory]
    [InlineData(0, 0.3f)]
    [InlineData(0, -0.002f)]
    [InlineData(30, 0.005f)]
    public void NearTheSeamsOfAFlatMeshTheNormalIsTheFaces(float slope, float clearance)
    {
        var floor = Put(new MeshCollider { Mesh = Grid(8, 1f, (_, _) => 0f) }, angles: new(slope, 20, 0)).Transform;
        // The buffer has room for four, so a seam that reported the floor more than once would
        // show in the count.
        var all = new Hit[4];
        for (var i = 0; i < 2000; i++)
        {
            // Aims within 0.002 of whole-number points, on a grid with a spacing of 1.
            var aim = new Vector3(Chance.Range(-2, 3), 0, Chance.Range(-2, 3)) + Chance.InsideSphere() * 0.002f;
            var direction = (Chance.InsideSphere() * 0.9f - floor.Up).Normalized;
            // At height 0.4 the ball would just touch the floor at the aim. The dot product is
            // negative, so a positive clearance moves the start back against the direction until
            // that gap is left, and -0.002 starts it slightly sunk in.
            var from = floor.PointToWorld(aim with { Y = 0.4f }) + direction * (clearance / Vector3.Dot(direction, floor.Up));

            Assert.True(Physics.CastSphere(from, 0.4f, direction, out var hit, 5, reportTouching: true));
            Assert.Equal(1, Physics.CastSphereAll(from, 0.4f, direction, all, 5));
            AssertNear(floor.Up, hit.Normal, 1e-5f);
            AssertNear(floor.Up, all[0].Normal, 1e-5f);
        }
    }

    [Fact]
    public void AHitNamesItsTriangleAlsoAfterOneWithoutArea()
    {
        Vector3[] square = [new(0, 0, 0), new(0, 0, 1), new(1, 0, 0), new(1, 0, 1)];
        // The first triangle uses corner 0 twice and has no area, but keeps its number. The point
        // (0.9, 0.9) lies in the last triangle, which is therefore number 2.
        Put(new MeshCollider { Mesh = new(square, [0, 0, 1, 0, 1, 2, 2, 1, 3]) });

        Physics.CastRay(new(0.9f, 1, 0.9f), s_Down, out var hit);

        Assert.Equal(2, hit.Triangle);
    }

    [Fact]
    public void LayersTriggersAndTheIgnoredHierarchyHideColliders()
    {
        Put(new BoxCollider(), at: new(0, 0, 2), layer: 2);
        Put(new BoxCollider { IsTrigger = true }, at: new(0, 0, 4));
        var body = Put(new Body(), new BoxCollider(), at: new(0, 0, 8));
        // The limb is at z = 8 - 2 = 6 with a radius of 0.5, so it is met at 5.5, before the
        // body's own box at 7.5.
        var limb = body.Object.AddChild(new SceneObject("Limb", at: new(0, 0, -2), components: [new SphereCollider()]));

        Assert.Equal(1.5f, Ahead(Physics.AllLayers).Distance);
        Assert.Equal(3.5f, Ahead().Distance);
        // Ignoring the limb hides the limb alone, so the box of its parent is hit. Ignoring the
        // body in the next call hides both.
        Assert.Equal(7.5f, Ahead(triggers: TriggerMode.Never, ignore: limb.Transform).Distance);
        Assert.Equal(default, Ahead(triggers: TriggerMode.Never, ignore: body.Transform));
        Physics.QueriesHitTriggers = false;
        // With the global switch off, the default mode passes the trigger. A hit on the limb names
        // the limb as the collider's object, but the body above it as Body and Transform.
        Assert.Equal((limb, body, body.Transform), (Ahead().Collider.Object, Ahead().Body, Ahead().Transform));

        var hits = new Hit[3];
        // Four colliders lie on the ray and the buffer holds three, so the nearest three must be
        // kept, in order. TriggerMode.Always overrides the global switch.
        Assert.Equal(3, Physics.CastRayAll(default, Vector3.Forward, hits, 20, Physics.AllLayers, TriggerMode.Always));
        Assert.Equal([1.5f, 3.5f, 5.5f], hits.Select(hit => hit.Distance));
    }

    [Fact]
    public void EveryChangeIsSeenByTheNextQuery()
    {
        var parent = m_World.Add(new SceneObject("Parent"));
        var box = parent.AddChild(new SceneObject("Box", at: new(0, 0, 5))).Add(new BoxCollider());
        // The body stands at x = 9, so its own ball is off the ray and only the box affects the
        // distances.
        var body = Put(new Body { IsKinematic = true }, new SphereCollider(), at: new(9, 0, 0));
        (Action Change, float Distance)[] changes =
        [
            (() => parent.Transform.Position = new(0, 0, 1), 5.5f),
            (() => parent.Transform.LocalScale = new(2), 10),
            (() => box.Size = new(1, 1, 3), 8),
            (() => box.Enabled = false, 0),
            (() => box.Enabled = true, 8),
            (() => box.Object.Layer = 2, 0),
            (() => box.Object.Layer = 0, 8),
            (() => box.Transform.SetParent(body.Transform), 8),
            (() => body.Position = new(9, 0, -1), 7),
            (() => body.Transform.Position = new(9, 0, -2), 6),
            (() => box.Transform.Position -= Vector3.Forward, 5),
            (() => body.DetectsCollisions = false, 0),
            (() => body.Enabled = false, 5),
            (() => box.Object.DestroyNow(), 0),
        ];

        Assert.Equal(4.5f, Ahead().Distance);
        // The rows build on one another and must stay in order. Moving the parent by 1 gives 5.5;
        // scale 2 puts the box at 1 + 2 * 5 = 11 with half depth 1, so 10; depth 3 makes the half
        // 3, so 8. A distance of 0 means a miss. No frame runs between a change and its query.
        Assert.All(changes, row =>
        {
            row.Change();
            Assert.Equal(row.Distance, Ahead().Distance, 1e-5f);
        });
    }

    [Fact]
    public void AHitBoxOnALayerThatMeetsNothingIsFoundAfterSmallAndLargeMoves()
    {
        // Layer 16 is set to meet none of the 32 layers, yet queries must still find what is on
        // it.
        for (var layer = 0; layer < 32; layer++)
            Physics.SetLayersMeet(16, layer, false);
        var bone = Put(new Body { IsKinematic = true }, new SphereCollider { Radius = 0.05f }, layer: 16).Transform;
        Put(new BoxCollider(), at: new(0, -50, 0));

        for (var i = 0; i < 200; i++)
        {
            bone.Position += Chance.InsideSphere() * (i % 20 == 0 ? 2f : 0.1f);
            // Even rounds run no frame, so the query comes straight after the move; odd rounds run
            // one in between.
            m_World.RunFrames(i % 2);
            Assert.True(Physics.CastRay(bone.Position + s_Up, s_Down, out var hit));
            // The ray starts 1 above the centre of a ball with radius 0.05, which leaves 0.95
            // wherever the bone has moved.
            Assert.Equal(0.95f, hit.Distance, 1e-4f);
        }
    }

    private static Hit Ahead(int layers = Physics.DefaultLayers,
        TriggerMode triggers = TriggerMode.Global, Transform? ignore = null)
    {
        Physics.CastRay(default, Vector3.Forward, out var hit, 100, layers, triggers, ignore);
        return hit;
    }

    /// <summary>
    /// Finds the smallest distance from a box to the segment center ± half by narrowing the range
    /// of positions along it. The distance to a convex shape has a single valley along a line, so
    /// the third beyond the larger of two samples can be dropped. Thirty rounds shrink the range
    /// from 2 to about 0.00001.
    /// </summary>
    private static float DistanceToSegment(BoxCollider box, Vector3 center, Vector3 half)
    {
        float low = -1, high = 1;
        for (var i = 0; i < 30; i++)
        {
            var third = (high - low) / 3;
            (low, high) = At(low + third) < At(high - third) ? (low, high - third) : (low + third, high);
        }

        return At(low);

        float At(float along)
        {
            // In the box's own space the nearest point is the clamped one, and a point inside
            // gives 0. Local lengths equal world lengths here because the caller changes the box's
            // size and pose, not its scale.
            var point = box.Transform.PointToLocal(center + half * along);
            return Vector3.Distance(point, Vector3.Clamp(point, box.Size / -2, box.Size / 2));
        }
    }
}
