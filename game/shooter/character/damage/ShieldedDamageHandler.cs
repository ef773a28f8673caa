/*
 * Lets an energy shield found on or above its object reduce damage before the rest reaches the
 * health manager.
 */
namespace Vantrel.Shooter;

/// <summary>A damage handler behind an energy shield.</summary>
public class ShieldedDamageHandler : BasicDamageHandler
{
    private IShieldManager? m_ShieldManager;

    /// <summary>
    /// Static because the armoured variant, which has another base class, shares it. Damage without
    /// a source meets the shield as the default type.
    /// </summary>
    internal static bool ShieldBlocks(IShieldManager? shield, ref float damage, IDamageSource? source)
    {
        if (shield == null)
            return false;
        damage = shield.GetShieldedDamage(damage, source?.outDamageFilter.GetDamageType() ?? DamageType.Default);
        return damage <= 0f;
    }

    protected override bool Blocks(ref float damage, IDamageSource? source) => ShieldBlocks(m_ShieldManager, ref damage, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ShieldManager = GetInParents<IShieldManager>();
    }
}
