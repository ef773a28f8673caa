/*
 * Paces its spending with a countdown in ticks: FireStart spends once and sets it, TickContinuous
 * spends whenever it runs out, and FireEnd spends once more and clears it. The item is looked up
 * by key at each use, in the inventory that FollowInventory keeps in step with the tool's own
 * item. The countdown also marks a running action, so that losing the item can interrupt the tool.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Spends an item of the inventory that holds the tool, which may be the tool itself: at each of its timings, and at the end
/// also of an action that failed.
/// </summary>
public class ConsumeInventoryItemToolAction : TimedToolAction, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_CountdownKey = new("countdown");

    internal int m_ItemKey;
    internal int m_ConsumeAmount = 1;
    internal int m_ConsumeInterval = 1;
    internal bool m_Instant = true;

    private IInventory? m_Inventory;
    private IInventoryItem? m_ToolItem;
    private int m_CountDown;

    public override bool isValid => base.isValid && m_ItemKey != 0;

    private IInventoryItem? m_ConsumeItem => m_Inventory?.GetItem(m_ItemKey);

    public override void FireStart()
    {
        m_ConsumeItem?.quantity -= m_ConsumeAmount;
        // With an interval of 5, the first tick spends if m_Instant is set, otherwise the fifth
        // does.
        m_CountDown = m_Instant ? 1 : m_ConsumeInterval;
    }

    public override bool TickContinuous()
    {
        if (m_ConsumeItem is not { } item)
            return false;
        if (!IsDue(ref m_CountDown, m_ConsumeInterval))
            return true;

        // Spending exactly the last of it counts as a failure.
        var before = item.quantity;
        item.quantity -= m_ConsumeAmount;
        // With an amount of 2 and 5 items, ticks that find 5 and 3 return true, and one that finds
        // 1 returns false.
        return before > m_ConsumeAmount;
    }

    public override void FireEnd(bool success)
    {
        m_ConsumeItem?.quantity -= m_ConsumeAmount;
        m_CountDown = 0;
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_CountdownKey, m_CountDown);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        reader.Read(k_CountdownKey, ref m_CountDown);

    protected override void Validate() =>
        (m_ConsumeAmount, m_ConsumeInterval) = (Maths.Clamp(m_ConsumeAmount, 1, 1000), ValidInterval(m_ConsumeInterval));

    protected override void OnFirstFrame()
    {
        m_ToolItem = Get<IInventoryItem>();
        m_ToolItem?.onAddToInventory += FollowInventory;
        m_ToolItem?.onRemoveFromInventory += FollowInventory;
        FollowInventory();
    }

    protected override void OnDisabled() => m_CountDown = 0;

    protected override void OnDestroyed() => m_Inventory?.onItemRemoved -= OnItemRemoved;

    private void FollowInventory()
    {
        // Let go of the old inventory before the field changes, or its removals would still arrive
        // here.
        m_Inventory?.onItemRemoved -= OnItemRemoved;
        m_Inventory = m_ToolItem?.inventory;
        m_Inventory?.onItemRemoved += OnItemRemoved;
    }

    private void OnItemRemoved(IInventoryItem item)
    {
        // Start and IsDue leave at least 1 in the countdown, so 0 means that no action runs.
        if (item.itemIdentifier == m_ItemKey && m_CountDown != 0 && initialised)
            tool.Interrupt();
    }
}
