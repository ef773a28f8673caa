/*
 * Runs single motion states under real physics steps and compares the resulting velocity or
 * position with worked-out numbers. In wraps a state in a graph of its own, places a walker in it
 * and gives it a starting velocity; tests that need parameters or several states build their graph
 * by hand before creating the walker. A step lasts 0.02 s, so the step counts fix the expected
 * times. Most surfaces are left out on purpose, so that a walker without ground simply falls or
 * flies.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

using Mode = Vantrel.Shooter.DirectedJumpState.VelocityMode;
public sealed class MotionStateTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The input aims at 5 m/s forwards. Without the clamp a walker at 8 is not slowed to that,
    /// with or without input; with it he drops to 5. Input against the motion does brake him,
    /// through zero to -2.5.
    /// </summary>
    [Theory]
    [InlineData(0, false, 8)]
    [InlineData(1, false, 8)]
    [InlineData(1, true, 5)]
    [InlineData(0, true, 5)]
    [InlineData(-1, false, -2.5f)]
    public void SteeringInTheAirTakesNoSpeedAwayUnlessItIsClamped(float forward, bool clamped, float speed)
    {
        var walker = In(new FallingState { m_ClampSpeed = clamped }, velocity: new(0, 0, 8));
        walker.Walk(forward);

        // A hundred steps are 2 s of free fall, hence the downward speed of 9.8 * 2.
        m_World.RunSteps(100);

        AssertNear(new(0, -9.8f * 2, speed), walker.Capsule.velocity, 0.02f);
    }

    [Fact]
    public void AFallThatHitAWallDoesNotFlyOnBeneathIt()
    {
        Ground.Box(new(0, 0, 1.5f), new(4, 4, 1));
        var walker = In(new FallingState(), velocity: new(0, 0, 6));

        // After 1.5 s the walker has fallen some 11 m and is well below the wall. The forward
        // speed of 6 that the wall stopped must not come back there.
        m_World.RunSteps(75);

        Assert.True(walker.Position.Y < -5);
        Assert.Equal(0, walker.Capsule.velocity.Z, 0.01f);
    }

    /// <summary>
    /// A jump of 1 m under 9.81 needs the root of 2 * 9.81 * 1, or 4.4294. Half a charge gives
    /// three quarters of that speed, 3.3221. When the fall counts, its 3 is taken off and 1.4294
    /// remains. With gravity pointing up there is no such root, and the expected speed is 0.
    /// </summary>
    [Theory]
    [InlineData(1f, true, -9.81f, 4.4294f)]
    [InlineData(0.5f, true, -9.81f, 3.3221f)]
    [InlineData(1f, false, -9.81f, 1.4294f)]
    [InlineData(1f, true, 9.81f, 0f)]
    public void AJumpsSpeedComesFromItsHeightAndCharge(float charge, bool ignoresFall, float gravity, float speed)
    {
        Physics.Gravity = new(0, gravity, 0);
        var graph = new MotionGraphContainer();
        var parameter = graph.Add("charge", new FloatParameter { m_StartingValue = charge });
        graph.rootNode.Add("Jump", new JumpState { m_ChargeParameter = parameter, m_IgnoreFallSpeed = ignoresFall });
        var walker = new TestWalker(graph: graph);
        walker.Capsule.SetVelocity(new(0, -3, 0));

        m_World.RunSteps();

        Assert.Equal(speed, walker.Capsule.velocity.Y, 0.001f);
        // The jump uses up the charge in the walker's copy of the graph, whatever the speed came
        // to.
        Assert.Equal(0, walker.Graph.GetFloat("charge"));
    }

    // Moving at (5, 1, 1), a jump of 3 up and 4 forward.
    [Theory]
    [InlineData(1, Mode.Additive, 5, 4, 5)]
    [InlineData(1, Mode.Absolute, 0, 3, 4)]
    [InlineData(1, Mode.Minimum, 5, 3, 4)]
    [InlineData(2, Mode.Absolute, 0, 3, 4)]
    [InlineData(2, Mode.Minimum, 5, 4, 4)]
    public void ADirectedJumpCombinesWithTheVelocity(int version, Mode mode, float x, float y, float z)
    {
        // The sine and cosine of 53.13 degrees are 0.8 and 0.6, so a speed of 5 tilted that far
        // forward is also 3 up and 4 forward, and both versions can share their expected values.
        DirectedJumpState jump = version == 1
            ? new JumpDirectionState { m_JumpSpeed = 5f, m_MaxJumpAngle = 53.13f }
            : new JumpDirectionV2State { m_VerticalSpeed = 3f, m_HorizontalSpeed = 4f };
        jump.m_VelocityMode = mode;
        var walker = In(jump, velocity: new(5, 1, 1));
        walker.Walk(forward: 1);

        m_World.RunSteps(2);

        // Additive sums the parts to (5, 4, 5), and Absolute drops the old velocity. Minimum keeps
        // the 5 sideways and raises the forward 1 to 4; upwards, version 1 raises 1 to 3 whereas
        // version 2 adds the two and gets 4.
        AssertNear(new(x, y, z), walker.Capsule.velocity, 0.001f);
    }

    [Theory]
    [InlineData(AdaptiveJetpackState.JetpackMode.Smooth, 10f)]
    [InlineData(AdaptiveJetpackState.JetpackMode.Smooth, 0f)]
    [InlineData(AdaptiveJetpackState.JetpackMode.Burst, 10f)]
    public void AnAdaptiveJetpackHoldsItsClimbAndBurnsNoMoreThanItHas(AdaptiveJetpackState.JetpackMode mode, float falloff)
    {
        var graph = new MotionGraphContainer();
        var fuel = graph.Add("fuel", new FloatParameter { m_StartingValue = 0.3f });
        graph.rootNode.Add("Jetpack", new AdaptiveJetpackState
        {
            m_Mode = mode,
            m_MaxVerticalSpeed = 2,
            m_SpeedFalloff = falloff,
            m_JetpackFuel = fuel,
        });
        var walker = new TestWalker(graph: graph);

        // Three seconds are enough to empty a tank of 0.3. The climb must still be near 2 by then,
        // and the fuel must end at exactly 0 and not below. The row without falloff has to settle
        // at the same speed.
        m_World.RunSteps(150);

        Assert.Equal(2, walker.Capsule.velocity.Y, 0.35f);
        Assert.Equal(0, walker.Graph.GetFloat("fuel"));
    }

    [Fact]
    public void APlainJetpacksPushAddsUpAgainstGravity()
    {
        // The two stand 5 m apart so that they do not push each other. The steered one uses its
        // default force, which has to amount to the same 15 as the plain one.
        var (steered, plain) = (In(new ControlledJetpackState()), In(new JetpackState { m_Force = 15f }, at: new(5, 0, 0)));

        m_World.RunSteps(50);

        // Fifty steps are one second, so the speed equals the net acceleration of 5.2.
        Assert.Equal(15 - 9.8f, steered.Capsule.velocity.Y, 0.01f);
        Assert.Equal(15 - 9.8f, plain.Capsule.velocity.Y, 0.01f);
    }

    [Fact]
    public void FlightFollowsTheInputAndRisesWhileJumpIsHeld()
    {
        var walker = In(new FlyState { m_JumpHold = new SwitchParameter { m_StartingValue = true } });
        walker.Walk(right: 1);

        m_World.RunSteps(60);

        // The top speed of 5 is split into three quarters along the input and a quarter upwards,
        // with no sinking from gravity.
        AssertNear(new(5 * 0.75f, 5 * 0.25f, 0), walker.Capsule.velocity, 0.01f);
    }

    // 36 of the 45 degrees are 0.8 of the curve: half way down from its key at 0.6, and near its end downhill.
    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(180, 0.552f)]
    [InlineData(90, 1f)]
    public void ASlopeCurveSlowsTheWayUpAndDownButNotAcross(float yaw, float share)
    {
        Ground.Slope(36);
        var walker = In(
            new MovementState { m_SlopeSpeedCurve = new(), m_Acceleration = 0f, m_Deceleration = 0f }, at: new(0, 3.75f, 6));
        // The walker is turned, not the slope: the same forward input then leads uphill at 0
        // degrees, downhill at 180 and across at 90.
        walker.Capsule.AddYawOffset(yaw);
        m_World.RunSteps(20);

        walker.Walk(forward: 1);
        m_World.RunSteps(5);

        // Reads the velocity that the state asks for, so friction and contact with the slope do
        // not blur the result: 2.5 uphill, 2.76 downhill and 5 across.
        Assert.Equal(5 * share, walker.Capsule.targetVelocity.Length(), 0.01f);
    }

    /// <summary>
    /// A head 0.3 above or 0.3 below the surface ends 0.1 under it, while one that starts 0.6 under
    /// stays there.
    /// </summary>
    [Theory]
    [InlineData(0.3f, -0.1f)]
    [InlineData(-0.3f, -0.1f)]
    [InlineData(-0.6f, -0.6f)]
    public void ADiveEndsJustUnderTheSurfaceUnlessItIsDeeperAlready(float headAbove, float headAfter)
    {
        var water = Ground.Water(surface: Walker.Height - headAbove);
        var graph = new MotionGraphContainer();
        var zone = graph.Add("waterZone", new TransformParameter());
        var afloat = graph.rootNode.Add("Float", new MaintainVelocityState());
        var dive = graph.rootNode.Add("Dive", new SwimSubmergeState { m_WaterZoneParameter = zone });
        // The water fills in the zone parameter, and that starts the dive. It cannot begin in the
        // first state, because it needs to know whose surface to measure against.
        afloat.Connect(dive, new TransformCondition { m_Property = zone });
        var walker = new TestWalker(graph: graph);

        m_World.RunSteps(55);

        Assert.True(walker.Motion.currentState!.completed);
        Assert.Equal(headAfter, WaterZoneHelpers.CompareHighestToSurface(walker.Motion, water), 0.001f);
    }

    [Theory]
    [InlineData(true, "Beyond", 0)]
    [InlineData(false, "Junction", 1)]
    public void AJunctionIsPassedThroughAndComplainsOfWhoStopsInIt(bool hasWayOut, string state, int errors)
    {
        var graph = new MotionGraphContainer();
        var start = graph.rootNode.Add("Start", new MaintainVelocityState());
        var junction = graph.rootNode.Add("Junction", new NullState());
        var beyond = graph.rootNode.Add("Beyond", new MaintainVelocityState());
        start.Connect(junction, new ElapsedTimeCondition());
        if (hasWayOut)
            junction.Connect(beyond, new CompletedCondition());
        var walker = new TestWalker(graph: graph);

        // Waits until the start state has been left; a state that is still null counts as not
        // there yet. With a way out the walker is never seen in the junction.
        m_World.RunUntil(() => walker.State is not (null or "Start"));

        Assert.Equal((state, errors), (walker.State, m_World.TakeErrors().Length));
    }

    /// <summary>
    /// The velocity is set after the walker is built and before any step, so the state meets it on
    /// its first update.
    /// </summary>
    private static TestWalker In(MotionGraphState state, Vector3 velocity = default, Vector3 at = default)
    {
        var walker = new TestWalker(at, TestWalker.GraphOf(state));
        walker.Capsule.SetVelocity(velocity);
        return walker;
    }
}
