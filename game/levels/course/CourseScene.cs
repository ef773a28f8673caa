using Vantrel.Player;

namespace Vantrel.Levels;

/// <summary>A station for everything that a character on foot has to cope with.</summary>
internal static class CourseScene
{
    public const string Name = "Course";

    public static readonly Grounds<Level> Grounds = new(
    [
        new("The course",       Bay.Forecourt, _ => [],               k_Welcome),
        new("Steps and slopes", Bay.Left(0),   SlopeStation.Build,    SlopeStation.Help),
        new("Tunnel",           Bay.Right(0),  TunnelStation.Build,   TunnelStation.Help),
        new("Crates and balls", Bay.Left(1),   CrateStation.Build,    CrateStation.Help),
        new("Platforms",        Bay.Right(1),  PlatformStation.Build, PlatformStation.Help),
        new("Wading",           Bay.Left(2),   WadingStation.Build,   WadingStation.Help, WadingStation.Pit),
        new("Gravity",          Bay.Right(2),  GravityStation.Build,  GravityStation.Help),
    ]);

    private const string k_Welcome = """
        {Forward} {Left} {Backward} {Right} walk, {Sprint} sprints, {Jump} jumps
        [Esc] opens the menu, {QuickSave} saves, {QuickLoad} loads
        Follow the walkway: each station has its sign
        """;

    public static Vector3 Start => Bay.Forecourt.Origin;

    public static SceneDefinition Definition => new(Name, Build);

    private static IEnumerable<SceneObject> Build()
    {
        var level = new Level(Name) { Player = LevelPlayer.BuildForCourse(), Start = Start, Limits = Grounds.Limits };
        level.Widgets.AddRange(MotionReadout.Create(), JetpackGauge.Create());
        return level.Around(Grounds.Build(level));
    }
}
