/*
 * Keeps an item's quantity between 0 and maxQuantity and raises events when it changes or when the
 * item joins or leaves an inventory. OnAddToInventory and OnRemoveFromInventory set and clear the
 * owner, while the link to the inventory outlasts the removal. Through that link an item that runs
 * down to 0 asks to be discarded. Subclasses override the id and the limit, which are 0 and 1
 * here.
 */
namespace Vantrel.Shooter;

/// <summary>What all inventory items share: their quantity, and who carries them.</summary>
public abstract class FpsInventoryItemBase : Component, IInventoryItem, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_QuantityKey = new("quantity");

    internal int m_Quantity = 1;
    internal readonly WiredEvent m_OnAddToInventory = new();
    internal readonly WiredEvent m_OnRemoveFromInventory = new();
    internal readonly WiredEvent m_OnQuantityChange = new();

    public event Action onAddToInventory { add => m_OnAddToInventory.Add(value); remove => m_OnAddToInventory.Remove(value); }
    public event Action onQuantityChange { add => m_OnQuantityChange.Add(value); remove => m_OnQuantityChange.Remove(value); }

    public event Action onRemoveFromInventory
    {
        add => m_OnRemoveFromInventory.Add(value);
        remove => m_OnRemoveFromInventory.Remove(value);
    }

    /// <summary>Gives the old owner, then the new one.</summary>
    public event Action<ICharacter?, ICharacter?>? onOwnerChange;

    /// <summary>The inventory that the item was last given to, which need not hold it any more.</summary>
    public FpsInventoryBase? fpsInventory { get; set; }

    public IInventory? inventory => fpsInventory;
    public virtual int itemIdentifier => 0;
    public virtual int maxQuantity => 1;

    public ICharacter? owner
    {
        get;
        private set
        {
            (var old, field) = (field, value);
            // The field is already replaced here, so listeners that read owner see the new one.
            // Setting the same owner again raises this too.
            onOwnerChange?.Invoke(old, value);
        }
    }

    public int quantity
    {
        get => m_Quantity;
        set
        {
            // With a limit of 30, 45 becomes 30 and -5 becomes 0. Reaching 0 does not raise the
            // change event, and an item without an inventory just stays at 0.
            m_Quantity = Math.Max(0, Math.Min(value, maxQuantity));
            if (m_Quantity > 0)
                m_OnQuantityChange.Raise();
            else
                fpsInventory.OrNone()?.DiscardEmpty(this);
        }
    }

    public virtual void OnAddToInventory(IInventory inventory, InventoryAddResult result)
    {
        fpsInventory = inventory as FpsInventoryBase;
        if (fpsInventory == null)
        {
            Log.Error("FpsInventoryItems should be used with FpsInventory or a component that inherits from it");
            return;
        }

        owner = fpsInventory.GetInParents<ICharacter>();
        // An item that only gave quantity to a stack has its inventory and owner set too, but
        // raises no event.
        if (result == InventoryAddResult.Full)
            m_OnAddToInventory.Raise();
    }

    public virtual void OnRemoveFromInventory()
    {
        owner = null;
        m_OnRemoveFromInventory.Raise();
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_QuantityKey, m_Quantity);

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Goes through the setter, so a saved quantity is cut to the present limit and raises the
        // change event.
        if (reader.TryReadValue(k_QuantityKey, out int saved))
            quantity = saved;
    }
}
