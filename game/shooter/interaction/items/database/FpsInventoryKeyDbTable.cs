namespace Vantrel.Shooter;

/// <summary>The rows of the items that have a fixed key.</summary>
public sealed class FpsInventoryKeyDbTable : FpsInventoryDbTableBase
{
    public override string tableName => "Scripted Constants";

    public override FpsInventoryDatabaseEntry?[] entries { get; } =
        [.. FpsInventoryKey.names.Select((name, id) => new FpsInventoryDatabaseEntry(id, name)).Skip(1)]; // 0 is no item
}
