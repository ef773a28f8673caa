namespace Vantrel.Shooter;

/// <summary>Something that a character can carry: a weapon, ammunition, armour, a key.</summary>
public interface IInventoryItem : ISceneElement
{
    event Action? onAddToInventory;
    event Action? onQuantityChange;
    event Action? onRemoveFromInventory;

    IInventory? inventory { get; }
    ICharacter? owner { get; }

    /// <summary>0 is no id, and no inventory takes it.</summary>
    int itemIdentifier { get; }

    /// <summary>At 0 a carried item leaves its inventory and is destroyed.</summary>
    int quantity { get; set; }

    int maxQuantity { get; }

    /// <summary>Also called on an item that only gave its quantity to a stack.</summary>
    void OnAddToInventory(IInventory inventory, InventoryAddResult result);

    void OnRemoveFromInventory();
}
