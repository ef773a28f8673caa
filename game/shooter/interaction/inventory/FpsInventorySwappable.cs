/*
 * Splits the slots into consecutive groups, one for each weapon category, and remembers for each
 * group the order in which its slots were drawn. GetSlotForItem picks an item's place: its saved
 * slot while loading, else the first empty one of its group, else the one drawn last. SetSlotItem
 * drops or destroys what lay there before the new item goes in. Successful draws feed a group's
 * history, and clearing a slot takes it out. Saving stores these histories and a map from save
 * keys to slots.
 */
namespace Vantrel.Shooter;

/// <summary>
/// An inventory with a few slots for each category of weapon. When they are full, a new one replaces the one used last.
/// </summary>
public class FpsInventorySwappable : FpsInventoryBase
{
    public enum SwapAction
    {
        Drop,
        Destroy,
    }

    private static readonly TolvSerializationKey k_SlotMapKey = new("slotMap");

    internal DuplicateEntryBehaviourFull m_DuplicateBehaviour = DuplicateEntryBehaviourFull.Reject;
    internal SwapAction m_SwapAction = SwapAction.Drop;
    internal int[] m_GroupSizes = []; // by category

    private Int2[]? m_SaveSlotsMap; // only while loading: each item's save key and its slot

    public SwapAction swapAction => m_SwapAction;

    protected override DuplicateEntryBehaviourFull duplicateBehaviour => m_DuplicateBehaviour;

    /// <summary>
    /// Each group starts where the sizes before it end: sizes 2 and 3 give slots 0-1 and 2-4. Built
    /// at first use, so later changes to the sizes have no effect.
    /// </summary>
    private ItemGroup[] ItemGroups =>
        field ??= [.. m_GroupSizes.Select((size, i) => new ItemGroup(m_GroupSizes[..i].Sum(), size))];

    /// <summary>-1 when the item's category has no slots.</summary>
    public int GetSlotForItem(FpsInventoryWieldableSwappable item)
    {
        if (ItemGroups.ElementAtOrDefault(item.category) is not { count: > 0 } group)
            return BackupSlotNumber;

        foreach (var (key, slot) in m_SaveSlotsMap ?? [])
        {
            if (key == SaveKeyOf(item) && group.Contains(slot))
                return slot;
        }

        return group.GetAvailableSlot(this);
    }

    /// <summary>
    /// Clearing a slot takes it out of its group's history. Filling it drops or destroys the old
    /// item first, and the slot keeps its place in the history. The early return keeps an item from
    /// being dropped when it is set into the slot it already has.
    /// </summary>
    public override void SetSlotItem(int slot, IQuickSlotItem? item)
    {
        var old = GetSlotItem(slot);
        if (!IsSlot(slot) || old == item)
            return;

        if (item == null)
            GetGroupForSlot(slot)?.OnClearSlot(slot);
        else if (m_SwapAction == SwapAction.Drop)
            DropItem(old); // one that cannot be dropped only loses its slot
        else if (old is IInventoryItem replaced)
            Discard(replaced);
        base.SetSlotItem(slot, item);
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        for (var i = 0; i < ItemGroups.Length; i++)
        {
            using var nested = writer.Nested(i, SerializationContext.ObjectTolvFormatted);
            ItemGroups[i].History.Write(writer);
        }

        if (wieldableRootTsgo == null)
            return;
        // A key of 0 is left out, since on loading it would match any item that has no key.
        var items = Enumerable.Range(0, numSlots).Select(GetSlotItem).OfType<IQuickSlotItem>();
        writer.WriteValues(k_SlotMapKey,
            items.Select(item => new Int2(SaveKeyOf(item), item.quickSlot)).Where(pair => pair.X != 0).ToArray());
    }

    protected override void ReadContents(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // GetSlotForItem needs the map while the base class reads. It is cleared afterwards, so
        // that later pickups get their slot from the group alone.
        reader.TryReadValues(k_SlotMapKey, out m_SaveSlotsMap);
        base.ReadContents(reader, tsgo);
        m_SaveSlotsMap = null;

        // Read after the base class, so that the saved order replaces whatever draws during
        // loading have recorded.
        for (var i = 0; i < ItemGroups.Length; i++)
        {
            using var nested = reader.Nested(i, SerializationContext.ObjectTolvFormatted);
            if (nested.Found)
                ItemGroups[i].History.Read(reader, ItemGroups[i].Contains, anyLength: true);
        }
    }

    protected override void Validate()
    {
        if (m_GroupSizes.Any(size => size < 0) || m_GroupSizes.Sum() > numSlots)
            throw new InvalidOperationException($"The groups of {this} do not fit into its {numSlots} slots.");
    }

    protected override bool SelectSlotInternal(int slot)
    {
        if (!base.SelectSlotInternal(slot))
            return false;
        // The backup slot, -1, lies in no group and enters no history.
        GetGroupForSlot(slot)?.OnSelectSlot(slot);
        return true;
    }

    // A weapon that was picked up on purpose is always drawn.
    protected override IEnumerator<Wait> AutoSwitchSlotDelayed(int slot)
    {
        yield return Wait.NextFrame;
        SelectSlotInternal(slot);
    }

    private ItemGroup? GetGroupForSlot(int slot) => Array.Find(ItemGroups, group => group.Contains(slot));

    private int SaveKeyOf(IQuickSlotItem item) =>
        wieldableRootTsgo?.serializedChildren.GetSerializationKeyForObject(item.Get<TolvSerializedGameObject>()) ?? 0;

    /// <summary>The slots of one category.</summary>
    private sealed record ItemGroup(int startIndex, int count)
    {
        public SlotHistory History { get; } = new([.. Enumerable.Repeat(SlotHistory.Unused, count)]);

        public bool Contains(int slot) => slot >= startIndex && slot < startIndex + count;

        /// <summary>The first empty slot, or else the one used last.</summary>
        public int GetAvailableSlot(IQuickSlots slots)
        {
            // With slots 2-4 all full, a history of 4, 2, -1 gives 4, and one without draws gives
            // 2. The group must have at least one slot, or reading History[0] throws.
            var lastUsed = History[0] == SlotHistory.Unused ? startIndex : History[0];
            return Enumerable.Range(startIndex, count).FirstOrDefault(slot => slots.GetSlotItem(slot) == null, lastUsed);
        }

        public void OnSelectSlot(int slot) => History.MoveToFrontOfHistory(slot);

        public void OnClearSlot(int slot) => History.Remove(slot);
    }
}
