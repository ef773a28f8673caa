namespace Vantrel.Engine;

/// <summary>Cuts the empty middle out of a frame or a vignette: software would paint it pixel by pixel.</summary>
internal static class ClearMiddle
{
    private const int k_Bands = 24;
    private const int k_Margin = 4; // pixels that filtering may smear into the middle
    private const float k_LeastShare = 0.25f; // of the picture; less is not worth the additional quads

    /// <summary>Rectangles in shares of the picture, with y up, that hold all that is seen; null if that is most of it.</summary>
    public static Rect[]? Around(Bitmap picture)
    {
        var (size, middle) = (new Vector2(picture.Width, picture.Height), picture.Width / 2);
        var pieces = new List<Rect>();
        var spared = 0;
        for (var band = 0; band < k_Bands; band++)
        {
            var (top, bottom) = (band * picture.Height / k_Bands, (band + 1) * picture.Height / k_Bands);
            var reach = middle;
            for (var y = Math.Max(0, top - k_Margin); y < Math.Min(picture.Height, bottom + k_Margin); y++)
                reach = ClearReach(picture, y, reach);
            reach = Math.Max(0, reach - k_Margin);

            spared += 2 * reach * (bottom - top);
            pieces.Add(new(new Vector2(0f, size.Y - bottom) / size, new Vector2(middle - reach, size.Y - top) / size));
            pieces.Add(new(new Vector2(middle + reach, size.Y - bottom) / size, new Vector2(size.X, size.Y - top) / size));
        }
        return spared >= k_LeastShare * size.X * size.Y ? [.. pieces] : null;
    }

    /// <summary>For how many pixels a row is clear to both sides of its middle.</summary>
    private static int ClearReach(Bitmap picture, int y, int most)
    {
        var alpha = 4 * (y * picture.Width + picture.Width / 2) + 3;
        var reach = 0;
        while (reach < most && picture.Bytes[alpha + 4 * reach] == 0 && picture.Bytes[alpha - 4 * (reach + 1)] == 0)
            reach++;
        return reach;
    }
}
