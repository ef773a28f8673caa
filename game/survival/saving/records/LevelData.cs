/*
 * Keeps a level's items as parallel lists, where one index gives an item's place, turn, name and
 * stack size, so the lengths must agree.
 */
namespace Vantrel.Survival;

/// <summary>The items that lie about in a level.</summary>
public sealed class LevelData : SaveRecord
{
    public Vector3Data[] itemPos = null!;
    public RotationData[] itemRot = null!;
    public string[] itemName = null!;
    public int[] itemStackSize = null!;

    internal override bool IsSound =>
        itemName != null && ListsAreSound(itemName.Length, itemPos, itemRot) && SizesAreSound(itemName.Length, itemStackSize);

    internal override int Things => itemName.Length;
}
