namespace Vantrel.Kit;

/// <summary>The game's text styles, each at a size in canvas units.</summary>
public static class Lettering
{
    private static readonly Font s_Medium = new("fonts/OpenSans-Medium");
    private static readonly Font s_Bold = new("fonts/OpenSans-Bold");
    private static readonly Font s_NarrowMedium = new("fonts/OpenSans_Condensed-Medium");
    private static readonly Font s_NarrowBold = new("fonts/OpenSans_Condensed-Bold");
    private static readonly Font s_NarrowExtraBold = new("fonts/OpenSans_Condensed-ExtraBold");

    /// <summary>Sentences and labels; never below 18.</summary>
    public static TextStyle Plain(float size = 22f) => new(s_Medium, size);

    /// <summary>Names, tasks and questions.</summary>
    public static TextStyle Strong(float size = 24f) => new(s_Bold, size);

    /// <summary>Every amount, level and time.</summary>
    public static TextStyle Number(float size = 30f) => new(s_NarrowBold, size, LetterGap: 0.5f, LineHeight: 1.1f);

    /// <summary>Chips, medals and prizes.</summary>
    public static TextStyle Heavy(float size = 30f) => new(s_NarrowExtraBold, size, LineHeight: 1.1f);

    /// <summary>Buttons, tabs and short states.</summary>
    public static TextStyle Caps(float size = 28f) => new(s_NarrowBold, size, LetterGap: 1.5f, Capitals: true, LineHeight: 1.1f);

    /// <summary>Panels and room names, in pale gold.</summary>
    public static TextStyle Title(float size = 44f) =>
        new(s_NarrowMedium, size, LetterGap: 0.16f * size, Capitals: true, LineHeight: 1.1f);
}
