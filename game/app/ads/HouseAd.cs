namespace Vantrel.App;

/// <summary>An ad for one of the game's own attractions. It is loaded once and shown once.</summary>
internal sealed class HouseAd(string unit, bool isRewarded)
{
    private static readonly Poster[] s_Posters =
    [
        //  unit           picture                      title          line
        new("card-tables", "pictures/tile-card-table",  "Card Tables", "38 tables, and the stakes rise with your level"),
        new("video-poker", "pictures/tile-video-poker", "Video Poker", "Deuces Wild, Jacks or Better and Three Way Action"),
        new("mission",     "pictures/tile-mission",     "Mission",     "Kill all enemies on 4 floors"),
    ];

    private Poster? m_Poster;

    public bool IsLoaded => m_Poster != null;

    /// <summary>Fails for a unit that names no poster.</summary>
    public IEnumerator<Wait> Load(Action onLoaded, Action onFailed)
    {
        yield return Wait.NextFrame;
        m_Poster = Array.Find(s_Posters, poster => poster.Unit == unit);
        (IsLoaded ? onLoaded : onFailed)();
    }

    /// <summary>The callback learns whether a reward was earned.</summary>
    public void Show(Action<bool> onClosed)
    {
        HouseAdScreen.Open(m_Poster!, isRewarded, onClosed);
        m_Poster = null;
    }

    public sealed record Poster(string Unit, string Picture, string Title, string Line);
}
