namespace Vantrel.Shooter;

/// <summary>How much of a platform's motion counts as the velocity of a character that rides it.</summary>
public enum TolvCharacterVelocityInheritance
{
    None,
    Full,
    HorizontalOnly,
    VerticalOnly,
}
