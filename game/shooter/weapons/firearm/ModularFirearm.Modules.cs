/*
 * Holds the firearm's current module of each kind and replaces them. A Set method stores the new
 * module, has Swap disable the old one and enable the new one and, except for the ejector, muzzle
 * effect and recoil handler, raises a change event. For the trigger and the aimer it also moves
 * the event handlers and the held input over to the new module. SwitchMode leaves the change
 * itself to the mode switcher and then announces the mode's name.
 */
using static Vantrel.Shooter.FirearmModules;

namespace Vantrel.Shooter;

// The module of each kind that is in use, and the fire modes that swap them.
public partial class ModularFirearm
{
    public event Action<IModularFirearm, ITrigger?>? onTriggerChange;
    public event Action<IModularFirearm, IShooter?>? onShooterChange;
    public event Action<IModularFirearm, IAmmo?>? onAmmoChange;
    public event Action<IModularFirearm, IReloader?>? onReloaderChange;
    public event Action<IModularFirearm, IAimer?>? onAimerChange;
    public event Action<IModularFirearm, string>? onModeChange;

    public ITrigger? trigger { get; private set; }
    public IShooter? shooter { get; private set; }
    public IAmmo? ammo { get; private set; }
    public IReloader? reloader { get; private set; }
    public IAimer? aimer { get; private set; }
    public IEjector? ejector { get; private set; }
    public IMuzzleEffect? muzzleEffect { get; private set; }
    public IRecoilHandler? recoilHandler { get; private set; }

    public virtual string mode => modeSwitcher?.currentMode ?? "";

    public IModularFirearmModeSwitcher? modeSwitcher
    {
        get;
        set
        {
            if (field != null && value != null)
                Log.Error($"Assigning a mode switcher to the weapon while one is already assigned. Weapon: {Object.Name}");
            field = value;
            // Clearing the switcher comes here too, and the base version then announces an empty
            // mode.
            GetStartingModeInternal();
        }
    }

    /// <summary>A press that is held passes on to the new trigger.</summary>
    public void SetTrigger(ITrigger? to)
    {
        if (to == trigger)
            return;

        trigger?.blocked = false;
        var pressed = trigger is { pressed: true };
        // Released while still subscribed, so that the end of a continuous shot, if the release
        // raises it, still reaches ShootContinuous.
        if (pressed)
            trigger!.Release();
        trigger?.onShoot -= Shoot;
        trigger?.onShootContinuousChanged -= ShootContinuous;
        trigger?.onStateChanged -= OnTriggerStateChanged;

        to?.onShoot += Shoot;
        to?.onShootContinuousChanged += ShootContinuous;
        to?.onStateChanged += OnTriggerStateChanged;
        // The arguments are evaluated from left to right: the old trigger is read, then the new
        // one stored. When enabling makes the new trigger register again, SetTrigger finds it in
        // place and returns.
        Swap(trigger, trigger = to);
        // Blocks are kept by the firearm, so the new trigger takes them over, and does so before
        // it is pressed.
        to?.blocked = m_TriggerBlockers.Count > 0;
        if (pressed)
            to?.Press();
        onTriggerChange?.Invoke(this, to);
    }

    public void SetShooter(IShooter? to)
    {
        if (Swap(shooter, shooter = to))
            onShooterChange?.Invoke(this, to);
    }

    public void SetAmmo(IAmmo? to)
    {
        if (Swap(ammo, ammo = to))
            onAmmoChange?.Invoke(this, to);
    }

    public void SetReloader(IReloader? to)
    {
        if (Swap(reloader, reloader = to))
            onReloaderChange?.Invoke(this, to);
    }

    public void SetAimer(IAimer? to)
    {
        if (to == aimer)
            return;

        var old = aimer;
        // Stopped while still current and subscribed, so a last state change still reaches
        // OnAimStateChanged.
        old?.StopAimInstant();
        Swap(old, aimer = to);
        old?.onCrosshairChange -= PassOnCrosshair;
        old?.onAimStateChanged -= OnAimStateChanged;

        if (to != null)
        {
            to.onCrosshairChange += PassOnCrosshair;
            to.onAimStateChanged += OnAimStateChanged;
            // The event tells of later changes, so the new aimer's present crosshair is passed on
            // by hand.
            PassOnCrosshair(to.crosshair);
            // The aim stays on across the swap, so the new aimer has to be told to take it up.
            if (aimToggleHold.on)
                to.Aim();
        }
        onAimerChange?.Invoke(this, to);
    }

    public void SetEjector(IEjector? to) => Swap(ejector, ejector = to);
    public void SetMuzzleEffect(IMuzzleEffect? to) => Swap(muzzleEffect, muzzleEffect = to);
    public void SetHandling(IRecoilHandler? to) => Swap(recoilHandler, recoilHandler = to);

    public void SetRecoilMultiplier(float move, float rotation) => recoilHandler?.SetRecoilMultiplier(move, rotation);

    public void SwitchMode()
    {
        if (SwitchModeInternal())
            onModeChange?.Invoke(this, mode);
    }

    protected virtual void GetStartingModeInternal()
    {
        modeSwitcher?.GetStartingMode();
        onModeChange?.Invoke(this, mode);
    }

    protected virtual bool SwitchModeInternal()
    {
        modeSwitcher?.SwitchModes();
        return modeSwitcher != null;
    }
}
