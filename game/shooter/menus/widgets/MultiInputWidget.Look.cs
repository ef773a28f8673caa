/*
 * Gives a menu widget its looks from a style: fonts, sizes, background tints and height.
 * SetUiStyle applies the style with the normal tint, and the widgetState setter tints the
 * backgrounds for a state, so OnEnabled sets the state after the style. A pulse tints one image
 * for a while; EndPulse, reached by timeout, by the next pulse or by disabling, gives it its final
 * colour. Without a style, tinting, lettering and sizing do nothing.
 */
namespace Vantrel.Shooter;

public abstract partial class MultiInputWidget
{
    private const float k_DisabledOpacity = 0.38f;

    internal UiStyle? m_Style;
    internal UiBox?[] m_Backgrounds = [];
    internal UiGroup? m_Face; // all that lies on the backgrounds; faint while the widget is not interactable
    internal UiText? m_LabelText;
    internal UiText? m_DescriptionText;
    internal UiText?[] m_ControlsText = [];
    internal string m_Label = "Label";
    internal string m_Description = "";

    private WidgetState m_WidgetState;
    private Routine? m_PulseColourCoroutine;
    private UiGraphic? m_PulseImage;
    private Color m_PulseCompleteColour;

    public UiStyle? style
    {
        get => m_Style;
        set
        {
            m_Style = value;
            SetUiStyle();
        }
    }

    public WidgetState widgetState
    {
        get => m_WidgetState;
        protected internal set
        {
            // With no style the new state is not stored either, so widgetState keeps its former
            // value.
            if (m_Style is not { colours: var colours })
                return;
            m_WidgetState = value;
            // Goes by Interactable, not by the state: a disabled widget that is selected has the
            // highlighted tint but is still faint.
            m_Face?.Opacity = Interactable ? 1f : k_DisabledOpacity;
            foreach (var background in m_Backgrounds)
            {
                background?.Color = value switch
                {
                    WidgetState.Normal => colours.normal,
                    WidgetState.Highlighted => colours.highlighted,
                    WidgetState.Focussed => colours.focussed,
                    WidgetState.Disabled => colours.disabled,
                    _ => background.Color, // the pressed tint is for pulses and styled buttons
                };
            }
        }
    }

    public string label
    {
        get => m_Label;
        set
        {
            m_Label = value;
            m_LabelText?.Text = value;
        }
    }

    public string description
    {
        get => m_Description;
        set
        {
            m_Description = value;
            m_DescriptionText?.Text = value;
            // Must come before CheckHeight, which chooses the height by whether this object is
            // active.
            m_DescriptionText?.Object.Active = value != "";
            CheckHeight();
        }
    }

    /// <summary>Its height is its own, not the style's.</summary>
    protected virtual bool customHeight => false;

    /// <summary>Tints the image for a moment of real time. A pulse that is under way ends at once.</summary>
    protected void PulseColour(UiGraphic? image, Color pulseColour, Color completeColour)
    {
        // The former image gets its final colour before the fields are overwritten, or it would
        // keep its pulse tint.
        EndPulse();
        if (image == null || m_Style == null)
            return;
        (m_PulseImage, m_PulseCompleteColour, image.Color) = (image, completeColour, pulseColour);
        m_PulseColourCoroutine = StartRoutine(Pulse(m_Style.inputPulseDuration));
    }

    protected void EndPulse()
    {
        m_PulseColourCoroutine?.Stop();
        m_PulseImage?.Color = m_PulseCompleteColour;
        // Forgotten, so that a later EndPulse, as on disabling, does not paint over a newer tint.
        m_PulseImage = null;
    }

    private IEnumerator<Wait> Pulse(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        EndPulse();
    }

    private void SetUiStyle()
    {
        if (m_Style is not { textInfo: var texts })
            return;
        foreach (var background in m_Backgrounds.OfType<UiBox>())
            (background.Look, background.Color) = (m_Style.background, m_Style.colours.normal);
        Letter(m_LabelText, texts.headerFontSize, texts.headerColour);
        Letter(m_DescriptionText, texts.descriptionFontSize, texts.descriptionColour);
        foreach (var text in m_ControlsText)
            Letter(text, texts.controlFontSize, texts.controlColour);
        CheckHeight();

        void Letter(UiText? text, int size, Color colour)
        {
            // A style without a font leaves the text its own; the rest of the text's style is
            // kept.
            text?.Style = text.Style with { Font = texts.font ?? text.Style.Font, Size = size };
            text?.Color = colour;
        }
    }

    private void CheckHeight()
    {
        if (customHeight || m_Style == null)
            return;
        // A missing description text counts as no description, so the row gets heightSmall.
        var isDescribed = m_DescriptionText is { Object.Active: true };
        UiRect.Size = UiRect.Size with { Y = isDescribed ? m_Style.heightLarge : m_Style.heightSmall };
    }
}
