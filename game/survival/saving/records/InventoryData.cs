namespace Vantrel.Survival;

/// <summary>What the player carries, and on which cells.</summary>
public sealed class InventoryData : SaveRecord
{
    public string[] itemNames = null!;
    public int[] stackSize = null!;
    public Vector2Data[] itemGridPos = null!;

    /// <summary>The panel of the weapon in his hands, or -1.</summary>
    public int activeWeaponIndex = k_Missing;

    internal override bool IsSound =>
        itemNames != null && SizesAreSound(itemNames.Length, stackSize) && ListsAreSound(itemNames.Length, itemGridPos)
        && InBounds(activeWeaponIndex);

    internal override int Things => itemNames.Length;
}
