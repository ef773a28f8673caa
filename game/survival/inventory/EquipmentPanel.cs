namespace Vantrel.Survival;

/// <summary>A weapon slot: cells that take one item of one type.</summary>
public sealed class EquipmentPanel : Component
{
    public Item? equipedItem;

    /// <summary>What it held in the last frame.</summary>
    public Item? lastItem;

    /// <summary>Its top left cell.</summary>
    public GridSlot mainSlot = null!;

    /// <summary>In cells.</summary>
    public int width, height;

    public string allowedItemType = "";

    /// <summary>Takes its weapon in hand.</summary>
    public Key activateKey;

    public readonly WiredEvent OnItemEquip = new(), OnItemRemove = new();

    public bool Takes(Item item) =>
        equipedItem == null && item.type == allowedItemType && item.width <= width && item.height <= height;

    protected override void OnFrame(float dt)
    {
        if (lastItem == equipedItem)
            return;

        if (lastItem != null)
        {
            WeaponManager.weaponManager?.EquipmentPanelDisableRemovedWeapon(lastItem);
            OnItemRemove.Raise();
        }
        lastItem = equipedItem;
        if (lastItem != null)
            OnItemEquip.Raise();
    }
}
