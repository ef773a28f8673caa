namespace Vantrel.Engine;

/// <summary>How a text and its rectangle come to agree.</summary>
public enum TextFit
{
    /// <summary>Lines break only where the text says; what is too wide shrinks, then ends in an ellipsis.</summary>
    Shrink,

    /// <summary>Lines break at the rectangle's width; what is too high shrinks, then ends in an ellipsis.</summary>
    Wrap,

    /// <summary>The rectangle takes the text's width.</summary>
    GrowWide,

    /// <summary>Lines break at the rectangle's width, and it takes their height.</summary>
    GrowHigh,
}

/// <summary>Plain text, sharp at any scale. No markup is read, so it is safe for names and chat.</summary>
public sealed class UiText : UiGraphic, ILayout
{
    private static readonly Color s_ShadowColor = Color.Black.WithAlpha(0.6f);
    private static readonly Vector2 s_ShadowOffset = new(0f, -2f);

    [Transient] private readonly TextLayout m_Layout = new();

    public string Text { get; set => field = value ?? ""; } = "";

    public TextStyle Style { get; set; }

    public Vector2 Align { get; set; } = Anchor.Left;

    public TextFit Fit { get; set; }

    /// <summary>The smallest size to shrink to; by default two thirds of the style's, and not below 16.</summary>
    public float? MinSize { get; set; }

    /// <summary>The room that the text takes as it is shown.</summary>
    public Vector2 ShownSize => Layout.Size;

    /// <summary>Whether some of the text is missing because it did not fit.</summary>
    public bool IsCut => Layout.Lines.Exists(static line => line.IsCut);

    internal TextLayout Layout
    {
        get
        {
            var room = new Vector2(Fit == TextFit.GrowWide ? float.PositiveInfinity : UiRect.Size.X,
                Fit == TextFit.Wrap ? UiRect.Size.Y : float.PositiveInfinity);
            var minSize = MathF.Min(Style.Size, MinSize ?? MathF.Max(16f, Style.Size * 2f / 3f));
            m_Layout.Update(Text, Style, room, Fit is TextFit.Wrap or TextFit.GrowHigh, minSize);
            return m_Layout;
        }
    }

    public void Arrange()
    {
        if (Fit == TextFit.GrowWide)
            UiRect.Size = UiRect.Size with { X = ShownSize.X };
        else if (Fit == TextFit.GrowHigh)
            UiRect.Size = UiRect.Size with { Y = ShownSize.Y };
    }

    protected override void Validate()
    {
        if (Style.Font == null)
            throw new InvalidOperationException($"{this} has no style.");
    }

    internal override void Paint(UiPainter painter)
    {
        var layout = Layout;
        var (style, anchor) = (layout.Style, UiRect.Area.At(Align));
        var step = style.Size * style.LineHeight;
        // Capitals and digits stand in the middle of their line.
        var baseline = anchor.Y + layout.Size.Y * (1f - Align.Y) - (step + style.Font.CapHeight * style.Size) / 2f;
        var shade = s_ShadowColor.WithAlpha(s_ShadowColor.A * Color.A);
        foreach (var line in layout.Lines)
        {
            var letters = Text.AsSpan(line.Start, line.Length);
            var start = new Vector2(anchor.X - line.Width * Align.X, baseline);
            if (style.HasShadow)
                painter.Letters(letters, start + s_ShadowOffset, style, shade, blurred: true);
            painter.Letters(letters, start, style, Color);
            if (line.IsCut)
            {
                var end = start with { X = start.X + style.Measure(letters) + style.LetterGap };
                painter.Letters([TextLayout.Ellipsis], end, style, Color);
            }
            baseline -= step;
        }
    }
}
