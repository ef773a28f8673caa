namespace Vantrel.Engine;

/// <summary>
/// Something that a canvas draws in an object's rectangle. It is hidden while disabled and never takes the pointer.
/// </summary>
public abstract class UiGraphic : Component
{
    /// <summary>The colour of a text; a tint for everything else.</summary>
    public Color Color { get; set; } = Color.White;

    public float Opacity
    {
        get => Color.A;
        set => Color = Color.WithAlpha(Maths.Clamp01(value));
    }

    internal abstract void Paint(UiPainter painter);
}
