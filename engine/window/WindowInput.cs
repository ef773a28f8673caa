/*
 * Takes one SDL event at a time through Pass and reports it to the InputFeed in the engine's own
 * keys and coordinates. SDL measures from the top left with y down; positions leave here in
 * pixels, with y counted up from the bottom. A gamepad must be connected before its buttons and
 * axes count: m_Pads links SDL's id to the feed's Gamepad, and events of a pad that isn't in it
 * are dropped.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>Passes the window's keyboard, mouse, finger and gamepad events on to the <see cref="InputFeed"/>.</summary>
internal sealed unsafe class WindowInput(Window window)
{
    private readonly Dictionary<SDL_JoystickID, Gamepad> m_Pads = [];

    public SwallowedPresses Swallowed { get; } = new();

    public void Pass(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP:
                PassKey(e.key);
                break;
            case SDL_EVENT_TEXT_INPUT:
                InputFeed.Type(e.text.GetText() ?? "");
                break;
            case SDL_EVENT_MOUSE_MOTION:
                // The position becomes pixels, but the relative movement only has its y turned
                // round and stays in SDL's units.
                InputFeed.MoveMouse(ToPixels(e.motion.x, e.motion.y), new(e.motion.xrel, -e.motion.yrel));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP:
                PassButton(e.button);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                InputFeed.TurnWheel(e.wheel.y, e.wheel.x);
                break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE:
                InputFeed.CancelMouse();
                break;
            case SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                PassFinger(e.tfinger);
                break;
            case SDL_EVENT_GAMEPAD_ADDED:
                Connect(e.gdevice.which);
                break;
            // The guard itself takes the pad out of the table, so a second removal of the same id
            // does nothing.
            case SDL_EVENT_GAMEPAD_REMOVED when m_Pads.Remove(e.gdevice.which, out var pad):
                SDL_CloseGamepad(SDL_GetGamepadFromID(e.gdevice.which));
                InputFeed.Disconnect(pad);
                break;
            case SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EVENT_GAMEPAD_BUTTON_UP
                when m_Pads.TryGetValue(e.gbutton.which, out var pad):
                InputFeed.Set(pad, SystemKeys.Of(e.gbutton.Button), e.gbutton.down);
                break;
            case SDL_EVENT_GAMEPAD_AXIS_MOTION when m_Pads.TryGetValue(e.gaxis.which, out var pad):
                var axis = (PadAxis)e.gaxis.axis; // same order, but the system's y points down
                // The raw range is -32768 to 32767, so a stick pushed fully up gives 32768 /
                // 32767, a touch over 1.
                InputFeed.Set(pad, axis, (axis is PadAxis.LeftY or PadAxis.RightY ? -1f : 1f) * e.gaxis.value / short.MaxValue);
                break;
        }
    }

    private static void PassKey(SDL_KeyboardEvent e)
    {
        // A repeat must not press a held key again, but it still types a keystroke below.
        if (!e.repeat)
            SetKey(SystemKeys.ByPlace(e.scancode), e.down);

        // Typing goes by label where the key state went by place: on a French layout, the US Q
        // position sets Q but types A.
        if (e.down && SystemKeys.ByLabel(e) is not Key.None and var key)
        {
            // Control with Alt is how some layouts type their third characters.
            var shortcut = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
            var isShortcut = (e.mod & shortcut) != 0 && (e.mod & SDL_Keymod.SDL_KMOD_ALT) == 0;
            InputFeed.Type(new Keystroke(key, Shift: (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, Shortcut: isShortcut));
        }
    }

    private static void SetKey(Key key, bool pressed)
    {
        if (key != Key.None)
            (pressed ? (Action<Key>)InputFeed.KeyDown : InputFeed.KeyUp)(key);
    }

    private void PassButton(SDL_MouseButtonEvent e)
    {
        InputFeed.MoveMouseTo(ToPixels(e.x, e.y));
        // Must come before SetKey: when only the release arrives, this adds the missing press
        // first, so that the two make a click.
        Swallowed.MakeUpFor(e.Button);
        SetKey(SystemKeys.Of(e.Button), e.down);
    }

    private void PassFinger(SDL_TouchFingerEvent e)
    {
        // A laptop's touchpad reports fingers too, but they are not on the picture.
        if (SDL_GetTouchDeviceType(e.touchID) != SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
            return;

        var action = e.type switch
        {
            SDL_EVENT_FINGER_DOWN => PointerAction.Down,
            SDL_EVENT_FINGER_MOTION => PointerAction.Moved,
            SDL_EVENT_FINGER_UP => PointerAction.Up,
            _ => PointerAction.Cancelled,
        };
        var (width, height) = window.PixelSize;
        // Finger coordinates run from 0 to 1, from the top: at a height of 720, e.y = 0.25 gives
        // 540.
        InputFeed.Finger(action, (long)e.fingerID, new(e.x * width, (1f - e.y) * height));
    }

    private void Connect(SDL_JoystickID id)
    {
        // A pad that is already in the table isn't opened again, and one that fails to open is
        // left out.
        var opened = m_Pads.ContainsKey(id) ? null : SDL_OpenGamepad(id);
        if (opened is not null)
            m_Pads[id] = InputFeed.Connect(SDL_GetGamepadName(opened) ?? "Gamepad");
    }

    /// <summary>
    /// With a density of 2 and a picture 720 pixels high, y = 100 gives 720 - 200 = 520.
    /// </summary>
    private Vector2 ToPixels(float x, float y) => new(x * window.Density, window.PixelSize.Height - y * window.Density);
}
