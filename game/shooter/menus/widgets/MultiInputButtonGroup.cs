/*
 * Lets one row act as several buttons, each an area with an event of its own. In focus mode left
 * and right move currentIndex, which lights its button, and a submit raises that button's event. A
 * click needs no focus and goes to the button under the pointer. The images are collected once, in
 * OnCreated, and share their indices with m_Buttons.
 */
namespace Vantrel.Shooter;

/// <summary>Buttons side by side in one row. In focus mode left and right choose one, and a submit presses it.</summary>
public class MultiInputButtonGroup : MultiInputFocusableWidget
{
    internal ButtonInfo[] m_Buttons = [];
    internal bool m_DefocusOnPress;

    private UiGraphic[] m_ButtonImages = [];
    private int m_CurrIndex;

    public ButtonInfo[] buttons => m_Buttons;

    public int currentIndex
    {
        get => m_CurrIndex;
        set
        {
            // Needs at least one button, as Clamp throws when the upper bound is -1.
            m_CurrIndex = Math.Clamp(value, 0, m_Buttons.Length - 1);
            TintButtons(Colours.normal);
            m_ButtonImages[m_CurrIndex].Color = Colours.focussed;
        }
    }

    private UiStyle.ColourInfo Colours => style!.colours;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ButtonImages = Array.ConvertAll(m_Buttons, button => button.rect.Require<UiGraphic>());
    }

    /// <summary>
    /// Adding the length less one steps back without going negative: of three buttons, 0 leads to
    /// (0 + 2) % 3 = 2.
    /// </summary>
    protected override void FocusLeft() => currentIndex = (currentIndex + m_Buttons.Length - 1) % m_Buttons.Length;

    protected override void FocusRight() => currentIndex = (currentIndex + 1) % m_Buttons.Length;

    protected override void OnTakeFocus()
    {
        base.OnTakeFocus();
        currentIndex = 0;
    }

    protected override void OnLoseFocus()
    {
        base.OnLoseFocus();
        TintButtons(widgetState == WidgetState.Highlighted ? Colours.highlighted : Colours.normal);
    }

    protected override void OnSubmitFocussed()
    {
        m_Buttons[currentIndex].onClick.Raise();
        if (m_DefocusOnPress)
            RemoveFocus();
        // Comes last, because the tinting on a loss of focus ends any pulse.
        PulseColour(m_ButtonImages[currentIndex], Colours.pressed, m_DefocusOnPress ? Colours.highlighted : Colours.focussed);
    }

    protected override void OnPointerClick(UiPointer pointer)
    {
        // A click between the buttons does nothing and makes no sound.
        if (Array.Find(m_Buttons, button => button.rect.Contains(pointer.PressPosition)) is not { } clicked)
            return;
        clicked.onClick.Raise();
        PlayAudio(MenuAudio.ClickValid);
    }

    // A pulse that ended later would leave its button lit.
    private void TintButtons(Color colour)
    {
        EndPulse();
        foreach (var image in m_ButtonImages)
            image.Color = colour;
    }

    public sealed class ButtonInfo(UiRect area)
    {
        public UiRect rect { get; } = area;

        public WiredEvent onClick { get; } = new();
    }
}
