/*
 * Gives eight teams one bit each, so that any mix of them fits in the high byte of a DamageFilter.
 */
namespace Vantrel.Shooter;

[Flags]
public enum DamageTeamFilter : byte
{
    None = 0,
    Team1 = 1,
    Team2 = 2,
    Team3 = 4,
    Team4 = 8,
    Team5 = 16,
    Team6 = 32,
    Team7 = 64,
    Team8 = 128,
    All = 255,
}

/// <summary>All teams but one.</summary>
public static class DamageTeamFilterMasks
{
    /// <summary>
    /// Equals 255 - 1, the complement of Team1, as a plain byte for the DamageFilter constructor
    /// that takes a mask.
    /// </summary>
    public const byte NotTeam1 = 0b1111_1110;
    public const byte NotTeam2 = 0b1111_1101;
    public const byte NotTeam3 = 0b1111_1011;
    public const byte NotTeam4 = 0b1111_0111;
    public const byte NotTeam5 = 0b1110_1111;
    public const byte NotTeam6 = 0b1101_1111;
    public const byte NotTeam7 = 0b1011_1111;
    public const byte NotTeam8 = 0b0111_1111;
}
