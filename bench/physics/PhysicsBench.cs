/*
 * Measures how fast the physics answers queries and how long a step takes. Run builds the scene,
 * draws all query inputs beforehand, times each kind of query through Measure, and then times
 * steps with the crates kept awake. Hills is public and builds the ground mesh from a cell count
 * alone.
 */
using System.Diagnostics;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Queries and steps among 2,000 static boxes, a mesh of 50,000 triangles and 200 dynamic boxes.</summary>
internal static class PhysicsBench
{
    private const int k_Places = 4096;

    public static void Run()
    {
        using var driver = new Driver();
        var watch = Stopwatch.StartNew();
        var crates = BuildScene();
        driver.RunSteps();
        Console.WriteLine($"scene built in {watch.ElapsedMilliseconds} ms");

        // Drawn in advance, so that the cost of random numbers stays out of the timings.
        var origins = Many(() => Anywhere(50, 2, 14));
        // Halving the height before normalising makes the directions lean towards the horizontal.
        var directions = Many(() => (Chance.OnSphere() * new Vector3(1, 0.5f, 1)).Normalized);
        // Drops a sphere of radius 0.4 and puts the point 0.405 from the contact along the normal,
        // which leaves a gap of 0.005 between capsule and surface. A miss gives the origin.
        var standing = Many(() => Physics.CastSphere(Anywhere(50, 30, 30), 0.4f, Vector3.Down, out var hit)
            ? hit.Point + hit.Normal * 0.405f
            : default);
        // One buffer serves all overlap queries, so they need no new array each.
        var found = new Collider[10];
        Measure("rays of 100 m", i => Physics.CastRay(origins[i], directions[i], out _, 100));
        Measure("capsule sweeps of 0.2 m",
            i => Physics.CastCapsule(origins[i], origins[i] + Vector3.Up, 0.4f, directions[i], out _, 0.2f));
        Measure("the same on the ground",
            i => Physics.CastCapsule(standing[i], standing[i] + Vector3.Up, 0.4f, directions[i], out _, 0.2f));
        Measure("capsule overlaps there", i => Physics.OverlapCapsule(standing[i], standing[i] + Vector3.Up, 0.4f, found));

        var times = new List<double>();
        for (var step = 0; step < 600; step++)
        {
            // Crates that have come to rest would fall asleep and make later steps cheaper. Waking
            // them happens before the watch restarts and is not timed.
            crates.ForEach(crate => crate.Wake());
            watch.Restart();
            driver.RunSteps();
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        times.Sort();
        var awake = crates.Count(crate => !crate.IsAsleep);
        Console.WriteLine($"a step with {awake} boxes awake: median {times[times.Count / 2]:f2} ms");
    }

    /// <summary>Rolling ground around the origin, two triangles a cell.</summary>
    public static CollisionMesh Hills(int cells)
    {
        // Centred on the origin: 158 cells give 159 values from -55.3 to 55.3, just beyond the
        // reach of the blocks.
        var side = Enumerable.Range(0, cells + 1).Select(i => (i - cells / 2f) * 0.7f).ToArray();
        // A row has one more corner than cells, so one is skipped per finished row. With 3 cells a
        // side, cell 3 starts at corner 4, the first of the second row.
        var firstCorners = Enumerable.Range(0, cells * cells).Select(cell => cell + cell / cells);
        // Corners run along x first, so a + cells + 1 is the neighbour in the next row. The two
        // triangles of a cell share the edge from there to a + 1; 158 cells a side give 49,928
        // triangles.
        return new CollisionMesh(
            [.. side.SelectMany(z => side.Select(x => new Vector3(x, MathF.Sin(x * 0.43f) * MathF.Cos(z * 0.33f) * 0.8f, z)))],
            [.. firstCorners.SelectMany(a => new[] { a, a + cells + 1, a + 1, a + 1, a + cells + 1, a + cells + 2 })]);
    }

    private static List<Body> BuildScene()
    {
        Scenes.Add(new SceneObject("Hills", components: [new MeshCollider { Mesh = Hills(cells: 158) }]));

        for (var i = 0; i < 2000; i++)
        {
            var box = new BoxCollider { Size = new(Chance.Range(0.3f, 4f), Chance.Range(0.3f, 2f), Chance.Range(0.3f, 4f)) };
            Scenes.Add(new SceneObject("Block", Anywhere(55, 1, 12), new(0, Chance.Range(0f, 360f), 0), components: [box]));
        }

        // Only a template: the 200 spawned copies are what the steps move.
        var crate = new SceneObject("Crate", components: [new BoxCollider { Size = new(0.6f) }, new Body { Mass = 10 }]);
        return [.. Enumerable.Range(0, 200).Select(_ => crate.Spawn(Anywhere(20, 14, 20), Quaternion.Identity).Require<Body>())];
    }

    private static Vector3 Anywhere(float reach, float lowest, float highest) =>
        new(Chance.Range(-reach, reach), Chance.Range(lowest, highest), Chance.Range(-reach, reach));

    private static Vector3[] Many(Func<Vector3> draw) => [.. Enumerable.Range(0, k_Places).Select(_ => draw())];

    private static void Measure(string name, Action<int> query)
    {
        const int count = 400_000;
        // An untimed round first, so that compiling and first-use allocations stay out of the
        // figures.
        Repeat();
        var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        Repeat();
        // Only this thread's allocations are counted, over all 400,000 queries together.
        var (seconds, allocated) = (Stopwatch.GetElapsedTime(start).TotalSeconds, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Console.WriteLine($"{name,-26}{count / seconds,12:n0} a second, {allocated} bytes in all");

        void Repeat()
        {
            for (var i = 0; i < count; i++)
                query(i % k_Places);
        }
    }
}
