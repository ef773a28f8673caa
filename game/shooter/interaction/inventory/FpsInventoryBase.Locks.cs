/*
 * Lets one owner at a time fix the selection. A request is only noted at first; a routine makes
 * the selection in the next frame and then sets the lock, so true means accepted, not yet locked.
 * Unlocking by the same owner withdraws a waiting request or ends the lock, and the earlier slot
 * returns after a few frames.
 */
namespace Vantrel.Shooter;

// Holding the selection fast while the character climbs, swims or uses a tool.
public abstract partial class FpsInventoryBase
{
    private const int k_UnlockFrames = 3;

    private object? m_LockObject;
    private object? m_LockRequester; // whose lock begins in the next frame
    private Routine? m_LockCoroutine;
    private Routine? m_UnlockCoroutine;
    private int m_PreLockedItem = BackupSlotNumber;

    public bool isSelectionLocked => m_LockObject.Exists();

    /// <summary>
    /// Asks for isSelectable rather than IsSlotSelectable, which would refuse the item already in
    /// hand.
    /// </summary>
    public bool LockSelectionToSlot(int index, object? owner) =>
        RequestLock(owner, () => SelectSlotInternal(index), isPossible: GetSlotItem(index) is { isSelectable: true });

    public bool LockSelectionToBackupItem(object? owner, bool silent) =>
        RequestLock(owner, () => SelectBackupItem(false, silent));

    public bool LockSelectionToNothing(object? owner, bool silent) =>
        RequestLock(owner, () => SetSelected(null, NoSlotNumber, silent: silent));

    public void UnlockSelection(object? owner)
    {
        if (owner != null && owner == m_LockRequester)
            CancelLockRequest();
        if (owner.OrNone() != m_LockObject.OrNone())
            return;

        CancelLockRequest();
        // Cleared before selecting, because SelectSlot refuses while the selection is locked.
        m_LockObject = null;
        if (IsRunning)
            m_UnlockCoroutine = StartRoutine(ReturnToPreLockedItem());
        else
            SelectSlot(m_PreLockedItem);
    }

    private bool RequestLock(object? owner, Action select, bool isPossible = true)
    {
        if (!owner.Exists() || isSelectionLocked)
            return false;
        // Even a request that turns out impossible withdraws the one still waiting.
        CancelLockRequest();
        if (!isPossible)
            return false;

        m_LockRequester = owner;
        m_LockCoroutine = StartRoutine(Lock(select));
        return true;
    }

    private void CancelLockRequest()
    {
        m_LockCoroutine?.Stop();
        (m_LockCoroutine, m_LockRequester) = (null, null);
    }

    private IEnumerator<Wait> Lock(Action select)
    {
        yield return Wait.NextFrame;

        // Right after another lock, the item from before that one is not back yet, and must not come out during this one.
        if (m_UnlockCoroutine is { IsDone: false })
            m_UnlockCoroutine.Stop();
        else
            m_PreLockedItem = selected?.quickSlot ?? m_PreLockedItem;
        // The lock is set after this, since SelectBackupItem would refuse under it.
        select();
        (m_LockObject, m_LockRequester, m_LockCoroutine) = (m_LockRequester, null, null);
    }

    private IEnumerator<Wait> ReturnToPreLockedItem()
    {
        for (var i = 0; i < k_UnlockFrames; i++)
            yield return Wait.NextFrame;
        // With a pre-locked slot of 3 that has since been emptied, the backup item comes out only
        // if the hands are empty; otherwise the current item stays.
        if (!SelectSlotInternal(m_PreLockedItem) && selected == null)
            FallBackOnBackupItem();
    }
}
