namespace Vantrel.Shooter;

/// <summary>The spare rounds of one kind, which all firearms of that kind reload from.</summary>
public class FpsInventoryAmmo : FpsInventoryItemBase
{
    internal SharedAmmoType? m_AmmoType;

    public override int itemIdentifier => m_AmmoType?.itemIdentifier ?? 0;
    public override int maxQuantity => m_AmmoType?.maxQuantity ?? 1;
}
