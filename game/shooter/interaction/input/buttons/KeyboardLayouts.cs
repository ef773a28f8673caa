namespace Vantrel.Shooter;

/// <summary>Finds the key that lies at the same place in another keyboard layout.</summary>
internal static class KeyboardLayouts
{
    // One row for each layout, in their order; a column is one place on the keyboard. A key's number is its character.
    // A blank: the layout's table has no entry for that place.
    private static readonly string[] s_Layouts =
    [
        "qwertyuiop" + "asdfghjkl;" + "zxcvbnm,.",
        "azertyuiop" + "qsdfghjklm" + "wxcvbn,  ",
        "qwertzuiop" + "asdfghjkl " + "yxcvbnm  ",
        "',.pyfgcrl" + "aoeuidhtns" + "qjkxbmwvz", // the lowest row sits one key to the left of a real Dvorak keyboard's
        "qwfpgjluy;" + "arstdhneio" + "zxcvbkm  ",
    ];

    public static Key Translate(Key key, KeyboardLayout from, KeyboardLayout to) =>
        from == to ? key : SamePlace(SamePlace(key, from, KeyboardLayout.Qwerty), KeyboardLayout.Qwerty, to);

    private static Key SamePlace(Key key, KeyboardLayout from, KeyboardLayout to)
    {
        int place = key == Key.Space ? -1 : s_Layouts[(int)from].IndexOf((char)key);
        return place < 0 || s_Layouts[(int)to][place] == ' ' ? key : (Key)s_Layouts[(int)to][place];
    }
}
