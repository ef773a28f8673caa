namespace Vantrel.Shooter;

/// <summary>Lets the player's character use what it looks at.</summary>
public abstract class CharacterInteractionHandler : Component;
