namespace Vantrel.Shooter;

/// <summary>A usable thing that locks its door at the start and follows the door's lock from then on.</summary>
public abstract class DoorLock : InteractiveObject
{
    internal DoorBase? m_Door; // without one it cannot be used
    internal string[] m_LockIds = [];
    internal bool m_StartLocked = true;

    /// <summary>At creation, and whenever the door is locked or unlocked.</summary>
    protected abstract void OnDoorLockChanged();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (m_Door == null)
        {
            m_InteractableOnStart = false;
            return;
        }
        m_Door.onIsLockedChanged += OnDoorLockChanged;
        if (m_StartLocked)
            m_Door.LockSilent();
        OnDoorLockChanged();
    }

    protected override void OnDestroyed() => m_Door?.onIsLockedChanged -= OnDoorLockChanged;
}
