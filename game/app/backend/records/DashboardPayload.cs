/*
 * Carries one player's public figures, mostly as text, inside a reply. BuiltInBackend fills it
 * through AsEntry, as a row of a leaderboard and as the single player of an OtherPlayerHeader.
 */
namespace Vantrel.App;

/// <summary>One player on a leaderboard.</summary>
public sealed class DashboardPayload
{
    public string appid = "";
    public string balance = "";
    public string userstats = "";
    /// <summary>
    /// The capital O is part of the name on the wire, as in UserSession.
    /// </summary>
    public string gameplayedOffline = "";
    public string losecount = "";
    public string ddnq = "";
    public string foldcount = "";
    public string bonusplay = "";
    public string bonusfold = "";
    public string gameplayedonline = "";
    public string gameplayedpractice = "";
    public long id;
    public string level = "";
    public string login_count = "";
    public string userid = ""; // the social id
    public string username = "";
    public string wins = "";
    public string avatar_id = "";
    public string multibalance = ""; // tournament winnings
}
