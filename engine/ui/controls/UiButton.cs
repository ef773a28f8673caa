namespace Vantrel.Engine;

/// <summary>A button's surface in each state, and the colour of its lettering.</summary>
public readonly record struct ButtonLook(
    BoxLook Normal, BoxLook Hover, BoxLook Pressed, BoxLook Disabled, Color Ink, Color DisabledInk)
{
    public ButtonLook WithRadius(float radius) => new(Normal with { Radius = radius }, Hover with { Radius = radius },
        Pressed with { Radius = radius }, Disabled with { Radius = radius }, Ink, DisabledInk);
}

/// <summary>A button. Its object's rectangle takes the click and stands still; only its face moves.</summary>
public class UiButton : UiControl, ILayout
{
    private const float k_PressDepth = 2f;

    [Transient] private float m_Hover;
    [Transient] private float m_Press;

    public WiredEvent Clicked { get; } = new();

    /// <summary>The child that holds all that is seen. It sinks while the button is held.</summary>
    public UiRect? Face { get; set; }

    /// <summary>Given to the face's box.</summary>
    public ButtonLook? Look { get; set; }

    /// <summary>The texts and icons that take the look's ink.</summary>
    public UiGraphic[] Inked { get; set; } = [];

    /// <summary>How much the face grows under the pointer, for buttons that are a picture.</summary>
    public float HoverScale { get; set; } = 1f;

    /// <summary>The first text on the button.</summary>
    public string Text
    {
        get => RequireInChildren<UiText>().Text;
        set => RequireInChildren<UiText>().Text = value;
    }

    public virtual void Arrange()
    {
        if (Face == null)
            return;
        Face.AnchoredPosition = new Vector2(0f, -k_PressDepth * m_Press);
        var scale = new Vector3(float.Lerp(1f, HoverScale, m_Hover));
        if (HoverScale != 1f && Face.LocalScale != scale)
            Face.LocalScale = scale;
        if (Look is not { } look)
            return;

        var usable = IsUsable;
        Face.Require<UiBox>().Look = usable
            ? BoxLook.Lerp(BoxLook.Lerp(look.Normal, look.Hover, m_Hover), look.Pressed, m_Press)
            : look.Disabled;
        foreach (var graphic in Inked)
            graphic.Color = (usable ? look.Ink : look.DisabledInk).WithAlpha(graphic.Opacity);
    }

    protected override void OnFrame(float dt)
    {
        var isLit = IsHovered && IsUsable;
        m_Hover = Blend(m_Hover, isLit, riseTime: 0.09f, fallTime: 0.14f);
        m_Press = Blend(m_Press, isLit && IsPressed, riseTime: 0.04f, fallTime: 0.12f);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Hover = m_Press = 0f;
    }

    protected override void OnClicked()
    {
        m_Press = 1f; // a tap that begins and ends within one frame is seen too
        Log.Info($"Clicked {Object.Name}");
        Clicked.Raise();
    }
}
