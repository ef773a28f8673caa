/*
 * Holds input as a frame sees it, fed by a queue of deferred changes. Callers hand Queue a
 * delegate, and Sample runs the waiting ones in order of arrival, once the values of the last
 * frame are cleared. Those delegates call the methods that set keys, pads, mouse and fingers,
 * which update the state and append the matching pointer events.
 */
namespace Vantrel.Engine;

/// <summary>All that <see cref="Input"/> knows in one world, and how each kind of event changes it.</summary>
internal sealed class InputState
{
    public readonly ButtonStates Keys = new((int)Key.MouseForward + 1);
    public readonly NamedAxes Axes = new();
    public readonly List<Gamepad> Gamepads = [];
    public readonly List<PointerEvent> PointerEvents = [];
    public readonly List<Keystroke> Keystrokes = [];
    public Vector2 MousePosition;
    public Vector2 MouseMovement;
    public float Wheel;
    public bool CursorCaptured;
    public bool CursorHidden;
    public bool UsesTouch;
    public bool ExpectsText;
    public Touch? SyntheticTouch;

    private readonly Queue<Action<InputState>> m_Waiting = [];
    private readonly Fingers m_Fingers = new();
    private readonly List<Touch> m_Touches = [];

    public void Queue(Action<InputState> change) => m_Waiting.Enqueue(change);

    /// <summary>
    /// Clearing comes before the queue is drained, or this frame's own movement, events and presses
    /// would be wiped.
    /// </summary>
    public void Sample(float dt)
    {
        MouseMovement = Vector2.Zero;
        Wheel = 0f;
        PointerEvents.Clear();
        Keystrokes.Clear();
        Keys.BeginFrame();
        m_Fingers.BeginFrame();
        Gamepads.ForEach(pad => pad.Buttons.BeginFrame());

        while (m_Waiting.TryDequeue(out var change))
            change(this);

        // Comes last, since it reads the keys, which must already hold this frame's presses.
        Axes.Advance(dt);
    }

    /// <summary>
    /// Refills and returns one shared list, so a result lasts only until the next call.
    /// </summary>
    public List<Touch> ListTouches()
    {
        m_Touches.Clear();
        m_Fingers.ListTouches(m_Touches);
        if (SyntheticTouch is { } touch)
            m_Touches.Insert(Math.Min(1, m_Touches.Count), touch);

        return m_Touches;
    }

    public void SetKey(Key key, bool pressed)
    {
        Keys.Set((int)key, pressed);
        // A press clears the flag; a release leaves it as it is.
        UsesTouch &= !pressed;
        if (key == Key.MouseLeft)
            ReportMouse(pressed ? PointerAction.Down : PointerAction.Up);
        else if (key == Key.MouseRight)
            ReportMouse(pressed ? PointerAction.RightDown : PointerAction.RightUp);
    }

    public void SetPadButton(Gamepad pad, PadButton button, bool pressed)
    {
        pad.Buttons.Set((int)button, pressed);
        UsesTouch &= !pressed;
    }

    public void SetPadAxis(Gamepad pad, PadAxis axis, float value)
    {
        var before = pad.Read(axis);
        pad.Set(axis, value);
        // Read has taken off the dead zone of 0.19, so going from 0.1 to 0.5 counts as a press,
        // but from 0.5 to 0.6 does not.
        if (axis is PadAxis.LeftTrigger or PadAxis.RightTrigger && before == 0f && pad.Read(axis) > 0f)
            UsesTouch = false; // a trigger is pressed like a button
    }

    public void MoveMouse(Vector2 position, Vector2 movement)
    {
        MouseMovement += movement;
        if (!CursorCaptured)
        {
            MousePosition = position;
            ReportMouse(PointerAction.Moved);
        }
    }

    public void TurnWheel(Vector2 notches)
    {
        Wheel += notches.Y;
        ReportMouse(PointerAction.Wheel, notches);
    }

    /// <summary>
    /// Bypasses ReportMouse, which would drop the event: on a capture, CursorCaptured is already
    /// true when this runs.
    /// </summary>
    public void CancelMouse() => PointerEvents.Add(new(PointerAction.Cancelled, PointerEvent.Mouse, MousePosition));

    public void SetFinger(PointerAction action, long finger, Vector2 position)
    {
        UsesTouch |= action == PointerAction.Down;
        if (m_Fingers.Apply(action, finger, position) is { } id)
            PointerEvents.Add(new(action, id, position));
    }

    /// <summary>
    /// Waiting changes, pointer events, keystrokes and fingers stay. Keys held in the last frame
    /// read as gone up.
    /// </summary>
    public void ReleaseAll()
    {
        Keys.ReleaseAll();
        Axes.Centre();
        Gamepads.ForEach(pad => pad.Buttons.ReleaseAll());
        MouseMovement = Vector2.Zero;
        Wheel = 0f;
    }

    // A captured mouse turns the view and fires; it points at nothing.
    private void ReportMouse(PointerAction action, Vector2 wheel = default)
    {
        if (!CursorCaptured)
            PointerEvents.Add(new(action, PointerEvent.Mouse, MousePosition, wheel));
    }
}
