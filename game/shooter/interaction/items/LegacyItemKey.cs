namespace Vantrel.Shooter;

/// <summary>An item may be named by one of the fixed keys in place of an id.</summary>
internal static class LegacyItemKey
{
    /// <summary>Moves the key into the id, unless that is set already, and returns the id.</summary>
    public static int Resolve(ref FpsInventoryKey key, ref int id)
    {
        if (id == 0)
            id = key;
        key = FpsInventoryKey.Undefined;
        return id;
    }
}
