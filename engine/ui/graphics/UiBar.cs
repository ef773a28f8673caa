namespace Vantrel.Engine;

/// <summary>A progress bar that glides to each new amount.</summary>
public sealed class UiBar : UiGraphic
{
    private float m_From;
    private float m_ChangedAt = float.NegativeInfinity;
    private int m_ShownInFrame;

    public BoxLook Ground { get; set; }

    public BoxLook Fill { get; set; }

    /// <summary>Takes the place of <see cref="Fill"/> at 1.</summary>
    public BoxLook? FullFill { get; set; }

    /// <summary>Real seconds; 0 for a meter that must follow at once.</summary>
    public float GlideTime { get; set; } = 0.3f;

    /// <summary>From 0 to 1. What is set while the bar is hidden or just appearing is shown at once.</summary>
    public float Amount
    {
        get;
        set
        {
            value = float.IsNaN(value) ? 0f : Maths.Clamp01(value);
            if (value == field)
                return;
            m_From = IsRunning && Clock.FrameCount > m_ShownInFrame + 1 ? ShownAmount : value;
            m_ChangedAt = Clock.UnscaledTime;
            field = value;
        }
    }

    private float ShownAmount => GlideTime > 0f
        ? float.Lerp(m_From, Amount, Ease.Out(Maths.Clamp01((Clock.UnscaledTime - m_ChangedAt) / GlideTime)))
        : Amount;

    protected override void OnEnabled() => m_ShownInFrame = Clock.FrameCount;

    internal override void Paint(UiPainter painter)
    {
        painter.Box(UiRect.Area, Ground, Color);
        var (room, shown) = (UiRect.Area.Grown(Ground.Border.A > 0f ? -Ground.BorderWidth : 0f), ShownAmount);
        painter.Box(room with { Max = room.At(new Vector2(shown, 1f)) }, shown >= 1f ? FullFill ?? Fill : Fill, Color);
    }
}
