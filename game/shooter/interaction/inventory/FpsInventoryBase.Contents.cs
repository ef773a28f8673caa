/*
 * Keeps the list of held items and decides what becomes of one that is offered. An add first tries
 * to top up a held stack of the same id; failing that, it deals with a duplicate as
 * duplicateBehaviour says, puts the item under the wieldable root and stores it inactive. Removing
 * a single item announces it, takes it off the list and then moves the selection on if it was in
 * hand. Dropping and discarding build on that removal and destroy the object last.
 */
namespace Vantrel.Shooter;

// Adding, stacking, removing and dropping items.
public abstract partial class FpsInventoryBase
{
    internal Transform? m_DropTransform; // the wieldable root when not set
    internal Vector3 m_DropVelocity = new(0f, 2f, 3f); // as he sees it, unless he looks up

    private readonly List<FpsInventoryItemBase> m_Items = []; // in the order of adding

    public event Action<IInventoryItem>? onItemAdded;
    public event Action<IInventoryItem>? onItemRemoved;
    public event Action<IQuickSlotItem>? onItemDropped;

    /// <summary>
    /// Adding consults this when no stack of that id is held; a full stack refuses the item
    /// whatever this says.
    /// </summary>
    protected abstract DuplicateEntryBehaviourFull duplicateBehaviour { get; }

    public IInventoryItem? GetItem(int identifier)
    {
        foreach (var item in m_Items)
        {
            // An entry that no longer exists is passed over, and of several with one id the
            // earliest added wins.
            if (item.Exists() && item.itemIdentifier == identifier)
                return item;
        }
        return null;
    }

    public void GetItems(List<IInventoryItem> output, InventoryCallbacks.FilterItem? filter = null) =>
        GetItemsSorted(output, filter, null);

    public IInventoryItem[] GetItems(InventoryCallbacks.FilterItem? filter = null) => GetItemsSorted(filter, null);

    public void GetItemsSorted(
        List<IInventoryItem> output, InventoryCallbacks.FilterItem? filter, Comparison<IInventoryItem>? compare)
    {
        output.Clear();
        foreach (var item in m_Items)
        {
            if (item.Exists() && (filter == null || filter(item)))
                output.Add(item);
        }
        // List.Sort is not stable, so items that compare as equal may lose their order of adding.
        if (compare != null)
            output.Sort(compare);
    }

    public IInventoryItem[] GetItemsSorted(InventoryCallbacks.FilterItem? filter, Comparison<IInventoryItem>? compare)
    {
        List<IInventoryItem> items = [];
        GetItemsSorted(items, filter, compare);
        return [.. items];
    }

    public InventoryAddResult AddItem(IInventoryItem item)
    {
        if (item.itemIdentifier == 0)
        {
            Log.Error($"Attempting to add inventory item with no ID set: {item}");
            return InventoryAddResult.Rejected;
        }
        if (StackFor(item) is { } stack)
            return AppendItem(stack, item);
        // The root is checked first because making room may already drop or destroy the old item,
        // which a later refusal could not bring back.
        if (m_WieldableRoot == null || MakeRoomFor(item) is not { } accepted)
            return InventoryAddResult.Rejected;

        if (wieldableRootTsgo is { } root && accepted.Get<TolvSerializedGameObject>() is { } saved)
            saved.SetParent(root);
        else
            accepted.Transform.SetParent(m_WieldableRoot);
        accepted.Transform.SnapToParent();
        return Store(accepted);
    }

    public InventoryAddResult AddItemFromPrefab(SceneObject? prefab)
    {
        if (m_WieldableRoot == null || prefab?.Get<IInventoryItem>() is not { itemIdentifier: not 0 } item)
            return InventoryAddResult.Rejected;
        if (StackFor(item) is not { } stack)
            return MakeRoomFor(item) is { } template ? Store(template.SpawnUnder(m_WieldableRoot)) : InventoryAddResult.Rejected;

        // Topping up spawns no copy: the stack grows and the template keeps its own quantity.
        var (result, taken) = Fit(stack, item.quantity);
        if (result != InventoryAddResult.Rejected)
            stack.quantity += taken;
        return result;
    }

    public void RemoveItem(IInventoryItem? item)
    {
        if (item is not FpsInventoryItemBase held || !m_Items.Contains(held))
            return;
        // Lowered at once, since dropping and discarding destroy the object straight after this
        // call.
        if (held == selected)
            selected.OnDeselectInstant();
        Release(held, null);
    }

    public void RemoveItem(int itemIdentifier, Action<IInventoryItem>? onClearAction = null)
    {
        if (GetItem(itemIdentifier) is not FpsInventoryItemBase held)
            return;
        if (held == selected)
            selected.OnDeselect();
        Release(held, onClearAction);
    }

    public void ClearAllItems(Action<IInventoryItem>? onClearAction = null)
    {
        foreach (var item in GetItems())
            AnnounceRemoval(item, onClearAction);
        m_Items.Clear();
    }

    public void DropSelected()
    {
        if (!isSelectionLocked)
            DropItem(selected);
    }

    /// <summary>Destroys an item that has run out, if it is held here and has not merely been poured into a stack.</summary>
    internal void DiscardEmpty(FpsInventoryItemBase item)
    {
        if (!m_Items.Contains(item))
            return;
        // Switching first lets the item be lowered in the usual way; if another one is drawn,
        // Release finds it selected and does not switch again.
        if (item == selected)
            SwitchSelection();
        Discard(item);
    }

    /// <summary>Throws the item's drop object into the world in its place. Nothing happens to an item that has none.</summary>
    protected void DropItem(IQuickSlotItem? item)
    {
        if (!item.Exists() || !item.isDroppable || m_WieldableRoot == null)
            return;

        // Listeners are told while the item is still held.
        onItemDropped?.Invoke(item);
        RemoveItem(item as IInventoryItem);
        var from = m_DropTransform ?? m_WieldableRoot;
        var view = m_WieldableRoot.Forward.Y > 0f ? from : m_WieldableRoot; // upwards it would fly through his face
        item.DropItem(from.Position, from.Forward, view.Rotation * m_DropVelocity);
        item.Object.DestroyUnsaved();
    }

    protected void Discard(IInventoryItem item)
    {
        RemoveItem(item);
        item.Object.DestroyUnsaved();
    }

    /// <summary>
    /// With 25 of 30 held and 10 offered, the room is 5, so the result is Partial with 5 taken. Had
    /// 5 or fewer been offered, all would go in as AppendedFull.
    /// </summary>
    private static (InventoryAddResult Result, int Taken) Fit(IInventoryItem stack, int offered)
    {
        var room = stack.maxQuantity - stack.quantity;
        if (room <= 0)
            return (InventoryAddResult.Rejected, 0);
        return room < offered ? (InventoryAddResult.Partial, room) : (InventoryAddResult.AppendedFull, offered);
    }

    private IInventoryItem? StackFor(IInventoryItem item) =>
        GetItem(item.itemIdentifier) is { maxQuantity: > 1 } stack && stack != item ? stack : null;

    private InventoryAddResult AppendItem(IInventoryItem stack, IInventoryItem item)
    {
        var (result, taken) = Fit(stack, item.quantity);
        if (result == InventoryAddResult.Rejected)
            return result;

        // The rest, 5 in the example of Fit, stays in the offered item, which does not join the
        // list and is left to the caller.
        item.quantity -= taken;
        stack.quantity += taken;
        item.OnAddToInventory(this, result);
        return result;
    }

    /// <summary>Gets a held item of the same id out of the way. Null when the new one is refused.</summary>
    private FpsInventoryItemBase? MakeRoomFor(IInventoryItem item)
    {
        if (item is not FpsInventoryItemBase accepted)
        {
            Log.Error("FpsInventoryQuickSwitch can only accept FpsInventoryItem components or components inherited from it.");
            return null;
        }
        // The search below could otherwise find the offered item itself as the old one, and drop
        // or destroy it.
        if (m_Items.Contains(accepted))
            return null;

        switch (GetItem(item.itemIdentifier), duplicateBehaviour)
        {
            case (null, _) or (_, DuplicateEntryBehaviourFull.Allow):
                return accepted;
            case (_, DuplicateEntryBehaviourFull.Reject):
            // Must come before the dropping case: an old item that cannot be dropped stays, and
            // the new one is refused.
            case (IQuickSlotItem { isDroppable: false }, DuplicateEntryBehaviourFull.DropOld):
                return null;
            case (IQuickSlotItem old, DuplicateEntryBehaviourFull.DropOld):
                DropItem(old);
                return accepted;
            // Reached for DestroyOld, and for DropOld when the old item is no IQuickSlotItem and
            // so cannot be thrown.
            case ({ } old, _):
                Discard(old);
                return accepted;
        }
    }

    // Listeners hear of the item before it can be looked up.
    private InventoryAddResult Store(FpsInventoryItemBase item)
    {
        item.OnAddToInventory(this, InventoryAddResult.Full);
        onItemAdded?.Invoke(item);
        item.Object.Active = false;
        m_Items.Add(item);
        return InventoryAddResult.Full;
    }

    private void Release(FpsInventoryItemBase item, Action<IInventoryItem>? onClearAction)
    {
        // The item is still in the list here, so callbacks can look it up.
        AnnounceRemoval(item, onClearAction);
        m_Items.Remove(item);
        // Cleared before the switch, or the search for a successor could fall back on the item
        // being removed.
        if (item == backupSlot)
            backupSlot = null;
        if (item == selected)
            SwitchSelection();
        // If it is still selected, the switch found nothing else or the selection is locked, so
        // the hands are emptied and that is reported.
        if (item != selected)
            return;

        selected = null;
        OnSelectionChanged(NoSlotNumber, null);
    }

    private void AnnounceRemoval(IInventoryItem item, Action<IInventoryItem>? onClearAction)
    {
        item.OnRemoveFromInventory();
        onItemRemoved?.Invoke(item);
        onClearAction?.Invoke(item);
    }
}
