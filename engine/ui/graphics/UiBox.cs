namespace Vantrel.Engine;

/// <summary>The surface of a panel, a button or a tag.</summary>
public sealed class UiBox : UiGraphic
{
    public BoxLook Look { get; set; }

    internal override void Paint(UiPainter painter) => painter.Box(UiRect.Area, Look, Color);
}
