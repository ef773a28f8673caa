/*
 * Times a chain of explosions that is over before the first AddDamage returns. SetOff builds a new
 * world for each run, and Chain prints all the times of one layout.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>A hundred of the yard's barrels that set each other off within one call.</summary>
internal static class ExplosionBench
{
    private const int k_Barrels = 100;
    private const int k_Runs = 5;

    public static void Run()
    {
        Chain("in a row", columns: 1);
        Chain("in a square", columns: 10);
    }

    private static void Chain(string layout, int columns)
    {
        var times = Enumerable.Range(0, k_Runs).Select(_ => $"{SetOff(columns).TotalMilliseconds:f1}").ToArray();
        Console.WriteLine($"{k_Barrels} barrels {layout}, {k_Runs} runs: {string.Join(", ", times)} ms");
    }

    private static TimeSpan SetOff(int columns)
    {
        using var driver = new Driver();
        ShooterStartUp.Run();
        var blast = Fireball.Create();
        // One pooled blast for each barrel, so that the timed call need not build any.
        Scenes.Add(ScenePoolHandler.Build(new PoolInfo(blast.Require<PooledObject>(), k_Barrels)));
        // With 10 columns barrel 23 stands at x 4.8 and z 3.2; with 1 column x stays 0 and the row
        // grows along z.
        var barrels = Enumerable.Range(0, k_Barrels)
            .Select(i => Scenes.Add(BarrelStation.Barrel(new Vector3(i % columns, 0f, i / columns) * 1.6f, blast))
                .Require<ExplosiveObject>())
            .ToArray();
        driver.RunFrames(2);

        var watch = Stopwatch.StartNew();
        barrels[0].AddDamage(100f);
        watch.Stop();

        driver.RunFrames();
        // A surviving barrel means that the time covers only part of the chain, so the run throws
        // instead of reporting it.
        return barrels.Any(barrel => barrel.Exists()) ? throw new InvalidOperationException("The chain broke.") : watch.Elapsed;
    }
}
