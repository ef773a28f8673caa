/*
 * Measures how far the player's eyes move and turn in each drawn frame, and demands the same pace
 * throughout. Each test sets up the ground, spawns the player at a frame rate and hands the
 * expected speeds to AssertEvenPace. The rates do not divide evenly into the physics steps: at 144
 * frames a second some frames contain no step, and at 30 a frame contains one or two.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>The physics steps 50 times a second. The player must not be able to see that.</summary>
public sealed class SmoothViewTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void WalkingInACircleMovesAndTurnsTheViewEvenly(int rate)
    {
        Ground.Floor();
        Spawn(Vector3.Zero, rate);
        InputFeed.KeyDown(Key.W);

        AssertEvenPace(speed: 3.95f, degreesPerSecond: 45f, mousePixelsPerSecond: 381f);
    }

    [Theory]
    [InlineData(60, 3f, 0f)]
    [InlineData(60, 0f, -3f)]
    [InlineData(144, 0f, 3f)]
    public void ALiftCarriesTheViewEvenly(int rate, float across, float up)
    {
        Ground.Ferry(new(across, up, 0f));
        Spawn(Vector3.Zero, rate);

        AssertEvenPace(speed: 3f, degreesPerSecond: 0f);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void ATurntableAndTheMouseAddUpEvenly(int rate)
    {
        Ground.Platform(new ConstantRotatingPlatform { m_RotationPerSecond = new(0f, 45f, 0f) });
        Spawn(new(0f, 0f, 2f), rate);

        // He stands 2 m from the axis, and 45 degrees a second is pi / 4 radians, so he travels at
        // pi / 2 m/s. The table and the mouse each add 45 degrees a second.
        AssertEvenPace(speed: MathF.PI / 2f, degreesPerSecond: 90f, mousePixelsPerSecond: 381f);
    }

    private void Spawn(Vector3 at, int rate)
    {
        m_World.SpawnPlayer(at);
        m_World.FrameTime = 1f / rate;
        // Head bob would move the eyes on top of the walk and spoil the measured pace.
        FpsSettings.gameplay.headBob = 0f;
    }

    private void AssertEvenPace(float speed, float degreesPerSecond, float mousePixelsPerSecond = 0f)
    {
        var (eyes, dt) = (m_World.Player.fpCamera!.cameraTransform, m_World.FrameTime);
        for (var time = 0f; time < 2f; time += dt)
        {
            var (position, yaw) = (eyes.Position, eyes.Angles.Y);
            InputFeed.MoveMouseBy(new(mousePixelsPerSecond * dt, 0f));
            m_World.RunFrames();
            if (time < 1f) // getting up to speed
                continue;

            // Compares single frames rather than an average, since an average would hide a frame
            // that stands still followed by one that jumps.
            Assert.Equal(speed, Vector3.Distance(position, eyes.Position) / dt, 0.1f);
            Assert.Equal(degreesPerSecond, Maths.DeltaAngle(yaw, eyes.Angles.Y) / dt, 0.5f);
        }
    }
}
