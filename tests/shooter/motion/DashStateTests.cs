/*
 * Drives single motion states by hand and checks the velocity they ask for, over dashes, dodges,
 * boosts, pushes and scripted moves. A test sets a few fields, passes the state to Enter, often
 * with a starting velocity, and reads the velocity that Step gives back. Numbers that no test
 * sets, such as the dash speed of 50, are the states' defaults, so changing a default breaks these
 * tests. The last test instead builds a graph of its own and lets the world run a whole walker
 * through it.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class DashStateTests : StateTest
{
    [Theory]
    [InlineData(DashState.DashDirection.YawRelative, 0, 0, 50)]
    [InlineData(DashState.DashDirection.YawRelative, 90, 50, 0)]
    [InlineData(DashState.DashDirection.MoveRelative, 0, -50, 0)]
    public void AnInstantDashTakesItsHeadingFlatAndCompletes(DashState.DashDirection frame, float angle, float x, float z)
    {
        // An acceleration of 0 means full speed within one step, and the upward 4 is dropped.
        // MoveRelative takes its heading from the entry velocity, hence -50 along x.
        var dash = Enter(new DashState { m_FrameOfReference = frame, m_DashAngle = angle, m_Acceleration = 0 }, new(-3, 4, 0));

        AssertNear(new(x, 0, z), Step(dash), 0.001f);
        Assert.True(dash.completed && dash.isInstant);
    }

    /// <summary>
    /// Entering at its full 10 m/s, the dash covers 0.2 m in a step of 0.02 s: ten steps make 2.0
    /// m, and the eleventh passes 2.1.
    /// </summary>
    [Fact]
    public void ADashCompletesAfterItsDistance() =>
        Assert.Equal(11, StepsToComplete(Enter(new DashState { m_DashSpeed = 10, m_DashDistance = 2.1f }, new(0, 0, 10))));

    /// <summary>
    /// Sideways input gives three quarters of the 50 and backward input half. An input of 0.05
    /// counts as none, and without input the dash goes straight ahead.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 50)]
    [InlineData(0.05f, 0, 0, 50)]
    [InlineData(1, 0, 37.5f, 0)]
    [InlineData(0, -1, 0, -25)]
    public void ADirectionalDashFollowsTheInput(float right, float forward, float x, float z)
    {
        Steer(right, forward);

        AssertNear(new(x, 0, z), Step(Enter(new DirectionalDashState { m_Acceleration = 0 })), 0.001f);
    }

    /// <summary>
    /// Uphill at 30 degrees the first two dashes tilt with the ground: 50 × sin 30 = 25 up and 50 ×
    /// cos 30 = 43.301 along. The timed dash stays level but slows to the same 43.301.
    /// </summary>
    [Theory]
    [InlineData(0, 25, 43.301f, 43.301f)]
    [InlineData(180, 0, -50, -50)]
    public void OnlyADashUphillIsBentOrSlowedByTheSlope(float yaw, float y, float z, float timedZ)
    {
        StandOnSlope(30);
        Place(m_Motion.Transform.Position, yaw);

        AssertNear(new(0, y, z), Step(Enter(new DashState { m_Acceleration = 0 })), 0.01f);
        AssertNear(new(0, y, z), Step(Enter(new DirectionalDashState { m_Acceleration = 0 })), 0.01f);
        AssertNear(new(0, 0, timedZ), Step(Enter(new AnimCurveDashState { m_DashInTime = 0 })), 0.01f);
    }

    /// <summary>
    /// Direction 0 leaves the velocity alone. The other rows add 8 upwards, so -5 becomes 3; 1 also
    /// adds 10 forward, 4 adds 7.0711 both right and back, 7 adds 10 to the left, and 9 gives the
    /// hop without a push.
    /// </summary>
    [Theory]
    [InlineData(0, 1, -5, 0)]
    [InlineData(1, 1, 3, 10)]
    [InlineData(4, 8.0711f, 3, -7.0711f)]
    [InlineData(7, -9, 3, 0)]
    [InlineData(9, 1, 3, 0)]
    public void ADodgeAddsItsHopAndUsesUpItsDirection(int direction, float x, float y, float z)
    {
        var parameter = new IntParameter { value = direction };
        var dodge = Enter(new DodgeState { m_DodgeDirectionParameter = parameter }, new(1, -5, 0));

        // A second step would show up a hop that was added twice.
        AssertNear(new(x, y, z), Step(dodge, 2), 0.001f);
        Assert.Equal((true, 0), (dodge.completed, parameter.value));
    }

    // Three steps lead in, and twenty-five out, to the speed of the steering.
    [Theory]
    [InlineData(1, 0, 8)]
    [InlineData(3, 0, 50)]
    [InlineData(13, 0, 42)]
    [InlineData(29, 0, 0)]
    [InlineData(29, 1, 5)]
    public void ATimedDashEasesInAndHandsOver(int steps, float forward, float speed)
    {
        Steer(0, forward);
        var dash = Enter(new AnimCurveDashState { m_Acceleration = 0 });

        AssertNear(new(0, 0, speed), Step(dash, steps), 0.001f);
        Assert.Equal(steps == 29, dash.completed);
    }

    /// <summary>
    /// The speed along the wall is 6, so the rows stand for curve values of 8, 50, -2.4015 and 0:
    /// the curve dips below zero before it ends.
    /// </summary>
    [Theory]
    [InlineData(1, 14)]
    [InlineData(5, 56)]
    [InlineData(21, 3.5985f)]
    [InlineData(29, 6)]
    public void AWallDashAddsItsCurveToTheSpeedAlongTheWall(int steps, float speed)
    {
        Ground.Box(new(1, 0, 0), new(1, 9, 9));
        // The vector is deliberately short of unit length; the last assert shows that the state
        // writes the wall's unit normal back into the parameter.
        var normal = Vector(-0.9f, 0, 0);
        var dash = Enter(new AnimCurveWallDashState { m_WallNormal = normal }, new(2, 1, 6));
        Capsule.SetVelocity(new(0, 0, 6));

        AssertNear(new(0, 0, speed), Step(dash, steps), 0.01f);
        AssertNear(Vector3.Left, normal.value);
    }

    [Fact]
    public void AWallDashTurnsTheViewWithItsPath()
    {
        var dash = Enter(new AnimCurveWallDashState(), new(0, 0, 6));
        // The path now runs 45 degrees to the right of the entry heading. Step comes before
        // LetTheViewFollow, so that the state has seen the new path when the view turns.
        Capsule.SetVelocity(new(6, 0, 6));

        Step(dash);
        LetTheViewFollow();

        AssertNear(new Vector3(1, 0, 1).Normalized, m_Motion.aimController!.heading, 0.001f);
    }

    /// <summary>
    /// The boost is 5 × 2 = 10 upwards. Absolute replaces the entry velocity, Additive gives -2 +
    /// 10 = 8, and MaintainPerpendicular swaps the -2 along the boost for 10 but keeps the 3 across
    /// it.
    /// </summary>
    [Theory]
    [InlineData(BoostPadState.BoostMode.Absolute, 0, 10)]
    [InlineData(BoostPadState.BoostMode.Additive, 3, 8)]
    [InlineData(BoostPadState.BoostMode.MaintainPerpendicular, 3, 10)]
    public void ABoostIsUsedOnce(BoostPadState.BoostMode mode, float x, float y)
    {
        var boost = Vector(0, 5, 0);
        var pad = Enter(new BoostPadState { m_BoostVector = boost, m_Multiplier = 2, m_BoostMode = mode }, new(3, -2, 0));

        AssertNear(new(x, y, 0), Step(pad));
        Assert.Equal((true, Vector3.Zero), (pad.completed, boost.value));
        // With the vector used up, a further step has to pass on whatever velocity it finds.
        Capsule.SetVelocity(Vector3.One);
        AssertNear(Vector3.One, Step(pad));
    }

    // He faces +x, and a slope rises along z.
    [Theory]
    [InlineData(CastSpace.Self, false, 30, 5, 0, 0)]
    [InlineData(CastSpace.World, false, 30, 0, 0, 5)]
    [InlineData(CastSpace.World, true, 30, 0, 2.5f, 4.3301f)]
    [InlineData(CastSpace.World, true, 0, 0, 0, 5)]
    public void AnImpulseGainsNoSpeedFromTheGround(CastSpace space, bool laid, float slope, float x, float y, float z)
    {
        StandOnSlope(slope);
        Place(m_Motion.Transform.Position, yaw: 90);
        var push = new ImpulseState { m_Impulse = Vector(0, 0, 5), m_FrameOfReference = space, m_GroundConstrained = laid };

        // The extra 1 is the entry velocity, which this mode keeps. Laid on the slope, the push
        // becomes 2.5 up and 4.3301 along, still 5 in length.
        AssertNear(new(x + 1, y, z), Step(Enter(push, Vector3.Right)), 0.001f);
        // The first visit is ended before the same state is entered again, in a mode that drops
        // the entry velocity.
        push.OnExit();
        push.m_ImpulseMode = ImpulseState.ImpulseMode.ReplaceVelocity;
        AssertNear(new(x, y, z), Step(Enter(push, Vector3.Right)), 0.001f);
    }

    /// <summary>
    /// The push has a speed of 5 whatever the length of its direction. An angle of 120 is held to
    /// 90, straight up, and -120 to straight down.
    /// </summary>
    [Theory]
    [InlineData(30, true, 4.3301f, 2.5f, 1)]
    [InlineData(120, false, 0, 5, 0)]
    [InlineData(-30, false, 4.3301f, -2.5f, 0)]
    [InlineData(-120, false, 0, -5, 0)]
    public void APushOffTipsNoFurtherThanTheVertical(float angle, bool adds, float x, float y, float z)
    {
        var push = new PushOffState { m_PushDirection = Vector(2, 0, 0), m_PushUpAngle = angle, m_Additive = adds };

        AssertNear(new(x, y, z), Step(Enter(push, Vector3.Forward)), 0.001f);
    }

    [Fact]
    public void ARepulsorThrowsOnceTheWayItPoints()
    {
        // Turned by 90 degrees the fan points along +x, so (0, 1, 2) × 3 comes out as (6, 3, 0)
        // and replaces the entry velocity.
        var fan = m_World.Add(new SceneObject("Fan", Vector3.Zero, Vector3.Up * 90));
        var thing = new TransformParameter { value = fan.Transform };
        var repulse = new RepulseState { m_RepulsorTransform = thing, m_RepulsionVector = new(0, 1, 2), m_RepulseMultiplier = 3 };

        AssertNear(new(6, 3, 0), Step(Enter(repulse, Vector3.One)), 0.001f);
        repulse.OnExit();
        AssertNear(Vector3.One, Step(Enter(repulse, Vector3.One)));
    }

    /// <summary>
    /// Here an acceleration of 0 keeps the entry velocity, whereas the dashes then jump to full
    /// speed. The direction's length of 9 does not count.
    /// </summary>
    [Theory]
    [InlineData(50, 3, 0)]
    [InlineData(0, 0, 2)]
    public void AConstantMoveEasesToItsSpeed(float acceleration, float x, float z)
    {
        var move = new ConstantMoveState { m_MoveDirection = Vector(9, 0, 0), m_MoveSpeed = 3, m_Acceleration = acceleration };

        AssertNear(new(x, 0, z), Step(Enter(move, new(0, 0, 2)), 50), 0.001f);
    }

    [Theory]
    [InlineData(MoveToPointState.Interpolation.Linear, 0.08f)]
    [InlineData(MoveToPointState.Interpolation.EaseOutQuadratic, 1 - 0.92f * 0.92f)]
    [InlineData(MoveToPointState.Interpolation.EaseOutCubic, 1 - 0.92f * 0.92f * 0.92f)]
    [InlineData(MoveToPointState.Interpolation.Spring, null)]
    [InlineData(MoveToPointState.Interpolation.Bounce, null)]
    public void AMoveToAPointTakesThirteenStepsAndNeverPassesIt(MoveToPointState.Interpolation easing, float? firstShare)
    {
        var move = Enter(new MoveToPointState { m_TargetPosition = Vector(0, 0, 1), m_Interpolation = easing });

        // Velocity times step length is a distance, and with the target 1 m away it is also a
        // share of the path. At 0.08 a step, twelve linear steps reach 0.96, so a thirteenth is
        // needed.
        float[] shares = [.. Enumerable.Range(0, 12).Select(_ => Step(move).Z * TestWalker.Step)];

        // A null share is compared with itself, which leaves Spring and Bounce to the range check
        // below.
        Assert.Equal(firstShare ?? shares[0], shares[0], 0.0001f);
        Assert.All(shares, share => Assert.InRange(share, 0, 1.0001f));
        Assert.Equal((false, 1), (Capsule.collisionsEnabled, StepsToComplete(move)));
        move.OnExit();
        Assert.True(Capsule.collisionsEnabled);
    }

    [Theory]
    [InlineData(MatchTransformState.MatchingMode.Position, false, false)]
    [InlineData(MatchTransformState.MatchingMode.PositionAndUp, false, true)]
    [InlineData(MatchTransformState.MatchingMode.PositionAndDirection, true, false)]
    [InlineData(MatchTransformState.MatchingMode.All, true, true)]
    public void AMatchTakesOverAPoseAndKeepsIt(MatchTransformState.MatchingMode mode, bool turns, bool tips)
    {
        // The roll of 20 leans the seat's up axis but leaves its forward on +x, so turning and
        // tipping can be checked apart.
        var seat = m_World.Add(new SceneObject("Seat", new Vector3(9, 2, 0), new(0, 90, 20))).Transform;
        var graph = new MotionGraphContainer();
        var target = graph.Add("seat", new TransformParameter());
        graph.rootNode.Add("Match", new MatchTransformState { m_TargetTransform = target, m_MatchingMode = mode });
        var walker = new TestWalker(new(5, 0, 0), graph);
        walker.Capsule.orientUpWithGravity = false;
        // Without a target the state counts as completed, yet the walker takes up the seat once
        // the parameter is set.
        Assert.True(walker.Motion.currentState!.completed);
        walker.Graph.SetTransform("seat", seat);

        // Forty steps let him arrive; the two single steps show that the pose then holds.
        foreach (var steps in new[] { 40, 1, 1 })
        {
            m_World.RunSteps(steps);
            AssertNear(seat.Position, walker.Position, 0.001f);
            AssertNear(tips ? seat.Up : Vector3.Up, walker.Capsule.up, 0.001f);
            Assert.Equal(turns ? 1 : 0, (walker.Object.Require<Body>().Rotation * Vector3.Forward).X, 0.01f);
        }
    }
}
