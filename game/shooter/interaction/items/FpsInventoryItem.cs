namespace Vantrel.Shooter;

/// <summary>An item whose id and stack size the scene sets, such as armour.</summary>
public class FpsInventoryItem : FpsInventoryItemBase
{
    internal FpsInventoryKey m_ItemKey = FpsInventoryKey.Undefined;
    internal int m_InventoryID;
    internal int m_MaxQuantity = 1;

    public override int itemIdentifier => LegacyItemKey.Resolve(ref m_ItemKey, ref m_InventoryID);
    public override int maxQuantity => m_MaxQuantity;
}
