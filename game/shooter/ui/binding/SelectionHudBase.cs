namespace Vantrel.Shooter;

/// <summary>A widget that follows the item in the player's hands.</summary>
public abstract class SelectionHudBase : PlayerCharacterHudBase
{
    private FpsInventoryBase? m_InventoryBase;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_InventoryBase?.onSelectionChanged -= OnSelectionChanged;
        m_InventoryBase = character?.inventory as FpsInventoryBase;
        m_InventoryBase?.onSelectionChanged += OnSelectionChanged;

        var selected = m_InventoryBase?.selected;
        OnSelectionChanged(selected?.quickSlot ?? FpsInventoryBase.NoSlotNumber, selected);
    }

    /// <summary>There is no item while the hands are empty, and while there is no character.</summary>
    protected abstract void OnSelectionChanged(int slot, IQuickSlotItem? item);
}
