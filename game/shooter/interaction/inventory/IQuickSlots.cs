namespace Vantrel.Shooter;

/// <summary>
/// A row of slots, from which a character has one item in hand. The operations that select return whether they have
/// begun to, and refuse while the selection is locked.
/// </summary>
public interface IQuickSlots
{
    /// <summary>Raised when the new item is drawn. The slot is -1 for the backup item and -2 for empty hands.</summary>
    event Action<int, IQuickSlotItem?>? onSelectionChanged;

    event Action<int, IQuickSlotItem?>? onSlotItemChanged;
    event Action<IQuickSlotItem>? onItemDropped;

    int numSlots { get; }
    IQuickSlotItem? selected { get; }
    bool isBackupItemSelected { get; }

    void SetSlotItem(int slot, IQuickSlotItem? item);
    IQuickSlotItem? GetSlotItem(int slot);
    void ClearSlots();

    /// <summary>The slot of the item in hand is not.</summary>
    bool IsSlotSelectable(int index);

    bool SelectStartingSlot();

    /// <summary>-1 holsters the item in hand, or takes it out again.</summary>
    bool SelectSlot(int slot);

    bool SelectNextSlot();
    bool SelectPreviousSlot();
    bool SelectBackupItem(bool toggle, bool silent);

    /// <summary>Draws a slot that has just been filled, a frame later, if it ranks above the one in hand.</summary>
    void AutoSwitchSlot(int slot);

    /// <summary>Goes to another item; which one is up to the kind of inventory.</summary>
    void SwitchSelection();

    void DropSelected();

    /// <summary>A lock holds from the next frame until its owner releases it or is destroyed.</summary>
    bool LockSelectionToSlot(int index, object? owner);

    bool LockSelectionToBackupItem(object? owner, bool silent);
    bool LockSelectionToNothing(object? owner, bool silent);

    /// <summary>The earlier slot is drawn again three frames later.</summary>
    void UnlockSelection(object? owner);
}
