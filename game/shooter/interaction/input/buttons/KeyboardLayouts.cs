namespace Vantrel.Shooter;

/// <summary>
/// What is written on each key in a layout, one to one. The engine knows keys by their place, which it names as Qwerty does,
/// and the player by their label.
/// </summary>
internal static class KeyboardLayouts
{
    // For each layout, in their order, the keys that differ. A key's number is its character.
    private static readonly (string Places, string Labels)[] s_Layouts =
    [
        ("", ""),
        ("qwaz;m,", "azqwm,;"),
        ("yz", "zy"),
        ("-=qwertyuiop[]sdfghjkl;'zxcvbn,./", "[]',.pyfgcrl/=oeuidhtns-;qjkxbwvz"),
        ("ertyuiopsdfgjkl;n", "fpgjluy;rstdneiok"),
    ];

    /// <summary>The system's, if it is one of the two that most people have instead of Qwerty.</summary>
    public static KeyboardLayout OfSystem => Device.KeyboardLetters switch
    {
        "azyw" => KeyboardLayout.Azerty,
        "qwzy" => KeyboardLayout.Qwertz,
        _ => KeyboardLayout.Qwerty,
    };

    public static Key LabelAt(Key place, KeyboardLayout layout) =>
        Swap(place, s_Layouts[(int)layout].Places, s_Layouts[(int)layout].Labels);

    public static Key PlaceOf(Key label, KeyboardLayout layout) =>
        Swap(label, s_Layouts[(int)layout].Labels, s_Layouts[(int)layout].Places);

    /// <summary>The key that lies at the same place in another layout.</summary>
    public static Key Translate(Key key, KeyboardLayout from, KeyboardLayout to) => LabelAt(PlaceOf(key, from), to);

    private static Key Swap(Key key, string from, string to) =>
        from.IndexOf((char)key) is >= 0 and var index ? (Key)to[index] : key;
}
