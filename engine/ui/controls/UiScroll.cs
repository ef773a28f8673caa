namespace Vantrel.Engine;

/// <summary>A window onto a list that is higher than it: moved by the wheel, by dragging and by the swing of a drag.</summary>
public sealed class UiScroll : Component, IDragTarget, IWheelTarget, ILayout
{
    private const float k_SwingDecay = 4f; // per second
    private const float k_SwingEnd = 30f; // canvas units a second; slower, it would look as if it stood still
    private const float k_WheelDecay = 20f;

    private float m_Offset;
    private float m_WheelWayLeft;
    private float m_Speed;
    private float? m_DraggedThisFrame;

    /// <summary>A child whose pivot and anchors are at the top.</summary>
    public required UiRect Content { get; init; }

    /// <summary>Canvas units for each notch of the wheel; best the height of a row.</summary>
    public float WheelStep { get; init; } = 100f;

    /// <summary>How much of the content lies above the window, in canvas units. Setting it stops all movement.</summary>
    public float Offset
    {
        get => m_Offset;
        set => (m_Offset, m_Speed, m_WheelWayLeft) = (value, 0f, 0f);
    }

    public float MaxOffset => MathF.Max(0f, Content.Size.Y - UiRect.Size.Y);

    /// <summary>Whether it still moves by the swing of a drag that is over. The next press only stops it.</summary>
    internal bool IsGliding => m_Speed != 0f && m_DraggedThisFrame == null;

    float IDragTarget.DragThreshold => 12f;

    /// <summary>Scrolls as little as brings something in the content into view.</summary>
    public void Reveal(UiRect item)
    {
        Ui.LayOut(Object);
        var (wanted, window) = (item.WorldArea, UiRect.WorldArea);
        var way = MathF.Max(0f, window.Min.Y - wanted.Min.Y) - MathF.Max(0f, wanted.Max.Y - window.Max.Y);
        if (way != 0f)
            Offset += way / Transform.Scale.Y;
        Arrange();
    }

    public void Arrange()
    {
        if (m_Offset < 0f || m_Offset > MaxOffset)
            Offset = Maths.Clamp(m_Offset, 0f, MaxOffset);
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = m_Offset };
    }

    void IPointerTarget.OnPointerDown(UiPointer pointer) => Offset = m_Offset;

    void IWheelTarget.OnWheel(float notches) => (m_Speed, m_WheelWayLeft) = (0f, m_WheelWayLeft - notches * WheelStep);

    void IDragTarget.OnDrag(UiPointer pointer)
    {
        var way = pointer.Movement.Y / Transform.Scale.Y;
        m_Offset += way;
        m_DraggedThisFrame = (m_DraggedThisFrame ?? 0f) + way;
    }

    void IDragTarget.OnDragEnded(UiPointer pointer) => m_DraggedThisFrame = null;

    protected override void OnFrame(float dt)
    {
        dt = MathF.Max(Clock.UnscaledFrameTime, 0.001f);
        if (m_DraggedThisFrame is { } dragged)
        {
            m_Speed = Maths.LerpClamped(m_Speed, dragged / dt, 20f * dt);
            m_DraggedThisFrame = 0f;
            return;
        }

        var wheeled = MathF.Abs(m_WheelWayLeft) < 0.5f ? m_WheelWayLeft : m_WheelWayLeft * (1f - MathF.Exp(-k_WheelDecay * dt));
        m_WheelWayLeft -= wheeled;
        m_Offset += wheeled + m_Speed * dt;
        m_Speed = MathF.Abs(m_Speed) < k_SwingEnd ? 0f : m_Speed * MathF.Exp(-k_SwingDecay * dt);
    }

    protected override void OnDisabled()
    {
        m_DraggedThisFrame = null;
        Offset = m_Offset;
    }
}
