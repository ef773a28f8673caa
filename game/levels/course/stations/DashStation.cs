using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>Open ground with a mark every two metres. A dodge takes the player some four, a dash eight.</summary>
internal static class DashStation
{
    public const string Help = """
        {Ability} dashes
        Tap {Left} or {Right} twice to dodge
        """;

    public static IEnumerable<SceneObject> Build(Level level) =>
        [FixedGeometry.Merge(new("Marks", children: [.. Enumerable.Range(0, 6).Select(mark => Mark(2 * mark))]))];

    private static SceneObject Mark(int metres) =>
        new("Mark", Vector3.Forward * (3f + metres), children:
        [
            Trim(new(-0.5f, 0.005f, 0f), new(8f, 0.01f, 0.12f), metres == 0 ? Paint.Red : Paint.Night),
            .. metres is 4 or 8 ? new[] { Signs.Stand($"{metres} m", new(2f * metres - 12.6f, 1.2f, 0f), size: 0.3f) } : [],
        ]);
}
