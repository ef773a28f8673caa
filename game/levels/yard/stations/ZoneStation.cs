/*
 * Lays out six zones in one row of the yard, each made by the same helper from a label, a place, a
 * paint and one component. The checkpoint and teleport zones point at two further objects, so
 * Build makes those first and returns them with the zones.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>A row of zones to walk into.</summary>
internal static class ZoneStation
{
    public const string Help = """
        Walk in and see
        "Way back" takes a second
        to send you to the start
        [Esc], "Load game" leads
        back to the checkpoint
        """;

    private const float k_Spacing = 1.9f;

    public static Bay Bay => Bay.Right(2);

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        // Two units nearer in Z than its zone and turned half round.
        var respawn = new SceneObject("CheckpointSpawn", Place(4) + new Vector3(0f, 0.05f, -2f), Vector3.Up * 180f,
            components: [new TolvSerializedGameObject(), new SpawnPoint()]).Hidden();
        // Start is a yard position, so it is converted to the bay's space; the negative yaw
        // cancels the bay's own turn.
        var arrival = new SceneObject("Arrival", Bay.ToLocal(YardScene.Start + Vector3.Up * 0.05f), Vector3.Up * -Bay.Yaw);
        return
        [
            Zone("Hurts", Place(0), Paint.Red, new DamageZone { m_DamagePerSecond = 20f }),
            Zone("Heals", Place(1), Paint.Felt, new HealZone { m_HealthPerSecond = 20f }),
            Zone("Slow", Place(2), Paint.Water, new SlowMoZone()),
            Zone("Slow for 3 s", Place(3), Paint.Violet, new TimedSlowMoZone { m_Duration = 3f }),
            Zone("Checkpoint", Place(4), Paint.Gold, new CheckpointTrigger { m_SpawnPoints = [respawn.Require<SpawnPoint>()] })
                .With(new TolvSerializedGameObject()),
            Zone("Way back", Place(5), Paint.Night,
                new TeleportZone1Way { m_TargetTransform = arrival.Transform, m_TeleportDelay = 1f }),
            respawn,
            arrival,
        ];
    }

    /// <summary>
    /// Subtracting 2.5 centres numbers 0 to 5: X runs from -4.75 to 4.75. A seventh zone needs a
    /// new midpoint.
    /// </summary>
    private static Vector3 Place(int number) => new((number - 2.5f) * k_Spacing, 0f, 6f);
}
