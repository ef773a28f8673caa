/*
 * Spreads the inventory's flat slot numbers over columns: the slot divided by the stack size is
 * the column, the remainder the place in it. With stacks of 4, slot 9 is place 1 of column 2.
 * InitialiseSlots has to set the size and the columns before items or a selection arrive.
 */
namespace Vantrel.Shooter;

/// <summary>A stacked inventory as a row of columns, one for each stack.</summary>
public sealed class HudInventoryStackedPC : HudInventory
{
    internal HudInventoryStackedSlot? m_StackPrototype; // the first stack
    internal Transform? m_EndPadding;

    private readonly List<HudInventoryStackedSlot> m_Stacks = [];
    private int m_SelectedIndex = k_NoSelection;
    private int m_StackSize;

    protected override void Validate()
    {
        base.Validate();
        m_StackPrototype ??= GetInChildren<HudInventoryStackedSlot>();
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (m_StackPrototype == null)
            Log.Error(k_NoPrototype);
    }

    protected override bool InitialiseSlots()
    {
        if (m_StackPrototype == null)
            return false;

        if (inventory is not FpsInventoryStacked stacked)
        {
            Log.Info("Inventory won't cast");
            return false;
        }

        m_StackSize = stacked.maxStackSize;
        m_Stacks.Resize(stacked.stacks.Length, m_StackPrototype);
        for (var i = 0; i < m_Stacks.Count; i++)
            m_Stacks[i].Initialise(stacked, i, m_Persistent);
        m_EndPadding?.MakeLastSibling();
        return true;
    }

    protected override void ClearContents()
    {
        m_Stacks.ForEach(stack => stack.Clear());
        // Forgetting the index lets the next inventory mark the same slot again, which
        // OnSelectSlot would otherwise skip.
        m_SelectedIndex = k_NoSelection;
    }

    protected override void SetSlotItem(int slot, IQuickSlotItem? item)
    {
        if (StackOf(slot) is not { } stack)
            return;

        stack.items[slot % m_StackSize].SetItem(item);
        stack.RefreshOrder();
    }

    protected override void OnSelectSlot(int index)
    {
        if (index == m_SelectedIndex)
            return;

        // The old mark goes first: if both slots share a stack, its selected must end up true.
        Mark(m_SelectedIndex, false);
        m_SelectedIndex = index;
        Mark(index, true);
        base.OnSelectSlot(index);
    }

    /// <summary>
    /// The test for negatives is needed because -1 / 4 is 0, which would pick the first stack for
    /// no selection. A slot past the last stack gives null.
    /// </summary>
    private HudInventoryStackedSlot? StackOf(int slot) => slot >= 0 ? m_Stacks.ElementAtOrDefault(slot / m_StackSize) : null;

    private void Mark(int slot, bool selected)
    {
        if (StackOf(slot) is not { } stack)
            return;

        stack.items[slot % m_StackSize].selected = selected;
        stack.RefreshOrder();
        stack.selected = selected;
    }
}
