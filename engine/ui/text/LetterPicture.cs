using Raylib_cs;

namespace Vantrel.Engine;

/// <summary>One letter as bytes of coverage, rows from the top, with an empty margin for filtering.</summary>
/// <param name="Pixels">One byte each.</param>
/// <param name="Width">In pixels.</param>
/// <param name="Rows">In pixels.</param>
/// <param name="TopLeft">From the pen on the baseline, in pixels with y up.</param>
internal readonly record struct LetterPicture(byte[] Pixels, int Width, int Rows, Vector2 TopLeft)
{
    private const int k_Margin = 2;

    /// <summary>Draws a letter of a font whose whole line is that many pixels high.</summary>
    public static unsafe LetterPicture Of(Font font, int height, char letter)
    {
        int code = letter;
        GlyphInfo* info;
        fixed (byte* data = font.Data)
            info = Raylib.LoadFontData(data, font.Data.Length, height, &code, 1, FontType.Default);
        var (image, left, belowTop) = (info->Image, info->OffsetX, info->OffsetY);
        var (width, rows) = (image.Width + 2 * k_Margin, image.Height + 2 * k_Margin);
        var pixels = new byte[width * rows];
        for (var row = 0; image.Data != null && row < image.Height; row++)
        {
            var source = new Span<byte>((byte*)image.Data + row * image.Width, image.Width);
            source.CopyTo(pixels.AsSpan((row + k_Margin) * width + k_Margin));
        }
        Raylib.UnloadFontData(info, 1);

        // The library measures from the top of the line, which it puts a whole number of pixels above the baseline.
        var baseline = (int)(font.Ascent * (height / font.Height));
        return new(pixels, width, rows, new Vector2(left - k_Margin, baseline - belowTop + k_Margin));
    }
}
