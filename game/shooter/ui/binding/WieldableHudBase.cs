/*
 * Passes the player's selection on to a subclass as pairs of attach and detach calls. The watcher
 * reports a character, its inventory is subscribed to, and each selection then runs through
 * OnWieldableSelectionChanged: detach the old wieldable, attach the new one, ResetUI.
 */
namespace Vantrel.Shooter;

/// <summary>A widget that is attached to each wieldable in turn that the player draws. Its watcher may sit beside it.</summary>
public abstract class WieldableHudBase : Component, IPlayerCharacterSubscriber
{
    private const string k_NeedsWatcher =
        "Player inventory HUD items require a component that implements IPlayerCharacterWatcher in the parent heirarchy";

    private IPlayerCharacterWatcher? m_Watcher;

    public FpsInventoryWieldable? currentWieldable { get; private set; }

    public FpsInventoryBase? inventory { get; private set; }

    /// <summary>A widget that is not switches itself off for good.</summary>
    protected virtual bool isValid => true;

    public void OnPlayerCharacterChanged(ICharacter? character)
    {
        if (inventory != null)
        {
            // Detaching comes before the inventory is replaced, so the subclass still sees the old
            // one in DetachFromSelection.
            inventory.onSelectionChanged -= OnWieldableSelectionChanged;
            OnWieldableSelectionChanged(FpsInventoryBase.NoSlotNumber, null);
        }

        inventory = character?.Get<FpsInventoryBase>();
        if (inventory == null)
            return;

        inventory.onSelectionChanged += OnWieldableSelectionChanged;
        // The event reports only later changes, so the item already in hand is passed in here. The
        // slot number is not used by the handler.
        OnWieldableSelectionChanged(FpsInventoryBase.NoSlotNumber, inventory.selected);
    }

    protected abstract void AttachToSelection(FpsInventoryWieldable wieldable);

    protected abstract void DetachFromSelection(FpsInventoryWieldable wieldable);

    /// <summary>Follows every change of the selection.</summary>
    protected abstract void ResetUI();

    protected override void OnCreated()
    {
        // Returning before the search leaves m_Watcher null, so the widget never subscribes.
        if (!isValid)
        {
            Object.Active = false;
            return;
        }

        m_Watcher = GetInParents<IPlayerCharacterWatcher>();
        if (m_Watcher == null)
            Log.Error(k_NeedsWatcher);
    }

    protected override void OnFirstFrame() => m_Watcher?.AttachSubscriber(this);

    protected override void OnDestroyed()
    {
        m_Watcher?.ReleaseSubscriber(this);
        // Unsubscribes from the inventory and gives the subclass its last detach.
        OnPlayerCharacterChanged(null);
    }

    private void OnWieldableSelectionChanged(int slot, IQuickSlotItem? item)
    {
        if (currentWieldable != null)
            DetachFromSelection(currentWieldable);
        // An item of another type counts as empty hands: the old wieldable is detached and nothing
        // is attached.
        currentWieldable = item as FpsInventoryWieldable;
        if (currentWieldable != null)
            AttachToSelection(currentWieldable);
        ResetUI();
    }
}
