namespace Vantrel.Engine;

/// <summary>
/// Some X11 window managers hold each click back and replay it. A touchpad's tap, which is over before the replay, then arrives
/// twice. The copy gives itself away by following faster than a finger could.
/// </summary>
internal sealed class ClickEchoes
{
    private static readonly TimeSpan s_FastestFinger = TimeSpan.FromMilliseconds(30);

    private (Key Button, TimeSpan Time) m_LastRelease;
    private Key m_Echoing;

    public bool IsEcho(Key button, bool pressed, TimeSpan time)
    {
        if (pressed && button == m_LastRelease.Button && time - m_LastRelease.Time < s_FastestFinger)
        {
            m_Echoing = button;
            return true;
        }

        if (pressed)
            return false;

        if (button == m_Echoing)
        {
            m_Echoing = Key.None;
            return true;
        }

        m_LastRelease = (button, time);
        return false;
    }
}
