/*
 * Turns inventory calls into changes to the item's scene object and its wieldable. OnSelect
 * activates the object before it tells the wieldable to draw. OnDeselect asks the wieldable to
 * lower and then puts the item away, at once or through a routine that waits for the lowering. All
 * these paths end in SetInHand, which applies m_DeselectAction.
 */
namespace Vantrel.Shooter;

/// <summary>The inventory's side of a weapon or tool: it brings the wieldable beside it out, puts it away and drops it.</summary>
public abstract class QuickSlotItemBase : FpsInventoryItem, IQuickSlotItem
{
    internal Texture? m_DisplayImage;
    internal int m_QuickSlot = FpsInventoryBase.NoSlotNumber;
    internal WieldableDeselectAction m_DeselectAction = WieldableDeselectAction.DeactivateGameObject;
    internal FpsInventoryWieldableDrop? m_DropObject; // a template
    internal readonly WiredEvent m_OnSelect = new();
    internal readonly WiredEvent m_OnDeselect = new();

    private Routine? m_DeselectionCoroutine;

    public event Action onSelect { add => m_OnSelect.Add(value); remove => m_OnSelect.Remove(value); }
    public event Action onDeselect { add => m_OnDeselect.Add(value); remove => m_OnDeselect.Remove(value); }

    public IQuickSlots? slots => fpsInventory;
    public IWieldable? wieldable => Get<IWieldable>();
    public Texture? displayImage => m_DisplayImage;
    public int quickSlot => m_QuickSlot;
    public bool isSelected => fpsInventory?.selected == this;
    public bool isDroppable => m_DropObject != null;
    public abstract bool isSelectable { get; }

    public virtual void OnSelect()
    {
        SetInHand(true);
        wieldable?.Select();
        m_OnSelect.Raise();
    }

    public virtual void OnDeselectInstant()
    {
        m_OnDeselect.Raise();
        wieldable?.DeselectInstant();
        SetInHand(false);
    }

    public virtual Waitable? OnDeselect()
    {
        m_OnDeselect.Raise();
        // With no lowering to wait for, or with an object that is not active in the scene, the
        // item is put away now and null tells the caller not to wait.
        if (wieldable?.Deselect() is not { } lowering || !Object.IsActiveInScene)
        {
            SetInHand(false);
            return null;
        }

        m_DeselectionCoroutine?.Stop();
        m_DeselectionCoroutine = StartRoutine(PutAwayAfter(lowering));
        return lowering;
    }

    public virtual bool DropItem(Vector3 position, Vector3 forward, Vector3 velocity)
    {
        // Without a template nothing is spawned and the result is false, because isDroppable tests
        // the same field.
        m_DropObject?.SpawnBeside(this).Drop(this, position, forward, velocity);
        return isDroppable;
    }

    public override void OnRemoveFromInventory()
    {
        base.OnRemoveFromInventory();
        // Another item may hold this number by now, and its entry must stay.
        if (slots?.GetSlotItem(m_QuickSlot) == this)
            slots.SetSlotItem(m_QuickSlot, null);
    }

    /// <summary>Brings the item out or puts it away at once, without a word to the wieldable.</summary>
    internal void SetInHand(bool inHand)
    {
        // A put-away still pending from an earlier lowering would otherwise hide an item that has
        // been drawn again.
        m_DeselectionCoroutine?.Stop();

        // Every item is deactivated when it is stored, so every item must be activated when it is drawn.
        if (inHand || m_DeselectAction == WieldableDeselectAction.DeactivateGameObject)
            Object.Active = inHand;
        if (m_DeselectAction == WieldableDeselectAction.DisableWieldableComponent && wieldable is Component component)
            component.Enabled = inHand;
    }

    protected void TakeSlot()
    {
        // A negative number, such as the backup item's -1, names no slot to fill.
        if (m_QuickSlot < 0)
            return;
        slots?.SetSlotItem(m_QuickSlot, this);
        slots?.AutoSwitchSlot(m_QuickSlot);
    }

    private IEnumerator<Wait> PutAwayAfter(Waitable lowering)
    {
        yield return Wait.For(lowering);
        SetInHand(false);
    }
}
