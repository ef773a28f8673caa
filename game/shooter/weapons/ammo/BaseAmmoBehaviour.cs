/*
 * Gives the reserves their common surface: subclasses supply the counts and how they change, and
 * the base derives available and atMaximum from them. Enabling a reserve hands it to the firearm.
 */
namespace Vantrel.Shooter;

/// <summary>A firearm's reserve of rounds, which becomes the firearm's current one whenever it is enabled.</summary>
public abstract class BaseAmmoBehaviour : BaseFirearmModuleBehaviour, IAmmo, IFirearmModuleValidity, ITolvSerializableComponent
{
    public event Action<IModularFirearm, int>? onCurrentAmmoChange;

    public abstract string printableName { get; }
    public abstract IAmmoEffect? effect { get; }
    public abstract int maxAmmo { get; }
    public abstract int currentAmmo { get; }

    public bool available => currentAmmo > 0;
    public bool atMaximum => currentAmmo >= maxAmmo;
    public virtual bool isModuleValid => true;

    public abstract void DecrementAmmo(int amount);
    public abstract void IncrementAmmo(int amount);

    /// <summary>
    /// Nothing here calls this by itself: a subclass must do so after its count changes, or
    /// listeners keep the old number.
    /// </summary>
    public void SendAmmoChangeEvent() => onCurrentAmmoChange?.Invoke(firearm!, currentAmmo);

    /// <summary>
    /// Empty by default, so a reserve without a changing count saves nothing.
    /// </summary>
    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) { }

    protected override void OnEnabled() => firearm?.SetAmmo(this);
}
