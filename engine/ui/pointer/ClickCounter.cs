namespace Vantrel.Engine;

/// <summary>Tells a double click from two single ones.</summary>
internal sealed class ClickCounter
{
    private const double k_LongestPause = 0.4; // real seconds

    private (SceneObject? Widget, Key Button) m_Last;
    private double m_LastTime;
    private int m_Count;

    /// <summary>The place of this click in its series.</summary>
    public int Count(SceneObject? widget, Key button)
    {
        var follows = m_Last == (widget, button) && Clock.PreciseUnscaledTime - m_LastTime <= k_LongestPause;
        (m_Last, m_LastTime) = ((widget, button), Clock.PreciseUnscaledTime);
        return m_Count = follows ? m_Count + 1 : 1;
    }
}
