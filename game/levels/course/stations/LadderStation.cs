/*
 * Sets a ladder of each kind against the face of one deck, which takes its height from the
 * ladders.
 */
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Both kinds of ladder, up to one deck.</summary>
internal static class LadderStation
{
    public const string Help = """
        Walk into one, {Use} the other
        Look up and {Forward} climbs,
        look down and it descends
        {Jump} lets go
        """;

    /// <summary>
    /// The deck is 4 m deep about z = 10, so its face is at 8, where the ladders stand; the plates
    /// lie 0.02 m before it.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(new("Deck", children:
        [
            Block(new(-0.5f, 0f, 10f), new(9f, Ladders.Height, 4f), Paint.Steel),
            Signs.Plate("Touch", new(-1.6f, 2.2f, 7.98f), size: 0.3f),
            Signs.Plate("Use", new(0.8f, 2.2f, 7.98f), size: 0.3f),
        ])),
        Ladders.Touched(new(-3f, 0f, 8f)),
        Ladders.Used(new(2f, 0f, 8f)),
    ];
}
