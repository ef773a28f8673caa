namespace Vantrel.Shooter;

/// <summary>The name of one kind of item.</summary>
public sealed record FpsInventoryDatabaseEntry(int id, string displayName);
