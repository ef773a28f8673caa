namespace Vantrel.Shooter;

/// <summary>Which end of a character stays in place when its height changes.</summary>
public enum CharacterResizePoint
{
    /// <summary>The feet on the ground, the head in the air.</summary>
    Automatic,
    Bottom,
    Top,
}
