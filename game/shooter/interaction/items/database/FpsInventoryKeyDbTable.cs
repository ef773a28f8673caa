namespace Vantrel.Shooter;

/// <summary>The rows of the items that have a fixed key.</summary>
public sealed class FpsInventoryKeyDbTable : FpsInventoryDbTableBase
{
    public override string tableName => "Scripted Constants";

    public override FpsInventoryDatabaseEntry?[] entries { get; } =
        [.. Enumerable.Range(1, FpsInventoryKey.count - 1).Select(id => new FpsInventoryDatabaseEntry(id, FpsInventoryKey.names[id]))];
}
