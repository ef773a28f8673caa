/*
 * Times navigation and combat for soldiers on the tower's floors. Run calls Paths first, so that
 * the bake is timed cold, and then Fight: once with its result thrown away, then for 7 and for 50
 * soldiers. Paths and Fight each make their own driver and scene, so no soldiers carry over from
 * one fight to the next.
 */
using System.Diagnostics;
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>What baking the tower, a path, and a fight on its top floor cost.</summary>
internal static class SoldierBench
{
    public static void Run()
    {
        Paths();
        Fight(7); // only warms the code up
        foreach (var soldiers in (int[])[7, 50])
            Console.WriteLine(Fight(soldiers));
    }

    private static void Paths()
    {
        using var driver = new Driver();
        var ground = SkirmishScene.Ground([.. FloorPlan.All]);
        // Started once the ground is built, so only adding it to the scene is timed.
        var watch = Stopwatch.StartNew();
        Scenes.Add(ground);
        Console.WriteLine($"four floors baked in {watch.ElapsedMilliseconds} ms, cold");

        var covers = FloorPlan.Of(1).Covers;
        var walker = Scenes.Add(new SceneObject("Walker")).Add(new NavigationAgent());
        var times = Enumerable.Range(0, 5000).Select(_ =>
        {
            walker.Transform.Position = Chance.Pick(covers).Position;
            // IsOnMesh is asked before the watch restarts, so the time holds only the setting of
            // the destination. A walker off the mesh gets the default position as its goal.
            var goal = walker.IsOnMesh ? Chance.Pick(covers).Position : default;
            watch.Restart();
            walker.Destination = goal;
            return watch.Elapsed.TotalMilliseconds;
        }).Order().ToList();
        // The 5000 times are sorted: 2500 lie before index 2500, and 4950, or 99 in 100, before
        // index 4950.
        Console.WriteLine($"a path: median {times[2500]:f3} ms, 99 in 100 within {times[4950]:f3} ms");
    }

    private static string Fight(int soldiers)
    {
        const int frames = 3600;
        using var driver = new Driver();
        CollisionMatrix.Apply();
        var floor = FloorPlan.Of(3);
        Scenes.Add(SkirmishScene.Ground([.. FloorPlan.All]));
        Scenes.Add(StandIn.Create(floor.Spawn.Position, strolls: true));
        // Integer division spreads the soldiers evenly over the covers and stays below the array's
        // length. With 50 soldiers and 20 covers, soldiers 0 to 2 share cover 0 and soldier 3 gets
        // cover 1.
        for (var i = 0; i < soldiers; i++)
            Scenes.Add(Soldier.Create($"Soldier{i}", floor.Covers[i * floor.Covers.Length / soldiers].Position, yaw: 0f));
        driver.Run(2f);
        CoverList.sceneActiveNPC.ForEach(soldier => soldier.ListenToPlayerShot());
        driver.Run(180f); // until the pools of voices and cross-fades have grown

        var times = new double[frames];
        var allocating = 0;
        for (var frame = 0; frame < frames; frame++)
        {
            // Both readings are taken just before the frame. The byte count covers this thread
            // alone, so allocations on other threads don't show.
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            driver.RunFrames();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            allocating += GC.GetAllocatedBytesForCurrentThread() > bytes ? 1 : 0;
        }
        // Sorting puts the median in the middle and the worst frame last. It has to wait until all
        // frames are in.
        Array.Sort(times);
        return $"{soldiers} soldiers fighting: median {times[frames / 2]:f3} ms a frame, mean {times.Average():f3} ms, "
            + $"worst {times[^1]:f1} ms; {allocating} of {frames} frames allocate";
    }
}
