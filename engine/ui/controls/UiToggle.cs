namespace Vantrel.Engine;

/// <summary>A switch's track and knob in one of its two positions.</summary>
public readonly record struct ToggleLook(BoxLook Track, BoxLook Knob);

/// <summary>An on-off switch whose knob slides from side to side.</summary>
public sealed class UiToggle : UiControl, ILayout
{
    private const float k_SlideTime = 0.14f;

    [Transient] private float? m_Slide;

    /// <summary>Setting it raises no event.</summary>
    public bool IsOn { get; set; }

    /// <summary>The player has switched it.</summary>
    public WiredEvent<bool> Changed { get; } = new();

    public required UiBox Track { get; init; }

    public required UiBox Knob { get; init; }

    public ToggleLook Off { get; init; }

    public ToggleLook On { get; init; }

    public void Arrange()
    {
        // It appears in its position, and slides only after that.
        m_Slide ??= IsOn ? 1f : 0f;
        var share = Ease.InOut(m_Slide.Value);
        Track.Look = BoxLook.Lerp(Off.Track, On.Track, share);
        Knob.Look = BoxLook.Lerp(Off.Knob, On.Knob, share);
        Track.Opacity = Knob.Opacity = IsUsable ? 1f : 0.4f;
        Knob.UiRect.AnchoredPosition = new Vector2((share - 0.5f) * (Track.UiRect.Size.X - Track.UiRect.Size.Y), 0f);
    }

    protected override void OnFrame(float dt)
    {
        if (m_Slide is { } slide)
            m_Slide = Blend(slide, IsOn, k_SlideTime, k_SlideTime);
    }

    protected override void OnDisabled() => m_Slide = null;

    protected override void OnClicked() => Changed.Raise(IsOn = !IsOn);
}
