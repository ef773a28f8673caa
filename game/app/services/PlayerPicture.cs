namespace Vantrel.App;

/// <summary>Puts a player's picture into an image: one of the avatars, or their public picture on the social network.</summary>
public static class PlayerPicture
{
    private const int k_Avatars = 5;

    /// <summary>Downloads by social id, so that a list that is drawn again does not ask again.</summary>
    private static readonly Dictionary<string, Texture> s_Downloaded = [];

    /// <summary>Empty unless the player is logged in.</summary>
    public static string OwnSocialId => LocalPlayer.isLoggedIn ? LocalPlayer.facebookID : "";

    /// <summary>The avatar, until the picture of a player who is logged in has arrived.</summary>
    public static IEnumerator<Wait> ShowOwn(UiImage image)
    {
        ShowAvatar(image, LocalPlayer.AvatarIndex);
        return Download(image, OwnSocialId);
    }

    /// <summary>The social picture only when the avatar index asks for it.</summary>
    public static IEnumerator<Wait> Show(UiImage image, int avatar, string socialId)
    {
        ShowAvatar(image, avatar);
        return Download(image, avatar == LocalPlayer.k_SocialAvatar ? socialId : "");
    }

    /// <summary>An index that names no avatar leaves the image empty.</summary>
    public static void ShowAvatar(UiImage image, int avatar) => Put(image, AvtarSprite(avatar));

    private static Texture? AvtarSprite(int avatar) =>
        avatar is >= 0 and < k_Avatars ? Texture.Load($"pictures/avatars/avatar-{avatar}") : null;

    private static void Put(UiImage image, Texture? picture) =>
        (image.Texture, image.Color) = (picture, picture == null ? Color.Clear : Color.White);

    private static IEnumerator<Wait> Download(UiImage image, string socialId)
    {
        var host = AppSettings.Current.PictureHost.TrimEnd('/');
        if (host == "" || socialId is "" or "0")
            yield break;

        if (!s_Downloaded.TryGetValue(socialId, out var picture))
        {
            var download = Fetch($"{host}/{Web.PathSegment(socialId)}/picture?type=large");
            yield return Wait.For(download);
            picture = download.Result;
        }
        if (picture != null)
            Put(image, s_Downloaded[socialId] = picture);
    }

    private static async Task<Texture?> Fetch(string address)
    {
        var reply = await Web.Get(address).ConfigureAwait(false);
        return reply.IsSuccess ? Texture.FromBytes(reply.Body) : null;
    }
}
