/*
 * Each frame walks the widget trees into one batch, which goes to the screen once at the end. The
 * walk is repeated when the first pass has found undecoded textures, and again when the glyph
 * atlas is full, so up to three passes can precede the one draw. Transform, clip and opacity
 * travel down the recursion by value, so no widget affects its siblings.
 */
namespace Vantrel.Engine;

/// <summary>
/// Draws the canvases over whatever is on the screen: parents below children, earlier siblings below later ones.
/// </summary>
internal sealed class UiRenderer
{
    private readonly UiBatch m_Batch = new();
    private readonly GlyphAtlas m_Atlas = new();
    private readonly UiPainter m_Painter;
    private readonly HashSet<Texture> m_Undecoded = [];

    public UiRenderer() => m_Painter = new(m_Batch, m_Atlas);

    public void Draw(int width, int height)
    {
        m_Painter.Undecoded = m_Undecoded;
        PaintAll(width, height);
        m_Painter.Undecoded = null;
        if (m_Undecoded.Count > 0)
        {
            // A scene or a panel that opens brings many new pictures at once.
            Parallel.ForEach(m_Undecoded, static texture => Guarded.Call(texture.Decode, texture));
            m_Undecoded.Clear();
            PaintAll(width, height);
        }
        if (m_Atlas.IsFull)
        {
            m_Atlas.Clear();
            PaintAll(width, height);
        }
        m_Batch.Draw(width, height);
    }

    private void PaintAll(int width, int height)
    {
        m_Batch.Clear();
        // Width alone sets the scale: with a UI 1920 units wide, a window of 1280 pixels gives 2/3
        // on both axes.
        var screen = new Inherited(Matrix4x4.CreateScale(width / Ui.Size.X), new Rect(Vector2.Zero, new(width, height)), 1f);
        foreach (var canvas in Ui.DrawnCanvases)
            Paint(canvas.Object, canvas, screen);
    }

    private void Paint(SceneObject widget, UiCanvas canvas, Inherited state)
    {
        // An inactive widget is still painted while it has a fade, so that it can fade out.
        if (!widget.Active && widget.Get<UiFade>() == null)
            return;
        // Opacity is settled over all components before any graphic is painted, so their order
        // does not matter.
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
                m_Painter.BeginWidget(widget.Transform.LocalToWorld * state.ToWindow, state.Clip, state.Opacity);
                Guarded.Call(static job => job.Graphic.Paint(job.Painter), (Graphic: graphic, Painter: m_Painter), graphic);
            }
        }
        // Narrowed only after the widget's own graphics, so the clip binds its children alone.
        if (widget.Get<UiClip>() is { Enabled: true })
            state.Clip = state.Clip.Intersection(InPixels(widget.UiRect.WorldArea, state.ToWindow));
        foreach (var child in widget.Transform.Children)
            Paint(child.Object, canvas, state);
    }

    /// <summary>
    /// The growth is multiplied in first, so it scales about the fade's position in canvas units,
    /// before the conversion to pixels.
    /// </summary>
    private static Inherited Faded(Inherited state, UiFade fade) =>
        new(Matrix4x4.CreateScale(fade.Growth, fade.Transform.Position) * state.ToWindow, state.Clip,
            state.Opacity * fade.Opacity);

    /// <summary>
    /// Rounds the edges to whole pixels: 13.87 becomes 14. Only two corners are transformed, which
    /// presumes no rotation.
    /// </summary>
    private static Rect InPixels(Rect area, in Matrix4x4 toWindow) =>
        new(Vector2.Round(Vector2.Transform(area.Min, toWindow)), Vector2.Round(Vector2.Transform(area.Max, toWindow)));

    /// <summary>What a widget hands down to its children.</summary>
    private record struct Inherited(Matrix4x4 ToWindow, Rect Clip, float Opacity);
}
