namespace Vantrel.Survival;

/// <summary>The vitals of a player as soldiers' eyes know them.</summary>
public sealed class PlayerStats : Component
{
    /// <summary>While set, no soldier takes the player for a target.</summary>
    public static bool isPlayerDead;
}
