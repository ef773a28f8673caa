/*
 * Keeps a whole number in step with a bar and a readout, and turns clicks, drags and left or right
 * steps into changes of it. SetValue and SetNormalisedValue both end in Show, which draws the
 * fill, writes the text and, if asked, raises the event. A press passes through OnPressed, perhaps
 * OnDrag and OnDragEnded, then OnPointerClick; m_PressWasDrag tells the click what the drag made
 * of it.
 */
using System.Globalization;

namespace Vantrel.Shooter;

/// <summary>A whole number within limits: a bar between a minus and a plus, and a readout that can be typed into.</summary>
public sealed partial class MultiInputSlider : MultiInputFocusableWidget, IDragTarget
{
    internal UiRect m_IncrementButton = null!;
    internal UiRect m_DecrementButton = null!;
    internal UiRect m_SliderRect = null!; // takes the clicks and drags for the bar
    internal UiRect m_SliderBarRect = null!;
    internal UiRect m_SliderFillRect = null!; // pivoted at the left
    internal UiRect m_ReadoutRect = null!;
    internal int m_MinValue;
    internal int m_MaxValue = 100;
    internal int m_Value = 50;

    private readonly WiredEvent<int> m_OnValueChanged = new();
    private bool m_DraggingSlider;
    private bool m_DraggingReadout;
    private bool m_PressWasDrag;

    public WiredEvent<int> onValueChanged => m_OnValueChanged;

    public int value
    {
        get => m_Value;
        set => SetValue(value, raise: true);
    }

    public float normalisedValue
    {
        get => m_MaxValue > m_MinValue ? (float)(m_Value - m_MinValue) / (m_MaxValue - m_MinValue) : 0f;
        set => SetNormalisedValue(value, raise: true);
    }

    float IDragTarget.DragThreshold => 4f;

    public void SetValue(int to, bool raise)
    {
        // Not Math.Clamp, which throws when the minimum exceeds the maximum; here the minimum
        // wins, so limits of 10 and 5 give 10.
        m_Value = Math.Max(m_MinValue, Math.Min(to, m_MaxValue));
        Show(normalisedValue, raise);
    }

    /// <summary>The bar shows the share exactly; the value is cut, not rounded, so only 1 gives the maximum.</summary>
    public void SetNormalisedValue(float share, bool raise)
    {
        share = m_MaxValue > m_MinValue ? Maths.Clamp01(share) : 0f;
        // In 0 to 100 a share of 0.759 gives 75 while the fill stays at 0.759. The cast cuts
        // towards zero, so in -10 to 10 a share of 0.48 makes -0.4 and becomes 0.
        m_Value = (int)(m_MinValue + share * (m_MaxValue - m_MinValue));
        Show(share, raise);
    }

    /// <summary>Listeners hear the value also when the new limits leave it alone.</summary>
    public void SetLimits(int minimum, int maximum, bool raise = true)
    {
        (m_MinValue, m_MaxValue) = (minimum, maximum);
        SetValue(m_Value, raise);
    }

    public void Increment() => Step(1, possible: m_Value < m_MaxValue);

    public void Decrement() => Step(-1, possible: m_Value > m_MinValue);

    public override void OnDeselect()
    {
        DeactivateInputField();
        base.OnDeselect();
    }

    void IDragTarget.OnDrag(UiPointer pointer)
    {
        if (Interactable && !m_PressWasDrag)
            BeginDrag(pointer);
        // Listeners are spared the values along the way; OnDragEnded raises the last one.
        if (m_DraggingSlider)
            SetNormalisedValue(ShareAt(pointer.Position), raise: false);
        else if (m_DraggingReadout)
            m_Readout.MoveCaretTo(pointer, select: true);
    }

    void IDragTarget.OnDragEnded(UiPointer pointer)
    {
        if (m_DraggingSlider)
            SetNormalisedValue(ShareAt(pointer.Position), raise: true);
        m_DraggingSlider = m_DraggingReadout = false;
    }

    protected override void OnPressed(UiPointer pointer)
    {
        m_PressWasDrag = false;
        if (readoutFocused && m_ReadoutRect.Contains(pointer.Position))
            PlaceCaret(pointer);
    }

    // A click follows every drag, and would throw the value back to where that began.
    protected override void OnPointerClick(UiPointer pointer)
    {
        var at = pointer.PressPosition;
        if (!Interactable || m_PressWasDrag)
            return;
        if (m_ReadoutRect.Contains(at))
        {
            ActivateInputField();
            return;
        }

        // Typed text becomes the value first, so with 70 typed over 50 a click on the plus gives
        // 71.
        DeactivateInputField();
        if (m_IncrementButton.Contains(at))
            Increment();
        else if (m_DecrementButton.Contains(at))
            Decrement();
        else if (m_SliderRect.Contains(at))
            SetNormalisedValue(ShareAt(at), raise: true);
    }

    protected override void FocusLeft() => Decrement();

    protected override void FocusRight() => Increment();

    protected override void OnCreated()
    {
        base.OnCreated();
        PrepareReadout();
        SetValue(m_Value, raise: false);
    }

    protected override void OnDisabled()
    {
        // Ends an open edit, so that its Escape handler does not stay on the stack after the
        // widget is disabled.
        DeactivateInputField();
        base.OnDisabled();
    }

    // A hand that slips on the minus or the plus still clicks.
    private void BeginDrag(UiPointer pointer)
    {
        m_DraggingSlider = m_SliderRect.Contains(pointer.PressPosition);
        // While no edit is open, a drag that starts on the readout is not counted, so its click
        // still opens one.
        m_DraggingReadout = readoutFocused && m_ReadoutRect.Contains(pointer.PressPosition);
        m_PressWasDrag = m_DraggingSlider || m_DraggingReadout;
        if (m_DraggingSlider)
            DeactivateInputField();
    }

    private void Step(int by, bool possible)
    {
        // The test also keeps the sum from overflowing at the ends of int. At a limit no event is
        // raised, yet the sound is asked for.
        if (possible)
            value += by;
        PlayAudio(MenuAudio.Move);
    }

    /// <summary>
    /// With a bar 200 wide whose left edge is at -100, a local X of -50 gives 50 / 200 = 0.25.
    /// Points past the ends fall outside 0 to 1, and SetNormalisedValue clamps them.
    /// </summary>
    private float ShareAt(Vector2 point) =>
        (m_SliderBarRect.ToLocal(point).X - m_SliderBarRect.Area.Min.X) / m_SliderBarRect.Size.X;

    private void Show(float share, bool raise)
    {
        m_SliderFillRect.Size = m_SliderFillRect.Size with { X = share * m_SliderBarRect.Size.X };
        readoutText = m_Value.ToString(CultureInfo.InvariantCulture);
        // Raised last, so a listener finds the value, the fill and the text already up to date.
        if (raise)
            m_OnValueChanged.Raise(m_Value);
    }
}
