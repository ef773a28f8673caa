namespace Vantrel.Shooter;

/// <summary>Whether a cast's direction is given in the world's axes or in the character's.</summary>
public enum CastSpace
{
    World,
    Self,
}
