/*
 * Lays a 6 m ledge, a painted floor and a trigger with a JetpackZone; paint and trigger share one
 * size, so they agree.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A painted area over which the jetpack works, and a ledge that only it reaches.</summary>
internal static class JetpackStation
{
    public const string Help = """
        Over blue, hold {Jump} to fly
        The fuel comes back
        on the ground
        """;

    public static IEnumerable<SceneObject> Build(Level level)
    {
        // Raised by half its height, the box starts at the ground. It runs from z = 3 to 14, past
        // the ledge's back at 12, so the jetpack works above the ledge too.
        var air = new Vector3(10f, 20f, 11f);
        return
        [
            FixedGeometry.Merge(MantleStation.Ledge(x: 1f, height: 6f, Paint.Ivory, width: 4f)),
            Blocks.Trim(new(0f, 0.005f, 8.5f), air with { Y = 0.01f }, Paint.Steel),
            new("Airspace", new Vector3(0f, air.Y / 2f, 8.5f),
                components: [new BoxCollider { Size = air, IsTrigger = true }, new JetpackZone()])
            {
                Layer = PhysicsFilter.LayerIndex.TriggerZones,
            },
        ];
    }
}
