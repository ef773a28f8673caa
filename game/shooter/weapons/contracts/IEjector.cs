namespace Vantrel.Shooter;

/// <summary>Throws out spent casings.</summary>
public interface IEjector : IFirearmModule
{
    /// <summary>With every shot; otherwise when the animation says so.</summary>
    bool ejectOnFire { get; }

    void Eject();
}
