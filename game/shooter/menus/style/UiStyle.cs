/*
 * Holds the looks and sounds of a menu as one asset, grouped in small records that widgets read
 * through the properties. The records are value types, so a widget that stores one, as
 * UiStyledButton does with the colours, keeps its copy until it fetches the style again.
 */
namespace Vantrel.Shooter;

/// <summary>The heights, colours, letters and sounds that the widgets of a menu share.</summary>
public sealed class UiStyle : Asset
{
    internal float m_HeightSmall;
    internal float m_HeightLarge; // with a description
    internal BoxLook m_Background; // white, to be tinted
    internal float m_InputPulseDuration = 0.15f; // real seconds
    internal ColourInfo m_Colours = ColourInfo.defaultValue;
    /// <summary>
    /// Without this the struct would start with font sizes of zero.
    /// </summary>
    internal TextInfo m_TextInfo = TextInfo.defaultValue;
    internal Icons m_Icons;
    internal SoundEffects m_SoundEffects;

    public float heightSmall => m_HeightSmall;
    public float heightLarge => m_HeightLarge;
    public BoxLook background => m_Background;
    public float inputPulseDuration => m_InputPulseDuration;
    public ColourInfo colours => m_Colours;
    public TextInfo textInfo => m_TextInfo;
    public Icons icons => m_Icons;
    public SoundEffects soundEffects => m_SoundEffects;

    public readonly record struct ColourInfo(Color normal, Color highlighted, Color focussed, Color pressed, Color disabled)
    {
        /// <summary>
        /// The fourth number is the opacity, and colours without one are opaque. Normal and
        /// disabled are the same white at 0.85 and 0.25, and pressed is the focussed tint at 0.85.
        /// </summary>
        public static ColourInfo defaultValue =>
            new(new(1f, 1f, 1f, 0.85f), Color.White, new(0.75f, 1f, 1f), new(0.75f, 1f, 1f, 0.85f), new(1f, 1f, 1f, 0.25f));
    }

    /// <summary>Without a font each text keeps its own.</summary>
    public readonly record struct TextInfo(Font? font, Color headerColour, int headerFontSize,
        Color descriptionColour, int descriptionFontSize, Color controlColour, int controlFontSize)
    {
        public static TextInfo defaultValue => new(null, Color.White, 24, Color.White, 16, Color.White, 24);
    }

    /// <summary>
    /// Each icon may be missing, so whoever reads one has to accept null.
    /// </summary>
    public readonly record struct Icons(Texture? plus, Texture? minus, Texture? left, Texture? right,
        Texture? expand, Texture? collapse, Texture? locked, Texture? alert);

    public readonly record struct SoundEffects(SoundClip? move, SoundClip? press, SoundClip? error)
    {
        /// <summary>
        /// Null stands for a sound that is not set or a value that is not listed.
        /// MenuAudioPlayer.PlayClip ignores null, so the menu then stays silent.
        /// </summary>
        public SoundClip? Of(MenuAudio audio) => audio switch
        {
            MenuAudio.Move => move,
            MenuAudio.ClickValid => press,
            MenuAudio.ClickInvalid => error,
            _ => null,
        };
    }
}
