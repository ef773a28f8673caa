/*
 * Merges the rows of the tables into one dictionary by id when the manager is initialised, and
 * answers the static lookups from it. m_Tables must be filled before Initialise runs, as the
 * dictionary is filled only there. Without an instance the lookups give null, an empty name or
 * false.
 */
namespace Vantrel.Shooter;

/// <summary>The names of all kinds of items, by id.</summary>
public sealed class TolvaneInventoryDatabase : TolvaneManager<TolvaneInventoryDatabase>
{
    internal FpsInventoryDbTableBase[] m_Tables = [];

    private readonly OrderedDictionary<int, FpsInventoryDatabaseEntry> m_Dictionary = [];

    public static FpsInventoryDbTableBase[] tables => instance?.m_Tables ?? [];

    public static void LoadInventoryDatabase() => GetInstance("FpsManager_InventoryDatabase", allowTemporary: false);

    public static FpsInventoryDatabaseEntry? GetEntry(int id) => instance?.m_Dictionary.GetValueOrDefault(id);
    public static string GetEntryName(int id) => GetEntry(id)?.displayName ?? "";
    public static bool ContainsEntry(int id) => GetEntry(id) != null;

    /// <summary>
    /// Goes through the entries in the order they were added, so of two with the same name the
    /// earlier table's wins. Case counts.
    /// </summary>
    public static FpsInventoryDatabaseEntry? GetByName(string name) =>
        instance?.m_Dictionary.Values.FirstOrDefault(entry => entry.displayName == name);

    public static bool CheckInstance()
    {
        Log.Error("TolvaneInventoryDatabase.CheckInstance() should not be called from runtime code.");
        return true;
    }

    public override bool IsValid() => true;

    protected override void Initialise()
    {
        foreach (var entry in m_Tables.SelectMany(table => table.entries))
        {
            if (entry != null && !m_Dictionary.TryAdd(entry.id, entry))
                Log.Warning($"The item {entry.displayName} is left out: its ID {entry.id} is in an earlier table.");
        }
    }
}
