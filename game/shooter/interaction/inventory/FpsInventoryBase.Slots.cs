namespace Vantrel.Shooter;

// The row of quick slots, and the switch from one item to the next.
public abstract partial class FpsInventoryBase
{
    internal int m_SlotCount = 10;

    private IQuickSlotItem?[]? m_Slots;
    private Waitable? m_DeselectWaitable; // set from the lowering of the old item to the drawing of the new one
    private Routine? m_SelectionCoroutine;

    public event Action<int, IQuickSlotItem?>? onSelectionChanged;
    public event Action<int, IQuickSlotItem?>? onSlotItemChanged;

    public int numSlots => m_SlotCount;

    /// <summary>The backup item itself, or none.</summary>
    public IQuickSlotItem? backupSlot { get => field.OrNone(); set; }

    /// <summary>During a switch, already the new item.</summary>
    public IQuickSlotItem? selected { get => field.OrNone(); private set; }

    public bool isBackupItemSelected => selected?.quickSlot == BackupSlotNumber;
    public bool isNothingSelected => selected == null;

    public IQuickSlotItem? GetSlotItem(int slot) => IsSlot(slot) ? m_Slots?[slot].OrNone() : null;

    public virtual void SetSlotItem(int slot, IQuickSlotItem? item)
    {
        if (!IsSlot(slot))
        {
            if (slot != BackupSlotNumber)
                Log.Error("Attempting to set quickslot item. Slot index out of range (should start at 0).");
            return;
        }

        m_Slots ??= new IQuickSlotItem?[numSlots];
        if (m_Slots[slot] == item)
            return;
        m_Slots[slot] = item;
        OnSlotItemChanged(slot, item);
    }

    public void ClearSlots()
    {
        for (var slot = 0; slot < numSlots; slot++)
            SetSlotItem(slot, null);
    }

    public virtual bool IsSlotSelectable(int index) => GetSlotItem(index) is { isSelectable: true } item && item != selected;

    protected bool IsSlot(int slot) => slot >= 0 && slot < numSlots;

    protected virtual void OnSlotItemChanged(int slot, IQuickSlotItem? item) => onSlotItemChanged?.Invoke(slot, item);

    protected virtual void OnSelectionChanged(int slot, IQuickSlotItem? item) => onSelectionChanged?.Invoke(slot, item);

    /// <summary>Selects the slot if it can be, locked or not.</summary>
    protected virtual bool SelectSlotInternal(int slot)
    {
        if (!IsSlotSelectable(slot))
            return false;
        SetSelected(GetSlotItem(slot), slot);
        return true;
    }

    /// <summary>The one step that changes the selection: the old item is lowered, then the new one is drawn.</summary>
    protected void SetSelected(IQuickSlotItem? item, int slot, bool instant = false, bool silent = false)
    {
        if (item == selected)
            return;

        if (instant)
            selected?.OnDeselectInstant();
        var lowering = instant ? null : selected?.OnDeselect();
        selected = item;
        if (lowering == null)
        {
            Draw(slot, silent);
            return;
        }

        // A switch that is under way goes on to the latest item, but still reports its own slot.
        m_DeselectWaitable = lowering;
        if (m_SelectionCoroutine is not { IsDone: false })
            m_SelectionCoroutine = StartRoutine(DrawWhenLowered(slot, silent));
    }

    private IEnumerator<Wait> DrawWhenLowered(int slot, bool silent)
    {
        while (m_DeselectWaitable is { isComplete: false })
            yield return Wait.NextFrame;
        (m_DeselectWaitable, m_SelectionCoroutine) = (null, null);
        Draw(slot, silent);
    }

    private void Draw(int slot, bool silent)
    {
        selected?.OnSelect();
        if (!silent)
            OnSelectionChanged(slot, selected);
    }

    /// <summary>Ends a switch whose routine was cut off when the character was deactivated.</summary>
    private void ResumeSwitch()
    {
        if (m_DeselectWaitable == null || m_SelectionCoroutine is { IsDone: false })
            return;
        m_DeselectWaitable = null;
        SettleItems();
        Draw(selected?.quickSlot ?? NoSlotNumber, silent: false);
    }

    /// <summary>A switch that was interrupted, by a save for one, leaves the old item out and the new one hidden.</summary>
    private void SettleItems()
    {
        foreach (var item in m_Items.OfType<QuickSlotItemBase>().ToArray())
            item.SetInHand(item == selected);
    }
}
