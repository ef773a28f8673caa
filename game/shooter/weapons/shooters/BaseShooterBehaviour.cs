namespace Vantrel.Shooter;

/// <summary>Sends a firearm's shots on their way, and becomes its shooter whenever it is enabled.</summary>
public abstract class BaseShooterBehaviour
    : BaseFirearmModuleBehaviour, IShooter, IFirearmModuleValidity, ITolvSerializableComponent
{
    public event Action<IModularFirearm>? onShoot;

    public virtual bool isModuleValid => true;

    public virtual void Shoot(float accuracy, IAmmoEffect? effect) => SendOnShootEvent();

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) { }

    protected void SendOnShootEvent() => onShoot?.Invoke(firearm!);

    protected override void OnEnabled() => firearm?.SetShooter(this);
}
