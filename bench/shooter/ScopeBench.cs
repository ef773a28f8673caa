/*
 * Compares the cost of a frame with the scope in use against one without it. Run loads the yard
 * and hooks a counter to the scope camera, then Measure is called for hip and scope in three
 * rounds and the ratio of each pair is printed.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>The marksman rifle at the hip and through its scope, in turns, at Medium.</summary>
internal static class ScopeBench
{
    public static void Run()
    {
        using var screen = new Offscreen();
        using var driver = new Driver();
        Device.SetWindowSize(1280, 720);
        driver.Load(YardScene.Name);
        Quality.Level = 1;
        var pictures = 0;
        driver.InLaneWith("Marksman rifle").RequireInChildren<RenderTextureScope>().m_Camera!.Drawn += () => pictures++;
        driver.AimAt("30 m ahead");

        FrameFigures Measure(string how)
        {
            driver.Run(0.5f);
            // Zeroed after the half second of settling, so pictures drawn while the aim was still
            // changing are left out.
            pictures = 0;
            var figures = FrameFigures.Measure(driver, screen.Draw);
            Console.WriteLine($"{how,-7}{figures}; {pictures} pictures of the scope");
            return figures;
        }

        for (var round = 0; round < 3; round++)
        {
            var hip = Measure("hip");
            // Held through the whole measurement and released after it, so the next round's hip
            // figures start without it.
            InputFeed.KeyDown(Key.MouseRight);
            var scope = Measure("scope");
            InputFeed.KeyUp(Key.MouseRight);
            Console.WriteLine(
                $"  {scope.MedianMs / hip.MedianMs:F2} times the time, {scope.ProcessorMs / hip.ProcessorMs:F2} times the work");
        }
    }
}
