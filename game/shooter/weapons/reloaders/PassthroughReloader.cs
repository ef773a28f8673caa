/*
 * Feeds a firearm directly from its reserve, so there is nothing to reload and the reload methods
 * do nothing. It becomes the firearm's reloader when it is enabled, and works out its round count
 * from the ammo module on demand.
 */
namespace Vantrel.Shooter;

/// <summary>No magazine at all: each shot takes a round straight from the reserve.</summary>
public class PassthroughReloader : BaseFirearmModuleBehaviour, IReloader, IFirearmModuleValidity
{
    internal int m_MagazineSize = 1; // the most that it reports

    /// <summary>
    /// Handlers are dropped, since none of these three events is raised here.
    /// </summary>
    public event Action<IModularFirearm, int>? onCurrentMagazineChange { add { } remove { } }
    public event Action<IModularFirearm>? onReloadStart { add { } remove { } }
    public event Action<IModularFirearm>? onReloadComplete { add { } remove { } }

    public bool empty => !full;
    /// <summary>
    /// False without a firearm or an ammo module, which makes empty true.
    /// </summary>
    public bool full => firearm?.ammo is { available: true };
    public bool canReload => false;
    public int magazineSize => 1;
    /// <summary>
    /// With 30 rounds in reserve and m_MagazineSize at 1 this is 1; without an ammo module it is 0.
    /// </summary>
    public int currentMagazine { get => Math.Min(m_MagazineSize, firearm?.ammo?.currentAmmo ?? 0); set { } }
    public int startingMagazine { get => m_MagazineSize; set { } }
    public bool isReloading => false;
    public bool interruptable => false;
    public FirearmDelayType reloadDelayType => FirearmDelayType.None;
    public bool isModuleValid => true;

    public void DecrementMag(int amount) => firearm?.ammo?.DecrementAmmo(1);

    public Waitable? Reload() => null;
    public void Interrupt() { }
    public void ManualReloadPartial() { }
    public void ManualReloadComplete() { }

    protected override void OnEnabled() => firearm?.SetReloader(this);
}
