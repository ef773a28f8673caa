/*
 * Decides from the contexts of two buttons whether both may have the same key.
 */
using static Vantrel.Shooter.KeyBindingContext;

namespace Vantrel.Shooter;

/// <summary>Which buttons may share a key.</summary>
public static class KeyBindingContextMatrix
{
    /// <summary>
    /// Aim and SecondaryFire may share the right mouse button, as WeaponAim and WeaponSecondary
    /// differ; Default clashes with both, in either order.
    /// </summary>
    public static bool CanOverlap(KeyBindingContext a, KeyBindingContext b) =>
        a != b && (a, b) is not ((Default, WeaponAim or WeaponSecondary) or (WeaponAim or WeaponSecondary, Default));

    public static bool CanOverlap(FpsInputButton a, FpsInputButton b) =>
        CanOverlap(TolvaneInputManager.GetKeyBindingContext(a), TolvaneInputManager.GetKeyBindingContext(b));
}
