/*
 * Names the common filters, so that callers need not combine damage types and team masks
 * themselves. They pair every type, or just Default, with all teams, a single team or all but one.
 * The numbered ones go through the factory methods, which turn a team number into its bit in the
 * high byte, while the type fills the low byte.
 */
namespace Vantrel.Shooter;

public partial struct DamageFilter
{
    /// <summary>
    /// The value is 0xFFFF, and 0xFF01 for the next one, which shares no kind with pure Explosion,
    /// Fall or Drowning damage.
    /// </summary>
    public static readonly DamageFilter AllDamageAllTeams = new(DamageType.All, DamageTeamFilter.All);
    public static readonly DamageFilter DefaultAllTeams = new(DamageType.Default, DamageTeamFilter.All);

    /// <summary>
    /// Team n has bit n - 1 of the high byte: team 3 gives 4, so AllTeam3 is 0x04FF.
    /// </summary>
    public static readonly DamageFilter AllTeam1 = FromTypeAndTeam(DamageType.All, 1);
    public static readonly DamageFilter AllTeam2 = FromTypeAndTeam(DamageType.All, 2);
    public static readonly DamageFilter AllTeam3 = FromTypeAndTeam(DamageType.All, 3);
    public static readonly DamageFilter AllTeam4 = FromTypeAndTeam(DamageType.All, 4);
    public static readonly DamageFilter AllTeam5 = FromTypeAndTeam(DamageType.All, 5);
    public static readonly DamageFilter AllTeam6 = FromTypeAndTeam(DamageType.All, 6);
    public static readonly DamageFilter AllTeam7 = FromTypeAndTeam(DamageType.All, 7);
    public static readonly DamageFilter AllTeam8 = FromTypeAndTeam(DamageType.All, 8);

    /// <summary>
    /// The team's bit is cleared from a full mask: without team 3 the high byte is 0xFB and the
    /// value 0xFBFF. Against AllTeam3, CollidesWith is therefore true only with friendly fire.
    /// </summary>
    public static readonly DamageFilter AllNotTeam1 = FromTypeAndExcludedTeam(DamageType.All, 1);
    public static readonly DamageFilter AllNotTeam2 = FromTypeAndExcludedTeam(DamageType.All, 2);
    public static readonly DamageFilter AllNotTeam3 = FromTypeAndExcludedTeam(DamageType.All, 3);
    public static readonly DamageFilter AllNotTeam4 = FromTypeAndExcludedTeam(DamageType.All, 4);
    public static readonly DamageFilter AllNotTeam5 = FromTypeAndExcludedTeam(DamageType.All, 5);
    public static readonly DamageFilter AllNotTeam6 = FromTypeAndExcludedTeam(DamageType.All, 6);
    public static readonly DamageFilter AllNotTeam7 = FromTypeAndExcludedTeam(DamageType.All, 7);
    public static readonly DamageFilter AllNotTeam8 = FromTypeAndExcludedTeam(DamageType.All, 8);

    /// <summary>
    /// Only the lowest type bit is set, so DefaultTeam3 is 0x0401. Friendly fire lifts the team
    /// test but not this one: a pure Explosion filter still does not collide.
    /// </summary>
    public static readonly DamageFilter DefaultTeam1 = FromTypeAndTeam(DamageType.Default, 1);
    public static readonly DamageFilter DefaultTeam2 = FromTypeAndTeam(DamageType.Default, 2);
    public static readonly DamageFilter DefaultTeam3 = FromTypeAndTeam(DamageType.Default, 3);
    public static readonly DamageFilter DefaultTeam4 = FromTypeAndTeam(DamageType.Default, 4);
    public static readonly DamageFilter DefaultTeam5 = FromTypeAndTeam(DamageType.Default, 5);
    public static readonly DamageFilter DefaultTeam6 = FromTypeAndTeam(DamageType.Default, 6);
    public static readonly DamageFilter DefaultTeam7 = FromTypeAndTeam(DamageType.Default, 7);
    public static readonly DamageFilter DefaultTeam8 = FromTypeAndTeam(DamageType.Default, 8);

    /// <summary>
    /// Both limits together: DefaultNotTeam3 is 0xFB01.
    /// </summary>
    public static readonly DamageFilter DefaultNotTeam1 = FromTypeAndExcludedTeam(DamageType.Default, 1);
    public static readonly DamageFilter DefaultNotTeam2 = FromTypeAndExcludedTeam(DamageType.Default, 2);
    public static readonly DamageFilter DefaultNotTeam3 = FromTypeAndExcludedTeam(DamageType.Default, 3);
    public static readonly DamageFilter DefaultNotTeam4 = FromTypeAndExcludedTeam(DamageType.Default, 4);
    public static readonly DamageFilter DefaultNotTeam5 = FromTypeAndExcludedTeam(DamageType.Default, 5);
    public static readonly DamageFilter DefaultNotTeam6 = FromTypeAndExcludedTeam(DamageType.Default, 6);
    public static readonly DamageFilter DefaultNotTeam7 = FromTypeAndExcludedTeam(DamageType.Default, 7);
    public static readonly DamageFilter DefaultNotTeam8 = FromTypeAndExcludedTeam(DamageType.Default, 8);
}
