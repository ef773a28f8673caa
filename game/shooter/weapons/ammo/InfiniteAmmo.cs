/*
 * Reports one fixed number as both count and maximum and ignores taking and adding, so it raises
 * no change event of its own.
 */
namespace Vantrel.Shooter;

/// <summary>A reserve that never changes.</summary>
public class InfiniteAmmo : BaseAmmoBehaviour
{
    internal string m_PrintableName = "";
    internal int m_FixedSize = 999;
    internal IAmmoEffect? m_Effect;

    public override string printableName => m_PrintableName;
    public override IAmmoEffect? effect => m_Effect;
    public override int maxAmmo => m_FixedSize;
    public override int currentAmmo => m_FixedSize;
    public override bool isModuleValid => m_Effect != null;

    public override void DecrementAmmo(int amount) { }
    public override void IncrementAmmo(int amount) { }

    /// <summary>
    /// At least 1, because a size of 0 would make available false.
    /// </summary>
    protected override void Validate() => m_FixedSize = Math.Max(1, m_FixedSize);
}
