namespace Vantrel.App;

/// <summary>A player as the built-in backend keeps them: the id it issued and the last session it was sent.</summary>
internal sealed class BackendPlayer
{
    public long id;
    public UserSession session = new();

    public bool HasSocialId(string socialId) => socialId is not ("" or "0") && session.userid.Split(',')[0] == socialId;

    public RegisterUserPayload AsProfile()
    {
        var profile = SessionAs<RegisterUserPayload>();
        (profile.id, profile.gameplayedoffline) = (id, session.gameplayedOffline);
        return profile;
    }

    public DashboardPayload AsEntry()
    {
        var entry = SessionAs<DashboardPayload>();
        entry.id = id;
        return entry;
    }

    // The replies name their fields as the session does.
    private T SessionAs<T>() where T : class => Json.Read<T>(Json.Write(session));
}
