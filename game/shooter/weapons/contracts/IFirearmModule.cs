namespace Vantrel.Shooter;

/// <summary>One part of a modular firearm. Of each kind, the one enabled last is in use.</summary>
public interface IFirearmModule
{
    IModularFirearm? firearm { get; }

    void Enable();
    void Disable();
}

public interface IFirearmModuleValidity
{
    /// <summary>Whether everything that the module needs has been set.</summary>
    bool isModuleValid { get; }
}
