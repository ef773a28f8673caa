/*
 * Builds a tower with a ladder and two ramps, which share Ladders.Height, so that each of them
 * ends level with the top.
 */
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A tower with a gentle slope to ski down and a steep one to slide down.</summary>
internal static class SkiStation
{
    public const string Help = """
        From the top, {Sprint} down green
        and hold {Crouch} to ski,
        or walk onto red to slide
        {Left} and {Right} steer
        """;

    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(new("Tower", children:
        [
            Block(new(9f, 0f, 9f), new(4f, Ladders.Height, 8f), Paint.Ivory),
            Slope(z: 6.5f, degrees: 50f, width: 3f, Paint.Burgundy),
            Signs.Plate("50°", new(5.9f, 1f, 4.98f), size: 0.36f),
            Slope(z: 11f, degrees: 20f, width: 4f, Paint.Felt),
            Signs.Plate("20°", new(1f, 1f, 8.98f), size: 0.36f),
        ])),
        Ladders.Touched(new(9f, 0f, 5f)),
    ];

    /// <summary>
    /// A ramp's top edge is at its origin, and it rises along its forward axis. Turned by 90
    /// degrees it climbs toward higher x and meets the tower's side at x = 7. The widths leave 1 m
    /// between the two, from z = 8 to 9.
    /// </summary>
    private static SceneObject Slope(float z, float degrees, float width, Color color) =>
        new("Slope", new Vector3(7f, 0f, z), Vector3.Up * 90f,
            children: [Ramp(Vector3.Zero, degrees, Ladders.Height, width, color)]);
}
