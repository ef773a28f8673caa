/*
 * Checks walking, sprinting, crouching, wading and jumping through full world steps, with the
 * motion graph choosing the states. The constructor puts a walker on a floor at the origin and
 * runs two steps, so that it has settled before a test begins. The tests then give input with
 * Walk, set switches or triggers on the graph, run steps of 0.02 s and compare the state, the
 * velocity or the events they counted. Handlers are attached before the action they are to hear.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

/// <summary>The character under the game's own motion graph.</summary>
public sealed class WalkerTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly TestWalker m_Walker;

    public WalkerTests()
    {
        Ground.Floor();
        m_Walker = new TestWalker();
        m_World.RunSteps(2);
    }

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("", 1, 0, "Walk", 4)]
    [InlineData("", -1, 0, "Walk", 2)]
    [InlineData("", 0, 1, "Walk", 3)]
    [InlineData("sprint", 1, 0, "Sprint", 7)]
    [InlineData("sprint", 0.25f, 0, "Walk", 1)]
    [InlineData("sprint exhausted", 1, 0, "Walk", 4)]
    [InlineData("sprint crouch", 1, 0, "Crouch", 2)]
    public void InputAndSwitchesDecideStateAndSpeed(string switches, float forward, float right, string state, float speed)
    {
        // Full input gives 4 forwards, 2 backwards and 3 sideways. At an input of 0.25 the sprint
        // switch has no effect and the walk goes at 4 * 0.25 = 1. Exhaustion blocks the sprint,
        // and crouching wins over it.
        Array.ForEach(switches.Split(' '), name => m_Walker.Graph.SetSwitch(name, true));
        m_Walker.Walk(forward, right);

        m_World.RunSteps(60);

        Assert.Equal(state, m_Walker.State);
        Assert.Equal(speed, m_Walker.Capsule.velocity.Length(), 0.01f);
        Assert.Equal(state == "Sprint", m_Walker.Graph.GetSwitch("isSprinting"));
        Assert.Equal(state == "Crouch", m_Walker.Graph.GetSwitch("isCrouching"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(15)]
    public void GathersSpeedLikeACriticallyDampedSpring(int steps)
    {
        m_Walker.Walk(forward: 1);

        m_World.RunSteps(steps);

        // A step adds 0.4 to x. After 5 steps x is 2 and the speed 4 * (1 - 3 * e^-2), about 2.38.
        var x = 2 / 0.1f * steps * TestWalker.Step; // the smoothing time is 0.1 s
        Assert.Equal(4 * (1 - (1 + x) * MathF.Exp(-x)), m_Walker.Capsule.velocity.Z, 0.02f);
    }

    [Fact]
    public void JumpsAMetreAndLandsOnceWithThatSpeed()
    {
        var (states, impacts, apex) = (new List<string?>(), new List<Vector3>(), 0f);
        m_Walker.Motion.onCurrentStateChanged += () => states.Add(m_Walker.State);
        m_Walker.Motion.onGroundImpact += impacts.Add;

        m_Walker.Graph.SetTrigger("jump");
        // 70 steps are 1.4 s, longer than the flight of about 0.9 s, so the landing is included
        // and a second impact would be noticed.
        for (var step = 0; step < 70; step++)
        {
            m_World.RunSteps();
            apex = MathF.Max(apex, m_Walker.Position.Y);
        }

        // The speed is for the world's 9.81, the flight under the character's 9.8, and the first step has no gravity.
        var speed = MathF.Sqrt(2 * 9.81f);
        // About 1.001 m from the two gravities, and 0.044 m more from the first step.
        Assert.Equal(speed * speed / (2 * 9.8f) + speed * TestWalker.Step / 2, apex, 0.002f);
        Assert.Equal(["Jump", "Fall", "Walk"], states);
        // The impact points up, against the fall. The tolerance of 0.196 is what gravity adds in
        // one step.
        AssertNear(new(0, speed, 0), Assert.Single(impacts), 9.8f * TestWalker.Step);
    }

    [Fact]
    public void InATunnelItNeitherStandsUpNorJumps()
    {
        // Leaves 1.4 m of headroom between z = 2 and z = 4.
        Ground.Box(new(0, 1.9f, 3), new(4, 1, 2));
        m_Walker.Graph.SetSwitch("crouch", true);
        m_Walker.Walk(forward: 1);
        m_World.RunUntil(() => m_Walker.Position.Z > 2.5f);

        m_Walker.Graph.SetSwitch("crouch", false);
        m_Walker.Graph.SetTrigger("jump");
        // At the crouching speed of 2 this is 0.4 m, so the walker is still under the block. The
        // 75 steps further down take it well past the end.
        m_World.RunSteps(10);
        Assert.Equal("Crouch", m_Walker.State);

        m_World.RunSteps(75);
        Assert.Equal("Walk", m_Walker.State);
        AssertNear(m_Walker.Position with { Y = 1.6f }, m_Walker.Head.Position, 0.1f);
    }

    [Theory]
    [InlineData(0.2f, "Sprint", 7f)]
    [InlineData(0.65f, "Wade", 2.5f)]
    [InlineData(1.2f, "Wade", 1f)]
    public void DeepWaterSlowsItDownUntilTheWaterIsGone(float depth, string state, float speed)
    {
        var water = Ground.Water(depth);
        m_Walker.Graph.SetSwitch("sprint", true);
        m_Walker.Walk(forward: 1);

        m_World.RunSteps(60);
        Assert.Equal(state, m_Walker.State);
        Assert.Equal(speed, m_Walker.Capsule.velocity.Z, 0.02f);

        // The sprint switch is still on, so the walker has to return to Sprint without new input
        // once the water no longer holds it.
        water.Object.Destroy();
        m_World.RunSteps(3);
        Assert.Equal("Sprint", m_Walker.State);
    }

    [Fact]
    public void ImpactsCarryTheirSpeedAndComeOncePerContact()
    {
        // A wall with its near side at z = 5, and below a ceiling at 1.9 m that reaches out 2 m in
        // front of it.
        Ground.Box(new(0, 2, 5.5f), new(4, 4, 1));
        Ground.Box(new(0, 2.4f, 5), new(4, 1, 4));
        var (body, head) = (new List<Vector3>(), new List<Vector3>());
        m_Walker.Motion.onBodyImpact += body.Add;
        m_Walker.Motion.onHeadImpact += head.Add;

        m_Walker.Walk(forward: 1);
        // 2 s of walking would cover about 8 m, so the walker goes on pressing against the wall.
        // That must still be one impact, pointing back at the walking speed of 4.
        m_World.RunSteps(100);
        AssertNear(new(0, 0, -4), Assert.Single(body), 0.01f);

        m_Walker.Graph.SetTrigger("jump");
        m_World.RunSteps(30);
        // The tolerance is far below the 0.196 that gravity takes in one step, so the impact must
        // carry the full speed of the jump.
        AssertNear(new(0, -MathF.Sqrt(2 * 9.81f), 0), Assert.Single(head), 0.01f);
    }

    [Fact]
    public void CountsAStepForEachStrideAndNoneInTheAir()
    {
        var steps = 0;
        m_Walker.Walk(forward: 1);
        // Brings the walker to full speed first, so the 250 steps that count cover 5 s * 4 = 20 m.
        // One step more or less is allowed, as the count may begin in mid-stride.
        m_World.RunSteps(100);
        m_Walker.Motion.onStep += () => steps++;

        m_World.RunSteps(250);
        Assert.Equal(20 / m_Walker.Motion.strideLength, steps, 1f);

        steps = 0;
        m_Walker.Graph.SetTrigger("jump");
        // 0.8 s is shorter than the flight of about 0.9 s, so the landing and the walk after it
        // stay out of the count.
        m_World.RunSteps(40);
        Assert.Equal(0, steps);
    }

    [Fact]
    public void CopiesOfATemplateHaveGraphsOfTheirOwn()
    {
        var template = Walker.Add(new SceneObject("Template", new Vector3(5, 0, 0)));
        var (first, second) = (template.Spawn().Require<MotionController>(), template.Spawn().Require<MotionController>());

        // If the copies shared one graph, this would make both of them crouch.
        first.motionGraph.SetSwitch("crouch", true);
        m_World.RunSteps();

        Assert.Equal(("Crouch", "Walk"), (first.currentState!.Name, second.currentState!.Name));
    }
}
