/*
 * Starts a move with Begin, breaks into it with WalkFrom or SaveAndLoad, and then checks where he
 * is, what he does and what he holds. A load replaces the player, so the tests reach him through
 * m_World.Player and Motion, which look him up at each use.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

// What becomes of a move that a teleport or a load breaks into.
public sealed partial class MoveTests
{
    [Theory]
    [InlineData("Grapple")]
    [InlineData("Blink")]
    [InlineData("Ride")]
    [InlineData("UsedLadder")]
    public void ATeleportEndsWhatWouldPullHimBack(string move)
    {
        m_World.Begin(move);
        InputFeed.KeyUp(Key.W);
        // With no key and no speed left, only the move itself could still carry him away from the
        // start.
        Motion.characterController.ResetVelocity();

        m_World.WalkFrom(CourseScene.Start, yaw: 0, seconds: 1);

        Assert.Equal("Walk", m_World.Move);
        Things.AssertNear(CourseScene.Start, m_World.Player.Transform.Position, 0.5f);
    }

    /// <summary>
    /// goesOn names the move that must continue after the load. Null leaves it open: the check then
    /// compares the current move with itself, and only the place and the later steps count.
    /// </summary>
    [Theory]
    [InlineData("Ladder", 0.8f, "Ladder")]
    [InlineData("UsedLadder", 0.8f, "UsedLadder")]
    [InlineData("Blink", 0, null)]
    [InlineData("Ride", 2, "Ride")]
    [InlineData("WallRun", 0.3f, null)]
    [InlineData("WallClimb", 0.1f, null)]
    [InlineData("Mantle", 0.1f, null)]
    [InlineData("Grapple", 0.5f, null)]
    [InlineData("Ski", 0.3f, null)]
    [InlineData("SteepSlide", 0.2f, "SteepSlide")]
    [InlineData("SurfaceGlide", 1, "SurfaceGlide")]
    [InlineData("UnderGlide", 1, "UnderGlide")]
    public void AfterALoadInAMoveHeCollidesClimbsAStepAndIsArmed(string move, float seconds, string? goesOn)
    {
        m_World.Begin(move);
        // These two moves are made with something held in the hand, which must still be there
        // after the load; in all others the rifle has to come back.
        var armed = move is "Blink" or "Grapple" ? move : "Rifle";
        m_World.Run(seconds);
        var saved = m_World.Player.Transform.Position;

        m_World.SaveAndLoad();
        LetGoOfKeys();
        m_World.Run(0.3f);
        Assert.Equal(goesOn ?? m_World.Move, m_World.Move);
        // A blink saved at its very start must end at its target and not where it was saved. Other
        // moves may drift up to 5 m if they end, and 2 m if they go on.
        if (move == "Blink")
            Things.AssertNear(new(-7, 2.6f, 10), m_World.PlaceIn("Blink"), 0.3f);
        else
            Things.AssertNear(saved, m_World.Player.Transform.Position, goesOn == null ? 5 : 2);

        // The first walk has no key and lets him settle in front of the steps; the second climbs
        // them. The height then shows that his collisions work, and the capsule's size and up
        // vector that nothing of the move has stuck to it.
        m_World.WalkIn("Steps and slopes", new(-4.6f, 0, 3), yaw: 0, seconds: 1);
        m_World.WalkIn("Steps and slopes", new(-4.6f, 0, 3), yaw: 0, seconds: 1, Key.W);
        Assert.InRange(m_World.PlaceIn("Steps and slopes").Y, 0.4f, 0.85f);
        Assert.Equal(armed, m_World.Player.quickSlots!.InHand());
        var capsule = Motion.characterController;
        Assert.Equal((Walker.Height, false), (capsule.height, capsule.characterGravity.lockUpVector));
    }

    [Fact]
    public void ASaveInTheStepBeforeABlinkStartsLeavesHimWhereHeStands()
    {
        // The first blink only brings him to a platform; the one that matters is aimed from there
        // at the opposite side and triggered when the button is let go.
        m_World.Begin("Blink");
        m_World.Run(1);
        m_World.LookIn("Blink", new(7, 3, 10));
        m_World.Hold(0.3f, Key.MouseLeft);
        m_World.FrameTime = Clock.StepTime / 2; // so that a frame ends between the two
        m_World.RunUntil(() => Motion.motionGraph.GetTriggerProperty("blink")!.PeekTrigger());
        var stands = m_World.Player.Transform.Position;

        m_World.SaveAndLoad();
        m_World.Run(0.5f);

        Things.AssertNear(stands, m_World.Player.Transform.Position, 0.1f);
    }

    [Theory]
    [InlineData("Ladder")]
    [InlineData("UsedLadder")]
    public void ALoadedClimberClimbsOnAndIsHeard(string ladder)
    {
        m_World.Begin(ladder);
        m_World.Run(0.8f);
        m_World.SaveAndLoad();
        // Cleared after the load, so the step that is heard must come from the climb that goes on.
        m_World.Sounds.Clear();

        m_World.Run(2);

        Assert.Equal(4, m_World.PlaceIn("Ladders").Y, 0.05f);
        Assert.Contains(m_World.Sounds, heard => heard.Contains("ladder-step"));
    }

    [Fact]
    public void WhoIsLoadedOnTheVioletWallStandsUprightOnceHeLeavesIt()
    {
        m_World.WalkIn("Gravity", new(0, 0, 12), yaw: 90, seconds: 2);
        m_World.SaveAndLoad();

        // Taken off the wall without walking off it, so the sideways up direction that was loaded
        // must give way by itself.
        m_World.WalkFrom(CourseScene.Start, yaw: 0, seconds: 1);

        Things.AssertNear(Vector3.Up, Motion.characterController.up);
    }
}
