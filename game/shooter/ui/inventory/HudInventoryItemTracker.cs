/*
 * Finds one kind of item in the character's inventory by its id and listens to that item's
 * quantity as well as to what the inventory gains and loses. Each of these ends in
 * OnQuantityChanged, where a subclass draws the item, or its absence.
 */
namespace Vantrel.Shooter;

/// <summary>A widget that follows how many the player carries of one kind of item.</summary>
public abstract class HudInventoryItemTracker : PlayerCharacterHudBase
{
    internal FpsInventoryKey m_ItemKey; // in place of the id
    internal int m_InventoryID;

    private FpsInventoryBase? m_Inventory;

    /// <summary>None while he carries none.</summary>
    public IInventoryItem? item
    {
        get;
        private set
        {
            // The old item is let go before the field changes; otherwise its later changes would
            // still redraw this widget.
            field?.onQuantityChange -= OnQuantityChanged;
            field = value;
            field?.onQuantityChange += OnQuantityChanged;
        }
    }

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Inventory?.onItemAdded -= OnItemAdded;
        m_Inventory?.onItemRemoved -= OnItemRemoved;
        m_Inventory = character?.Get<FpsInventoryBase>();
        m_Inventory?.onItemAdded += OnItemAdded;
        m_Inventory?.onItemRemoved += OnItemRemoved;

        item = m_Inventory?.GetItem(m_InventoryID);
        // With an inventory the subclass decides whether to show itself, even for no item.
        if (m_Inventory != null)
            OnQuantityChanged();
        else
            Object.Active = false;
    }

    protected abstract void OnQuantityChanged();

    protected override void OnCreated()
    {
        base.OnCreated();
        LegacyItemKey.Resolve(ref m_ItemKey, ref m_InventoryID);
    }

    private void OnItemAdded(IInventoryItem added)
    {
        if (added.itemIdentifier == m_InventoryID)
            item = added;
        // The setter of item does not redraw, so this call has to follow it.
        OnQuantityChanged();
    }

    private void OnItemRemoved(IInventoryItem removed)
    {
        if (removed.itemIdentifier == m_InventoryID)
            item = null;
        OnQuantityChanged();
    }
}
