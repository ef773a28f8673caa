using Vantrel.Levels;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>A frame in the mission's lobby, one in each hall and room of the Facility, and what that costs at rest.</summary>
internal static class FacilityBench
{
    public static void Run()
    {
        using var screen = new Offscreen();
        using (var driver = new Driver())
        {
            Device.SetWindowSize(1280, 720);
            driver.EnterMission();
            Console.WriteLine($"{"Mission's lobby",-16}{FrameFigures.Measure(driver, screen.Draw)}");
        }

        using (var driver = new Driver())
        {
            Device.SetWindowSize(1280, 720);
            driver.Enter(FacilityScene.Name);
            foreach (var room in FacilityScene.Rooms)
            {
                var isHall = room.Where == Room.Places.Hall;
                driver.WalkFrom(room.Origin + (isHall ? Vector3.Left * 7f : Vector3.Back * 2.3f), isHall ? 90f : 0f, seconds: 1f);

                // The turret's first shots decode their textures, which happens once and is no cost of a frame.
                Console.WriteLine($"{room.Name,-16}{FrameFigures.Measure(driver, screen.Draw, frames: 60, warmUp: 75)}");
            }
        }

        using (var driver = new Driver())
        {
            driver.Enter(FacilityScene.Name);
            new Burglar(driver).GetTheGold();
            Console.WriteLine($"A burglar who knows the way has the gold after {Clock.TimeSinceSceneLoad:F0} s");
            driver.Run(30f);
            Console.WriteLine($"{"At rest, undrawn",-18}{FrameFigures.Measure(driver, draw: null, frames: 2_000, warmUp: 500)}");
        }
    }
}
