/*
 * Checks how bodies answer to forces, moves and copying, using numbers worked out by hand. Put
 * places an object in the current world, so a TestWorld is created before it in each test. A
 * physics step lasts 0.02 seconds: RunSteps counts such steps, RunFrames counts frames, and Run
 * takes seconds. Where a test reads velocity without running a step, it relies on impulses acting
 * at once.
 */
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class BodyTests
{
    /// <summary>
    /// With 4 kg and a step of 0.02 s, a force of 10 gives 10 / 4 * 0.02 = 0.05 and an impulse 10 /
    /// 4 = 2.5; a velocity change ignores mass, and an acceleration gives 10 * 0.02 = 0.2. Ten
    /// steps last 0.2 s, hence the factor in the expected position.
    /// </summary>
    [Theory]
    [InlineData(ForceKind.Force, 0.05f)]
    [InlineData(ForceKind.Impulse, 2.5f)]
    [InlineData(ForceKind.VelocityChange, 10f)]
    [InlineData(ForceKind.Acceleration, 0.2f)]
    public void APushOfTenMovesFourKilograms(ForceKind kind, float speed)
    {
        using var world = new TestWorld();
        var body = Put(new Body { Mass = 4, UsesGravity = false }, new BoxCollider());

        body.AddForce(new(10, 0, 0), kind);
        world.RunSteps(10);

        AssertNear(new(speed * 0.2f, 0, 0), body.Transform.Position);
    }

    [Theory]
    [InlineData(false, 3f)] // 3 N s on an arm of 1 m, against the 1 kg m² of a 6 kg cube
    [InlineData(true, 0f)]
    public void APushBesideTheCentreOfMassSpinsUnlessFrozen(bool frozen, float spin)
    {
        using var world = new TestWorld();
        // The collider's centre moves the centre of mass to z = 2, so a push at z = 3 has an arm
        // of 1.
        var body = Put(new Body { Mass = 6, FreezesRotation = frozen }, new BoxCollider { Center = new(0, 0, 2) });

        body.AddForceAt(new(3, 0, 0), new(0, 0, 3), ForceKind.Impulse);

        AssertNear(new(0, spin, 0), body.AngularVelocity);
        AssertNear(default, body.Position);
    }

    /// <summary>
    /// The strength falls off evenly with the distance to the body's centre: at 1 of 4 it is 10 *
    /// (1 - 1 / 4) = 7.5, and beyond the radius it is 0.
    /// </summary>
    [Theory]
    [InlineData(1f, 7.5f)]
    [InlineData(5f, 0f)]
    public void AnExplosionWeakensWithDistance(float distance, float speed)
    {
        using var world = new TestWorld();
        var body = Put(new Body(), new SphereCollider(), at: new(distance, 0, 0));

        body.AddExplosionForce(10, default, radius: 4, kind: ForceKind.Impulse);

        AssertNear(new(speed, 0, 0), body.Velocity);
    }

    [Fact]
    public void AMovedPlatformArrivesExactlyAndCarriesASleeper()
    {
        using var world = new TestWorld();
        var platform = Put(new Body { IsKinematic = true }, new BoxCollider { Size = new(4, 0.2f, 4) });
        var crate = Put(new Body(), new BoxCollider(), at: new(0, 0.6f, 0));
        world.Run(3);
        Assert.True(crate.IsAsleep);

        for (var step = 1; step <= 100; step++)
        {
            // The target is computed from the step number rather than summed up, so rounding does
            // not build up and the final position can be compared exactly.
            platform.MoveTo(new Vector3(0.02f, 0.01f, 0) * step);
            world.RunSteps();
        }
        world.RunSteps(20);

        Assert.Equal(new Vector3(0.02f, 0.01f, 0) * 100, platform.Transform.Position);
        // The crate rested at y = 0.6 and rose by 100 * 0.01 = 1; sideways it may lag or slip by
        // up to 0.15.
        AssertNear(new(2, 1.6f, 0), crate.Position, 0.15f);
    }

    [Fact]
    public void StepsSeeThePhysicsPoseAndFramesAnEvenGlideAlsoWhileTheRotationIsSet()
    {
        // Four frames of 0.005 s make one step. The walker moves 1 per step, so an even glide
        // shows 0.25 per frame.
        using var world = new TestWorld { FrameTime = 0.005f };
        var walker = Put(new Body { IsKinematic = true, Interpolates = true }, new CapsuleCollider()).Object.Add(new Strider());
        world.RunFrames(9);

        for (var frame = 0; frame < 20; frame++)
        {
            var before = walker.Transform.Position.Z;
            world.RunFrames();
            Assert.Equal(0.25f, walker.Transform.Position.Z - before, 1e-3f);
        }
        // The hook must see the whole-number poses of the physics, not the positions in between
        // that frames show.
        Assert.Equal([0f, 1f, 2f, 3f], walker.SeenInSteps.Take(4));

        // Setting the transform must carry the body along without a glide: the one step in the
        // next four frames sees exactly 100.
        walker.Transform.Position = new(0, 0, 100);
        world.RunFrames(4);
        Assert.Equal(100f, walker.SeenInSteps[^1]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyAContinuousBulletStopsAtAThinWall(bool continuous)
    {
        using var world = new TestWorld();
        Named("wall");
        // At speed 200 the body covers 4 per step, from z = -5 to -1 and then to 3, so without the
        // continuous check it is never at the wall when a step ends.
        var body = new Body { IsContinuous = continuous, Velocity = new(0, 0, 200) };
        Put(body, new SphereCollider { Radius = 0.05f }, at: new(0, 0, -5));

        world.RunSteps(10);

        Assert.Equal(continuous, body.Position.Z < 0);
    }

    [Fact]
    public void ABodyBelowAnotherKeepsItsOwnPoseAndACopyHasItsOwnLife()
    {
        using var world = new TestWorld();
        var falling = Put(new Body { Interpolates = true }, new BoxCollider());
        // The child has a body of its own, so it must stay at x = 3 while its parent falls.
        falling.Object.AddChild(new SceneObject("Floating", at: new(3, 0, 0), components: [new Body { UsesGravity = false }]));
        world.RunSteps();
        var copy = falling.Object.Spawn(new(0, 0, 10), Quaternion.Identity);

        world.Run(1);

        // One second of free fall covers about 4.9. The tolerance allows for the step already run
        // before the copy was taken and for the error of stepping.
        Assert.Equal(-4.9f, copy.Require<Body>().Position.Y, 0.3f);
        Assert.Equal(0f, falling.Position.Z);
        AssertNear(new(3, 0, 0), falling.RequireChild("Floating").Transform.Position);
    }

    [Fact]
    public void ABallRollsTheSameWayTwiceToTheBit()
    {
        var end = Roll();

        // The ball starts at x = -5 on ground that falls towards positive x. Getting past 1 shows
        // that it really rolled, so the exact comparison is not between two balls at rest.
        Assert.True(end.X > 1);
        Assert.Equal(end, Roll());

        static Vector3 Roll()
        {
            using var world = new TestWorld();
            Put(new MeshCollider { Mesh = Grid(30, 1f, (x, z) => MathF.Sin(x) * MathF.Cos(z) * 0.1f - x * 0.2f) });
            Put(new Body(), new BoxCollider(), at: new(0, 1, 0.5f));
            var ball = Put(new Body { Mass = 20 }, new SphereCollider(), at: new(-5, 2, 0.3f));
            world.RunSteps(250);
            return ball.Position;
        }
    }

    private sealed class Strider : Component
    {
        public List<float> SeenInSteps { get; } = [];

        protected override void OnStep(float dt)
        {
            SeenInSteps.Add(Transform.Position.Z);
            var body = Require<Body>();
            // The rotation is set in the same step as the move, because doing so must not disturb
            // the glide between steps.
            body.Rotation = Quaternion.FromAngles(0, SeenInSteps.Count, 0);
            body.MoveTo(body.Position + Vector3.Forward);
        }
    }
}
