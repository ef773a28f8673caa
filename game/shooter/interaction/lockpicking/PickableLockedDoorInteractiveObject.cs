namespace Vantrel.Shooter;

/// <summary>An opener that lets somebody without the key try his lock picks. Picking only unlocks the door.</summary>
public class PickableLockedDoorInteractiveObject : LockedDoorInteractiveObject
{
    internal string m_LockpickID = LockpickPopup.DefaultID;
    internal float m_LockpickDifficulty = 0.5f;
    internal bool m_RequiresPickItem = true; // when off, the lock cannot be picked at all

    protected override bool CanUnlock => true;

    protected virtual float GetLockpickDifficulty() => m_LockpickDifficulty;

    protected override bool TryWithoutKey(ICharacter character) =>
        m_RequiresPickItem && character.inventory?.GetItem(FpsInventoryKey.Lockpick) != null
        && LockpickPopup.ShowLockpickPopup(m_LockpickID, GetLockpickDifficulty(), character, LockPickSuccess, onCancel: null);

    private void LockPickSuccess() => m_Door.OrNone()?.Unlock();
}
