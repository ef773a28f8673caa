/*
 * Measures frames of a player who runs with changing keys on the course's grounds. The world is
 * put together by hand from the stations and the player. Circle then runs twice in it, and only
 * the second result is printed, so that first-time costs stay out.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>A whole frame, without drawing, in which the player and his controls run in circles on the course.</summary>
internal static class PlayerBench
{
    private const int k_Frames = 20_000;

    private static readonly Vector3 s_Home = CourseScene.Start + Vector3.Forward * 3f;

    public static void Run()
    {
        using var driver = new Driver();
        ShooterStartUp.Run();
        foreach (var station in CourseScene.Grounds.Build(new Level(CourseScene.Name)))
            Scenes.Add(station);
        driver.SpawnPlayer(s_Home);
        InputFeed.Connect("Pad");
        InputFeed.KeyDown(Key.W);

        Circle(driver);
        var (time, bytes) = Circle(driver);
        Console.WriteLine(
            $"a frame with the player: {time.TotalMilliseconds / k_Frames:f3} ms, {bytes} bytes in {k_Frames} frames");
        Console.WriteLine($"he took {driver.Player.Require<MotionController>().stepCounter:f0} steps");
    }

    // Feeding the input allocates, as the window's events would; only the frames are counted.
    private static (TimeSpan Time, long Bytes) Circle(Driver driver)
    {
        Key[] keys = [Key.LeftShift, Key.Space, Key.Q, Key.LeftControl, Key.MouseRight];
        var (watch, bytes) = (new Stopwatch(), 0L);
        for (var frame = 0; frame < k_Frames; frame++)
        {
            // The same turn in each frame, with W held, makes him run in circles.
            InputFeed.MoveMouseBy(new Vector2(30f, 0f));
            // Once in 60 frames, 334 times in a call, he goes back home with one random key down.
            // This keeps him from straying and mixes the moves. W is not among the keys, so this
            // KeyUp leaves it down.
            if (frame % 60 == 0)
            {
                Array.ForEach(keys, InputFeed.KeyUp);
                driver.WalkFrom(s_Home, yaw: 0f, seconds: 0f, Chance.Pick(keys));
            }

            var before = GC.GetAllocatedBytesForCurrentThread();
            watch.Start();
            driver.RunFrames();
            watch.Stop();
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return (watch.Elapsed, bytes);
    }
}
