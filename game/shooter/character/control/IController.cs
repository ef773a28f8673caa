namespace Vantrel.Shooter;

/// <summary>Whoever drives a character: the player, or anything else that can take one.</summary>
public interface IController
{
    /// <summary>Raised at every assignment, with null when the controller has lost its character.</summary>
    event Action<ICharacter?>? onCharacterChanged;

    bool isPlayer { get; }
    bool isLocalPlayer { get; }
    ICharacter? currentCharacter { get; set; }
}
