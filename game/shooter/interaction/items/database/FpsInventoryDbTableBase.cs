namespace Vantrel.Shooter;

/// <summary>A group of rows of the item database.</summary>
public abstract class FpsInventoryDbTableBase : Asset
{
    public abstract string tableName { get; }
    public abstract FpsInventoryDatabaseEntry?[] entries { get; }

    public int count => entries.Length;
}
