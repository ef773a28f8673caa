/*
 * Keeps a firearm's own count between 0 and m_MaxAmmo once it changes. Taking, adding and loading
 * all go through SetCount, which clamps, stores and then announces the number.
 */
namespace Vantrel.Shooter;

/// <summary>A reserve that belongs to one firearm alone.</summary>
public abstract class CountedAmmo : BaseAmmoBehaviour
{
    private static readonly TolvSerializationKey k_CountKey = new("count");

    internal string m_PrintableName = "";
    internal IAmmoEffect? m_Effect;
    internal int m_StartingAmmo = 100;
    internal int m_MaxAmmo = 100;

    /// <summary>
    /// While this is null currentAmmo reads m_StartingAmmo, so a starting amount that is set late
    /// still counts.
    /// </summary>
    private int? m_CurrentAmmo; // none until it first changes

    public override string printableName => m_PrintableName;
    public override IAmmoEffect? effect => m_Effect;
    public override int maxAmmo => m_MaxAmmo;
    public override int currentAmmo => m_CurrentAmmo ?? m_StartingAmmo;
    public override bool isModuleValid => m_Effect != null;

    public override void DecrementAmmo(int amount) => SetCount(currentAmmo - amount);
    public override void IncrementAmmo(int amount) => SetCount(currentAmmo + amount);

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_CountKey, currentAmmo);

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_CountKey, out int count))
            SetCount(count);
    }

    /// <summary>
    /// The starting amount has not passed through SetCount, so listeners are told of it here.
    /// </summary>
    protected override void OnFirstFrame() => SendAmmoChangeEvent();

    private void SetCount(int count)
    {
        // With a maximum of 100, taking 30 from 20 leaves 0 and adding 50 to 80 gives 100. The
        // event is raised even if the clamped count is the same as before.
        m_CurrentAmmo = Maths.Clamp(count, 0, m_MaxAmmo);
        SendAmmoChangeEvent();
    }
}
