namespace Vantrel.Home;

/// <summary>What a leaderboard row shows. Rank 0 is no rank; the player's own row has no server id.</summary>
public sealed record RankedPlayer(int Rank, string SocialId, string Name, string Level, long Chips, int Avatar, long? ServerId);
