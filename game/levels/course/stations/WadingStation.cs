namespace Vantrel.Levels;

/// <summary>Water that comes up to the hips, with a gentle shore.</summary>
internal static class WadingStation
{
    public const string Help = """
        The deeper, the slower
        """;

    public static Rect Pit => Rect.Around(new(0f, 7.5f), new(8f));

    public static IEnumerable<SceneObject> Build(Level level) =>
        [Basins.Bed(Pit, depth: 1.1f, degrees: 15f, rampWidth: Pit.Width), Basins.Water(Pit, surface: -0.1f)];
}
