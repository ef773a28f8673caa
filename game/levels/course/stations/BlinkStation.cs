/*
 * Lays out a counter that offers the blink device, a ramp up to the near deck, and a far deck 0.4
 * m lower.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A blink device, and two decks with a gap between them that no jump crosses.</summary>
internal static class BlinkStation
{
    public const string Help = """
        {Use} takes it, {Quickslot4} draws it
        Up the ramp, aim at the far deck,
        hold {PrimaryFire}
        and let go to be there
        """;

    /// <summary>
    /// The near deck ends at x = 6 and the far one begins at x = -4, so the gap is 10 m.
    /// m_QuickSlot counts from zero: 3 is Quickslot4.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        .. GearCounter.Build(new(4f, 0f, 3f),
            new GearCounter.Offer(Gear.Blink(level, new FpsInventoryWieldable { m_QuickSlot = 3 }), Gear.BlinkHelp)),
        FixedGeometry.Merge(new("Decks", children:
        [
            Ramp(new(8f, 0f, 8f), degrees: 30f, height: 3f, width: 2.5f, Paint.Felt),
            Block(new(8f, 0f, 10f), new(4f, 3f, 4f), Paint.Ivory),
            Block(new(-7f, 0f, 10f), new(6f, 2.6f, 6f), Paint.Gold),
        ])),
    ];
}
