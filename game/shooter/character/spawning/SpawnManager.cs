using Vantrel.App;

namespace Vantrel.Shooter;

/// <summary>The list of all spawn points, and the scene's rule for choosing the next.</summary>
public class SpawnManager : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_SpawnModeKey = new("spawnMode");
    private static readonly TolvSerializationKey k_LastIndexKey = new("lastIndex");

    private static int m_LastIndex = -1;

    internal SpawnMode m_SpawnMode;

    public enum SpawnMode
    {
        RoundRobin,

        /// <summary>The mission's rule: the point whose place in the list is the current floor.</summary>
        FirstValid,
        Random,
    }

    public static SpawnMode spawnMode { get; set; }

    public static List<SpawnPoint> spawnPoints { get; } = [];

    public static void AddSpawnPoint(SpawnPoint? point)
    {
        if (point.Exists())
            spawnPoints.Add(point);
    }

    public static void RemoveSpawnPoint(SpawnPoint point) => spawnPoints.Remove(point);

    /// <summary>With force a point counts as free whatever stands there.</summary>
    public static SpawnPoint? GetNextSpawnPoint(bool force)
    {
        Predicate<SpawnPoint> isFree = point => force || point.CanSpawnCharacter();
        return spawnMode switch
        {
            SpawnMode.FirstValid => force || GameVar.noOfLives > 0 ? PointOfFloor(isFree) : null,
            SpawnMode.Random => spawnPoints.FindAll(isFree) is { Count: > 0 } free ? Chance.Pick(free) : null,
            _ => NextInTurn(isFree),
        };
    }

    public static ICharacter? SpawnCharacter(
        ICharacter prototype, IController controller, bool force, TolvSerializedScene? scene) =>
        GetNextSpawnPoint(force)?.SpawnCharacter(prototype, controller, force: true, scene);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_SpawnModeKey, spawnMode);
        writer.WriteValue(k_LastIndexKey, m_LastIndex);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_SpawnModeKey, out SpawnMode mode))
            spawnMode = mode;
        reader.Read(k_LastIndexKey, ref m_LastIndex);
    }

    protected override void OnCreated()
    {
        spawnMode = m_SpawnMode;
        spawnPoints.RemoveAll(point => !point.Exists());
    }

    // Any free point will do as the test; the floor's own is taken even when something stands on it.
    private static SpawnPoint? PointOfFloor(Predicate<SpawnPoint> isFree)
    {
        if (!spawnPoints.Exists(isFree))
            return null;
        Log.Info($"Floor number {GameVar.floorNo}");
        return spawnPoints.ElementAtOrDefault(GameVar.floorNo);
    }

    private static SpawnPoint? NextInTurn(Predicate<SpawnPoint> isFree)
    {
        for (var ahead = 1; ahead <= spawnPoints.Count; ahead++)
        {
            var index = (Math.Max(m_LastIndex, -1) + ahead) % spawnPoints.Count;
            if (isFree(spawnPoints[index]))
                return spawnPoints[m_LastIndex = index];
        }
        return null;
    }
}
