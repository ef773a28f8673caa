/*
 * Looks for navigation trouble by playing each squad on its floor and checking every agent once
 * per simulated second. Run goes through the floors and their groups, and Soak plays one pairing
 * in a fresh driver and returns a line of totals. The totals add up over all agents, so a squad
 * can score more than one bad second in each second played.
 */
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>
/// Ten minutes on each floor, with each group and a strolling player: does anyone stick, enter a wall or leave the mesh?
/// </summary>
internal static class SoldierSoak
{
    private const int k_Seconds = 600;
    private const int k_StuckSeconds = 5;

    public static void Run()
    {
        foreach (var floor in FloorPlan.All)
        {
            foreach (var group in floor.Groups.Keys)
                Console.WriteLine($"floor {floor.Floor}, group {group}: {Soak(floor, group)}");
        }
    }

    private static string Soak(FloorPlan floor, string group)
    {
        // Seeded by floor, so the groups of one floor start from the same seed.
        using var driver = new Driver(seed: floor.Floor) { FrameTime = 1f / 30f };
        CollisionMatrix.Apply();
        Scenes.Add(SkirmishScene.Ground([.. FloorPlan.All]));
        var player = Scenes.Add(StandIn.Create(floor.Spawn.Position, strolls: true)).Require<StandIn>();
        var agents = Scenes.Add(SkirmishScene.Squad(floor, group)).GetAllInChildren<NavigationAgent>([]);
        // Where and when each agent last made progress or had no need to.
        var lastSeen = agents.ToDictionary(agent => agent, agent => (agent.Transform.Position, Second: 0));

        int stuck = 0, inWall = 0, offMesh = 0;
        for (var second = 1; second <= k_Seconds; second++)
        {
            driver.Run(1f);
            foreach (var agent in agents)
            {
                var feet = agent.Transform.Position;
                // Distance is taken from the last noted place, not from the second before, so slow
                // movement adds up until it passes 0.3.
                if (agent.RemainingDistance <= agent.StoppingDistance || Vector3.Distance(feet, lastSeen[agent].Position) > 0.3f)
                    lastSeen[agent] = (feet, second);
                // An agent last noted at second 10 counts as stuck at 15 and again in each second
                // after, until it is noted anew.
                stuck += second - lastSeen[agent].Second >= k_StuckSeconds ? 1 : 0;
                // Being on a mesh is not enough: the feet must also be within 0.4 of this floor's
                // height, so an agent on another storey counts as off.
                offMesh += agent.IsOnMesh && MathF.Abs(feet.Y - floor.Height) < 0.4f ? 0 : 1;
                var (knees, neck) = (feet + Vector3.Up * 0.6f, feet + Vector3.Up * 1.5f);
                inWall += Physics.AnyInCapsule(knees, neck, 0.22f, PhysicsFilter.Masks.StaticCharacterBlockers) ? 1 : 0;
            }
        }
        return $"seconds stuck {stuck}, in a wall {inWall}, off the mesh {offMesh}; "
            + $"the player lost {player.HealthLost / k_Seconds:f1} health a second";
    }
}
