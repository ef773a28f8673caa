namespace Vantrel.Engine;

/// <summary>Where input comes in, from the window or from a test or a shot alike. The next frame sees it, in order.</summary>
public static class InputFeed
{
    /// <summary>
    /// Presses a key or a mouse button. Text fields do not listen to this, but to <see cref="Type(Keystroke)"/>.
    /// </summary>
    public static void KeyDown(Key key) => Queue(state => state.SetKey(key, pressed: true));

    public static void KeyUp(Key key) => Queue(state => state.SetKey(key, pressed: false));

    public static void Tap(Key key)
    {
        KeyDown(key);
        KeyUp(key);
    }

    public static void Type(string text) => Type(new Keystroke(Key.None, text));

    public static void Type(Keystroke stroke) => Queue(state => state.Keystrokes.Add(stroke));

    /// <summary>Puts the cursor somewhere without counting the way there as movement.</summary>
    public static void MoveMouseTo(Vector2 position) => MoveMouse(position, Vector2.Zero);

    public static void MoveMouseBy(Vector2 movement) => Queue(state => state.MoveMouse(state.MousePosition + movement, movement));

    public static void TurnWheel(float notches, float sideways = 0f) => Queue(state => state.TurnWheel(new(sideways, notches)));

    /// <summary>Any number tells the fingers apart; the touch gets an id of its own.</summary>
    public static void FingerDown(long finger, Vector2 position) => Finger(PointerAction.Down, finger, position);

    public static void MoveFinger(long finger, Vector2 position) => Finger(PointerAction.Moved, finger, position);

    public static void FingerUp(long finger, Vector2 position) => Finger(PointerAction.Up, finger, position);

    public static Gamepad Connect(string model)
    {
        var pad = new Gamepad(model);
        Queue(state => state.Gamepads.Add(pad));
        return pad;
    }

    public static void Disconnect(Gamepad pad) => Queue(state => state.Gamepads.Remove(pad));

    public static void Set(Gamepad pad, PadButton button, bool pressed) =>
        Queue(state => state.SetPadButton(pad, button, pressed));

    public static void Set(Gamepad pad, PadAxis axis, float value) =>
        Queue(state => state.SetPadAxis(pad, axis, value));

    internal static void MoveMouse(Vector2 position, Vector2 movement) => Queue(state => state.MoveMouse(position, movement));

    internal static void CancelMouse() => Queue(state => state.CancelMouse());

    internal static void Finger(PointerAction action, long finger, Vector2 position) =>
        Queue(state => state.SetFinger(action, finger, position));

    private static void Queue(Action<InputState> change) => Input.State.Queue(change);
}
