/*
 * Measures motion in two ways. Crowd lets 32 walkers roam on real ground and takes the cost of
 * their step hooks from a StepTimer and its Stop, which run around them in each step. LargeGraph
 * leaves the ground out and calls StepGraph a million times on one controller. Both do the same
 * work once beforehand, uncounted.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Characters that walk random ways through the course and a large level, and a step of a large motion graph.</summary>
internal static class MotionBench
{
    private const int k_Characters = 32;
    private const int k_Steps = 3000;

    public static void Run()
    {
        Crowd();
        LargeGraph();
    }

    private static void Crowd()
    {
        using var driver = new Driver();
        ShooterStartUp.Run();
        foreach (var station in CourseScene.Grounds.Build(new Level(CourseScene.Name)))
            Scenes.Add(station);
        var hills = new MeshCollider { Mesh = PhysicsBench.Hills(cells: 224) }; // 100,352 triangles
        Scenes.Add(new SceneObject("Hills", Vector3.Right * 150f, components: [hills]));

        // Made apart from its timer because both sides need it: the timer marks the start in it,
        // and this method clears and reads its sums.
        var stop = new StepTimer.Stop();
        Scenes.Add(new SceneObject("Timer", components: [new StepTimer { m_Stop = stop }, stop]));
        // Even numbers start on the course, odd ones on the hills, whose centre is at x 150:
        // number 4 at x -12, number 5 at x 139.
        var homes = Enumerable.Range(0, k_Characters)
            .Select(i => i % 2 == 0 ? new Vector3(i - 16f, 0f, 10.5f) : new Vector3(134f + i, 1f, 0f)).ToArray();
        var walkers = Array.ConvertAll(homes,
            home => Scenes.Add(Walker.Add(new SceneObject("Walker", home))).Require<MotionController>());

        // Warms up. The sums must be cleared after it, or they would hold two rounds and be
        // divided by the moves of one.
        Roam(driver, walkers, homes);
        (stop.Elapsed, stop.Bytes) = (default, 0);
        var watch = Stopwatch.StartNew();
        Roam(driver, walkers, homes);

        const int moves = k_Characters * k_Steps;
        Console.WriteLine(
            $"a character's step: {stop.Elapsed.TotalMicroseconds / moves:f1} us, {stop.Bytes} bytes in {moves} steps");
        // This watch also covers the choice of new ways in Roam, besides all else in the frame.
        Console.WriteLine($"with its share of the whole frame and simulation: {watch.Elapsed.TotalMicroseconds / moves:f1} us");
        Console.WriteLine($"fell out of the world: {walkers.Count(walker => walker.Transform.Position.Y < -2f)}");
    }

    private static void Roam(Driver driver, MotionController[] walkers, Vector3[] homes)
    {
        for (var step = 0; step < k_Steps; step++)
        {
            // Each takes a new way about every 0.6 s, and heads home before it comes to the edge of the hills.
            var (walker, home) = (walkers[step % k_Characters], homes[step % k_Characters]);
            // The move input is relative to the walker, so the way home is turned into his own
            // axes before its X and Z are used.
            var toHome = walker.Transform.DirectionToLocal(home - walker.Transform.Position);
            walker.inputMoveDirection =
                (toHome.Length() > 30f ? new Vector2(toHome.X, toHome.Z) : Chance.InsideCircle()).Normalized;
            walker.inputMoveScale = 1f;
            walker.motionGraph.SetSwitch("sprint", Chance.Value() < 0.5f);
            walker.motionGraph.SetSwitch("crouch", Chance.Value() < 0.15f);
            if (Chance.Value() < 0.15f)
                walker.motionGraph.SetTrigger("jump");
            // Only one walker gets new input before a step, but the step moves them all. Step 35
            // steers walker 3, whose turn comes again 32 steps later.
            driver.RunSteps();
        }
    }

    private static void LargeGraph()
    {
        using var driver = new Driver();
        var graph = new MotionGraphContainer();
        var dial = graph.Add("dial", new IntParameter());
        var on = graph.Add("on", new SwitchParameter { m_StartingValue = true });

        // 6 graphs of 9 states; the dial's value picks which of the transitions out of a node fires.
        var groups = Enumerable.Range(0, 6).Select(i => graph.rootNode.Add($"Group{i}", new MotionGraph())).ToArray();
        // Groups answer to 100 to 105 and states to 0 to 8, so no dial value can fire transitions
        // on both levels.
        Link(groups, exits: 5, i => 100 + i);
        foreach (var group in groups)
            Link([.. Enumerable.Range(0, 9).Select(i => group.Add($"State{i}", new MovementState()))], exits: 4, i => i);

        var motion = Scenes.Add(Walker.Add(new SceneObject("Walker"), graph: graph)).Require<MotionController>();
        // Step turns the dial that the controller's own graph hands out, not the parameter added
        // to the container above.
        var liveDial = motion.motionGraph.GetIntProperty("dial")!;
        const int steps = 1_000_000;
        Step();
        var (watch, bytes) = (Stopwatch.StartNew(), GC.GetAllocatedBytesForCurrentThread());
        Step();
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine(
            $"a graph step, {graph.rootNode.Nodes().Count()} nodes, {graph.rootNode.Connections().Count()} transitions: "
            + $"{watch.Elapsed.TotalMicroseconds / steps:f2} us, {bytes} bytes in all");

        // Gives each node links to the next few nodes, wrapping at the end. With 9 nodes and 4
        // exits, i = 30 links node 7 to (7 + 2 + 1) % 9 = 1. Exits must stay below the number of
        // nodes, or a node would be linked to itself.
        void Link(MotionGraphConnectable[] nodes, int exits, Func<int, int> dialFor)
        {
            for (var i = 0; i < nodes.Length * exits; i++)
            {
                var to = (i / exits + i % exits + 1) % nodes.Length;
                nodes[i / exits].Connect(nodes[to], new SwitchCondition { m_Property = on },
                    new IntCondition { m_Property = dial, m_CompareValue = dialFor(to) });
            }
        }

        void Step()
        {
            for (var step = 0; step < steps; step++)
            {
                // One step in ten asks for a group, the others for a state. A state links to only
                // 4 of the other 8, so many steps test the conditions and fire nothing.
                liveDial.value = step % 10 == 0 ? 100 + Chance.Range(0, 6) : Chance.Range(0, 9);
                motion.StepGraph(out _, out _, out _);
            }
        }
    }

    /// <summary>Measures the step hooks of the characters by running just before and after them.</summary>
    [RunOrder(-1)]
    private sealed class StepTimer : Component
    {
        internal Stop m_Stop = null!;

        protected override void OnStep(float dt) =>
            m_Stop.Began = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());

        /// <summary>
        /// Runs after the hooks of lower order and adds up the time and bytes since the timer's
        /// mark. All hooks that run between the two are counted, whichever component they belong
        /// to.
        /// </summary>
        [RunOrder(1)]
        internal sealed class Stop : Component
        {
            public (long Time, long Bytes) Began { get; set; }
            public TimeSpan Elapsed { get; set; }
            public long Bytes { get; set; }

            protected override void OnStep(float dt)
            {
                Elapsed += Stopwatch.GetElapsedTime(Began.Time);
                Bytes += GC.GetAllocatedBytesForCurrentThread() - Began.Bytes;
            }
        }
    }
}
