namespace Vantrel.Engine;

/// <summary>One line of a text. A line that had to be cut ends in an ellipsis, which its width includes.</summary>
internal readonly record struct TextLine(int Start, int Length, float Width, bool IsCut = false);

/// <summary>A text broken into lines and made to fit a box: first by a smaller size, then by cutting.</summary>
internal sealed class TextLayout
{
    public const char Ellipsis = '…';

    private const float k_Slack = 0.5f; // canvas units by which a text may stick out

    private (string? Text, TextStyle Style, Vector2 Room, bool Wraps, float MinSize) m_Request;

    public List<TextLine> Lines { get; } = [];

    /// <summary>The asked style at the size that fits.</summary>
    public TextStyle Style { get; private set; }

    public Vector2 Size { get; private set; }

    /// <summary>Does nothing when nothing has changed. The room may be infinite.</summary>
    public void Update(string text, TextStyle style, Vector2 room, bool wraps, float minSize)
    {
        if (m_Request == (text, style, room, wraps, minSize))
            return;
        m_Request = (text, style, room, wraps, minSize);
        room += new Vector2(k_Slack);
        for (var size = style.Size; ; size = MathF.Max(minSize, size - 1f))
        {
            Style = style.Resized(size);
            Break(text, wraps ? room.X : float.PositiveInfinity);
            if (Size.X <= room.X && (Size.Y <= room.Y || !wraps || Lines.Count == 1))
                return;
            if (size <= minSize)
                break;
        }
        var linesThatFit = (int)MathF.Min(Lines.Count, room.Y / (Style.Size * Style.LineHeight));
        Cut(text, room.X, wraps ? Math.Max(1, linesThatFit) : Lines.Count);
    }

    private void Break(string text, float width)
    {
        Lines.Clear();
        var widest = 0f;
        for (var start = 0; start <= text.Length;)
        {
            var (length, next) = TakeLine(text.AsSpan(start), width);
            Lines.Add(new TextLine(start, length, Style.Measure(text.AsSpan(start, length))));
            widest = MathF.Max(widest, Lines[^1].Width);
            start += next;
        }
        Size = new Vector2(widest, Lines.Count * Style.Size * Style.LineHeight);
    }

    // Breaks at the last space that fits, and inside a word only when the word alone is too long.
    private (int Length, int Next) TakeLine(ReadOnlySpan<char> rest, float width)
    {
        var (used, lastSpace) = (-Style.LetterGap, 0);
        for (var i = 0; i < rest.Length; i++)
        {
            if (rest[i] == '\n')
                return (i, i + 1);
            if (rest[i] == ' ')
                lastSpace = i;
            used += Style.Advance(rest[i]);
            if (used > width && i > 0)
                return lastSpace > 0 ? (lastSpace, lastSpace + 1) : (i, i);
        }
        return (rest.Length, rest.Length + 1);
    }

    private void Cut(string text, float width, int lineCount)
    {
        var dropsLines = lineCount < Lines.Count;
        Lines.RemoveRange(lineCount, Lines.Count - lineCount);
        for (var i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            if (line.Width <= width && !(dropsLines && i == lineCount - 1))
                continue;
            var (length, used) = (line.Length, line.Width + Style.Advance(Ellipsis));
            while (length > 0 && used > width)
                used -= Style.Advance(text[line.Start + --length]);
            Lines[i] = new TextLine(line.Start, length, used, IsCut: true);
        }
        Size = new Vector2(MathF.Min(Size.X, width), Lines.Count * Style.Size * Style.LineHeight);
    }
}
