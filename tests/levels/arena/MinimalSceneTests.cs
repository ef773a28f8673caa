/*
 * Tests the bare walker scene: its fixed keys, the mouse in the game and in the menu, and a sprint
 * round the loop. The constructor loads the scene and keeps its MotionController, from which the
 * tests read move, aim and capsule. That reference is not renewed, so a test may leave the scene
 * only after its last use of m_Motion, as the menu test does.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class MinimalSceneTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly MotionController m_Motion;

    public MinimalSceneTests()
    {
        m_World.Load(MinimalScene.Name);
        m_Motion = Scenes.FindFirst<MotionController>()!;
    }

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Two keys at right angles give a direction of length 1, hence 0.7071 each, and opposite keys
    /// cancel to zero while the state stays "Walk".
    /// </summary>
    [Theory]
    [InlineData("Sprint", 0f, 1f, Key.W, Key.LeftShift)]
    [InlineData("Crouch", -1f, 0f, Key.A, Key.LeftControl)]
    [InlineData("Walk", 0.7071f, 0.7071f, Key.W, Key.D)]
    [InlineData("Walk", 0f, 0f, Key.W, Key.S)]
    [InlineData("Fall", 0f, -1f, Key.S, Key.Space)]
    public void FixedKeysDriveTheWalker(string state, float x, float y, Key one, Key other)
    {
        m_World.Run(0.3f);
        m_World.Hold(0.3f, one, other);

        Assert.Equal(state, m_Motion.currentState!.Name);
        // Compares the product of direction and scale, because at a scale of zero the direction
        // alone means nothing.
        Assert.True(Vector2.Distance(new(x, y), m_Motion.inputMoveDirection * m_Motion.inputMoveScale) < 1e-3f);
    }

    [Fact]
    public void TheMouseLooksAroundAndEscapeFreesIt()
    {
        Assert.True(Input.CursorCaptured);
        var before = m_Motion.aimController!.heading;

        InputFeed.MoveMouseBy(new(200f, 100f));
        m_World.Run(0.3f);
        m_World.Tap(Key.Escape);

        Assert.InRange(Vector3.SignedAngle(before, m_Motion.aimController.heading, Vector3.Up), 15f, 45f);
        Assert.InRange(m_Motion.aimController.pitch, 7f, 23f);
        Assert.False(Input.CursorCaptured);
    }

    [Fact]
    public void TheMouseWorksTheMenuAndThenLooksAroundAgain()
    {
        m_World.Run(0.3f);
        m_World.Tap(Key.Escape);
        var before = m_Motion.aimController!.heading;
        // The mouse moves while the menu is open, and the heading must be exactly the same after
        // "Resume": the movement may be neither applied nor saved up.
        InputFeed.MoveMouseBy(new(200f, 100f));
        m_World.Press("Quit to main menu", "No", "Resume");
        m_World.Run(0.3f);
        Assert.Equal((true, before), (Input.CursorCaptured, m_Motion.aimController.heading));

        m_World.Tap(Key.Escape);
        m_World.Press("Quit to main menu", "Yes");
        m_World.RunFrames(2);
        Assert.Equal(MainMenuScene.Name, Scenes.Current.Name);
    }

    [Fact]
    public void HeSprintsALapOnHisFeetAndFallsDownAgainWhenHeLeavesTheLoop()
    {
        var capsule = m_Motion.characterController;
        m_World.WalkFrom(Vector3.Up * 0.05f, yaw: 0f, seconds: 0.3f, Key.W, Key.LeftShift);
        var (start, longestFlight) = (Clock.Time, 0f);

        // The way his up direction turns in one lap: the rising wall, the ceiling, the far wall
        // and the floor again. Each is awaited in this order, with 3° of leeway since a frame
        // seldom meets it exactly.
        foreach (var up in new[] { Vector3.Back, Vector3.Down, Vector3.Forward, Vector3.Up })
        {
            m_World.RunUntil(() =>
            {
                longestFlight = MathF.Max(longestFlight, capsule.airTime);
                return Vector3.Angle(capsule.up, up) < 3f;
            }, seconds: 4f);
        }
        m_World.RunUntil(() => m_Motion.Transform.Position.Z > 1f, seconds: 2f);
        Assert.Equal(7f, Clock.Time - start, tolerance: 0.6f);
        // Exactly zero: he may not lose the ground for even one step of the lap.
        Assert.Equal(0f, longestFlight);

        m_World.RunUntil(() => capsule.up == Vector3.Down);
        InputFeed.KeyUp(Key.W);
        // At the top he lets go of W and steps sideways out of the loop. He then has to fall to
        // the floor under ordinary gravity and not stick to the ceiling's.
        m_World.Hold(1f, Key.D);
        m_World.Run(3f);
        Assert.Equal((true, new Vector3(0f, -9.82f, 0f)), (capsule.isGrounded, capsule.gravity));
        Assert.InRange(m_Motion.Transform.Position.Y, -0.1f, 0.1f);
    }
}
