/*
 * Merges a wall, a stripe for each of its metres and a gold track into one fixed piece.
 */
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A wall of 15 m to run along, with a track that leads past it.</summary>
internal static class WallRunStation
{
    public const string Help = """
        {Sprint} along the gold line,
        {Jump} close to the wall
        Run on, looking along it
        {Jump} again pushes off
        """;

    /// <summary>
    /// The wall runs from x = -6.5 to 8.5, so the stripes at -6 to 8 mark the middle of each metre.
    /// The track starts at -11, which leaves 4.5 m to gather speed.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(new("Wall", children:
        [
            Block(new(1f, 0f, 8.3f), new(15f, 5f, 0.6f), Paint.Steel),
            .. Enumerable.Range(0, 15).Select(metre => Trim(new(metre - 6f, 2.5f, 8f), new(0.12f, 5f, 0.02f), Paint.Ivory)),
            Trim(new(0f, 0.005f, 7.5f), new(22f, 0.01f, 0.3f), Paint.Gold),
        ])),
    ];
}
