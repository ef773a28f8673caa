namespace Vantrel.Shooter;

/// <summary>A weapon that is swung with the primary button, and held up to block with the secondary one.</summary>
public interface IMeleeWeapon
{
    event Action<bool>? onAttackingChange;
    event Action<bool>? onBlockStateChange;

    ICharacter? wielder { get; }
    bool blocking { get; }

    /// <summary>From the start of a swing until the next may begin.</summary>
    bool attacking { get; }

    void PrimaryPress();
    void PrimaryRelease();
    void SecondaryPress();
    void SecondaryRelease();
}
