/*
 * Checks skiing and steep sliding by stepping a state by hand on the player that StateTest puts
 * into the world. Enter sets the capsule's velocity before the state starts, and Step feeds the
 * state's move back as the next velocity, so slope and input are set up first. The tests that look
 * at what a state gives back call OnExit themselves, since no graph does it for them. The platform
 * test hands its state to a graph instead, so that real world steps move the capsule.
 */
using Vantrel.Shooter;
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class SlideStateTests : StateTest
{
    [Theory]
    [InlineData(10, 0, 50, 9.5f, 0)]
    [InlineData(0.51f, 1, 1, 0.5f, 10)]
    [InlineData(20.01f, -1, 1, 20, -0.5f)]
    public void SkisLoseSpeedEvenlyAndTurnTheLessTheFasterTheyAre(float before, float strafe, int steps, float after, float turn)
    {
        // A step lasts 0.02 s and costs 0.01 of speed, so 50 steps take 10 to 9.5. The fall of 3
        // at entry must be gone from the result.
        StandOnSlope(0);
        Steer(strafe, 0);

        var velocity = Step(Enter(new SkiState(), new(0, -3, before)), steps);

        AssertNear(new Vector3(Maths.Sin(turn), 0, Maths.Cos(turn)) * after, velocity, 0.001f);
    }

    [Fact]
    public void SkisRunOutAndGiveTheFootingBack()
    {
        // A friction other than 1 shows that leaving sets 1 and does not bring back the value from
        // before.
        Capsule.slopeFriction = 0.5f;
        var ski = Enter(new SkiState(), new(0, 0, 0.255f));
        Assert.Equal((0.025f, 0.1f, 0f), (Capsule.stepHeight, Capsule.groundSnapHeight, Capsule.slopeFriction));

        // At 0.01 a step, 0.255 is 0.055 after 20 steps and 0.045 after 21, so the run ends
        // between those speeds.
        Assert.Equal(21, StepsToComplete(ski));
        ski.OnExit();

        Assert.Equal((0.3f, 0.3f, 1f), (Capsule.stepHeight, Capsule.groundSnapHeight, Capsule.slopeFriction));
    }

    [Fact]
    public void SkisGainNothingFromAMovingPlatform()
    {
        // Takes the base class's player away from the origin, where the skier starts.
        Place(Vector3.One * 50);
        Ground.Ferry(new(2, 0, 0));
        var skier = new TestWalker(graph: TestWalker.GraphOf(new SkiState { m_Deceleration = 0 }));
        skier.Capsule.SetVelocity(Vector3.Forward);

        m_World.RunSteps(50);

        Assert.Equal(1, skier.Capsule.velocity.Length(), 0.1f);
    }

    [Theory]
    [InlineData(50, 25, 0.25f)]
    [InlineData(75, 32.5f, 0.5f)]
    public void ASteeperSlopeIsSlidDownFaster(float degrees, float top, float pull)
    {
        StandOnSlope(degrees);
        var downhill = new Vector3(0, -Maths.Sin(degrees), -Maths.Cos(degrees));
        var slide = Enter(new SteepSlideState());

        // The smoothing covers a little less than its top speed.
        Assert.InRange(Vector3.Dot(Step(slide, 50), downhill) / (pull * 9.8f), 0.3f, 1f);
        AssertNear(downhill * top, Step(slide, 2000), 0.01f);
    }

    [Theory]
    [InlineData(5, 10, 5)]
    [InlineData(3, 0, 3)]
    [InlineData(0, 10, 0)]
    public void ASlideIsSteeredAcrossTheSlopeUpToItsLimit(float limit, float acceleration, float across)
    {
        StandOnSlope(50);
        Steer(1, 0);
        // Starts at -2, against the steering. With an acceleration of 0 it still ends at 3, so 0
        // does not turn the steering off.
        var slide = Enter(new SteepSlideState { m_HorizontalSpeedLimit = limit, m_HorizontalAcceleration = acceleration },
            velocity: new(-2, 0, 0));

        Assert.Equal(across, Step(slide, 100).X, 0.01f);
        Assert.Equal(0, Capsule.slopeFriction);
        slide.OnExit();
        Assert.Equal(1, Capsule.slopeFriction);
    }
}
