namespace Vantrel.Shooter;

/// <summary>A held thing with two actions, one for each fire button, of which one runs at a time.</summary>
public interface IWieldableTool
{
    event Action? onPrimaryActionStart;
    event Action? onPrimaryActionEnd;
    event Action? onSecondaryActionStart;
    event Action? onSecondaryActionEnd;

    ICharacter? wielder { get; }

    /// <summary>From the start of either action to its end.</summary>
    bool isInUse { get; }

    void PrimaryPress();

    /// <summary>Starts the secondary action if its button is waiting.</summary>
    void PrimaryRelease();

    void SecondaryPress();

    /// <summary>Starts the primary action if its button is waiting.</summary>
    void SecondaryRelease();

    /// <summary>Breaks the action off, and forgets the buttons.</summary>
    void Interrupt();
}
