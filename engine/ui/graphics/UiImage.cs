namespace Vantrel.Engine;

/// <summary>How a picture meets a rectangle of another shape.</summary>
public enum ImageFit
{
    Stretch,

    /// <summary>All of the picture, as large as fits.</summary>
    Contain,

    /// <summary>All of the rectangle; what sticks out is cut off.</summary>
    Cover,

    /// <summary>All of the picture, as large as fits, and its edges drawn out over the rest.</summary>
    Extend,
}

/// <summary>The rims of a picture that keep their size while its middle stretches, in the picture's pixels.</summary>
/// <param name="Left">The rim at the left.</param>
/// <param name="Top">The rim at the top.</param>
/// <param name="Right">The rim at the right.</param>
/// <param name="Bottom">The rim at the bottom.</param>
/// <param name="Scale">Canvas units for each pixel of the rims.</param>
public readonly record struct Slices(float Left, float Top, float Right, float Bottom, float Scale = 1f);

/// <summary>A picture; without one, a plain rectangle of its colour.</summary>
public sealed class UiImage : UiGraphic
{
    private static readonly Rect s_Whole = new(Vector2.Zero, Vector2.One);

    public Texture? Texture { get; set; }

    public ImageFit Fit { get; set; }

    public Slices? Slices { get; set; }

    /// <summary>The share that is shown, from 0 to 1. It does not apply to a sliced picture.</summary>
    public float FillAmount { get; set => field = float.IsNaN(value) ? 0f : Maths.Clamp01(value); } = 1f;

    /// <summary>The edge from which the fill grows: <see cref="Anchor.Left"/>, right, top or bottom.</summary>
    public Vector2 FillFrom { get; set; } = Anchor.Left;

    /// <summary>Shifts a repeating picture, in shares of its size.</summary>
    public Vector2 TextureOffset { get; set; }

    internal override void Paint(UiPainter painter)
    {
        var (area, source) = (UiRect.Area, s_Whole);
        if (Texture != null && Slices is { } slices)
        {
            PaintSliced(painter, Texture, slices);
            return;
        }
        if (Texture != null && Fit != ImageFit.Stretch)
        {
            var ratios = area.Size / SizeOf(Texture);
            if (Fit == ImageFit.Contain)
                area = Rect.Around(area.Center, SizeOf(Texture) * MathF.Min(ratios.X, ratios.Y));
            else if (Fit == ImageFit.Cover)
                source = Rect.Around(source.Center, ratios / MathF.Max(ratios.X, ratios.Y));
            else
                source = Rect.Around(source.Center, ratios / MathF.Min(ratios.X, ratios.Y));
        }
        if (Texture?.Rim is { } rim && Filled(source).Moved(TextureOffset) == s_Whole && IsEnlarged(Texture, area))
        {
            foreach (var piece in rim)
                painter.Picture(Texture, new Rect(area.At(piece.Min), area.At(piece.Max)), piece, Color);
            return;
        }
        painter.Picture(Texture, Filled(area), Filled(source).Moved(TextureOffset), Color);
    }

    private static Vector2 SizeOf(Texture texture) => new(texture.Width, texture.Height);

    // One that is shrunk costs little, and its mip-maps reach further into its middle.
    private static bool IsEnlarged(Texture texture, Rect area) => area.Height * Ui.Scale > texture.Height;

    private Rect Filled(Rect whole)
    {
        var share = FillFrom.Y == 0.5f ? new Vector2(FillAmount, 1f) : new Vector2(1f, FillAmount);
        var start = FillFrom * (Vector2.One - share);
        return new Rect(whole.At(start), whole.At(start + share));
    }

    private void PaintSliced(UiPainter painter, Texture texture, Slices slices)
    {
        var (low, high, area) = (new Vector2(slices.Left, slices.Bottom), new Vector2(slices.Right, slices.Top), UiRect.Area);
        // Rims that do not fit shrink.
        var scale = Vector2.Min(new Vector2(slices.Scale), area.Size / Vector2.Max(low + high, Vector2.One));
        ReadOnlySpan<Vector2> cuts = [area.Min, area.Min + low * scale, area.Max - high * scale, area.Max];
        ReadOnlySpan<Vector2> sources = [Vector2.Zero, low / SizeOf(texture), Vector2.One - high / SizeOf(texture), Vector2.One];
        for (var piece = 0; piece < 9; piece++)
            painter.Picture(texture, Piece(cuts, piece), Piece(sources, piece), Color);
    }

    private static Rect Piece(ReadOnlySpan<Vector2> cuts, int piece)
    {
        var (row, column) = Math.DivRem(piece, 3);
        return new Rect(new(cuts[column].X, cuts[row].Y), new(cuts[column + 1].X, cuts[row + 1].Y));
    }
}
