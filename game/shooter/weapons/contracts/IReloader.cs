namespace Vantrel.Shooter;

/// <summary>The magazine, and how it is filled.</summary>
public interface IReloader : IFirearmModule
{
    event Action<IModularFirearm, int>? onCurrentMagazineChange;
    event Action<IModularFirearm>? onReloadStart;
    event Action<IModularFirearm>? onReloadComplete;

    bool empty { get; }
    bool full { get; }
    bool canReload { get; }
    int magazineSize { get; }
    int currentMagazine { get; set; }
    int startingMagazine { get; set; }
    bool isReloading { get; }
    bool interruptable { get; }
    FirearmDelayType reloadDelayType { get; }

    void DecrementMag(int amount);

    /// <summary>Gives what to wait for, or null when no reload starts.</summary>
    Waitable? Reload();

    void Interrupt();

    /// <summary>The animation has put one cartridge in.</summary>
    void ManualReloadPartial();

    /// <summary>The animation has finished the reload.</summary>
    void ManualReloadComplete();
}
