namespace Vantrel.Shooter;

public enum InventoryAddResult
{
    /// <summary>The item itself went in.</summary>
    Full,

    /// <summary>Some of its quantity went to a stack; it keeps the rest.</summary>
    Partial,

    /// <summary>All of its quantity went to a stack.</summary>
    AppendedFull,

    Rejected,
}

/// <summary>All that a character carries. Removing an item does not destroy it.</summary>
public interface IInventory
{
    event Action<IInventoryItem>? onItemAdded;
    event Action<IInventoryItem>? onItemRemoved;

    InventoryAddResult AddItem(IInventoryItem item);

    /// <summary>Adds a copy of the template.</summary>
    InventoryAddResult AddItemFromPrefab(SceneObject? prefab);

    void RemoveItem(IInventoryItem? item);
    void RemoveItem(int itemIdentifier, Action<IInventoryItem>? onClearAction = null);
    void ClearAllItems(Action<IInventoryItem>? onClearAction = null);

    IInventoryItem? GetItem(int identifier);

    /// <summary>Fills the list, after clearing it.</summary>
    void GetItems(List<IInventoryItem> output, InventoryCallbacks.FilterItem? filter = null);

    /// <inheritdoc cref="GetItems(List{IInventoryItem}, InventoryCallbacks.FilterItem)"/>
    void GetItemsSorted(List<IInventoryItem> output, InventoryCallbacks.FilterItem? filter, Comparison<IInventoryItem>? compare);

    IInventoryItem[] GetItems(InventoryCallbacks.FilterItem? filter = null);
    IInventoryItem[] GetItemsSorted(InventoryCallbacks.FilterItem? filter, Comparison<IInventoryItem>? compare);
}
