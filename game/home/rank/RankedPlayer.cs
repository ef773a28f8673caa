namespace Vantrel.Home;

/// <summary>What a leaderboard row shows. Rank 0 is no rank; the player's own row has no server id.</summary>
public sealed record RankedPlayer(int rank, string fbID, string name, string level, long balance, int avatarID, long? serverid);
