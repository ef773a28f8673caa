using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Walls to pull oneself over, and higher ones to run up.</summary>
internal static class MantleStation
{
    public const string Help = """
        Green: hold {Forward} and {Jump}
        to pull yourself up
        Gold: with {Sprint} too,
        and you run up the wall
        """;

    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(new("Walls", children:
        [
            Ledge(x: -4.2f, height: 1.2f, Paint.Felt),
            Ledge(x: -1.4f, height: 2.2f, Paint.Felt),
            Ledge(x: 1.4f, height: 3f, Paint.Gold),
            Ledge(x: 4.2f, height: 4f, Paint.Gold),
        ])),
    ];

    /// <summary>A block whose face is at z = 8, with its height on a plate.</summary>
    public static SceneObject Ledge(float x, float height, Color color, float width = 2.6f) =>
        new("Ledge", new Vector3(x, 0f, 8f), children:
        [
            Block(Vector3.Forward * 2f, new(width, height, 4f), color),
            Signs.Plate(FormattableString.Invariant($"{height} m"), new(0.6f - width / 2f, height - 0.3f, -0.03f), size: 0.26f),
            .. Joints(Vector3.Zero, Vector3.Up * height, new(width, 0.03f, 0.01f), color),
        ]);
}
