namespace Vantrel.Shooter;

/// <summary>Throws out a firearm's spent casings, and becomes its ejector whenever it is enabled.</summary>
public abstract class BaseEjectorBehaviour : BaseFirearmModuleBehaviour, IEjector, IFirearmModuleValidity
{
    public abstract bool ejectOnFire { get; }
    public virtual bool isModuleValid => true;

    public abstract void Eject();

    /// <summary>Sets a pooled casing flying, which lies as its source does. The spin is in degrees a second.</summary>
    protected void Throw(PooledObject? prototype, Transform source, Vector3 from, Vector3 velocity, Vector3 spin)
    {
        var isPlayer = firearm?.wielder is { isLocalPlayerControlled: true };
        var (rotation, scale) = (Quaternion.Looking(source.Forward), isPlayer ? source.Scale : Vector3.One);
        PoolManager.GetPooledObject<IBulletCasing>(prototype, firearm.AsSeen(from), rotation, scale)
            ?.Eject(velocity, spin, isPlayer);
    }

    protected override void OnEnabled() => firearm?.SetEjector(this);
}
