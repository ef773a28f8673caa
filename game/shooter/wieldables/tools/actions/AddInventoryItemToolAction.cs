/*
 * Feeds copies of a template item into the inventory that holds the tool, while an action is
 * ticked. A countdown spaces the gifts, and m_NumAdded counts them against m_Count. Once the limit
 * is reached the module is no longer valid, so the button passes it over until ResetCount is
 * called. Both numbers are saved, so a load neither restores spent gifts nor restarts the wait.
 */
namespace Vantrel.Shooter;

/// <summary>Gives the inventory that holds the tool an item every few steps, a limited number of times.</summary>
public class AddInventoryItemToolAction : TimedToolAction, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_CountdownKey = new("countdown");
    private static readonly TolvSerializationKey k_NumAddedKey = new("numAdded");

    internal FpsInventoryItem? m_ItemPrefab; // a template; it is only given with the timing Continuous
    internal int m_Interval = 1;
    internal bool m_Instant = true;
    internal int m_Count = 25;
    internal bool m_ResetTimerOnStop;

    private IInventoryItem? m_ToolItem;
    private int m_CountDown;
    private int m_NumAdded;

    public override bool isValid => base.isValid && m_ItemPrefab != null && m_Inventory != null && m_NumAdded < m_Count;

    /// <summary>From 1 when nothing has been given to 0 when all has.</summary>
    public float shareLeft => Maths.Share(m_Count - m_NumAdded, m_Count);

    private IInventory? m_Inventory => m_ToolItem?.inventory;

    public void ResetCount() => m_NumAdded = 0;

    public override void FireStart() => m_CountDown = m_Instant ? 1 : m_Interval;

    /// <summary>
    /// A step without a gift counts as success; only a refused gift returns false. The inventory
    /// and template cannot be null here, since the button checks isValid just before the tick.
    /// </summary>
    public override bool TickContinuous() => !IsDue(ref m_CountDown, m_Interval) || AddOne(m_Inventory!, m_ItemPrefab!);

    public override void FireEnd(bool success)
    {
        if (m_ResetTimerOnStop)
            m_CountDown = 0;
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_CountdownKey, m_CountDown);
        writer.WriteValue(k_NumAddedKey, m_NumAdded);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_CountdownKey, ref m_CountDown);
        reader.Read(k_NumAddedKey, ref m_NumAdded);
    }

    protected override void Validate() => m_Interval = ValidInterval(m_Interval);

    protected override void OnFirstFrame() => m_ToolItem = Get<IInventoryItem>();

    protected override void OnDisabled() => m_CountDown = 0;

    private bool AddOne(IInventory inventory, FpsInventoryItem template)
    {
        var stack = inventory.GetItem(template.itemIdentifier);
        // Without a stack the template is added as a new item, which may be rejected; with one,
        // only a full stack refuses. Neither refusal is counted.
        if (stack == null ? inventory.AddItemFromPrefab(template.Object) == InventoryAddResult.Rejected : IsFull(stack))
            return false;

        stack?.quantity += template.quantity;
        // Counts gifts, not units: with m_Count 25, the 25th gift interrupts the tool whatever the
        // template's quantity. The true result keeps that ending a success.
        if (++m_NumAdded >= m_Count || IsFull(stack))
            tool.Interrupt();
        return true;
    }

    /// <summary>
    /// Without a stack both sides are null, and the comparison is false.
    /// </summary>
    private static bool IsFull(IInventoryItem? stack) => stack?.quantity >= stack?.maxQuantity;
}
