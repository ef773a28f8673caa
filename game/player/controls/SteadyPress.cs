namespace Vantrel.Player;

/// <summary>
/// A press that lasts at least two frames and one physics step, however short the click was:
/// a trigger only sees what is held during a step, and a handler that runs earlier in the frame only the next one.
/// Of long frames one is enough: in two, an automatic gun would fire twice.
/// </summary>
internal sealed class SteadyPress(Action? press, Action? release)
{
    private const float k_LongFrame = 0.034f;
    private const float k_Rounding = 0.001f;

    private int m_Frame;
    private float m_Time;

    public bool IsDown { get; private set; }

    public void Press()
    {
        if (IsDown)
            return;
        (IsDown, m_Frame, m_Time) = (true, Clock.FrameCount, Clock.Time);
        press?.Invoke();
    }

    /// <summary>To be called in every frame in which the key or button is up or pressed anew.</summary>
    public void ReleaseWhenDue()
    {
        var frames = Clock.UnscaledFrameTime > k_LongFrame ? 1 : 2;
        if (Clock.FrameCount - m_Frame >= frames && Clock.Time - m_Time > Clock.StepTime + k_Rounding)
            Release();
    }

    public void Release()
    {
        if (!IsDown)
            return;
        IsDown = false;
        release?.Invoke();
    }
}
