namespace Vantrel.Engine;

/// <summary>
/// Lines of text in the world, centred on its object. They are seen by whoever looks along the object's forward axis.
/// </summary>
public sealed class WorldText : EffectView
{
    private const int k_LetterPixels = 72; // from the top of the highest letter to the bottom of the lowest
    private const float k_LeastLetter = 1.4f; // in the finest details that can be made out

    public string Text = "";

    /// <summary>Its size is in metres.</summary>
    public TextStyle Style;

    public Color Color = Color.White;

    /// <summary>In metres. A text that needs more is drawn smaller.</summary>
    public Vector2 Room = new(float.PositiveInfinity);

    private (string Text, TextStyle Style, Vector2 Size) m_Painted;

    /// <summary>In metres, what the text needs at its full size.</summary>
    public Vector2 Size
    {
        get
        {
            var lines = Text.Split('\n');
            return new(lines.Max(line => Style.Measure(line)), lines.Length * Style.Size * Style.LineHeight);
        }
    }

    internal override bool IsEmpty => Text.Length == 0;

    // Every text is a picture and a call of its own. One that has changed has no known size until it is painted.
    internal override bool IsIn(Sight sight)
    {
        var at = Transform.Position;
        if (Vector3.Dot(at - sight.Eye, Transform.Forward) <= 0f
            || Style.Size * Transform.Scale.Y < k_LeastLetter * sight.FinestDetail(at))
            return false;
        return (m_Painted.Text, m_Painted.Style) != (Text, Style)
            || sight.Sees(Bounds.Around(Vector3.Zero, new(m_Painted.Size, 0f)).Transformed(Transform.LocalToWorld));
    }

    internal override void Build(QuadBatch quads)
    {
        if ((m_Painted.Text, m_Painted.Style) != (Text, Style))
            (m_Painted, Texture) = ((Text, Style, Size), Paint());
        var shrink = MathF.Min(1f, MathF.Min(Room.X / m_Painted.Size.X, Room.Y / m_Painted.Size.Y));
        var half = Texture!.Size / k_LetterPixels * Style.Font.Height * Style.Size * shrink * Transform.Scale.XY / 2f;
        quads.Add(Transform.Position, Transform.Right * half.X, Transform.Up * half.Y, Color);
    }

    private static void Stamp(LetterPicture letter, Vector2 pen, Bitmap onto)
    {
        var (left, top) = ((int)(pen.X + letter.TopLeft.X), (int)(pen.Y - letter.TopLeft.Y));
        for (var i = 0; i < letter.Pixels.Length; i++)
        {
            var (x, y) = (left + i % letter.Width, top + i / letter.Width);
            if (letter.Pixels[i] == 0 || x < 0 || x >= onto.Width || y < 0 || y >= onto.Height)
                continue;
            var pixel = onto.Bytes.AsSpan(4 * (y * onto.Width + x), 4);
            pixel[..3].Fill(255);
            pixel[3] = Math.Max(pixel[3], letter.Pixels[i]);
        }
    }

    private Texture Paint()
    {
        var style = Style.Resized(k_LetterPixels / Style.Font.Height);
        var lines = Text.Split('\n');
        var pitch = style.Size * style.LineHeight;
        var width = (int)lines.Max(line => style.Measure(line)) + k_LetterPixels / 2;
        var height = (int)((lines.Length - 1) * pitch) + k_LetterPixels;
        var picture = new Bitmap(width, height, new byte[4 * width * height]);
        foreach (var (row, line) in lines.Index())
        {
            var pen = new Vector2(width - style.Measure(line), k_LetterPixels + style.Font.CapHeight * style.Size) / 2f;
            pen.Y += row * pitch;
            foreach (var letter in line)
            {
                Stamp(LetterPicture.Of(style.Font, k_LetterPixels, style.Shown(letter)), pen, picture);
                pen.X += style.Advance(letter);
            }
        }
        return Texture.FromBitmap(picture);
    }
}
