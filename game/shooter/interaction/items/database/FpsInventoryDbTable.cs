/*
 * Copies the given rows once, at construction, into entries whose ids are unique within this table
 * and lie outside 0 to 127; the caller's rows stay as they are.
 */
namespace Vantrel.Shooter;

/// <summary>Rows of the game's own items. One whose id is reserved or taken gets a random id.</summary>
public sealed class FpsInventoryDbTable(string name = "Table Name", params FpsInventoryDatabaseEntry[] rows)
    : FpsInventoryDbTableBase
{
    private const int k_LastReservedID = 127;

    public override string tableName => name;
    public override FpsInventoryDatabaseEntry?[] entries { get; } = [.. WithValidIDs(rows)];

    private static IEnumerable<FpsInventoryDatabaseEntry> WithValidIDs(FpsInventoryDatabaseEntry[] rows)
    {
        HashSet<int> taken = [];
        foreach (var row in rows)
        {
            var id = row.id;
            // A reserved id never enters taken. Of two rows with id 500, the first keeps it and
            // the second draws until an id is free.
            while (id is >= 0 and <= k_LastReservedID || !taken.Add(id))
            {
                Log.Warning($"Resetting ID on inventory database entry: {row.displayName}");
                id = Chance.Range(int.MinValue, int.MaxValue);
            }
            yield return row with { id = id };
        }
    }
}
