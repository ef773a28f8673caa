/*
 * Measures the player's frames in four kinds of movement. Run gives Measure an action that puts
 * the player in place with the right keys down. Measure resets him, calls that action and counts
 * the frames that follow, round after round. The moves seen are printed with the figures, to show
 * whether he did what the name says.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Whole frames, without drawing, of the course's player on the full graph.</summary>
internal static class MovesBench
{
    private const int k_Rounds = 60;
    private const int k_Frames = 150; // in a round

    public static void Run()
    {
        using var driver = new Driver();
        driver.Enter(CourseScene.Name);
        Scenes.FindFirst<MotionReadout>()!.Object.Active = false; // it writes a new line whenever the speed changes

        Measure(driver, "walking", () => driver.WalkFrom(CourseScene.Start, yaw: 0f, seconds: 0f, Key.W));
        Measure(driver, "jumping along a wall",
            () => driver.Leap("Wall run", new(-11f, 0f, 7.5f), 90f, 0.8f, Key.W, Key.LeftShift));
        Measure(driver, "swimming", () => driver.WalkIn("Swimming", new(2f, -1.75f, 4f), 0f, 0.5f, Key.W));
        Measure(driver, "diving", () => driver.WalkIn("Swimming", new(2f, -1.75f, 4f), 0f, 0.7f, Key.W, Key.LeftControl));
    }

    // The first rounds warm up. Bytes are counted in frames that begin and end in one state.
    private static void Measure(Driver driver, string name, Action begin)
    {
        var (watch, bytes, states) = (new Stopwatch(), 0L, new SortedSet<string?>());
        for (var round = -k_Rounds; round < k_Rounds; round++)
        {
            // Rounds -60 to -1 are thrown away here. The set of states is kept, so it also lists
            // moves seen only while warming up.
            if (round == 0)
                (watch, bytes) = (new Stopwatch(), 0L);
            // The action of the round before left its keys down.
            Array.ForEach([Key.W, Key.LeftShift, Key.LeftControl], InputFeed.KeyUp);
            // Sprinting in one round must not leave the next with less stamina.
            driver.Player.Require<IStaminaSystem>().SetStamina(1f, normalised: true);
            driver.WalkFrom(CourseScene.Start, yaw: 0f, seconds: 1f);
            begin();
            // The frames right after the player is put in place are not counted.
            driver.RunFrames(2);
            for (var frame = 0; frame < k_Frames; frame++)
            {
                var (state, before) = (driver.Move, GC.GetAllocatedBytesForCurrentThread());
                watch.Start();
                driver.RunFrames();
                watch.Stop();
                // A frame in which the move changes adds no bytes, but its time still counts.
                bytes += state == driver.Move ? GC.GetAllocatedBytesForCurrentThread() - before : 0;
                states.Add(state);
            }
        }

        Console.WriteLine($"{name}: {watch.Elapsed.TotalMilliseconds / (k_Rounds * k_Frames):f3} ms a frame, "
            + $"{bytes} bytes in {k_Rounds * k_Frames} frames ({string.Join(", ", states)})");
    }
}
