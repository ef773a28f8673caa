namespace Vantrel.App;

/// <summary>A player's public picture on the social network.</summary>
public static class SocialPicture
{
    /// <summary>Whether the id names somebody: the backend writes "0" for a player without one.</summary>
    public static bool IsUsable(string socialId) => socialId is not ("" or "0");

    /// <summary>Calls back only with a picture. Without a picture host nothing is requested.</summary>
    public static IEnumerator<Wait> Download(string socialId, Action<Texture> show)
    {
        var host = AppSettings.Current.PictureHost.TrimEnd('/');
        if (host == "" || !IsUsable(socialId))
        {
            yield break;
        }

        var download = Fetch($"{host}/{Web.PathSegment(socialId)}/picture?type=large");
        yield return Wait.For(download);
        if (download.Result is { } picture)
        {
            show(picture);
        }
    }

    private static async Task<Texture?> Fetch(string address)
    {
        var reply = await Web.Get(address).ConfigureAwait(false);
        return reply.IsSuccess ? Texture.FromBytes(reply.Body) : null;
    }
}
