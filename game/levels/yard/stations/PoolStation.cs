namespace Vantrel.Levels;

/// <summary>A pool with a ramp, deep enough to drown in.</summary>
internal static class PoolStation
{
    public const string Help = """
        {Crouch} dives, {Jump} rises
        Tap {Jump} at an edge to get out
        Deep enough to drown in:
        watch your breath
        """;

    public static Rect Pit => Basins.DeepPit;

    public static IEnumerable<SceneObject> Build(Yard yard) => Basins.Deep(rampAt: 3f);
}
