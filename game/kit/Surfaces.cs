/*
 * Defines the shared box looks that widgets and panels take their backgrounds, borders and shadows
 * from. Static fields are set from top to bottom, so a look built from another one here must stand
 * below it.
 */
using static Vantrel.Engine.Color;
using static Vantrel.Kit.Palette;

namespace Vantrel.Kit;

/// <summary>The boxes that screens are made of.</summary>
public static class Surfaces
{
    /// <summary>
    /// Used by Row and Well, so it has to stay above both.
    /// </summary>
    private static readonly Color s_Faint = White.WithAlpha(0.06f);

    public static readonly BoxLook Panel = new(24, Hex(0x2A263D), Hex(0x181524), GoldLine, Shadow: new(24, 64, Hex(0, 0.6f)));
    public static readonly BoxLook Tile = new(16, Hex(0x2E2A42, 0.93f), Hex(0x1B1828, 0.95f), HairLine);
    /// <summary>
    /// A copy of Tile that differs only in its border, so a change to Tile's fill or radius carries
    /// over.
    /// </summary>
    public static readonly BoxLook ChosenTile = Tile with { Border = Gold };
    /// <summary>
    /// This and the next two are the states of a task row: open, ready to collect and claimed. They
    /// share the radius 14, so a row changes colour but not shape.
    /// </summary>
    public static readonly BoxLook Row = BoxLook.Flat(14, White.WithAlpha(0.045f), s_Faint);
    public static readonly BoxLook ReadyRow = BoxLook.Flat(14, Gold.WithAlpha(0.12f), GoldLine);
    public static readonly BoxLook ClaimedRow = BoxLook.Flat(14, Good.WithAlpha(0.1f), Good.WithAlpha(0.35f));
    public static readonly BoxLook Pill = BoxLook.Flat(32, Hex(0x100E1A, 0.82f), GoldLine);
    public static readonly BoxLook Tag = BoxLook.Flat(8, Hex(0x090810, 0.78f), HairLine);
    /// <summary>
    /// The same top, bottom and border colours as the primary button at rest, without its middle
    /// colour and shadow.
    /// </summary>
    public static readonly BoxLook WinTag = new(8, Hex(0xF4D88A), Hex(0xC3922F), Hex(0xFBE7B0));
    public static readonly BoxLook Well = BoxLook.Flat(14, Hex(0x08070E, 0.5f), s_Faint);
    public static readonly BoxLook Toast =
        BoxLook.Flat(16, Night.WithAlpha(0.94f), GoldLine) with { Shadow = new(12, 32, Hex(0, 0.5f)) };
    public static readonly BoxLook Badge = BoxLook.Flat(BoxLook.Round, CardRed, Hex(0x1A1728), 2);

    /// <summary>
    /// The ground and the fills below share the round radius, so their ends match.
    /// </summary>
    public static readonly BoxLook BarGround = BoxLook.Flat(BoxLook.Round, Hex(0, 0.55f), Divider);
    public static readonly BoxLook GoldFill = new(BoxLook.Round, Hex(0xF4D88A), Hex(0xC3922F));
    public static readonly BoxLook GreenFill = new(BoxLook.Round, Hex(0x5CCB8A), Good);
    public static readonly BoxLook Knob = new(BoxLook.Round, White, Hex(0xDAD4C4));

    public static readonly BoxLook HudPlate = BoxLook.Flat(14, HudShade, HairLine);
    public static readonly BoxLook ChosenHudPlate = BoxLook.Flat(14, Hex(0x2A2428, 0.88f), Gold, 2);
    public static readonly BoxLook KeyCap = BoxLook.Flat(6, Night, Ivory.WithAlpha(0.45f));
    public static readonly BoxLook LitKeyCap = BoxLook.Flat(6, Gold, Hex(0xFBE7B0));
}
