/*
 * Sets flights of steps and ramps side by side. Each is made from one measure, which its sign
 * shows as well, so shape and sign agree.
 */
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Two flights of steps and three ramps, from easy to impossible.</summary>
internal static class SlopeStation
{
    public const string Help = """
        Green can be walked up
        Gold and red are too steep:
        {Jump} jumps
        """;

    /// <summary>
    /// The deck's face is at z = 9, where the ramps end, and it spans x = -0.5 to 5.5, just the
    /// width of the three. Its height of 2 must match the one in Slope.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        Steps(x: -4.6f, rise: 0.2f, Paint.Felt),
        Steps(x: -2.4f, rise: 0.35f, Paint.Burgundy),
        Slope(x: 0.5f, degrees: 30f, Paint.Felt),
        Slope(x: 2.5f, degrees: 50f, Paint.Gold),
        Slope(x: 4.5f, degrees: 70f, Paint.Burgundy),
        Block(new(2.5f, 0f, 10f), new(6f, 2f, 2f), Paint.Ivory),
    ];

    /// <summary>
    /// Each step is a block from the ground up: with a rise of 0.2 the tops are at 0.2, 0.4, 0.6
    /// and 0.8.
    /// </summary>
    private static SceneObject Steps(float x, float rise, Color color) =>
        new("Steps", new Vector3(x, 0f, 4f), children:
        [
            .. Enumerable.Range(1, 4).Select(i => Block(Vector3.Forward * i * 0.8f, new(2f, i * rise, 0.8f), color)),
            Signs.Stand($"{rise * 100f:F0} cm", new(0f, 2.2f, 3.65f), size: 0.28f),
        ]);

    private static SceneObject Slope(float x, float degrees, Color color) =>
        new("Slope", new Vector3(x, 0f, 9f), children:
        [
            Ramp(Vector3.Zero, degrees, height: 2f, width: 2f, color),
            Signs.Stand($"{degrees}°", new(0f, 2.9f, 2.05f), size: 0.36f),
        ]);
}
