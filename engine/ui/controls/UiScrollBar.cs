namespace Vantrel.Engine;

/// <summary>Shows which part of a list is in view, and moves it. It is not seen while all of the list fits.</summary>
public sealed class UiScrollBar : Component, IDragTarget, ILayout
{
    private const float k_MinThumbLength = 44f;

    private float m_Grip; // from the thumb's top down to the pointer

    public required UiScroll List { get; init; }

    public required UiBox Ground { get; init; }

    /// <summary>A child whose pivot and anchors are at the top.</summary>
    public required UiBox Thumb { get; init; }

    private float ThumbLength => Thumb.UiRect.Size.Y;

    private float FreeLength => UiRect.Size.Y - ThumbLength;

    public void Arrange()
    {
        Ground.Enabled = Thumb.Enabled = List.MaxOffset > 0f;
        if (!Thumb.Enabled)
            return;
        var length = MathF.Max(k_MinThumbLength, UiRect.Size.Y * List.UiRect.Size.Y / List.Content.Size.Y);
        Thumb.UiRect.Size = Thumb.UiRect.Size with { Y = length };
        Thumb.UiRect.AnchoredPosition = new Vector2(0f, -FreeLength * List.Offset / List.MaxOffset);
    }

    public void OnDrag(UiPointer pointer) =>
        List.Offset = List.MaxOffset * Maths.InverseLerp(0f, FreeLength, DepthOf(pointer) - m_Grip);

    void IPointerTarget.OnPointerDown(UiPointer pointer)
    {
        m_Grip = DepthOf(pointer) + Thumb.UiRect.AnchoredPosition.Y;
        if (m_Grip < 0f || m_Grip > ThumbLength)
            m_Grip = ThumbLength / 2f;
        OnDrag(pointer);
    }

    private float DepthOf(UiPointer pointer) => UiRect.Area.Max.Y - UiRect.ToLocal(pointer.Position).Y;
}
