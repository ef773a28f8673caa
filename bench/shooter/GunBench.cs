/*
 * Times single shots and the frames after them, and counts what steady fire allocates. Rifle and
 * Shotgun both get a prepared world from OnRange and shoot through TimeShot. Rifle runs twice in
 * new worlds, and the order matters: only the first call bears the costs that come once in a
 * process.
 */
using System.Diagnostics;
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>The player's firearms on the range, fired at the wall of materials.</summary>
internal static class GunBench
{
    public static void Run()
    {
        Rifle("in the program's first scene");
        Rifle("in a later scene");
        Shotgun();
    }

    private static void Rifle(string where)
    {
        using var driver = OnRange("Rifle");
        var first = TimeShot(driver);
        var others = Enumerable.Range(0, 200).Select(_ => TimeShot(driver)).ToArray();
        Console.WriteLine($"rifle {where}: first shot {first.Shot:f0} us, with its frames {first.Frames:f0} us; "
            + $"the others {Median(others.Select(time => time.Shot)):f0} us "
            + $"and {Median(others.Select(time => time.Frames)):f0} us");

        var idle = Allocated(driver);
        InputFeed.KeyDown(Key.MouseLeft);
        // This result is dropped: it covers the ten seconds in which firing starts, and only the
        // next ten count as steady.
        Allocated(driver);
        // The divisor takes it that ten seconds hold 100 shots, one each 0.1 s. It has to change
        // with the rifle's rate or with the time in Allocated.
        Console.WriteLine($"  steady fire allocates {(Allocated(driver) - idle) / 100} bytes a shot");
    }

    private static void Shotgun()
    {
        using var driver = OnRange("Shotgun");
        var blasts = Enumerable.Range(0, 1500).Select(_ => TimeShot(driver).Shot).ToArray();
        Console.WriteLine($"shotgun: a blast of 8 rays with all its effects {Median(blasts.Skip(500)):f1} us");
    }

    private static Driver OnRange(string firearm)
    {
        var driver = new Driver();
        GameVar.autoAim = false;
        driver.Load(YardScene.Name);
        var magazine = driver.OnRangeWith(firearm).Require<BaseReloaderBehaviour>();
        // Enough for the 1,500 shotgun blasts, so no reload falls among the measured shots.
        magazine.currentMagazine = magazine.magazineSize = 10_000;
        driver.LookAt(RangeStation.FiringLine + RangeStation.Wall);
        Log.Enabled = Log.KeptOn = false; // as in the game
        return driver;
    }

    /// <summary>Microseconds of the shot itself, and of the tenth of a second that follows.</summary>
    private static (double Shot, double Frames) TimeShot(Driver driver)
    {
        var (firearm, start) = (driver.Firearm, Stopwatch.GetTimestamp());
        firearm.Shoot();
        var shot = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        driver.Run(0.1f);
        // Both times count from the same start, so Frames includes the shot.
        return (shot, Stopwatch.GetElapsedTime(start).TotalMicroseconds);
    }

    private static long Allocated(Driver driver)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        driver.Run(10f);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>
    /// With an even count this is the upper of the two middle values: of 200, the 101st smallest.
    /// An empty sequence throws.
    /// </summary>
    private static double Median(IEnumerable<double> values) => values.Order().ElementAt(values.Count() / 2);
}
