namespace Vantrel.Engine;

/// <summary>
/// One line of text in the world, centred on its object. It reads the right way round along the object's forward axis.
/// </summary>
public sealed class WorldText : EffectView
{
    private const int k_LinePixels = 96;

    public string Text = "";

    /// <summary>Its size is in metres.</summary>
    public TextStyle Style;

    public Color Color = Color.White;

    /// <summary>Whether it turns to the camera whatever its object's rotation.</summary>
    public bool FacesCamera;

    private (string Text, TextStyle Style) m_Painted;

    internal override bool IsEmpty => Text.Length == 0;

    internal override void Build(QuadBatch quads)
    {
        if (m_Painted != (Text, Style))
            (m_Painted, Texture) = ((Text, Style), Paint());
        var rotation = FacesCamera ? quads.EyeRotation : Transform.Rotation;
        var half = Texture!.Size / k_LinePixels * Style.Font.Height * Style.Size * Transform.Scale.XY / 2f;
        quads.Add(Transform.Position, rotation * Vector3.Right * half.X, rotation * Vector3.Up * half.Y, Color);
    }

    private Texture Paint()
    {
        var style = Style.Resized(k_LinePixels / Style.Font.Height);
        var width = (int)style.Measure(Text) + k_LinePixels / 2;
        var bytes = new byte[4 * width * k_LinePixels];
        var pen = new Vector2(k_LinePixels / 4f, (k_LinePixels + style.Font.CapHeight * style.Size) / 2f);
        foreach (var letter in Text)
        {
            var picture = LetterPicture.Of(style.Font, k_LinePixels, style.Shown(letter));
            for (var i = 0; i < picture.Pixels.Length; i++)
            {
                var (x, y) =
                    ((int)(pen.X + picture.TopLeft.X) + i % picture.Width, (int)(pen.Y - picture.TopLeft.Y) + i / picture.Width);
                if (picture.Pixels[i] == 0 || x < 0 || x >= width || y is < 0 or >= k_LinePixels)
                    continue;
                var pixel = bytes.AsSpan(4 * (y * width + x), 4);
                pixel[..3].Fill(255);
                pixel[3] = Math.Max(pixel[3], picture.Pixels[i]);
            }
            pen.X += style.Advance(letter);
        }
        return Texture.FromBitmap(new Bitmap(width, k_LinePixels, bytes));
    }
}
