namespace Vantrel.Shooter;

/// <summary>A list of the quick slots that hold something, each with its key, in which the one in hand is marked.</summary>
public sealed class HudInventoryFilledSlots : HudInventory
{
    internal HudInventoryItemStandard m_ItemPrototype = null!; // the first slot

    private readonly List<HudInventoryItemStandard> m_Slots = [];

    protected override bool InitialiseSlots()
    {
        m_Slots.Resize(inventory!.numSlots, m_ItemPrototype);
        for (var i = 0; i < m_Slots.Count; i++)
            m_Slots[i].slotIndex = i;
        return true;
    }

    protected override void ClearContents() => m_Slots.ForEach(slot => slot.Clear());

    protected override void SetSlotItem(int slot, IQuickSlotItem? item)
    {
        m_Slots[slot].SetItem(item);
        m_Slots[slot].Object.Active = item != null;
    }

    protected override void OnSelectSlot(int index)
    {
        foreach (var slot in m_Slots)
            slot.selected = slot.slotIndex == index;
        base.OnSelectSlot(index);
    }
}
