namespace Vantrel.Shooter;

/// <summary>A kind of ammunition that lies in the inventory and serves every firearm made for it.</summary>
public class SharedAmmoType : Asset
{
    internal FpsInventoryKey m_ItemKey = FpsInventoryKey.Undefined;
    internal int m_InventoryID;
    internal string m_PrintableName = "";
    internal int m_MaxQuantity = 150;

    public int itemIdentifier => CheckID();
    public string printableName => m_PrintableName;
    public int maxQuantity => m_MaxQuantity;

    public int CheckID() => LegacyItemKey.Resolve(ref m_ItemKey, ref m_InventoryID);
}
