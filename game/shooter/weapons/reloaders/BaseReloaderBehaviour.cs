/*
 * Keeps the count of rounds, its limits, its events and its save data, while subclasses decide how
 * a reload runs. Changes to the count pass through the currentMagazine setter, which clamps and
 * then calls OnCurrentMagazineChange, the hook that raises the event. LoadRounds draws on the
 * firearm's ammo module, and the waitable asks isReloading whether the reload is over. Enabling
 * the component makes it the firearm's reloader.
 */
namespace Vantrel.Shooter;

/// <summary>A firearm's magazine, which becomes its current one whenever it is enabled.</summary>
public abstract class BaseReloaderBehaviour
    : BaseFirearmModuleBehaviour, IReloader, IFirearmModuleValidity, ITolvSerializableComponent
{
    private protected static readonly TolvSerializationKey k_TimeoutKey = new("timeout");
    private static readonly TolvSerializationKey k_MagSizeKey = new("magazineSize");
    private static readonly TolvSerializationKey k_StartingMagKey = new("startingMag");
    private static readonly TolvSerializationKey k_CurrentMagKey = new("currentMag");

    internal int m_MagazineSize = 1;
    internal int m_StartingMagazine = 1;

    /// <summary>
    /// While this is null, currentMagazine follows the starting magazine, even when that is
    /// changed.
    /// </summary>
    private int? m_CurrentMagazine; // none until it first changes

    public event Action<IModularFirearm, int>? onCurrentMagazineChange;
    public event Action<IModularFirearm>? onReloadStart;
    public event Action<IModularFirearm>? onReloadComplete;

    public bool empty => currentMagazine == 0;
    public bool full => currentMagazine == magazineSize;
    /// <summary>
    /// Only an ammo module that reports nothing available blocks this; a missing module does not.
    /// </summary>
    public bool canReload => !full && firearm?.ammo is not { available: false };
    public abstract bool isReloading { get; }
    public abstract FirearmDelayType reloadDelayType { get; }
    public virtual bool interruptable => false;
    public virtual bool isModuleValid => true;

    public int startingMagazine { get => m_StartingMagazine; set => m_StartingMagazine = Maths.Clamp(value, 0, m_MagazineSize); }

    public int magazineSize
    {
        get => m_MagazineSize;
        set
        {
            // Shrinking cuts the count as well: 8 rounds in a magazine cut to 6 become 6, and the
            // change is announced. The other 2 do not go to the reserve.
            m_MagazineSize = Math.Max(0, value);
            if (currentMagazine > m_MagazineSize)
                currentMagazine = m_MagazineSize;
        }
    }

    public int currentMagazine
    {
        get => m_CurrentMagazine ?? m_StartingMagazine;
        set
        {
            // Read before the write, so that the hook gets both counts. It is called even when the
            // two are equal.
            var from = currentMagazine;
            m_CurrentMagazine = Maths.Clamp(value, 0, m_MagazineSize);
            OnCurrentMagazineChange(from, currentMagazine);
        }
    }

    /// <summary>Complete whenever no reload is under way.</summary>
    protected Waitable m_WaitForReload => field ??= new WaitForReload(this);

    /// <summary>The rounds outside the magazine; none without an ammo module.</summary>
    protected int Reserve => firearm?.ammo?.currentAmmo ?? 0;

    /// <summary>
    /// The setter stops at 0, so taking 3 from 1 leaves an empty magazine.
    /// </summary>
    public virtual void DecrementMag(int amount) => currentMagazine -= amount;

    public abstract Waitable? Reload();
    public virtual void Interrupt() { }
    public virtual void ManualReloadPartial() { }
    public abstract void ManualReloadComplete();

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_MagSizeKey, m_MagazineSize);
        writer.WriteValue(k_StartingMagKey, m_StartingMagazine);
        writer.WriteValue(k_CurrentMagKey, currentMagazine);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // The size has to come first, because the other two are clamped to it. With a size of 1
        // still in place, a saved count of 8 would be cut to 1.
        magazineSize = reader.ValueOr(k_MagSizeKey, m_MagazineSize);
        startingMagazine = reader.ValueOr(k_StartingMagKey, m_StartingMagazine);
        if (reader.TryReadValue(k_CurrentMagKey, out int saved))
            currentMagazine = saved;
    }

    /// <summary>Moves rounds from the reserve into the magazine, and tells how many there were room and rounds for.</summary>
    protected int LoadRounds(int most)
    {
        var before = currentMagazine;
        // The setter may take fewer than it is offered, so the result is measured afterwards. With
        // 6 of 8 in, most 5 and a reserve of 3, the sum of 9 is cut to 8: 2 were loaded, and only
        // 2 leave the reserve.
        currentMagazine += Math.Min(most, Reserve);
        var loaded = currentMagazine - before;
        firearm?.ammo?.DecrementAmmo(loaded);
        return loaded;
    }

    /// <summary>
    /// An override has to call this, or counters such as AttachedAmmoCounter stop following the
    /// magazine.
    /// </summary>
    protected virtual void OnCurrentMagazineChange(int from, int to) => onCurrentMagazineChange?.Invoke(firearm!, to);

    protected void SendReloadStartedEvent() => onReloadStart?.Invoke(firearm!);
    protected void SendReloadCompletedEvent() => onReloadComplete?.Invoke(firearm!);

    /// <summary>
    /// Not an idle assignment: the setter clamps the starting count to the magazine size.
    /// </summary>
    protected override void Validate() => startingMagazine = m_StartingMagazine;

    protected override void OnEnabled() => firearm?.SetReloader(this);

    private sealed class WaitForReload(BaseReloaderBehaviour owner) : Waitable
    {
        /// <summary>
        /// Asks afresh at each check, so one instance serves all reloads of its owner.
        /// </summary>
        protected override bool CheckComplete() => !owner.isReloading;
    }
}
