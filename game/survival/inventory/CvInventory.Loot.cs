namespace Vantrel.Survival;

// The exchange with a searched box.
public sealed partial class CvInventory
{
    public LootBox? activeLootBox;

    /// <summary>Opens the screen on a box. A weapon in it jumps into its empty panel, like any that is added.</summary>
    public void SearchLootBox(LootBox box)
    {
        CloseLootBox();
        inventoryManager?.mode = InventoryManager.ActiveMode.loot;
        InventoryManager.showInventory = true;
        activeLootBox = box;
        box.lootBoxItems = AddItemsToLoot(box.lootBoxItems);
    }

    /// <summary>Puts each at the first free fit of the loot grid, and returns those that find none.</summary>
    public List<Item> AddItemsToLoot(List<Item> items)
    {
        List<Item> rest = [];
        foreach (var item in items)
        {
            if (CheckFreeSpaceForAllSlotsLoot(item.width, item.height) is not { } fit || !AddItem(item, fit.x, fit.y))
                rest.Add(item);
        }
        return rest;
    }

    public List<InventoryItem> FindItemsLeftInLoot() => inventoryItems.FindAll(element => element.IsLoot);

    /// <summary>Gives the box what lies in the loot grid, ahead of what had found no room there.</summary>
    internal void CloseLootBox()
    {
        if (activeLootBox is not { } box)
            return;

        Dragged?.CancelDrag();
        var unseen = box.lootBoxItems;
        (activeLootBox, box.lootBoxItems) = (null, []);
        foreach (var element in FindItemsLeftInLoot())
        {
            RemoveInventoryItem(element);
            if (box.Exists())
                box.Stow(element.item);
            else
                PutIntoWorld(element.item);
        }
        box.lootBoxItems.AddRange(unseen);
    }
}
