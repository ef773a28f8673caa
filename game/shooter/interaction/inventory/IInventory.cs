namespace Vantrel.Shooter;

/// <summary>The items that a character carries.</summary>
public interface IInventory
{
    event Action<IInventoryItem>? onItemAdded;
    event Action<IInventoryItem>? onItemRemoved;

    InventoryAddResult AddItem(IInventoryItem item);

    /// <summary>Adds a copy of the template, or its quantity to a stack. The template stays as it is.</summary>
    InventoryAddResult AddItemFromPrefab(SceneObject? prefab);

    /// <summary>Removing never destroys an item.</summary>
    void RemoveItem(IInventoryItem? item);

    /// <summary>An item in hand is lowered rather than gone at once.</summary>
    void RemoveItem(int itemIdentifier, Action<IInventoryItem>? onClearAction = null);

    /// <summary>Forgets every item. None is destroyed or deselected.</summary>
    void ClearAllItems(Action<IInventoryItem>? onClearAction = null);

    void ApplyLoadout(FpsInventoryLoadout loadout);

    void GetItems(List<IInventoryItem> output, InventoryCallbacks.FilterItem? filter = null);
    void GetItemsSorted(List<IInventoryItem> output, InventoryCallbacks.FilterItem? filter, Comparison<IInventoryItem>? compare);
    IInventoryItem[] GetItems(InventoryCallbacks.FilterItem? filter = null);
    IInventoryItem[] GetItemsSorted(InventoryCallbacks.FilterItem? filter, Comparison<IInventoryItem>? compare);
    IInventoryItem? GetItem(int identifier);
}
