namespace Vantrel.Shooter;

/// <summary>
/// The row of things that a character can take in hand, one at a time. Slot -1 is the backup item, such as bare hands.
/// The selecting operations tell whether they selected something, or began to.
/// </summary>
public interface IQuickSlots
{
    event Action<int, IQuickSlotItem?>? onSelectionChanged;
    event Action<int, IQuickSlotItem?>? onSlotItemChanged;
    event Action<IQuickSlotItem>? onItemDropped;

    int numSlots { get; }
    IQuickSlotItem? selected { get; }
    bool isBackupItemSelected { get; }

    void SetSlotItem(int slot, IQuickSlotItem? item);
    IQuickSlotItem? GetSlotItem(int slot);
    void ClearSlots();
    bool IsSlotSelectable(int index);

    bool SelectStartingSlot();
    bool SelectSlot(int slot);
    bool SelectNextSlot();
    bool SelectPreviousSlot();
    bool SelectBackupItem(bool toggle, bool silent);

    /// <summary>Takes a new item in hand if it is better than the present one and the player wants that.</summary>
    bool AutoSwitchSlot(int slot);

    bool SwitchSelection();
    void DropSelected();

    /// <summary>Holds the selection until the same owner unlocks it.</summary>
    bool LockSelectionToSlot(int index, object owner);
    bool LockSelectionToBackupItem(object owner, bool silent);
    bool LockSelectionToNothing(object owner, bool silent);
    void UnlockSelection(object owner);
}
