namespace Vantrel.Shooter;

/// <summary>A plain button that is tinted and sounds like the menu's widgets, and that keys and gamepads can work.</summary>
public class UiStyledButton : UiButton, ISelectable
{
    internal UiStyle? m_Style;
    internal UiGraphic? m_TargetGraphic;
    internal UiStyle.ColourInfo m_Colours = UiStyle.ColourInfo.defaultValue;
    internal Color m_SelectedColour = Color.White; // the style has no say in it
    internal readonly WiredEvent m_OnCancel = new();

    private MenuAudioPlayer? m_MenuAudioPlayer;

    public UiStyle? style
    {
        get => m_Style;
        set
        {
            m_Style = value;
            SetUiStyle();
        }
    }

    // A mouse that rests on it does not light it, or two buttons would look selected.
    private Color Tint =>
        !IsUsable ? m_Colours.disabled
        : !IsSelected ? m_Colours.normal
        : IsPressed ? m_Colours.pressed
        : IsHovered ? m_Colours.highlighted
        : m_SelectedColour;

    public void SetUiStyle() => m_Colours = m_Style?.colours ?? m_Colours;

    public void PlayAudio(MenuAudio audio) => m_MenuAudioPlayer?.PlayClip(m_Style?.soundEffects.Of(audio));

    public override void Arrange()
    {
        base.Arrange();
        m_TargetGraphic?.Color = Tint;
    }

    public override void OnClick(UiPointer pointer) => OnSubmit();

    public void OnSubmit()
    {
        if (IsUsable)
            OnClicked();
        PlayAudio(MenuAudio.ClickValid);
    }

    public void OnCancel() => m_OnCancel.Raise();

    public void OnMove(MoveDirection direction)
    {
        if (SelectNeighbour(direction))
            PlayAudio(MenuAudio.Move);
    }

    protected override void OnCreated()
    {
        SetUiStyle();
        m_MenuAudioPlayer = GetInParents<MenuAudioPlayer>();
    }
}
