/*
 * Projects rectangles from a widget's own units to window pixels and queues them in the shared
 * UiBatch as quads. BeginWidget must come first: it stores the matrix, clip and opacity and
 * derives the scale and upright flag that the drawing methods read. Picture, Letters and Box all
 * end in Quad, which projects the corners, drops what misses the clip and appends the rest. The
 * batch keeps the order of the calls, so later quads lie over earlier ones.
 */
namespace Vantrel.Engine;

/// <summary>Turns the pictures, boxes and letters of one widget after another, given in its own units, into quads.</summary>
internal sealed class UiPainter(UiBatch batch, GlyphAtlas atlas)
{
    private const float k_EyeDistance = 900f; // canvas units; gives a turning card its perspective
    private const float k_Oversampling = 2f;  // letters stand between pixels and stay sharp
    private const float k_BlurPixel = 4f;     // canvas units for each pixel of a blurred letter

    private Matrix4x4 m_ToWindow;
    private Rect m_Clip;
    private float m_Opacity;
    private float m_Scale;
    private bool m_IsUpright;

    /// <summary>While there is such a set, pictures that are not decoded yet are put into it, and left out.</summary>
    public HashSet<Texture>? Undecoded { get; set; }

    /// <summary>The matrix leads to window pixels, in which the clip is given too.</summary>
    public void BeginWidget(in Matrix4x4 toWindow, Rect clip, float opacity)
    {
        (m_ToWindow, m_Clip, m_Opacity) = (toWindow, clip, opacity);
        // Window pixels per widget unit. The length of the row serves because turning the widget
        // leaves it unchanged; at a scale of 2, one pixel is 0.5 units.
        m_Scale = toWindow.Y.AsVector3().Length();
        // Snapped relies on this to undo the matrix with a single division by m_Scale, so uneven
        // scaling rules it out as well as turning.
        m_IsUpright = toWindow is { M11: > 0f, M22: > 0f, M12: 0f, M13: 0f } && MathF.Abs(toWindow.M11 - toWindow.M22) < 1e-4f;
    }

    /// <summary>The source is in shares of the picture, with y up.</summary>
    public void Picture(Texture? texture, Rect area, Rect source, Color color)
    {
        if (area.IsEmpty || color.A <= 0f)
            return;
        if (texture is { IsDecoded: false } && Undecoded != null)
        {
            Undecoded.Add(texture);
            return;
        }
        if (texture == null && m_IsUpright) // a hairline must not fall between two rows of pixels
            area = Rect.Around(area.Center, Vector2.Max(area.Size, new Vector2(1f / m_Scale)));
        // Shares with y up become shares counted from the top: a source from 0 to 0.25 gives 1 at
        // the lower corners and 0.75 at the upper.
        var flipped = new Rect(source.Min with { Y = 1f - source.Min.Y }, source.Max with { Y = 1f - source.Max.Y });
        var look = new UiVertex { Color = Pack(color) };
        Quad(texture == null ? UiShader.Plain : UiShader.Picture, texture?.Id ?? 0, area, flipped, look,
            isOpaque: texture is { IsOpaque: true } && color.A >= 1f);
    }

    /// <summary>One line, from a point on its baseline.</summary>
    public void Letters(ReadOnlySpan<char> text, Vector2 pen, in TextStyle style, Color color, bool blurred = false)
    {
        // Blurred letters are drawn small and stretched by the atlas's linear filter: size 40 asks
        // for an em of 10 pixels at any scale, while sharp text at scale 1.5 asks for 120.
        var height = GlyphAtlas.HeightFor(style.Font, style.Size * (blurred ? 1f / k_BlurPixel : m_Scale * k_Oversampling));
        var look = new UiVertex { Color = Pack(color) };
        pen.Y = Snapped(pen).Y;
        foreach (var letter in text)
        {
            if (style.Shown(letter) is not ' ' and var shown && !char.IsLowSurrogate(letter))
            {
                // If the atlas is full, Get stores an empty glyph, so the letter stays blank until
                // the atlas is cleared and the text is drawn again.
                var (area, source) = atlas.Get(style.Font, height, shown);
                var place = new Rect(pen + area.Min * style.Size, pen + area.Max * style.Size);
                Quad(UiShader.Letters, atlas.Texture, place, source, look);
            }
            pen.X += style.Advance(letter);
        }
    }

    public void Box(Rect area, in BoxLook look, Color tint)
    {
        area = new Rect(Snapped(area.Min), Snapped(area.Max));
        if (area.IsEmpty || tint.A <= 0f)
            return;
        var (half, shadow) = (area.Size / 2f, look.Shadow);
        var radius = MathF.Min(look.Radius, MathF.Min(half.X, half.Y));
        var vertex = new UiVertex(default, default, Pack(look.Top * tint), Pack(look.HalfWay * tint), Pack(look.Bottom * tint),
            Pack(look.Border * tint), Pack(shadow.Color * tint),
            new Vector4(half * m_Scale, radius * m_Scale, MathF.Max(1f, MathF.Round(look.BorderWidth * m_Scale))),
            new Vector3(shadow.Down * m_Scale, MathF.Max(0.5f, shadow.Blur * m_Scale), shadow.Spread * m_Scale));

        var outer = area.Grown(1f / m_Scale);
        if (shadow.Color.A > 0f)
        {
            var shade = area.Grown(shadow.Blur + shadow.Spread).Moved(new Vector2(0f, -shadow.Down));
            outer = new Rect(Vector2.Min(outer.Min, shade.Min), Vector2.Max(outer.Max, shade.Max));
        }

        // The inside of a large box needs no costly shader.
        var inner = area.Grown(-(0.3f * radius + look.BorderWidth + 2f / m_Scale));
        // Insetting by 0.3 of the radius keeps the corners of the inside within the rounding: a
        // radius of 20 gives 6, which leaves the corner 14 from the arc's centre on both axes, or
        // 19.8 away. A middle colour prevents the split because Gradient takes only two.
        if (look.Middle != null || inner.IsEmpty || inner.Width * inner.Height < 20_000f)
        {
            BoxPiece(outer, area, vertex);
            return;
        }
        // The four pieces surround the inside without overlapping, since translucent pixels drawn
        // twice would show as seams.
        BoxPiece(outer with { Min = outer.Min with { Y = inner.Max.Y } }, area, vertex);
        BoxPiece(outer with { Max = outer.Max with { Y = inner.Min.Y } }, area, vertex);
        BoxPiece(new Rect(inner.Min with { X = outer.Min.X }, inner.Max with { X = inner.Min.X }), area, vertex);
        BoxPiece(new Rect(inner.Min with { X = inner.Max.X }, inner.Max with { X = outer.Max.X }), area, vertex);
        // The inset as a share of the height, equal at both ends. With a height of 200 and an
        // inset of 10 it is 0.05, so the inside starts 5% into the gradient rather than at its end
        // colours.
        var rim = (inner.Min.Y - area.Min.Y) / area.Height;
        if (look.Top.A > 0f || look.Bottom.A > 0f)
            Gradient(inner, Color.Lerp(look.Top, look.Bottom, rim) * tint, Color.Lerp(look.Bottom, look.Top, rim) * tint);
    }

    /// <summary>
    /// Points are measured from the centre of the whole box, not of the piece, so that all pieces
    /// describe one shape.
    /// </summary>
    private void BoxPiece(Rect piece, Rect box, in UiVertex look) =>
        Quad(UiShader.Box, 0, piece, new Rect((piece.Min - box.Center) * m_Scale, (piece.Max - box.Center) * m_Scale), look);

    private void Gradient(Rect area, Color top, Color bottom) =>
        Quad(UiShader.Plain, 0, area, default, new UiVertex { Color = Pack(top) }, Pack(bottom),
            isOpaque: top.A >= 1f && bottom.A >= 1f);

    private void Quad(UiShader shader, uint texture, Rect area, Rect points, in UiVertex look, uint? lowerColor = null,
        bool isOpaque = false)
    {
        Span<UiVertex> corners = [look, look, look, look];
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < corners.Length; i++)
        {
            corners[i].Position = Project(Corner(area, i));
            corners[i].Point = Corner(points, i);
            (min, max) = (Vector2.Min(min, corners[i].Position.XY), Vector2.Max(max, corners[i].Position.XY));
        }
        corners[0].Color = corners[1].Color = lowerColor ?? look.Color;
        var bounds = new Rect(min, max);
        // UiBatch skips what lies beneath a solid quad's bounds, so a turned quad, which does not
        // fill them, or a faded one must not count as solid.
        if (!bounds.Intersection(m_Clip).IsEmpty)
            batch.Add(shader, texture, m_Clip, corners, bounds, isSolid: isOpaque && m_IsUpright && m_Opacity >= 1f);
    }

    private static Vector2 Corner(Rect rect, int index) =>
        new(index is 1 or 2 ? rect.Max.X : rect.Min.X, index < 2 ? rect.Min.Y : rect.Max.Y);

    // Each widget is seen from straight above its own pivot.
    private Vector3 Project(Vector2 local)
    {
        var offset = Vector3.TransformNormal(local.WithZ(0f), m_ToWindow);
        // At scale 1 a depth of 100 gives 1.11 and draws the offset in to 90%. The lower limit
        // prevents division by zero and mirroring at depths of -900 and beyond.
        var divisor = MathF.Max(0.1f, 1f + offset.Z / (k_EyeDistance * m_Scale));
        return (m_ToWindow.Translation.XY + offset.XY / divisor).WithZ(divisor);
    }

    // Edges and baselines on whole pixels keep fine lines crisp.
    private Vector2 Snapped(Vector2 local) =>
        m_IsUpright ? (Vector2.Round(Project(local).XY) - m_ToWindow.Translation.XY) / m_Scale : local;

    private uint Pack(Color color)
    {
        // Clamping stops a channel above 1 from spilling into the next byte.
        var shares = Vector4.Clamp(color.WithAlpha(color.A * m_Opacity).ToVector(), Vector4.Zero, Vector4.One);
        var bytes = shares * 255f + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
