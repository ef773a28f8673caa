using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A basin whose water comes and goes: at its highest the player swims, at its lowest he stands.</summary>
internal static class TideStation
{
    public const string Help = """
        The water rises and falls
        Wade in, and wait for it
        to lift you off your feet
        """;

    public static Rect Pit => Rect.Around(new(0f, 8f), new(8f, 9f));

    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        Basins.Bed(Pit, depth: 2f, degrees: 22f, rampWidth: Pit.Width),
        Basins.Water(Pit, surface: -Basins.Rim)
            .With(new WaterZoneMover { m_MoveOffset = Vector3.Down * 0.5f, m_MoveDuration = 3f, m_PauseDuration = 3f }),
    ];
}
