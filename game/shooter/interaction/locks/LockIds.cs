namespace Vantrel.Shooter;

/// <summary>What all locks do with their ids. A key for any one of them opens the lock.</summary>
internal static class LockIds
{
    /// <summary>The single id that a lock has until its scene empties it.</summary>
    public const string Default = "demo_lock";

    /// <summary>Moves a lock's single id to the end of its list.</summary>
    public static void Migrate(ref string single, ref string[] ids)
    {
        if (single.Length > 0)
            (single, ids) = ("", [.. ids, single]);
    }

    public static bool AnyUsable(string[] ids) => !Array.TrueForAll(ids, string.IsNullOrWhiteSpace);

    public static IKeyRing? GetKeyRing(this IInventory inventory) => inventory.GetItem(FpsInventoryKey.KeyRing) as IKeyRing;

    public static bool HoldsKeyFor(this ICharacter character, string[] ids) =>
        character.inventory?.GetKeyRing() is { } ring && Array.Exists(ids, ring.ContainsKey);
}
