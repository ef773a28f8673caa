namespace Vantrel.Shooter;

/// <summary>A group of buttons that are in use at the same time.</summary>
public enum KeyBindingContext
{
    Default,
    WeaponAim,
    WeaponSecondary,
    Driving,
    Aircraft,
    Helicopter,
}
