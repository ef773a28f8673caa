namespace Vantrel.Shooter;

/// <summary>A held thing with two actions, one for each fire button, of which one runs at a time.</summary>
public interface IWieldableTool
{
    event Action? onPrimaryActionStart;
    event Action? onPrimaryActionEnd;
    event Action? onSecondaryActionStart;
    event Action? onSecondaryActionEnd;

    ICharacter? wielder { get; }

    void PrimaryPress();

    /// <summary>Starts the secondary action if its button is waiting.</summary>
    void PrimaryRelease();

    void SecondaryPress();

    /// <summary>Starts the primary action if its button is waiting.</summary>
    void SecondaryRelease();

    /// <summary>Lets go of both buttons at once, so that neither starts its action.</summary>
    void ReleaseBoth();

    /// <summary>Breaks the action off, and forgets the buttons.</summary>
    void Interrupt();
}
