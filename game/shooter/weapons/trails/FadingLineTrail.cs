/*
 * Draws a shot as a line whose opacity falls as the base class's timer rises. Show places the line
 * and restarts the timer, and the base then calls Age in its frames to set the colours from Faded.
 * A subclass may give a Lifetime longer than m_Duration, and the line is then off while the object
 * lives on.
 */
namespace Vantrel.Shooter;

/// <summary>A tracer with a line that fades from the colours that the scene gave it.</summary>
public abstract class FadingLineTrail : HitscanTrail
{
    private const float k_MostOffsetU = 12f;

    internal bool m_RandomUOffset;

    private Color m_StartColour;
    private Color m_EndColour;

    protected LineView m_LineRenderer { get; private set; } = null!;
    protected float m_Duration { get; private set; }

    protected override float Lifetime => m_Duration;

    /// <summary>How far the line has faded, from 0 to 1.</summary>
    protected float Faded => m_Timer >= m_Duration ? 1f : m_Timer / m_Duration;

    public override void Show(Vector3 start, Vector3 end, float size, float duration)
    {
        base.Show(start, end, size, duration);
        m_Duration = duration;
        m_LineRenderer.SetPoints(start, end);
        m_LineRenderer.Width = size;
        m_LineRenderer.StartColor = m_LineRenderer.EndColor = Color.White;
        m_LineRenderer.Enabled = true;
    }

    protected override void Age()
    {
        // A duration of 0 makes Faded 1 without a division, which turns the line off.
        var opacity = 1f - Faded;
        m_LineRenderer.Enabled = opacity > 0f;
        // The scene's own alpha is scaled, not replaced: 0.8 becomes 0.4 halfway through.
        m_LineRenderer.StartColor = m_StartColour.WithAlpha(m_StartColour.A * opacity);
        m_LineRenderer.EndColor = m_EndColour.WithAlpha(m_EndColour.A * opacity);
    }

    protected override void OnCreated()
    {
        // The colours are read here, once, because Show and Age overwrite them on the line.
        m_LineRenderer = Require<LineView>();
        m_LineRenderer.Enabled = false;
        (m_StartColour, m_EndColour) = (m_LineRenderer.StartColor, m_LineRenderer.EndColor);
        if (m_RandomUOffset)
            m_LineRenderer.OffsetU = Chance.Range(0f, k_MostOffsetU);
    }
}
