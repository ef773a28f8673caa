namespace Vantrel.Shooter;

/// <summary>The keypad beside a locked door. The right code unlocks the door, and a key for it gives the code away.</summary>
public sealed class KeypadInteractiveObject : DoorLock
{
    internal KeypadPopup? m_KeypadPopup; // a template
    internal int[] m_PassCode = [1, 2, 3];

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        if (m_Door.OrNone() is { isLocked: true })
        {
            PrefabPopupContainer.ShowPrefabPopup(m_KeypadPopup)
                ?.Initialise(m_PassCode, UnlockDoor, onFail: null, known: character.HoldsKeyFor(m_LockIds));
        }
    }

    protected override void OnDoorLockChanged() => interactable = m_InteractableOnStart = m_Door is { isLocked: true };

    private void UnlockDoor() => m_Door.OrNone()?.Unlock();
}
