namespace Vantrel.Shooter;

/// <summary>A weapon or tool to which a swappable inventory gives one of the slots of its category.</summary>
public class FpsInventoryWieldableSwappable : QuickSlotItemBase
{
    private const int k_Slotless = -1;

    private static readonly TolvSerializationKey k_QuickSlotKey = new("quickSlot");

    internal FpsSwappableCategory m_Category = FpsSwappableCategory.Firearm;

    public FpsSwappableCategory category => m_Category;
    public override bool isSelectable => quickSlot != k_Slotless;

    public override void OnAddToInventory(IInventory inventory, InventoryAddResult result)
    {
        base.OnAddToInventory(inventory, result);
        if (result != InventoryAddResult.Full)
            return;

        if (inventory is not FpsInventorySwappable swappable)
            m_QuickSlot = k_Slotless;
        else if (m_QuickSlot == FpsInventoryBase.NoSlotNumber)
            m_QuickSlot = swappable.GetSlotForItem(this);
        TakeSlot();
    }

    public override void OnRemoveFromInventory()
    {
        base.OnRemoveFromInventory();
        m_QuickSlot = k_Slotless;
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_QuickSlotKey, m_QuickSlot);
    }

    // An inventory is loaded before its items, and the slot in which it has put one is the true one.
    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        if (slots?.GetSlotItem(m_QuickSlot) != this)
            reader.Read(k_QuickSlotKey, ref m_QuickSlot);
    }
}
