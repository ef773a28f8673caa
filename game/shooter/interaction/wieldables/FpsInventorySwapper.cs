/*
 * Stands in for a single item in a quick slot and passes calls on to the item at m_SelectedIndex.
 * The first selection uses the current place, and selecting again without a deselect in between
 * moves on by one. Deselecting keeps the index, so the slot comes back with the item last used.
 */
namespace Vantrel.Shooter;

/// <summary>Several items in one quick slot: selecting it again goes on to the next. It has no scene object of its own.</summary>
public sealed class FpsInventorySwapper(IQuickSlots owner, int slotIndex, int size) : IQuickSlotItem
{
    /// <summary>
    /// The size must be at least 1, because Current reads place 0 from the start and OnSelect
    /// divides by the length.
    /// </summary>
    private readonly IQuickSlotItem?[] m_Contents = new IQuickSlotItem?[size];
    /// <summary>
    /// Whether the slot itself is selected. It can be true while isSelected is false, for instance
    /// at an empty place.
    /// </summary>
    private bool m_IsSelected;
    private int m_SelectedIndex;

    public IQuickSlots? slots { get; set; } = owner;
    public int quickSlot { get; set; } = slotIndex;

    public IWieldable? wieldable => Current?.wieldable;
    public Texture? displayImage => Current?.displayImage;
    public bool isSelected => Current is { isSelected: true };
    public bool isSelectable => Current is { isSelectable: true };
    public bool isDroppable => Current is { isDroppable: true };

    /// <summary>
    /// Null in spite of the non-null type, so code that handles slot items in general must not use
    /// the object or transform of this one.
    /// </summary>
    SceneObject ISceneElement.Object => null!;
    Transform ISceneElement.Transform => null!;

    private IQuickSlotItem? Current => m_Contents[m_SelectedIndex];

    public IQuickSlotItem? GetSlotItem(int place) => m_Contents[place];

    public void SetSlotItem(int place, IQuickSlotItem? item) => m_Contents[place] = item;

    /// <summary>An empty place is not skipped: it leaves the hands empty.</summary>
    public void OnSelect()
    {
        if (m_IsSelected)
        {
            // The old item is put away before the index moves on, because Current would then mean
            // the next one. An item that is not selected itself is not deselected.
            if (isSelected)
                Current?.OnDeselect();
            // Wraps round: with three places the order is 0, 1, 2, 0. With one place the same item
            // is deselected and selected again.
            m_SelectedIndex = (m_SelectedIndex + 1) % m_Contents.Length;
        }

        m_IsSelected = true;
        Current?.OnSelect();
    }

    public Waitable? OnDeselect()
    {
        m_IsSelected = false;
        // An empty place gives null, so there is nothing to wait for.
        return Current?.OnDeselect();
    }

    public void OnDeselectInstant()
    {
        m_IsSelected = false;
        Current?.OnDeselectInstant();
    }

    /// <summary>
    /// An empty place drops nothing and gives false.
    /// </summary>
    public bool DropItem(Vector3 position, Vector3 forward, Vector3 velocity) =>
        Current?.DropItem(position, forward, velocity) ?? false;

    T? ISceneElement.Get<T>() where T : class => null;
    T? ISceneElement.GetInChildren<T>(bool includeInactive) where T : class => null;
    T? ISceneElement.GetInParents<T>() where T : class => null;
}
