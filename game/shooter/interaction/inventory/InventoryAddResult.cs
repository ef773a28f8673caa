namespace Vantrel.Shooter;

/// <summary>What became of an item that was offered to an inventory.</summary>
public enum InventoryAddResult
{
    /// <summary>The item itself went in.</summary>
    Full,

    /// <summary>Some of its quantity filled a stack up; it keeps the rest.</summary>
    Partial,

    /// <summary>All of its quantity went onto a stack.</summary>
    AppendedFull,

    Rejected,
}
