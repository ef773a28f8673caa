namespace Vantrel.Levels;

/// <summary>The tower's colours, for what the levels build of plain shapes.</summary>
internal static class Paint
{
    public static readonly Color Stone = Color.Hex(0xD6CCB9), Sand = Color.Hex(0xCDC0A6), Ivory = Color.Hex(0xEFE8D8);
    public static readonly Color Night = Color.Hex(0x3A3550), Ink = Color.Hex(0x211E29), Steel = Color.Hex(0x6C8AA5);
    public static readonly Color Gold = Color.Hex(0xE0AE48), Wood = Color.Hex(0x80502F), Burgundy = Color.Hex(0x8A2038);
    public static readonly Color Felt = Color.Hex(0x2E8F66), Red = Color.Hex(0xC8323C), Violet = Color.Hex(0x7A5FC0);
    public static readonly Color Water = Color.Hex(0x3F9BD0), Lawn = Color.Hex(0x6FA365), MownLawn = Color.Hex(0x66995E);

    /// <summary>What the pattern of the paving adds up to.</summary>
    public static readonly Color Marble = Color.Hex(0xDCD3C0);

    /// <summary>Writing on a dark board or screen.</summary>
    public static readonly Color Lamp = Color.Hex(0xFFE9BE);
}
