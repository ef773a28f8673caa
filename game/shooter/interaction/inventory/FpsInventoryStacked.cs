namespace Vantrel.Shooter;

/// <summary>An inventory whose slots form stacks of ten. A button picks a stack, and pressed again cycles within it.</summary>
public class FpsInventoryStacked : FpsInventoryBase
{
    private const int k_MaxStackSize = 10;

    private static readonly TolvSerializationKey k_StartIndexKey = new("startIndex");
    private static readonly TolvSerializationKey k_CurrentItemKey = new("currentItem");

    internal DuplicateEntryBehaviour m_DuplicateBehaviour = DuplicateEntryBehaviour.Reject;

    public int maxStackSize => k_MaxStackSize;

    /// <summary>Slots beyond the last whole stack belong to none.</summary>
    public Stack[] stacks =>
        field ??= [.. Enumerable.Range(0, numSlots / k_MaxStackSize).Select(i => new Stack(this, i * k_MaxStackSize))];

    protected override DuplicateEntryBehaviourFull duplicateBehaviour => (DuplicateEntryBehaviourFull)m_DuplicateBehaviour;

    public override bool IsSlotSelectable(int index) => !isSelectionLocked && base.IsSlotSelectable(index);

    /// <summary>Takes the number of a stack, not of a slot.</summary>
    public override bool SelectSlot(int slot)
    {
        if (slot == BackupSlotNumber)
            return SelectBackupItem(true, false);
        if (slot < 0 || slot >= stacks.Length)
            return false;

        var stack = stacks[slot];
        var isInHand = selected?.quickSlot / k_MaxStackSize == slot; // the backup item counts as part of the first stack
        return SelectSlotInternal(isInHand || stack.currentItem == Stack.None ? stack.GetNextItem() : stack.currentItem);
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        for (var i = 0; i < stacks.Length; i++)
        {
            using var nested = writer.Nested(i);
            writer.WriteValue(k_StartIndexKey, i * k_MaxStackSize);
            writer.WriteValue(k_CurrentItemKey, stacks[i].currentItem);
        }
    }

    // A stack's start follows from its number, so a saved one can only agree with it or be wrong.
    protected override void ReadContents(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadContents(reader, tsgo);
        for (var i = 0; i < stacks.Length; i++)
        {
            using var nested = reader.Nested(i);
            if (nested.Found && reader.TryReadValue(k_CurrentItemKey, out int slot)
                && (slot == Stack.None || StackOf(slot) == stacks[i]))
                stacks[i].currentItem = slot;
        }
    }

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        if (item != null)
            StackOf(item.quickSlot)?.currentItem = item.quickSlot;
        base.OnSelectionChanged(slot, item);
    }

    protected override void OnSlotItemChanged(int slot, IQuickSlotItem? item)
    {
        var stack = StackOf(slot);
        if (item != null && stack?.currentItem == Stack.None)
            stack.currentItem = slot;
        else if (item == null && stack?.currentItem == slot)
            stack.currentItem = stack.GetNextItem();
        base.OnSlotItemChanged(slot, item);
    }

    private Stack? StackOf(int slot) => slot >= 0 ? stacks.ElementAtOrDefault(slot / k_MaxStackSize) : null;

    /// <summary>Ten slots in a row, and the one among them that was used last.</summary>
    public sealed class Stack(FpsInventoryStacked inventory, int startIndex)
    {
        public const int None = -1;

        /// <summary>Counted from the inventory's first slot.</summary>
        public int currentItem { get; set; } = None;

        /// <summary>Counted from the stack's first slot.</summary>
        public int currentItemLocal => currentItem == None ? None : currentItem - startIndex;

        /// <summary>The first slot after the current one that can be selected; the current one comes last.</summary>
        public int GetNextItem()
        {
            for (var step = 1; step <= k_MaxStackSize; step++)
            {
                var slot = startIndex + (currentItemLocal + step) % k_MaxStackSize;
                if (inventory.GetSlotItem(slot) is { isSelectable: true })
                    return slot;
            }
            return None;
        }
    }
}
