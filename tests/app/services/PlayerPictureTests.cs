/*
 * Checks which picture a player gets: a bundled avatar by index, the social picture for index -2,
 * or none, in which case the image stays transparent.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public sealed class PlayerPictureTests : ShellTest
{
    [Theory]
    [InlineData(2, "77", 200, 320)]
    [InlineData(-1, "77", 200, 0)]
    [InlineData(7, "77", 200, 0)]
    [InlineData(-2, "77", 200, 128)]
    [InlineData(-2, "77", 404, 0)]
    [InlineData(-2, "0", 200, 0)]
    public void ShowsTheAvatarTheSocialPictureOrNothing(int avatar, string socialId, int status, int width)
    {
        var photo = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "assets/pictures/star-lit.png"));
        // Other targets are answered with the photo, so a request for id "0" would show up as a
        // width of 128.
        using var host =
            new ScriptedPeer { Answer = request => new(request.Target == "/77/picture?type=large" ? status : 200, photo, null) };
        AppSettings.Current.PictureHost = host.Address;
        var image = new UiImage();

        World.Finish(PlayerPicture.Show(image, avatar, socialId));

        Assert.Equal((width, width > 0 ? 1f : 0f), (image.Texture?.Width ?? 0, image.Opacity));
    }
}
