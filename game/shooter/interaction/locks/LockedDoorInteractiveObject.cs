namespace Vantrel.Shooter;

/// <summary>Opens and closes a door, after unlocking it for somebody with its key.</summary>
public class LockedDoorInteractiveObject : DoorLock
{
    internal string m_LockID = LockIds.Default;
    internal bool m_OpenOnUnlock;
    internal string m_TooltipLockedAction = "Unlock";

    private string m_TooltipOpenAction = "";

    /// <summary>Whether anything could ever unlock the door from here.</summary>
    protected virtual bool CanUnlock => LockIds.AnyUsable(m_LockIds);

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        if (m_Door.OrNone() is not { } door)
            return;
        if (door.isLocked && CanUnlock && character.HoldsKeyFor(m_LockIds))
        {
            door.Unlock();
            if (!m_OpenOnUnlock)
                return;
        }
        if (!door.isLocked || !TryWithoutKey(character))
            door.OpenOrCloseFor(character);
    }

    /// <summary>True when the character has another way to work on the lock, and has begun.</summary>
    protected virtual bool TryWithoutKey(ICharacter character) => false;

    protected override void OnDoorLockChanged()
    {
        if (tooltipAction != m_TooltipLockedAction)
            m_TooltipOpenAction = tooltipAction;
        tooltipAction = m_Door is { isLocked: true } && CanUnlock ? m_TooltipLockedAction : m_TooltipOpenAction;
    }

    protected override void Validate()
    {
        base.Validate();
        LockIds.Migrate(ref m_LockID, ref m_LockIds);
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        OnDoorLockChanged(); // a load changes the lock without a word
    }
}
