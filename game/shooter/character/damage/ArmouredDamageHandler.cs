namespace Vantrel.Shooter;

/// <summary>A damage handler behind armour: an inventory item whose quantity is worn down in place of health.</summary>
public class ArmouredDamageHandler : BasicDamageHandler
{
    internal FpsInventoryKey m_InventoryKey = FpsInventoryKey.Undefined;
    internal int m_InventoryID;
    internal float m_DamageMitigation = 1f; // the share of a hit that the armour tries to stop
    internal float m_ArmourDamageMultiplier = 0.5f; // armour lost for each point stopped; at 0 it never wears

    private IInventory? m_Inventory;

    protected override bool Blocks(ref float damage, IDamageSource? source)
    {
        if (m_Inventory?.GetItem(m_InventoryID) is not { quantity: > 0 } armour)
            return false;

        var wanted = MathF.Max(0f, damage * m_DamageMitigation);
        if (m_ArmourDamageMultiplier > 0f)
        {
            var spent = (int)MathF.Min(MathF.Ceiling(wanted * m_ArmourDamageMultiplier), armour.quantity);
            armour.quantity -= spent;
            damage -= spent / m_ArmourDamageMultiplier;
        }
        else
        {
            damage -= wanted;
        }
        return damage <= 0f;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Inventory = GetInParents<IInventory>();
        LegacyItemKey.Resolve(ref m_InventoryKey, ref m_InventoryID);
    }
}
