namespace Vantrel.Shooter;

/// <summary>
/// A firearm as its modules, its input and the HUD see it. Setting a module disables the former one of its kind.
/// </summary>
public interface IModularFirearm : IWieldable
{
    event Action<IModularFirearm, ITrigger?>? onTriggerChange;
    event Action<IModularFirearm, IShooter?>? onShooterChange;
    event Action<IModularFirearm, IAmmo?>? onAmmoChange;
    event Action<IModularFirearm, IReloader?>? onReloaderChange;
    event Action<IModularFirearm, IAimer?>? onAimerChange;
    event Action<IModularFirearm, string>? onModeChange;

    Animator? animator { get; }

    ITrigger? trigger { get; }
    IShooter? shooter { get; }
    IAmmo? ammo { get; }
    IReloader? reloader { get; }
    IAimer? aimer { get; }
    IEjector? ejector { get; }
    IMuzzleEffect? muzzleEffect { get; }
    IRecoilHandler? recoilHandler { get; }

    /// <summary>Empty without a mode switcher.</summary>
    string mode { get; }

    IModularFirearmModeSwitcher? modeSwitcher { get; set; }

    /// <summary>None on a firearm that nobody can hold.</summary>
    ToggleOrHold? aimToggleHold { get; }

    FirearmDelayType raiseDelayType { get; }

    void SetTrigger(ITrigger? to);
    void SetShooter(IShooter? to);
    void SetAmmo(IAmmo? to);
    void SetReloader(IReloader? to);
    void SetAimer(IAimer? to);
    void SetEjector(IEjector? to);
    void SetMuzzleEffect(IMuzzleEffect? to);
    void SetHandling(IRecoilHandler? to);

    void SetRecoilMultiplier(float move, float rotation);
    void HideGeometry();
    void ShowGeometry();

    /// <summary>Tells whether a reload was started.</summary>
    bool Reload();

    /// <summary>The trigger is blocked for as long as any blocker is left.</summary>
    void AddTriggerBlocker(object? blocker);
    void RemoveTriggerBlocker(object? blocker);

    void PlaySound(SoundClip? clip, float volume = 1f);

    /// <summary>The animation has finished raising the weapon.</summary>
    void ManualWeaponRaised();

    void SwitchMode();
}
