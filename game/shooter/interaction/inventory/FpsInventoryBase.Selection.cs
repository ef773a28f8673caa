namespace Vantrel.Shooter;

// Which item is drawn when the player asks for a slot, the next one or the holster, or finds a weapon.
public abstract partial class FpsInventoryBase
{
    public enum HolsterAction
    {
        BackupItem,
        Nothing,
    }

    internal HolsterAction m_HolsterAction = HolsterAction.BackupItem;
    internal bool m_EmptyAsBackup; // a slot that cannot be selected, the one in hand too, gives the backup item
    internal StartingSlot m_StartingSlotChoice = StartingSlot.Ascending;
    internal int[] m_StartingOrder = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]; // also ranks the slots for switching to a found weapon

    private int m_Holstered = BackupSlotNumber; // the slot to return to

    public bool emptyAsBackupItem => m_EmptyAsBackup;

    private IEnumerable<int> SlotsInStartingOrder => m_StartingSlotChoice switch
    {
        StartingSlot.Ascending => Enumerable.Range(0, numSlots),
        StartingSlot.Descending => Enumerable.Range(0, numSlots).Reverse(),
        _ => m_StartingOrder,
    };

    public virtual bool SelectSlot(int slot)
    {
        if (isSelectionLocked)
            return false;
        if (slot == BackupSlotNumber)
            return m_HolsterAction == HolsterAction.Nothing ? SelectNothing(true, false) : SelectBackupItem(true, false);
        if (SelectSlotInternal(slot))
            return true;
        if (!m_EmptyAsBackup)
            return false;

        if (selected != backupSlot)
            RememberHolstered();
        SetSelected(backupSlot, slot);
        return true;
    }

    /// <summary>Empties the hands. Like every way of holstering, it takes a backup item.</summary>
    public virtual bool SelectNothing(bool toggle, bool silent) => Holster(null, NoSlotNumber, toggle, silent);

    public virtual bool SelectBackupItem(bool toggle, bool silent) => Holster(backupSlot, BackupSlotNumber, toggle, silent);

    public bool SelectStartingSlot() =>
        !isSelectionLocked && (SlotsInStartingOrder.Take(numSlots).Any(SelectSlotInternal) || FallBackOnBackupItem());

    public virtual bool SelectNextSlot() => Cycle(1);

    public virtual bool SelectPreviousSlot() => Cycle(-1);

    public virtual void SwitchSelection() => SelectNextSlot();

    public virtual void AutoSwitchSlot(int slot)
    {
        if (isSelectionLocked || (slot == BackupSlotNumber && FallBackOnBackupItem()))
            return;
        if (initialisedContents && Object.IsActiveInScene)
            StartRoutine(AutoSwitchSlotDelayed(slot));
    }

    protected virtual IEnumerator<Wait> AutoSwitchSlotDelayed(int slot)
    {
        yield return Wait.NextFrame;
        slot = Wrap(slot);
        if (selected == null || (FpsSettings.gameplay.autoSwitchWeapons && Outranks(slot, selected.quickSlot)))
            SelectSlotInternal(slot);
    }

    /// <summary>Every slot once, in the starting order, and then the backup item's number.</summary>
    protected int[] GetStartingSlotOrder() =>
        [.. SlotsInStartingOrder.Where(IsSlot).Union(Enumerable.Range(0, numSlots)), BackupSlotNumber];

    private bool Outranks(int slot, int other) => m_StartingOrder.TakeWhile(entry => entry != other).Contains(slot);

    private int Wrap(int slot) => numSlots > 0 ? (slot % numSlots + numSlots) % numSlots : slot;

    private bool Cycle(int step)
    {
        if (isSelectionLocked)
            return false;
        if (selected is not { quickSlot: var start })
            return SelectStartingSlot();

        for (var i = 1; i <= numSlots; i++)
        {
            if (SelectSlotInternal(Wrap(start + i * step)))
                return true;
        }
        return FallBackOnBackupItem();
    }

    private bool FallBackOnBackupItem()
    {
        if (backupSlot != null)
            SetSelected(backupSlot, BackupSlotNumber);
        return backupSlot != null;
    }

    /// <summary>Changes to what is held while holstered; a toggle changes back when that is held already.</summary>
    private bool Holster(IQuickSlotItem? held, int slot, bool toggle, bool silent)
    {
        if (isSelectionLocked || backupSlot == null)
            return false;
        if (selected != held)
        {
            RememberHolstered();
            SetSelected(held, slot, silent: silent);
            return true;
        }

        if (!toggle)
            return false;
        if (m_Holstered == BackupSlotNumber)
            return SelectStartingSlot();
        SelectSlotInternal(m_Holstered);
        return true;
    }

    private void RememberHolstered() => m_Holstered = selected?.quickSlot ?? m_Holstered;
}
