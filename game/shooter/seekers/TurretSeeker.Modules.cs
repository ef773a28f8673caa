/*
 * Keeps the turret's modules and exchanges them one at a time. Each setter stores the new module
 * in its property and hands the old and the new one to Swap, and for the trigger, shooter, ammo,
 * reloader and aimer an event then tells the listeners. SetTrigger does more, because the trigger
 * is what calls Shoot and what carries the blocked state of m_TriggerBlockers. Members about a
 * holder or a stance give fixed answers or do nothing.
 */
using static Vantrel.Shooter.FirearmModules;

namespace Vantrel.Shooter;

// The turret as its modules see it: a firearm with one mode that nobody holds.
public partial class TurretSeeker
{
    public event Action<IModularFirearm, ITrigger?>? onTriggerChange;
    public event Action<IModularFirearm, IShooter?>? onShooterChange;
    public event Action<IModularFirearm, IAmmo?>? onAmmoChange;
    public event Action<IModularFirearm, IReloader?>? onReloaderChange;
    public event Action<IModularFirearm, IAimer?>? onAimerChange;
    public event Action<IModularFirearm, string>? onModeChange;
    /// <summary>
    /// Handlers are not stored, since wielder is null for good and there is no change to report.
    /// </summary>
    public event Action<ICharacter?>? onWielderChanged { add { } remove { } }

    public ITrigger? trigger { get; private set; }
    public IShooter? shooter { get; private set; }
    public IAmmo? ammo { get; private set; }
    public IReloader? reloader { get; private set; }
    public IAimer? aimer { get; private set; }
    public IEjector? ejector { get; private set; }
    public IMuzzleEffect? muzzleEffect { get; private set; }
    public IRecoilHandler? recoilHandler { get; private set; }

    public string mode => "";
    public IModularFirearmModeSwitcher? modeSwitcher { get; set; }
    public ICharacter? wielder => null;
    public Animator? animator => null;
    public ToggleOrHold? aimToggleHold => null;
    public FirearmDelayType raiseDelayType => FirearmDelayType.None;

    public void SetTrigger(ITrigger? to)
    {
        if (to == trigger)
            return;

        // The outgoing trigger loses its block and its link to Shoot, or it could still fire this
        // turret after the swap.
        trigger?.blocked = false;
        trigger?.onShoot -= Shoot;
        to?.onShoot += Shoot;
        // Arguments are evaluated from left to right, so Swap gets the old module first and then
        // the new one, with the property already set.
        Swap(trigger, trigger = to);
        // Blockers belong to the turret and outlast a trigger: one put in during a reload finds a
        // count of 1 and starts blocked.
        to?.blocked = m_TriggerBlockers.Count > 0;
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
        if (Swap(aimer, aimer = to))
            onAimerChange?.Invoke(this, to);
    }

    public void SetEjector(IEjector? to) => Swap(ejector, ejector = to);
    public void SetMuzzleEffect(IMuzzleEffect? to) => Swap(muzzleEffect, muzzleEffect = to);
    public void SetHandling(IRecoilHandler? to) => Swap(recoilHandler, recoilHandler = to);

    public void SwitchMode() => onModeChange?.Invoke(this, mode);

    public void SetRecoilMultiplier(float move, float rotation) { }
    public void HideGeometry() { }
    public void ShowGeometry() { }
    public void ManualWeaponRaised() { }

    void IWieldable.Select() { }
    void IWieldable.DeselectInstant() { }
    Waitable? IWieldable.Deselect() => null;
}
