namespace Vantrel.Engine;

/// <summary>
/// Draws the canvases over whatever is on the screen: parents below children, earlier siblings below later ones.
/// </summary>
internal static class UiRenderer
{
    private static readonly UiBatch s_Batch = new();
    private static readonly GlyphAtlas s_Atlas = new();
    private static readonly UiPainter s_Painter = new(s_Batch, s_Atlas);

    public static void Draw(int width, int height)
    {
        PaintAll(width, height);
        if (s_Atlas.IsFull)
        {
            s_Atlas.Clear();
            PaintAll(width, height);
        }
        s_Batch.Draw(width, height);
    }

    private static void PaintAll(int width, int height)
    {
        s_Batch.Clear();
        var screen = new Inherited(Matrix4x4.CreateScale(width / Ui.Size.X), new Rect(Vector2.Zero, new(width, height)), 1f);
        foreach (var canvas in Ui.Canvases)
            Paint(canvas.Object, canvas, screen);
    }

    private static void Paint(SceneObject widget, UiCanvas canvas, Inherited state)
    {
        if (!widget.Active && widget.Get<UiFade>() == null)
            return;
        foreach (var component in widget.Components)
        {
            if (!component.Enabled)
                continue;
            if (component is UiCanvas && component != canvas)
                return;
            if (component is UiGroup group)
                state.Opacity *= group.Opacity;
            else if (component is UiFade fade)
                state = Faded(state, fade);
        }
        if (state.Opacity <= 0f || state.Clip.IsEmpty)
            return;

        foreach (var component in widget.Components)
        {
            if (component is UiGraphic { Enabled: true } graphic)
            {
                s_Painter.BeginWidget(widget.Transform.LocalToWorld * state.ToWindow, state.Clip, state.Opacity);
                Guarded.Call(static graphic => graphic.Paint(s_Painter), graphic, graphic);
            }
        }
        if (widget.Get<UiClip>() is { Enabled: true })
            state.Clip = state.Clip.Intersection(InPixels(widget.UiRect.WorldArea, state.ToWindow));
        foreach (var child in widget.Transform.Children)
            Paint(child.Object, canvas, state);
    }

    private static Inherited Faded(Inherited state, UiFade fade) =>
        new(Matrix4x4.CreateScale(fade.Growth, fade.Transform.Position) * state.ToWindow, state.Clip,
            state.Opacity * fade.Opacity);

    private static Rect InPixels(Rect area, in Matrix4x4 toWindow) =>
        new(Vector2.Round(Vector2.Transform(area.Min, toWindow)), Vector2.Round(Vector2.Transform(area.Max, toWindow)));

    /// <summary>What a widget hands down to its children.</summary>
    private record struct Inherited(Matrix4x4 ToWindow, Rect Clip, float Opacity);
}
