namespace Vantrel.Engine;

/// <summary>
/// What the player does in this frame, sampled once at its start from what <see cref="InputFeed"/> was given.
/// Positions are window pixels from the bottom left corner, with y up.
/// </summary>
public static class Input
{
    internal static InputState State { get; private set; } = new();

    /// <summary>Mouse buttons count as keys.</summary>
    public static bool AnyKeyWentDown => State.Keys.AnyWentDown;

    /// <summary>Stands still while the cursor is captured.</summary>
    public static Vector2 MousePosition => State.MousePosition;

    /// <summary>Since the last frame; without limit while the cursor is captured.</summary>
    public static Vector2 MouseMovement => State.MouseMovement;

    /// <summary>Notches since the last frame, positive away from the player.</summary>
    public static float Wheel => State.Wheel;

    /// <summary>A captured cursor is hidden, cannot leave the window and sends no pointer events.</summary>
    public static bool CursorCaptured
    {
        get => State.CursorCaptured;
        set
        {
            if (value == State.CursorCaptured)
                return;

            State.CursorCaptured = value;
            Window.Current?.CaptureCursor(value);
            if (value)
            {
                State.MouseMovement = Vector2.Zero; // the way to the click that captured it must not turn the view
                State.Queue(state => state.CancelMouse());
            }
        }
    }

    /// <summary>A hidden cursor moves and points as ever. For something that takes its place, such as a dragged item.</summary>
    public static bool CursorHidden
    {
        get => State.CursorHidden;
        set
        {
            if (value != State.CursorHidden)
                Window.Current?.HideCursor(value);
            State.CursorHidden = value;
        }
    }

    /// <summary>The fingers on the screen, by id. One that was lifted is listed for a last frame.</summary>
    public static IReadOnlyList<Touch> Touches => State.ListTouches();

    /// <summary>
    /// A touch of the game's own making. It stays at index 0 or 1 of <see cref="Touches"/>; the UI never sees it.
    /// </summary>
    public static Touch? SyntheticTouch
    {
        get => State.SyntheticTouch;
        set => State.SyntheticTouch = value;
    }

    /// <summary>The last thing that the player pressed was the screen, not a key or a button of mouse or gamepad.</summary>
    public static bool UsesTouch => State.UsesTouch;

    public static IReadOnlyList<Gamepad> Gamepads => State.Gamepads;

    /// <summary>Everything that mouse and fingers did since the last frame, in order.</summary>
    public static IReadOnlyList<PointerEvent> PointerEvents => State.PointerEvents;

    /// <summary>Everything that was typed since the last frame, in order.</summary>
    public static IReadOnlyList<Keystroke> Keystrokes => State.Keystrokes;

    /// <summary>A text field has the caret, so keys mean their letters.</summary>
    public static bool ExpectsText => State.ExpectsText;

    public static bool IsHeld(Key key) => State.Keys.IsHeld((int)key);

    public static bool WentDown(Key key) => State.Keys.WentDown((int)key);

    public static bool WentUp(Key key) => State.Keys.WentUp((int)key);

    /// <summary>On any gamepad.</summary>
    public static bool WentDown(PadButton button)
    {
        foreach (var pad in State.Gamepads)
        {
            if (pad.Buttons.WentDown((int)button))
                return true;
        }
        return false;
    }

    /// <summary>An axis of <see cref="NamedAxes"/>; those made of keys ease in and out.</summary>
    public static float Axis(string name) => State.Axes.Eased(name);

    public static float RawAxis(string name) => NamedAxes.Raw(name);

    /// <summary>Like <see cref="WentDown(Key)"/>, but hides the press from everybody who asks later.</summary>
    public static bool Take(Key key)
    {
        if (!WentDown(key))
            return false;

        State.Keys.Release((int)key);
        return true;
    }

    /// <inheritdoc cref="Take(Key)"/>
    public static bool Take(PadButton button)
    {
        if (!WentDown(button))
            return false;

        foreach (var pad in State.Gamepads)
            pad.Buttons.Release((int)button);
        return true;
    }

    /// <summary>Hides the present presses from everybody who asks later: a key counts again when it is pressed anew.</summary>
    public static void ReleaseAll() => State.ReleaseAll();

    /// <summary>
    /// A text field says here that it has the caret, so that the system composes text and may show its keyboard.
    /// </summary>
    public static void ExpectText(bool expected)
    {
        State.ExpectsText = expected;
        Window.Current?.ExpectText(expected);
    }

    internal static void Sample(float dt) => State.Sample(dt);

    internal static void Reset() => State = new();
}
