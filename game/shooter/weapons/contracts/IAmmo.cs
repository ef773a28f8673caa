namespace Vantrel.Shooter;

/// <summary>The reserve outside the magazine, and what its rounds do.</summary>
public interface IAmmo : IFirearmModule
{
    event Action<IModularFirearm, int>? onCurrentAmmoChange;

    string printableName { get; }
    int maxAmmo { get; }
    int currentAmmo { get; }
    bool available { get; }
    bool atMaximum { get; }
    IAmmoEffect? effect { get; }

    void DecrementAmmo(int amount);
    void IncrementAmmo(int amount);
}
