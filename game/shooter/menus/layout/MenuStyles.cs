/*
 * Holds the look shared by the menu rows: a box, its tints and five styles that differ in height
 * and lettering. Style fills each of the five from Box and Tints and loads the same icons and
 * sounds for them, which happens no later than the first use of a style.
 */
namespace Vantrel.Shooter;

/// <summary>One white box in five tints, and the letters of each kind of row. Gold always means selected.</summary>
public static class MenuStyles
{
    /// <summary>
    /// Box and Tints must stay above the styles: static fields are set in the order they are
    /// written, and Style reads both.
    /// </summary>
    public static readonly BoxLook Box = new(14f, Color.White.WithAlpha(0.36f), Color.White.WithAlpha(0.2f), Color.White, 3f);

    public static readonly UiStyle.ColourInfo Tints =
        new(Palette.Muted.WithAlpha(0.15f), Palette.Gold, Palette.Cool, Palette.Ivory, Palette.Muted.WithAlpha(0.06f));

    public static readonly UiStyle Row = Style(64f, 24, Palette.Ivory, 20, Palette.Muted);
    public static readonly UiStyle Heading = Style(64f, 26, Palette.PaleGold, 20, Palette.Muted);
    public static readonly UiStyle Side = Style(76f, 28, Palette.Ivory, 20, Palette.Muted);
    /// <summary>
    /// Level and Save pass no height, because their rows give Tinted a fixed one.
    /// </summary>
    public static readonly UiStyle Level = Style(0f, 36, Palette.PaleGold, 22, Palette.Ivory);
    public static readonly UiStyle Save = Style(0f, 28, Palette.Ivory, 22, Palette.Muted);

    private static UiStyle Style(float height, int labelSize, Color label, int descriptionSize, Color description) => new()
    {
        m_HeightSmall = height,
        m_HeightLarge = height + 28f,
        m_Background = Box,
        m_Colours = Tints,
        m_TextInfo = new(null, label, labelSize, description, descriptionSize, Palette.Ivory, 28),
        m_Icons = new(Icon("white/plus"), Icon("white/minus"), Icon("white/arrow-left"), Icon("white/arrow-right"),
            Icon("white/plus"), Icon("white/minus"), Icon("gold/lock"), Icon("gold/info")),
        m_SoundEffects = new(MissionSounds.Clip("menu-move"), MissionSounds.Clip("menu-confirm"),
            MissionSounds.Clip("menu-back")),
    };

    private static Texture Icon(string name) => Texture.Load($"pictures/icons/{name}");
}
