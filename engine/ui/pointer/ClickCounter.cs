namespace Vantrel.Engine;

/// <summary>Tells a double click from two single ones.</summary>
internal sealed class ClickCounter
{
    private const double k_LongestPause = 0.4; // real seconds
    private const int k_SlowFrames = 2; // a double click may take as many, however long they are
    private const float k_SamePlace = 40f; // canvas units; no finger comes down on the same point twice

    private (SceneObject? Widget, Key Button) m_Last;
    private (Vector2 Place, double Time, int Frame) m_LastMade;
    private bool m_LastActed;
    private int m_Count;

    /// <summary>Whether a press that comes now is the second half of a click that has worked a control.</summary>
    public bool IsDoubling => m_LastActed && (IsQuick || Clock.FrameCount - m_LastMade.Frame <= k_SlowFrames);

    private bool IsQuick => Clock.PreciseUnscaledTime - m_LastMade.Time <= k_LongestPause;

    /// <summary>The place of this click in its series.</summary>
    public int Count(SceneObject? widget, Key button, Vector2 place)
    {
        m_Count = IsQuick && m_Last == (widget, button) ? m_Count + 1 : 1;
        m_Last = (widget, button);
        m_LastMade = (place, Clock.PreciseUnscaledTime, Clock.FrameCount);
        m_LastActed = button == Key.MouseLeft && widget?.Get<UiControl>() is { IsUsable: true };
        return m_Count;
    }

    /// <summary>
    /// Whether a press that comes now was meant for the control that the last click has worked, and would hit another that has
    /// taken its place since, or the same one that was shown anew.
    /// </summary>
    public bool IsMeantForLast(SceneObject? hit, Vector2 place) =>
        IsDoubling && hit?.Get<UiControl>() is { } control && Vector2.Distance(place, m_LastMade.Place) < k_SamePlace
        && (hit == m_Last.Widget ? control.IsNewSince(m_LastMade.Frame) : Ui.ObjectAt(m_LastMade.Place) != m_Last.Widget);
}
