namespace Vantrel.Kit;

/// <summary>The colours of a calm card room at night.</summary>
public static class Palette
{
    public static readonly Color Night = Color.Hex(0x14121F);
    public static readonly Color Gold = Color.Hex(0xE7C15A);
    public static readonly Color PaleGold = Color.Hex(0xF6DE9A);
    public static readonly Color GoldLine = Gold.WithAlpha(0.42f);
    public static readonly Color HairLine = Gold.WithAlpha(0.22f);
    public static readonly Color Ivory = Color.Hex(0xFBF7EC);
    public static readonly Color Muted = Color.Hex(0xB9B4C6);
    public static readonly Color Dim = Color.Hex(0x7F7A90);
    public static readonly Color Ink = Color.Hex(0x17151C);
    public static readonly Color InkOnGold = Color.Hex(0x2B1D05);
    public static readonly Color Good = Color.Hex(0x2E9E5B);
    public static readonly Color GoodText = Color.Hex(0x6FD79A);
    public static readonly Color CardRed = Color.Hex(0xC8102E);

    /// <summary>Wounds, lives and heat.</summary>
    public static readonly Color Hurt = Color.Hex(0xFF6A55);

    /// <summary>Shield and air.</summary>
    public static readonly Color Cool = Color.Hex(0x8FD0F0);

    /// <summary>What lies under everything that is shown over the mission's view.</summary>
    public static readonly Color HudShade = Color.Hex(0x100E1A, 0.78f);

    /// <summary>What dims the screen behind a panel.</summary>
    public static readonly Color Shade = Color.Hex(0x090810, 0.66f);

    /// <summary>The fine line between rows.</summary>
    public static readonly Color Divider = Color.White.WithAlpha(0.08f);
}
