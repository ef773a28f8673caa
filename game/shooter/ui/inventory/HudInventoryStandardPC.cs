/*
 * Shows the quick slots as a row of widgets and moves one selection mark along it. The base class
 * has InitialiseSlots make the widgets, then hands over items and the selection; slots that have
 * no widget are passed over.
 */
namespace Vantrel.Shooter;

/// <summary>The quick slots as a plain row, in which only the first two ever show their items.</summary>
public sealed class HudInventoryStandardPC : HudInventory
{
    private const int k_FilledSlots = 2;
    private const int k_SlotsWithoutWidget = 2; // the last ones

    internal HudInventoryItemStandard? m_ItemPrototype; // the first slot
    internal Transform? m_EndPadding;

    private readonly List<HudInventoryItemStandard> m_Slots = [];
    private int m_SelectedIndex = k_NoSelection;

    protected override void Validate()
    {
        base.Validate();
        m_ItemPrototype ??= GetInChildren<HudInventoryItemStandard>();
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (m_ItemPrototype == null)
            Log.Error(k_NoPrototype);
    }

    protected override bool InitialiseSlots()
    {
        if (m_ItemPrototype == null)
            return false;

        // Ten quick slots make eight widgets.
        m_Slots.Resize(inventory!.numSlots - k_SlotsWithoutWidget, m_ItemPrototype);
        for (var i = 0; i < m_Slots.Count; i++)
            m_Slots[i].slotIndex = i;
        m_EndPadding?.MakeLastSibling();
        return true;
    }

    protected override void ClearContents()
    {
        m_Slots.ForEach(slot => slot.Clear());
        m_SelectedIndex = k_NoSelection;
    }

    protected override void SetSlotItem(int slot, IQuickSlotItem? item)
    {
        // Later widgets keep their key and can be selected, but get no item.
        if (slot < k_FilledSlots)
            m_Slots.ElementAtOrDefault(slot)?.SetItem(item);
    }

    protected override void OnSelectSlot(int index)
    {
        // A repeated selection does not bring a faded row back. After binding, the base class
        // starts the timeout itself.
        if (index == m_SelectedIndex)
            return;

        // ElementAtOrDefault gives null for -1 and for a slot without a widget, so selecting one
        // of those just takes the old mark away.
        m_Slots.ElementAtOrDefault(m_SelectedIndex)?.selected = false;
        m_SelectedIndex = index;
        m_Slots.ElementAtOrDefault(index)?.selected = true;
        base.OnSelectSlot(index);
    }
}
