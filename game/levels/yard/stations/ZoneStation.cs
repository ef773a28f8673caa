using Vantrel.Shooter;
using static Vantrel.Levels.YardProps;

namespace Vantrel.Levels;

/// <summary>A row of zones to walk into.</summary>
internal static class ZoneStation
{
    private const float k_Spacing = 2.6f;

    public static SceneObject Build(Yard yard)
    {
        var respawn = new SceneObject("CheckpointSpawn", Place(4) + new Vector3(0f, 0.05f, 2f),
            components: [new TolvSerializedGameObject(), new SpawnPoint()]).Hidden();
        var arrival = new SceneObject("Arrival", new Vector3(5f, 0.05f, -13f));
        return new("Zones", children:
        [
            Zone("Hurts", Place(0), Red, new DamageZone { m_DamagePerSecond = 20f }),
            Zone("Heals", Place(1), Color.Hex(0x2E8F66), new HealZone { m_HealthPerSecond = 20f }),
            Zone("Slow", Place(2), Color.Hex(0x3F9BD0), new SlowMoZone()),
            Zone("Slow for 3 s", Place(3), Color.Hex(0x7A5FC0), new TimedSlowMoZone { m_Duration = 3f }),
            Zone("Checkpoint", Place(4), Gold, new CheckpointTrigger { m_SpawnPoints = [respawn.Require<SpawnPoint>()] })
                .With(new TolvSerializedGameObject()),
            Zone("Way back", Place(5), Night,
                new TeleportZone1Way { m_TargetTransform = arrival.Transform, m_TeleportDelay = 1f }),
            respawn,
            arrival,
        ]);
    }

    private static Vector3 Place(int number) => Vector3.Right * number * k_Spacing;
}
