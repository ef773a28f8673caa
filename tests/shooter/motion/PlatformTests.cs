/*
 * Checks moving platforms and the characters on them. The first half places a walker on a
 * platform, runs steps of 0.02 s and compares positions, velocity and facing; the second half
 * times the platforms alone against worked-out schedules, with Waypoints building a track that
 * records its stops. Several tests save one platform and load it into another, then let both run
 * on, since a lost direction or timer shows only in later movement.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class PlatformTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(0, 3)]
    [InlineData(0, -3)]
    [InlineData(3, 0)]
    public void ARiderIsCarriedWithoutAVelocityOfItsOwn(float across, float up)
    {
        var platform = Ground.Ferry(new(across, up, 0));
        var walker = new TestWalker();
        m_World.RunSteps(20);

        // Checks each step and not just the end, so a rider who loses a sinking lift for a moment
        // is noticed. The velocity stays zero because the platform moves him; the position may lag
        // by one step of travel at 3 m/s.
        for (var step = 0; step < 100; step++)
        {
            m_World.RunSteps();
            Assert.Same(platform, walker.Capsule.platform);
            AssertNear(Vector3.Zero, walker.Capsule.velocity, 0.01f);
            AssertNear(platform.fixedPosition, walker.Position, 3 * TestWalker.Step + 0.01f);
        }
    }

    [Fact]
    public void APlatformThatSomethingElseMovesCarriesItsRiderToo()
    {
        var platform = Ground.Platform(new DrivenMovingPlatform());
        var walker = new TestWalker();
        m_World.RunSteps(5);

        for (var frame = 0; frame < 60; frame++)
        {
            // The platform is moved once per frame from outside, through its transform. The two
            // steps after the loop let the rider catch up with the last move.
            platform.Transform.Position += new Vector3(2, 1, 0) / 60;
            m_World.RunFrames();
        }
        m_World.RunSteps(2);

        AssertNear(new(2, 1, 0), walker.Position, 0.02f);
    }

    [Fact]
    public void AJumpOnAFerryKeepsItsSpeedAndLandsOnTheSameSpot()
    {
        var platform = Ground.Ferry(new(3, 0, 0));
        var walker = new TestWalker();
        m_World.RunSteps(20);

        // In the air the walker has to take over the platform's 3 m/s as his own velocity, or the
        // ferry would slide away beneath him before he lands.
        walker.Graph.SetTrigger("jump");
        m_World.RunSteps(10);
        Assert.Equal(3, walker.Capsule.velocity.X, 0.01f);

        m_World.RunSteps(60);
        AssertNear(platform.fixedPosition, walker.Position, 0.1f);
    }

    [Theory]
    [InlineData(true, 90)]
    [InlineData(false, 0)]
    public void ATurntableCarriesARiderRoundAndMayTurnIt(bool inheritsYaw, float yaw)
    {
        // At 45 degrees a second, a hundred steps are a quarter turn, which takes the rider from
        // (0, 0, 2) to (2, 0, 0). He is carried round either way; the flag decides whether he
        // turns with it.
        Ground.Platform(new ConstantRotatingPlatform { m_RotationPerSecond = new(0, 45, 0) });
        var walker = new TestWalker(new(0, 0, 2));
        walker.Capsule.inheritPlatformYaw = inheritsYaw;

        m_World.RunSteps(101); // the first step finds the platform

        AssertNear(new(2, 0, 0), walker.Position, 0.06f);
        AssertNear(Quaternion.FromAngles(0, yaw, 0) * Vector3.Forward,
            walker.Object.Require<Body>().Rotation * Vector3.Forward, 0.001f);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(-3)]
    public void ACharacterSavedCrouchingOnAMovingLiftRidesOn(float speed)
    {
        var (lift, walker) = (Ground.Ferry(new(0, speed, 0)), new TestWalker());
        walker.Graph.SetSwitch("crouch", true);
        m_World.RunSteps(60);
        // ToList writes the data now. A lazy query would run only when it is zipped below, after
        // both objects have moved on and been destroyed.
        var saved = new ITolvSerializableComponent[] { lift, walker.Capsule, walker.Motion }
            .Select(part => SaveData.Write(writer => part.WriteProperties(writer, null!, SaveMode.Default))).ToList();
        m_World.RunSteps(50);
        var expected = walker.Position;
        lift.Object.DestroyNow();
        walker.Object.DestroyNow();

        (lift, walker) = (Ground.Ferry(new(0, speed, 0)), new TestWalker(new(20, 0, 0)));
        foreach (var (part, reader) in new ITolvSerializableComponent[] { lift, walker.Capsule, walker.Motion }.Zip(saved))
            part.ReadProperties(reader, null!);

        for (var step = 0; step < 50; step++)
        {
            m_World.RunSteps();
            // Checked from the first step after loading, so that standing up or losing the ground
            // for one step fails the test.
            Assert.Equal(("Crouch", true), (walker.State, walker.Capsule.isGrounded));
            Assert.InRange(walker.Head.LocalPosition.Y, 0, walker.Capsule.height);
        }
        AssertNear(expected, walker.Position, 0.002f);
    }

    [Theory]
    [InlineData(2, 5, 2, 2.5f, 0.25f)]
    [InlineData(2, 5, 2, 8.9f, 1f)]
    [InlineData(2, 5, 2, 10f, 0.5f)]
    [InlineData(2, 0, 1, 2f, 0.5f)]
    [InlineData(0, 5, 0, 0.1f, 1f)]
    public void AShuttlePausesTravelsAndComesBack(float trip, float pause, float startPause, float seconds, float way)
    {
        // With a trip of 2, pauses of 5 and a start pause of 2, it sets off at 2 s, arrives at 4,
        // waits until 9 and is half way back at 10. A trip that takes no time is at the far end at
        // once.
        var platform = Ground.Platform(new SimpleMovingPlatform
        {
            m_OffsetPosition = Vector3.Up,
            m_MovementDuration = trip,
            m_PauseDuration = pause,
            m_StartPause = startPause,
        });

        m_World.Run(seconds);

        Assert.Equal(way, platform.fixedPosition.Y, 0.035f);
    }

    [Fact]
    public void AShuttleLoadedOnItsWayBackKeepsThatDirection()
    {
        SimpleMovingPlatform Shuttle() =>
            Ground.Platform(new SimpleMovingPlatform
            {
                m_OffsetPosition = Vector3.Up,
                m_MovementDuration = 1,
                m_PauseDuration = 0,
                m_StartPause = 0,
            });
        var first = Shuttle();
        // After 1.5 s the platform is half way back. Its height alone would fit both directions,
        // so ten more steps are needed: the right one leads down to about 0.3, the wrong one up to
        // about 0.7.
        m_World.Run(1.5f);
        var second = Shuttle();

        SaveData.Copy(first, second);
        m_World.RunSteps(10);

        Assert.Equal(first.fixedPosition, second.fixedPosition);
    }

    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(2f, 45)]
    [InlineData(3.5f, 90)]
    [InlineData(5f, 135)]
    public void ASteppingTurntableTurnsOnAfterEachPause(float seconds, float yaw)
    {
        // It waits until 1 s, turns 90 degrees by 3 s and rests until 4 s. At 5 s it is half way
        // through a second turn, which starts from 90 and not from 0.
        var platform = Ground.Platform(new SimpleRotatingPlatform
        {
            m_Rotation = new(0, 90, 0),
            m_MovementDuration = 2,
            m_PauseDuration = 1,
            m_StartPause = 1,
        });

        m_World.Run(seconds);

        Assert.Equal(yaw, platform.fixedRotation.Angles.Y, 1f);
    }

    /// <summary>
    /// From waypoint 1 on a circle of six, 5 is two legs away through 0. Waypoint 4 is three legs
    /// either way, and the tie goes forwards. A direct trip skips the stops between, and a target
    /// outside the list is ignored.
    /// </summary>
    [Theory]
    [InlineData(true, 5, false, "0 5")]
    [InlineData(true, 4, false, "2 3 4")]
    [InlineData(false, 5, false, "2 3 4 5")]
    [InlineData(true, 4, true, "4")]
    [InlineData(true, 6, false, "")]
    public void WaypointsAreTravelledByTheShorterWay(bool circular, int target, bool direct, string route)
    {
        var (platform, reached) = Waypoints(6, circular);

        platform.GoToWaypoint(target, direct);
        m_World.Run(1);

        Assert.Equal(route, string.Join(' ', reached));
        // If no stop was reached, the platform must still be at its starting waypoint, x = 1.
        Assert.Equal(reached.LastOrDefault(1), platform.fixedPosition.X);
    }

    [Theory]
    [InlineData(false, "2 0")]
    [InlineData(true, "2 1 0 1 2 1")]
    public void ANewOrderStartsFromTheEndOfTheLegInProgress(bool loop, string route)
    {
        var (platform, reached) = Waypoints(3, circular: !loop);
        platform.GoToWaypoint(2);
        // Three steps are 0.06 s of a leg of 0.2 s, so the new order arrives in mid-leg and 2 is
        // still reached first. On the circle 0 is then one leg away; the open track turns round at
        // its ends. The later 1.3 s leave room for the six stops listed.
        m_World.RunSteps(3);

        if (loop)
            platform.LoopWaypoints(forward: true);
        else
            platform.GoToWaypoint(0);
        m_World.Run(1.3f);

        Assert.Equal(route, string.Join(' ', reached));
    }

    [Fact]
    public void AJourneyGoesOnAfterLoading()
    {
        var ((first, _), (second, reached)) = (Waypoints(6, circular: false), Waypoints(6, circular: false));
        first.GoToWaypoint(5);
        // After 0.3 s the first platform is half way from 2 to 3. The second was given no order,
        // so the stops it reports come from the loaded journey.
        m_World.RunSteps(15);

        SaveData.Copy(first, second);
        m_World.RunSteps(20);

        Assert.Equal([3, 4], reached);
        Assert.Equal(first.fixedPosition, second.fixedPosition);
    }

    // Waypoint i is at x = i; it starts at 1, and each leg takes 0.2 s.
    private static (WaypointMovingPlatform, List<int>) Waypoints(int count, bool circular)
    {
        var platform = Ground.Platform(new WaypointMovingPlatform
        {
            m_Waypoints = [.. Enumerable.Range(0, count).Select(i => new WaypointMovingPlatform.Waypoint(new(i, 0, 0)))],
            m_JourneyTimes = [.. Enumerable.Repeat(0.2f, count)],
            m_StartingWaypoint = 1,
            m_Circular = circular,
        });
        var reached = new List<int>();
        platform.onReachedWaypoint += reached.Add;
        return (platform, reached);
    }
}
