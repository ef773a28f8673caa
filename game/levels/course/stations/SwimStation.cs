namespace Vantrel.Levels;

/// <summary>A deep pool with a current, a ramp, and bare edges to pull oneself out at.</summary>
internal static class SwimStation
{
    public const string Help = """
        {Sprint} swims in strokes
        {Crouch} dives, {Jump} rises
        Tap {Jump} at an edge to get out
        Mind the current, and your breath
        """;

    public static Rect Pit => Basins.DeepPit;

    public static IEnumerable<SceneObject> Build(Level level) => Basins.Deep(rampAt: -3f, flow: Vector3.Forward * 0.5f);
}
