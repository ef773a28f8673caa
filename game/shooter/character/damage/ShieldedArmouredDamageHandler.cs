namespace Vantrel.Shooter;

/// <summary>A damage handler behind an energy shield and, under that, armour.</summary>
public class ShieldedArmouredDamageHandler : ArmouredDamageHandler
{
    private IShieldManager? m_ShieldManager;

    protected override bool Blocks(ref float damage, IDamageSource? source) =>
        ShieldedDamageHandler.ShieldBlocks(m_ShieldManager, ref damage, source) || base.Blocks(ref damage, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ShieldManager = GetInParents<IShieldManager>();
    }
}
