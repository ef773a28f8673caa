namespace Vantrel.Shooter;

/// <summary>A weapon or tool with a slot of its own, which the scene sets. With -1 it can be the backup item.</summary>
public class FpsInventoryWieldable : QuickSlotItemBase
{
    public override bool isSelectable => quickSlot >= FpsInventoryBase.BackupSlotNumber;

    public override void OnAddToInventory(IInventory inventory, InventoryAddResult result)
    {
        base.OnAddToInventory(inventory, result);
        if (result == InventoryAddResult.Full)
            TakeSlot();
    }
}
