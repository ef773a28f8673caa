using Raylib_cs;

namespace Vantrel.Engine;

/// <summary>
/// A letter's picture: where it lies relative to the pen on the baseline, in ems with y up, and where in the atlas.
/// </summary>
internal readonly record struct Glyph(Rect Area, Rect Source);

/// <summary>One texture that holds every letter drawn so far, each at the sizes at which it was needed.</summary>
internal sealed unsafe class GlyphAtlas
{
    private const int k_Side = 2048;

    private readonly Dictionary<(Font Font, int Height, char Letter), Glyph> m_Glyphs = [];
    private readonly List<(int Top, int Height, int Used)> m_Shelves = [];

    public GlyphAtlas()
    {
        fixed (byte* empty = new byte[k_Side * k_Side])
            Texture = Rlgl.LoadTexture(empty, k_Side, k_Side, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public uint Texture { get; }

    /// <summary>A letter found no room. <see cref="Clear"/> the atlas and ask again for those that are still needed.</summary>
    public bool IsFull { get; private set; }

    /// <summary>
    /// The height at which to draw letters that will be shown at an em of some pixels. It rises in steps of a tenth,
    /// so that a growing text does not fill the atlas.
    /// </summary>
    public static int HeightFor(Font font, float emPixels) =>
        (int)MathF.Round(MathF.Pow(1.1f, MathF.Round(MathF.Log(Maths.Clamp(emPixels * font.Height, 6f, 256f), 1.1f))));

    public Glyph Get(Font font, int height, char letter) =>
        m_Glyphs.TryGetValue((font, height, letter), out var glyph)
            ? glyph
            : m_Glyphs[(font, height, letter)] = Add(font, height, letter);

    public void Clear()
    {
        m_Glyphs.Clear();
        m_Shelves.Clear();
        IsFull = false;
    }

    private Glyph Add(Font font, int height, char letter)
    {
        var (pixels, width, rows, topLeft) = LetterPicture.Of(font, height, letter);
        if (FindRoom(width, rows) is not var (x, y))
            return default;
        fixed (byte* first = pixels)
            Rlgl.UpdateTexture(Texture, x, y, width, rows, PixelFormat.UncompressedGrayscale, first);

        var em = height / font.Height;
        var area = new Rect((topLeft - new Vector2(0f, rows)) / em, (topLeft + new Vector2(width, 0f)) / em);
        return new Glyph(area, new Rect(new Vector2(x, y + rows) / k_Side, new Vector2(x + width, y) / k_Side));
    }

    private (int X, int Y)? FindRoom(int width, int height)
    {
        height = (height + 7) / 8 * 8;
        var index = m_Shelves.FindLastIndex(shelf => shelf.Height == height && shelf.Used + width <= k_Side);
        if (index < 0)
        {
            var top = m_Shelves.Count == 0 ? 0 : m_Shelves[^1].Top + m_Shelves[^1].Height;
            IsFull |= top + height > k_Side;
            if (IsFull)
                return null;
            index = m_Shelves.Count;
            m_Shelves.Add((top, height, 0));
        }
        var found = m_Shelves[index];
        m_Shelves[index] = found with { Used = found.Used + width };
        return (found.Used, found.Top);
    }
}
