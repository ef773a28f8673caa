namespace Vantrel.Survival;

// Using, splitting and merging.
public sealed partial class CvInventory
{
    /// <summary>Uses one unit.</summary>
    public void UseItem(InventoryItem element, bool closeInventory)
    {
        Log.Info($"Use item {element.item.title}");
        UseUnit(element);
        if (closeInventory)
            inventoryManager?.Close();
    }

    /// <summary>Splits a stack in two, if the main grid has room. Of an odd number the new stack gets more.</summary>
    public void SubstractStack(InventoryItem element)
    {
        var item = element.item;
        if (!item.stackable || item.stackSize < 2 || CheckFreeSpaceForAllSlots(item.width, item.height) == null)
            return;

        var half = item.Clone();
        half.stackSize -= item.stackSize / 2;
        if (AddItem(half))
            item.stackSize /= 2;
    }

    /// <summary>Takes in the other stacks of its kind, each whole or not at all.</summary>
    public void AutoStack(InventoryItem element)
    {
        foreach (var other in inventoryItems.ToArray())
        {
            if (other != element && element.item.HasRoomFor(other.item))
                Merge(other, into: element);
        }
    }

    internal void Merge(InventoryItem element, InventoryItem into)
    {
        into.item.stackSize += element.item.stackSize;
        RemoveItem(element);
    }

    internal void UseUnit(InventoryItem element)
    {
        element.item.onUseEvent.Raise();
        if (element.item is { stackable: true, stackSize: > 1 })
            element.item.stackSize--;
        else
            RemoveItem(element);
    }
}
