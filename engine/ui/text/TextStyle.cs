namespace Vantrel.Engine;

/// <summary>How text is set.</summary>
/// <param name="Font">The typeface.</param>
/// <param name="Size">The em, in canvas units.</param>
/// <param name="LetterGap">Extra room between letters, in canvas units.</param>
/// <param name="Capitals">Drawn in capitals; the text itself keeps its spelling.</param>
/// <param name="LineHeight">In shares of the size.</param>
/// <param name="HasShadow">For text that lies straight on a picture.</param>
public readonly record struct TextStyle(
    Font Font, float Size, float LetterGap = 0f, bool Capitals = false, float LineHeight = 1.3f, bool HasShadow = false)
{
    /// <summary>The width of a text on one line.</summary>
    public float Measure(ReadOnlySpan<char> text)
    {
        var width = 0f;
        foreach (var letter in text)
            width += Advance(letter);
        return MathF.Max(0f, width - LetterGap);
    }

    internal char Shown(char letter) => Font.Shown(Capitals ? char.ToUpperInvariant(letter) : letter);

    /// <summary>A letter outside the basic plane takes the room of one substitute, not two.</summary>
    internal float Advance(char letter) => char.IsLowSurrogate(letter) ? 0f : Font.Advance(Shown(letter)) * Size + LetterGap;

    internal TextStyle Resized(float size) => this with { Size = size, LetterGap = LetterGap * size / Size };
}
