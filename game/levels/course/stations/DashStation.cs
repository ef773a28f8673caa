using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Open ground with a mark every two metres. A dodge takes the player some four, a dash eight.</summary>
internal static class DashStation
{
    public const string Help = """
        {Ability} dashes
        Tap {Left} or {Right} twice to dodge
        """;

    private const float k_Start = 3f;

    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(new("Marks", children:
        [
            .. Enumerable.Range(0, 6).Select(mark =>
                Trim(new(-0.5f, 0.005f, k_Start + 2f * mark), new(8f, 0.01f, 0.12f), mark == 0 ? Paint.Red : Paint.Night)),
            Signs.Stand("4 m", new(-4.6f, 1.2f, k_Start + 4f), size: 0.3f),
            Signs.Stand("8 m", new(3.6f, 1.2f, k_Start + 8f), size: 0.3f),
        ])),
    ];
}
