namespace Vantrel.Engine;

/// <summary>
/// A set of buttons as a frame sees them. A tap shorter than a frame is held for one frame and let go in the next.
/// </summary>
internal sealed class ButtonStates(int count)
{
    private readonly bool[] m_Pressed = new bool[count]; // on the device, at this moment
    private readonly bool[] m_WentDown = new bool[count];
    private readonly bool[] m_WasHeld = new bool[count];

    public bool AnyWentDown => m_WentDown.Contains(true);

    public bool IsHeld(int button) => Knows(button) && (m_Pressed[button] || m_WentDown[button]);

    public bool WentDown(int button) => Knows(button) && m_WentDown[button];

    public bool WentUp(int button) => Knows(button) && m_WasHeld[button] && !IsHeld(button);

    public void BeginFrame()
    {
        for (var button = 0; button < count; button++)
        {
            m_WasHeld[button] = m_Pressed[button] || m_WentDown[button];
            m_WentDown[button] = false;
        }
    }

    public void Set(int button, bool pressed)
    {
        m_WentDown[button] |= pressed && !m_Pressed[button];
        m_Pressed[button] = pressed;
    }

    public void Release(int button) => m_Pressed[button] = m_WentDown[button] = false;

    public void ReleaseAll()
    {
        Array.Clear(m_Pressed);
        Array.Clear(m_WentDown);
    }

    private bool Knows(int button) => button > 0 && button < count;
}
