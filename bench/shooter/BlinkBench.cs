/*
 * Measures the frame cost of a held blink against that of the same player with the button up. One
 * Driver serves all the cases in turn: the player is placed at the heights station, the baseline
 * is taken, and then the aim moves from point to point.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Whole frames of the yard, without drawing, while a blink is held at each kind of place.</summary>
internal static class BlinkBench
{
    private const int k_Frames = 5_000;

    public static void Run()
    {
        using var driver = new Driver();
        driver.Load(YardScene.Name);
        var blink = driver.Wield("Blink").Require<BlinkToolModule>();
        (string Name, Vector3 Point)[] aims =
        [
            ("a floor", new(0f, 0f, 7f)),
            ("a ledge", HeightsStation.Edges[1] + Vector3.Down * 0.4f),
            ("a tall wall", HeightsStation.Edges[2] + Vector3.Down * 3f),
            ("the sky", new(0f, 20f, 30f)),
        ];

        driver.WalkIn(HeightsStation.Name, new(2f, 0f, 1f), yaw: 0f, seconds: 1f);
        Measure(driver, "not held");
        // The button stays down through all the aims, so the baseline has to be measured before
        // this.
        InputFeed.KeyDown(Key.MouseLeft);
        foreach (var (name, point) in aims)
        {
            driver.LookIn(HeightsStation.Name, point);
            driver.Run(1f);
            // The label is built before Measure runs, so it tells whether there was a target when
            // the frames began.
            Measure(driver, $"held at {name} ({(blink.m_GroundMarker!.Object.Active ? "marked" : "no target")})");
        }
    }

    private static void Measure(Driver driver, string what)
    {
        // As many frames again run uncounted, to keep first-time costs out.
        driver.RunFrames(k_Frames);
        var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        driver.RunFrames(k_Frames);
        var (time, bytes) = (Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - before);
        Console.WriteLine($"{what}: {time.TotalMilliseconds / k_Frames:f3} ms a frame, {bytes} bytes in {k_Frames} frames");
    }
}
