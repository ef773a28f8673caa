/*
 * Measures the mission's frames, stepped and then drawn, first with the HUD active and then
 * without it in the same world, so that the difference is the HUD's cost.
 */
using Vantrel.Mission;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>The mission without soldiers and without its view: what the frames cost with the HUD, and without it.</summary>
internal static class HudBench
{
    private const int k_Frames = 2_000;

    public static void Run()
    {
        using var screen = new Offscreen();
        using var driver = new Driver();
        Device.SetWindowSize(1280, 720);
        driver.EnterMission();
        // ToList makes a copy, so the loop holds even if switching a soldier off takes him out of
        // the list.
        CoverList.sceneActiveNPC.ToList().ForEach(soldier => soldier.Object.Active = false);
        Camera.Main!.Enabled = false;
        driver.Run(3f);

        var hud = driver.Widget("Hud");
        foreach (var shown in (bool[])[true, false])
        {
            hud.Active = shown;
            Console.WriteLine(shown ? "with the HUD" : "without it");
            Console.WriteLine($"  stepped: {FrameFigures.Measure(driver, draw: null, k_Frames, warmUp: k_Frames)}");
            Console.WriteLine($"  drawn:   {FrameFigures.Measure(driver, screen.Draw, k_Frames / 4, warmUp: k_Frames / 4)}");
        }
    }
}
