using static Vantrel.Engine.Color;
using static Vantrel.Kit.Palette;

namespace Vantrel.Kit;

/// <summary>The three kinds of button. A screen has one gold button: the next sensible step.</summary>
public static class ButtonLooks
{
    private static readonly BoxLook s_Disabled = new(12, Hex(0x2A273A), Hex(0x211E30), Hex(0x3B374D));

    public static readonly ButtonLook Primary = new(
        Raised(0xF4D88A, 0xC3922F, Hex(0xFBE7B0)) with { Middle = Hex(0xE0B550) },
        Raised(0xFCE8AE, 0xD3A23D, Hex(0xFBE7B0)) with { Middle = Hex(0xEEC768) },
        Sunk(0xB98A2C, 0xCFA144, Hex(0xD9B45C)),
        s_Disabled, InkOnGold, Dim);

    public static readonly ButtonLook Secondary = new(
        Raised(0x37324E, 0x242036, GoldLine),
        Raised(0x454061, 0x302B47, Gold.WithAlpha(0.8f)),
        Sunk(0x1E1A2D, 0x272339, GoldLine),
        s_Disabled, Ivory, Dim);

    public static readonly ButtonLook Danger = new(
        Raised(0x99233F, 0x5E1024, Hex(0xC2566C)),
        Raised(0xB22E4D, 0x74172F, Hex(0xC2566C)),
        Sunk(0x4F0C1D, 0x6E1530, Hex(0xC2566C)),
        s_Disabled, Ivory, Dim);

    /// <summary>For a tile or row that can be clicked as a whole: its border lights up under the pointer.</summary>
    public static ButtonLook Of(BoxLook surface) =>
        new(surface, surface with { Border = PaleGold.WithAlpha(0.9f) }, surface with { Border = Gold }, surface, Ivory, Dim);

    private static BoxLook Raised(uint top, uint bottom, Color border) =>
        new(12, Hex(top), Hex(bottom), border, Shadow: new(6, 14, Hex(0, 0.35f)));

    private static BoxLook Sunk(uint top, uint bottom, Color border) =>
        new(12, Hex(top), Hex(bottom), border, Shadow: new(1, 3, Hex(0, 0.4f)));
}
