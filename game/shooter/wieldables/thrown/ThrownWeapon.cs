namespace Vantrel.Shooter;

/// <summary>A stack of things to throw, of which every throw spends one.</summary>
public class ThrownWeapon : BaseThrownWeapon
{
    private IInventoryItem? m_InventoryItem;

    protected override void DecrementQuantity() => m_InventoryItem?.quantity -= 1;

    protected override void OnCreated()
    {
        m_InventoryItem = Get<IInventoryItem>();
        base.OnCreated();
    }
}
