/*
 * Brings the walker into a named motion state by playing the station made for it. Begin picks the
 * place, the run-up and the keys, and then waits in AwaitMove for the state. MoveShots counts its
 * times from that moment, and may go on from there to a further move. AimTool does the shared work
 * for the two moves that need a tool.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

// The course's moves, each played up to the moment at which it has begun. The keys stay down.
public partial class Driver
{
    /// <summary>Plays the course's station for a motion state.</summary>
    public void Begin(string state)
    {
        // There is no default: another name plays nothing and goes straight on to the wait. A new
        // state thus needs a case here.
        switch (state)
        {
            case "Ladder":
                WalkIn("Ladders", new(-3f, 0f, 6f), yaw: 0f, seconds: 0.2f);
                LookIn("Ladders", new(-3f, 3f, 8f));
                // W goes down after the look up the ladder, so the walker sets off with the view
                // already raised.
                InputFeed.KeyDown(Key.W);
                break;
            case "UsedLadder":
                WalkIn("Ladders", new(2f, 0f, 6.8f), yaw: 0f, seconds: 0.2f);
                LookIn("Ladders", new(2f, 2.4f, 8f));
                // This ladder is taken with F before W goes down; the other one is simply walked
                // into.
                Tap(Key.F);
                InputFeed.KeyDown(Key.W);
                break;
            case "Mantle":
                Leap("Walls", new(-1.4f, 0f, 6.5f), yaw: 0f, runUp: 0.2f, Key.W);
                break;
            case "WallClimb":
                Leap("Walls", new(4.2f, 0f, 4f), yaw: 0f, runUp: 0.45f, Key.W, Key.LeftShift);
                break;
            case "WallRun":
                Leap("Wall run", new(-11f, 0f, 7.5f), yaw: 90f, runUp: 0.8f, Key.W, Key.LeftShift);
                break;
            case "Ski":
                WalkIn("Skis and slides", new(10f, 4f, 11f), yaw: -90f, seconds: 0.8f, Key.W, Key.LeftShift);
                // Control follows 0.8 seconds of W and Shift, so the walker is already moving when
                // it goes down.
                InputFeed.KeyDown(Key.LeftControl);
                break;
            case "SteepSlide":
                WalkIn("Skis and slides", new(8f, 4f, 6.5f), yaw: -90f, seconds: 0.3f, Key.W);
                break;
            case "Dash":
                WalkIn("Dash and dodge", new(0f, 0f, 3f), yaw: 0f, seconds: 0.3f);
                InputFeed.Tap(Key.V);
                break;
            // A dodge takes two taps of one key: A twice for the left, D twice for the right. The
            // second is fed straight in, so that the wait below follows it directly.
            case "DodgeLeft" or "DodgeRight":
                WalkIn("Dash and dodge", new(0f, 0f, 4f), yaw: 0f, seconds: 0.3f);
                Tap(state == "DodgeLeft" ? Key.A : Key.D);
                InputFeed.Tap(state == "DodgeLeft" ? Key.A : Key.D);
                break;
            case "Boost":
                WalkIn("Boost pad", new(1f, 0f, 3f), yaw: 0f, seconds: 0.2f, Key.W);
                break;
            case "Ride":
                Use("Seat", distance: 1.5f);
                break;
            case "Jetpack":
                WalkIn("Jetpack", new(1f, 0f, 4f), yaw: 0f, seconds: 0.3f);
                InputFeed.KeyDown(Key.Space);
                break;
            case "Grapple":
                // The state's name serves as the tool's and the station's too. The button stays
                // down here, while Blink gives its hold a length of 0.3 seconds.
                AimTool(state, Key.Digit3, GrappleStation.Mark, GrappleStation.Ring + Vector3.Down * 0.27f);
                InputFeed.KeyDown(Key.MouseLeft);
                break;
            case "Blink":
                AimTool(state, Key.Digit4, new(7f, 3f, 10f), new(-7f, 2.6f, 10f));
                Hold(0.3f, Key.MouseLeft);
                break;
            case "SurfaceGlide":
                WalkIn("Swimming", new(-3f, 0f, 2.5f), yaw: 0f, seconds: 0.2f, Key.W);
                break;
            case "UnderGlide":
                // Starts 1.75 lower than SurfaceGlide and holds Control instead of W.
                WalkIn("Swimming", new(2f, -1.75f, 12f), yaw: -150f, seconds: 0.3f, Key.LeftControl);
                break;
        }
        AwaitMove(state);
    }

    // Each tool lies at the station of its name.
    private void AimTool(string tool, Key slot, Vector3 from, Vector3 at)
    {
        Use(tool);
        Tap(slot);
        WalkIn(tool, from, yaw: 0f, seconds: 1f);
        LookIn(tool, at);
    }
}
