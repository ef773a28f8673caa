using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A passage that is too low to stand in, and a wall to lean round.</summary>
internal static class TunnelStation
{
    public const string Help = """
        {Crouch} crouches,
        {CrouchToggle} stays down
        {LeanLeft} and {LeanRight} lean round a wall
        """;

    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        Block(new(-1.2f, 0f, 6f), new(0.4f, 1.4f, 5f), Paint.Night),
        Block(new(1.2f, 0f, 6f), new(0.4f, 1.4f, 5f), Paint.Night),
        Block(new(0f, 1.4f, 6f), new(2.8f, 0.4f, 5f), Paint.Gold),
        Signs.Plate("1.4 m", new(0f, 1.6f, 3.48f), size: 0.22f),
        Wall(new(3.6f, 0f, 6f), new(5.6f, 0f, 6f)),
    ];
}
