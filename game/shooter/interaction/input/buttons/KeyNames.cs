/*
 * Turns keys into short labels for the player, either directly or by way of the first key bound to
 * a button.
 */
namespace Vantrel.Shooter;

/// <summary>What the player calls the keys.</summary>
public static class KeyNames
{
    /// <summary>
    /// The first arm that fits wins. UpArrow gives "Up" and Keypad0 "Num 0"; between Space and
    /// Delete a key's number is its character, so the key for a gives "A".
    /// </summary>
    public static string Of(Key key) => key switch
    {
        Key.None => "",
        Key.MouseLeft => "Left click",
        Key.MouseRight => "Right click",
        Key.MouseMiddle or Key.MouseBack or Key.MouseForward => $"Mouse {key - Key.MouseLeft + 1}",
        >= Key.UpArrow and <= Key.LeftArrow => key.ToString().Replace("Arrow", ""),
        >= Key.Keypad0 and <= Key.KeypadEnter => key.ToString().Replace("Keypad", "Num "),
        Key.Escape => "Esc",
        Key.Return => "Enter",
        Key.LeftShift => "Shift",
        Key.LeftControl => "Ctrl",
        Key.LeftAlt => "Alt",
        > Key.Space and < Key.Delete => char.ToUpperInvariant((char)key).ToString(),
        _ => key.ToString(),
    };

    /// <summary>The name of the button's first key; empty when it has none.</summary>
    public static string Of(FpsInputButton button) => Of(FirstKeyOf(button));

    /// <summary>
    /// Falls back to the secondary key when the primary is None. If both are None the result is
    /// None, which Of turns into an empty label.
    /// </summary>
    public static Key FirstKeyOf(FpsInputButton button)
    {
        var bindings = FpsSettings.keyBindings;
        return bindings.GetPrimaryKey(button) is var key and not Key.None ? key : bindings.GetSecondaryKey(button);
    }
}
