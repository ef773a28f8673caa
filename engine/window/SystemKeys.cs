/*
 * Turns SDL's keys, mouse buttons and gamepad buttons into the engine's Key and PadButton, and
 * keeps no state of its own. A keyboard key has two ways through: ByPlace goes by its position,
 * while ByLabel goes by the layout's letter and falls back on ByPlace for the rest. The cast in
 * ByLabel relies on Key giving letters the same numbers as SDL's keycodes. LettersOn asks the
 * current layout what stands on given US positions, and its offset from 'a' only works for
 * lowercase a to z.
 */
using SDL;
using static SDL.SDL_GamepadButton;
using static SDL.SDL_Scancode;

namespace Vantrel.Engine;

/// <summary>Translates the system's numbers for keys and buttons into ours. What we have no name for becomes None.</summary>
internal static class SystemKeys
{
    /// <summary>
    /// The four ranges add the offset from their first scancode, so both enums must run through
    /// letters, digits, keypad digits and function keys in the same unbroken order: SDL_SCANCODE_C
    /// lies 2 after A and gives Key.A + 2. Zero has arms of its own, because SDL numbers it after 9
    /// and not before 1. The system's back button counts as Escape, and the GUI keys depend on the
    /// platform.
    /// </summary>
    public static Key ByPlace(SDL_Scancode code) => code switch
    {
        >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (code - SDL_SCANCODE_A),
        >= SDL_SCANCODE_1 and <= SDL_SCANCODE_9 => Key.Digit1 + (code - SDL_SCANCODE_1),
        >= SDL_SCANCODE_KP_1 and <= SDL_SCANCODE_KP_9 => Key.Keypad1 + (code - SDL_SCANCODE_KP_1),
        >= SDL_SCANCODE_F1 and <= SDL_SCANCODE_F12 => Key.F1 + (code - SDL_SCANCODE_F1),
        SDL_SCANCODE_0 => Key.Digit0,
        SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_SCANCODE_TAB => Key.Tab,
        SDL_SCANCODE_RETURN => Key.Return,
        SDL_SCANCODE_PAUSE => Key.Pause,
        SDL_SCANCODE_ESCAPE or SDL_SCANCODE_AC_BACK => Key.Escape,
        SDL_SCANCODE_SPACE => Key.Space,
        SDL_SCANCODE_APOSTROPHE => Key.Quote,
        SDL_SCANCODE_COMMA => Key.Comma,
        SDL_SCANCODE_MINUS => Key.Minus,
        SDL_SCANCODE_PERIOD => Key.Period,
        SDL_SCANCODE_SLASH => Key.Slash,
        SDL_SCANCODE_SEMICOLON => Key.Semicolon,
        SDL_SCANCODE_EQUALS => Key.EqualsSign,
        SDL_SCANCODE_LEFTBRACKET => Key.LeftBracket,
        SDL_SCANCODE_BACKSLASH => Key.Backslash,
        SDL_SCANCODE_RIGHTBRACKET => Key.RightBracket,
        SDL_SCANCODE_GRAVE => Key.BackQuote,
        SDL_SCANCODE_DELETE => Key.Delete,
        SDL_SCANCODE_KP_0 => Key.Keypad0,
        SDL_SCANCODE_KP_PERIOD => Key.KeypadPeriod,
        SDL_SCANCODE_KP_DIVIDE => Key.KeypadDivide,
        SDL_SCANCODE_KP_MULTIPLY => Key.KeypadMultiply,
        SDL_SCANCODE_KP_MINUS => Key.KeypadMinus,
        SDL_SCANCODE_KP_PLUS => Key.KeypadPlus,
        SDL_SCANCODE_KP_ENTER => Key.KeypadEnter,
        SDL_SCANCODE_UP => Key.UpArrow,
        SDL_SCANCODE_DOWN => Key.DownArrow,
        SDL_SCANCODE_RIGHT => Key.RightArrow,
        SDL_SCANCODE_LEFT => Key.LeftArrow,
        SDL_SCANCODE_INSERT => Key.Insert,
        SDL_SCANCODE_HOME => Key.Home,
        SDL_SCANCODE_END => Key.End,
        SDL_SCANCODE_PAGEUP => Key.PageUp,
        SDL_SCANCODE_PAGEDOWN => Key.PageDown,
        SDL_SCANCODE_CAPSLOCK => Key.CapsLock,
        SDL_SCANCODE_RSHIFT => Key.RightShift,
        SDL_SCANCODE_LSHIFT => Key.LeftShift,
        SDL_SCANCODE_RCTRL => Key.RightControl,
        SDL_SCANCODE_LCTRL => Key.LeftControl,
        SDL_SCANCODE_RALT => Key.RightAlt,
        SDL_SCANCODE_LALT => Key.LeftAlt,
        SDL_SCANCODE_RGUI => OperatingSystem.IsMacOS() ? Key.RightCommand : Key.RightWindows,
        SDL_SCANCODE_LGUI => OperatingSystem.IsMacOS() ? Key.LeftCommand : Key.LeftWindows,
        _ => Key.None,
    };

    /// <summary>Letters by what is printed on them, so that the shortcut for "select all" is on the A of any layout.</summary>
    public static Key ByLabel(SDL_KeyboardEvent e) =>
        e.key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z ? (Key)e.key : ByPlace(e.scancode);

    /// <summary>What the system's layout has on the keys that a US keyboard has for these letters.</summary>
    public static string LettersOn(string usKeys) => string.Concat(usKeys.Select(letter =>
        (char)SDL3.SDL_GetKeyFromScancode(SDL_SCANCODE_A + (letter - 'a'), SDL_Keymod.SDL_KMOD_NONE, key_event: true)));

    /// <summary>
    /// Mouse buttons are members of Key, so WindowInput can send them the same way as keyboard
    /// keys. SwallowedPresses lets buttons go and presses them through this same mapping, so that
    /// its calls meet the Key that WindowInput pressed.
    /// </summary>
    public static Key Of(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => Key.MouseLeft,
        SDLButton.SDL_BUTTON_RIGHT => Key.MouseRight,
        SDLButton.SDL_BUTTON_MIDDLE => Key.MouseMiddle,
        SDLButton.SDL_BUTTON_X1 => Key.MouseBack,
        SDLButton.SDL_BUTTON_X2 => Key.MouseForward,
        _ => Key.None,
    };

    /// <summary>
    /// Goes by a button's place on the pad, so the lowest face button is South whatever is printed
    /// on it. WindowInput hands None on to InputFeed.Set as well, while its SetKey drops Key.None.
    /// </summary>
    public static PadButton Of(SDL_GamepadButton button) => button switch
    {
        SDL_GAMEPAD_BUTTON_SOUTH => PadButton.South,
        SDL_GAMEPAD_BUTTON_EAST => PadButton.East,
        SDL_GAMEPAD_BUTTON_WEST => PadButton.West,
        SDL_GAMEPAD_BUTTON_NORTH => PadButton.North,
        SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => PadButton.LeftBumper,
        SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => PadButton.RightBumper,
        SDL_GAMEPAD_BUTTON_BACK => PadButton.Select,
        SDL_GAMEPAD_BUTTON_START => PadButton.Start,
        SDL_GAMEPAD_BUTTON_LEFT_STICK => PadButton.LeftStick,
        SDL_GAMEPAD_BUTTON_RIGHT_STICK => PadButton.RightStick,
        SDL_GAMEPAD_BUTTON_DPAD_UP => PadButton.Up,
        SDL_GAMEPAD_BUTTON_DPAD_DOWN => PadButton.Down,
        SDL_GAMEPAD_BUTTON_DPAD_LEFT => PadButton.Left,
        SDL_GAMEPAD_BUTTON_DPAD_RIGHT => PadButton.Right,
        _ => PadButton.None,
    };
}
