namespace Vantrel.Shooter;

/// <summary>A weapon that is thrown, gently or with force.</summary>
public interface IThrownWeapon
{
    event Action? onThrowLight;
    event Action? onThrowHeavy;

    ICharacter? wielder { get; }

    /// <summary>Seconds from the start of a light throw until the hand is full again.</summary>
    float durationLight { get; }

    /// <summary>The same for a heavy throw.</summary>
    float durationHeavy { get; }

    void ThrowLight();
    void ThrowHeavy();
}
