namespace Vantrel.Engine;

/// <summary>A number chosen by dragging a knob along a bar. The object's whole rectangle takes the drag.</summary>
public sealed class UiSlider : UiControl, IDragTarget, ILayout
{
    public float Min { get; set; }

    public float Max { get; set; } = 1f;

    /// <summary>The player's choice is rounded to a multiple of this, unless it is 0.</summary>
    public float Step { get; set; }

    /// <summary>Kept within the limits. Setting it raises no event.</summary>
    public float Value { get => Maths.Clamp(field, Min, Max); set; }

    /// <summary>The player has moved it.</summary>
    public WiredEvent<float> Changed { get; } = new();

    public required UiBar Bar { get; init; }

    /// <summary>A child of the bar, anchored at its left end.</summary>
    public required UiBox Knob { get; init; }

    public void Arrange()
    {
        Bar.Amount = Maths.InverseLerp(Min, Max, Value);
        Bar.Opacity = Knob.Opacity = IsUsable ? 1f : 0.4f;
        Knob.UiRect.AnchoredPosition = new Vector2(Bar.Amount * Bar.UiRect.Size.X, 0f);
    }

    void IDragTarget.OnDrag(UiPointer pointer)
    {
        if (IsUsable)
            OnPressed(pointer);
    }

    protected override void OnPressed(UiPointer pointer)
    {
        var track = Bar.UiRect;
        var share = Maths.InverseLerp(track.Area.Min.X, track.Area.Max.X, track.ToLocal(pointer.Position).X);
        var chosen = float.Lerp(Min, Max, share);
        var before = Value;
        Value = Step > 0f ? MathF.Round(chosen / Step) * Step : chosen;
        if (Value != before)
            Changed.Raise(Value);
    }
}
