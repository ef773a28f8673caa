namespace Vantrel.Shooter;

/// <summary>A stack of one kind of thing that a character can carry, on an object of its own.</summary>
public interface IInventoryItem : ISceneElement
{
    event Action onAddToInventory;
    event Action onQuantityChange;
    event Action onRemoveFromInventory;

    IInventory? inventory { get; }
    ICharacter? owner { get; }

    /// <summary>0 means unset, and no inventory takes such an item.</summary>
    int itemIdentifier { get; }

    /// <summary>An item that runs out leaves the inventory that holds it and is destroyed.</summary>
    int quantity { get; set; }

    int maxQuantity { get; }

    /// <summary>Also called for an item that has only given some or all of its quantity to a stack.</summary>
    void OnAddToInventory(IInventory inventory, InventoryAddResult result);

    void OnRemoveFromInventory();
}
