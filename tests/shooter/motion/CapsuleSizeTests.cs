/*
 * Checks how a capsule changes height and radius, at once or once there is room, and how a crouch
 * moves head and capsule. Most tests start from Floating, whose walker has no drive and no
 * gravity, so a shift in position comes from the resize itself.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class CapsuleSizeTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The feet move by anchor * (1.8 - height): 0.8 for height 1 held at the head, and 0.5 * (1.8
    /// - 2.8) = -0.5 for growth about the middle.
    /// </summary>
    [Theory]
    [InlineData(1.0f, 0.0f, 0.0f)]
    [InlineData(1.0f, 1.0f, 0.8f)]
    [InlineData(2.8f, 0.5f, -0.5f)]
    public void AHeightChangeKeepsTheChosenPointInPlace(float height, float anchor, float feet)
    {
        var walker = Floating();

        walker.Capsule.SetHeight(height, anchor);
        m_World.RunSteps();

        Assert.Equal(height, walker.Capsule.height);
        Assert.Equal(feet, walker.Position.Y, 0.0001f);
        Assert.Equal(0, walker.Capsule.velocity.Y, 0.0001f);
    }

    [Fact]
    public void AGrowthUnderACeilingIsTriedAgainEveryElevenSteps()
    {
        Ground.Floor();
        var capsule = Floating().Capsule;
        capsule.TrySetHeight(1, 0);
        var ceiling = Ground.Box(new(0, 1.8f, 0), new(4, 1, 4));
        Assert.False(capsule.TryResetHeight(0));

        // The underside of the ceiling is at 1.3, so the first step's attempt fails. The next
        // comes eleven steps later, in the twelfth, although the ceiling is gone after the first.
        capsule.ResetHeight(0);
        m_World.RunSteps();
        ceiling.Enabled = false;
        m_World.RunSteps(10);
        Assert.Equal(1, capsule.height);

        m_World.RunSteps();
        Assert.Equal(Walker.Height, capsule.height);
    }

    [Fact]
    public void ARadiusWaitsUntilTheCapsuleIsTallEnough()
    {
        var capsule = Floating().Capsule;
        capsule.TrySetHeight(1, 0);

        // A radius of 0.6 needs a height of 1.2, so it stays pending at 1.1 and is taken up by the
        // change to 1.5.
        capsule.SetRadius(0.6f);
        capsule.TrySetHeight(1.1f, 0);
        Assert.Equal(Walker.Radius, capsule.radius);

        capsule.TrySetHeight(1.5f, 0);
        Assert.Equal(0.6f, capsule.radius);
    }

    [Theory]
    [InlineData(30, 0.25f)]
    [InlineData(50, 0.2f)] // the head lands exactly on its target
    [InlineData(144, 0f)]
    public void TheHeadSinksFirstAndTheCapsuleFollows(int framesPerSecond, float duration)
    {
        Ground.Floor();
        var walker = new TestWalker();
        m_World.FrameTime = 1f / framesPerSecond;
        m_World.Run(0.1f);

        walker.Motion.SetHeightMultiplier(0.5f, duration);
        m_World.RunFrames();
        Assert.Equal(0.5f, walker.Motion.GetHeightMultiplier());
        // The multiplier reports its target at once, while the capsule is still at full height,
        // even with a duration of zero.
        Assert.Equal(Walker.Height, walker.Capsule.height);

        m_World.Run(0.4f);
        Assert.Equal(0.9f, walker.Capsule.height);
        Assert.Equal(0.7f, walker.Head.Position.Y, 0.001f);
    }

    [Fact]
    public void CrouchingInTheAirPullsTheFeetUpAndLeavesTheHead()
    {
        var walker = Floating();

        walker.Motion.SetHeightMultiplier(0.5f, 0.25f);
        m_World.RunSteps(2);

        // The top stays at 1.8, so a height of 0.9 puts the feet at 0.9.
        Assert.Equal(0.9f, walker.Position.Y, 0.001f);
        Assert.Equal(1.6f, walker.Head.Position.Y, 0.001f);
    }

    private TestWalker Floating()
    {
        var walker = new TestWalker().Drive(Vector3.Zero, gravity: false);
        m_World.RunSteps();
        return walker;
    }
}
