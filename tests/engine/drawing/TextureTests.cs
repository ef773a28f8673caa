/*
 * Checks the size, pixels and refusal rules of pictures, and the cutting of an overlay around its
 * clear middle. Bitmap does the decoding and serves as the reference for what Texture reports.
 * Several tests read real assets, so they depend on those files and their endings.
 */
namespace Vantrel.Tests;

public sealed class TextureTests
{
    [Theory]
    [InlineData("backgrounds/home", ".jpg")]
    [InlineData("cards/1S", ".png")]
    public void KnowsItsSizeWithoutDecoding(string name, string ending)
    {
        var texture = Texture.Load(name);
        var decoded = Bitmap.Decode(File.ReadAllBytes(Asset.Locate(name, ending)))!;

        Assert.Equal((decoded.Width, decoded.Height), (texture.Width, texture.Height));
        Assert.False(decoded.IsBlank);
        // A second load of the same name must return the same instance, not another copy of the
        // picture.
        Assert.Same(texture, Texture.Load(name));
    }

    [Fact]
    public void APictureSurvivesBeingAFileAndIsPremultipliedOnRequest()
    {
        // The bytes are red, green, blue and alpha for each pixel. Alpha must come through the
        // file without touching the colours; multiplying is a separate step. With alpha 51, a
        // fifth of 255, 200, 100 and 50 become 40, 20 and 10, while the opaque pixel stays as it
        // is.
        byte[] pixels = [200, 100, 50, 255, 200, 100, 50, 51];

        var bitmap = Bitmap.Decode(new Bitmap(1, 2, pixels).ToPng())!;
        Assert.Equal(pixels, bitmap.Bytes);

        bitmap.Premultiply();
        Assert.Equal([200, 100, 50, 255, 40, 20, 10, 51], bitmap.Bytes);
    }

    [Fact]
    public void ADownloadThatIsNoSensiblePictureGivesNone()
    {
        var png = new Bitmap(1, 1, [1, 2, 3, 4]).ToPng();
        var tooWide = new Bitmap(9000, 1, new byte[9000 * 4]).ToPng();

        Assert.NotNull(Texture.FromBytes(png));
        // The cases are no bytes, plain text, the bare start of a JPEG, a PNG cut off within its
        // first chunk, and a valid PNG that is 9000 pixels wide. Each must give null instead of an
        // exception.
        Assert.All<byte[]>([[], [.. "Not found"u8], [0xFF, 0xD8, 0xFF], png[..30], tooWide],
            file => Assert.Null(Texture.FromBytes(file)));
    }

    [Fact]
    public void TheDamageEdgeIsPaintedWithoutItsMiddleAndLosesNoPixel()
    {
        var edge = Bitmap.Decode(File.ReadAllBytes(Asset.Locate("mission/hud/damage-edge", ".png")))!;

        var pieces = ClearMiddle.Around(edge)!;

        // The pieces are measured in fractions of the picture, so the sum is the share of the
        // screen that still gets painted.
        Assert.InRange(pieces.Sum(piece => piece.Width * piece.Height), 0.4f, 0.65f);
        Assert.DoesNotContain(Enumerable.Range(0, edge.Width * edge.Height), pixel =>
        {
            // Rows are stored from the top but places count from the bottom, hence the flip. Half
            // a pixel is added to test the centre, away from the borders between pieces. A visible
            // pixel must lie in exactly one piece: in none it would be lost, in two it would be
            // blended twice.
            var place = new Vector2((pixel % edge.Width + 0.5f) / edge.Width, 1f - (pixel / edge.Width + 0.5f) / edge.Height);
            return edge.Bytes[4 * pixel + 3] > 0 && pieces.Count(piece => piece.Contains(place)) != 1;
        });
        Assert.Null(ClearMiddle.Around(Bitmap.Decode(File.ReadAllBytes(Asset.Locate("pictures/wheel-face", ".png")))!));
    }
}
