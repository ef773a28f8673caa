/*
 * Measures frames in both Depot levels with a bag that has no free cell left. For each level Run
 * makes a new world, fills the bag and calls Measure before and after opening it; the closed
 * figures must come first, as nothing closes the bag again.
 */
using Vantrel.Levels;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Both levels of the Depot with a full grid: what a frame costs with the screen closed and open.</summary>
internal static class DepotBench
{
    private const int k_Frames = 300;

    public static void Run()
    {
        using var screen = new Offscreen();
        foreach (var level in (string[])[DepotScene.Name, DepotYardScene.Name])
        {
            using var world = new Driver();
            Device.SetWindowSize(1280, 720);
            var me = new DepotVisitor(world).Enter(level);
            me.Give(DepotItems.Rifle);
            // Ends when not even a one-by-one item fits.
            while (me.Bag.CheckFreeSpaceForAllSlots(1, 1) != null)
                me.Give(DepotItems.RifleRounds, 60);

            Measure("closed");
            me.OpenBag();
            me.PointAt(me.CellAt(2, 2));
            Measure("open, with a tooltip");

            void Measure(string state)
            {
                Console.WriteLine($"{level}, {state}");
                // 1200 frames without drawing, after 300 of warm-up, against 300 drawn ones below.
                Console.WriteLine($"  stepped: {FrameFigures.Measure(world, draw: null, 4 * k_Frames, warmUp: k_Frames)}");
                Console.WriteLine($"  drawn:   {FrameFigures.Measure(world, screen.Draw, k_Frames)}");
            }
        }
    }
}
