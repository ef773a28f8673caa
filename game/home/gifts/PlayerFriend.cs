namespace Vantrel.Home;

/// <summary>A friend on the social network.</summary>
public sealed record PlayerFriend(string friendName, string friendFacebookID);
