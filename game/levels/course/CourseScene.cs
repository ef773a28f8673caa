/*
 * Builds the course from a table of stations, each with a title, a bay, a builder and a help text,
 * and for some a pit. Build makes the player and the Level, then Grounds.Build gets that Level and
 * yields the things that Level.Around puts into the scene. The table also supplies the Limits,
 * from which Level makes the WayBack that returns a stray player to the spawn point.
 */
using Vantrel.Player;

namespace Vantrel.Levels;

/// <summary>A station for everything that a character on foot has to cope with.</summary>
internal static class CourseScene
{
    public const string Name = "Course";

    /// <summary>
    /// Bays are numbered along each side, and one with a span of 2 takes the next number too:
    /// Left(4, span: 2) is followed by Left(6). A new station needs a free number. The forecourt's
    /// builder returns nothing, so that entry only brings its title and welcome text.
    /// </summary>
    public static readonly Grounds<Level> Grounds = new(
    [
        new("The course",       Bay.Forecourt,         _ => [],               k_Welcome),
        new("Steps and slopes", Bay.Left(0),           SlopeStation.Build,    SlopeStation.Help),
        new("Tunnel",           Bay.Right(0),          TunnelStation.Build,   TunnelStation.Help),
        new("Crates and balls", Bay.Left(1),           CrateStation.Build,    CrateStation.Help),
        new("Platforms",        Bay.Right(1),          PlatformStation.Build, PlatformStation.Help),
        new("Wading",           Bay.Left(2),           WadingStation.Build,   WadingStation.Help, WadingStation.Pit),
        new("Gravity",          Bay.Right(2),          GravityStation.Build,  GravityStation.Help),
        new("Ladders",          Bay.Left(3),           LadderStation.Build,   LadderStation.Help),
        new("Walls",            Bay.Right(3),          MantleStation.Build,   MantleStation.Help),
        new("Wall run",         Bay.Left(4, span: 2),  WallRunStation.Build,  WallRunStation.Help),
        new("Skis and slides",  Bay.Right(4, span: 2), SkiStation.Build,      SkiStation.Help),
        new("Dash and dodge",   Bay.Left(6),           DashStation.Build,     DashStation.Help),
        new("Boost pad",        Bay.Right(6),          BoostStation.Build,    BoostStation.Help),
        new("Ride",             RideStation.Bay,       RideStation.Build,     RideStation.Help),
        new("Jetpack",          Bay.Right(7),          JetpackStation.Build,  JetpackStation.Help),
        new("Grapple",          Bay.Left(8, span: 2),  GrappleStation.Build,  GrappleStation.Help),
        new("Blink",            Bay.Right(8, span: 2), BlinkStation.Build,    BlinkStation.Help),
        new("Swimming",         Bay.Left(10),          SwimStation.Build,     SwimStation.Help, SwimStation.Pit),
        new("Tide",             Bay.Right(10),         TideStation.Build,     TideStation.Help, TideStation.Pit),
    ]);

    /// <summary>
    /// A raw string without a dollar sign, so the braces stay in the text as key names and are not
    /// interpolated.
    /// </summary>
    private const string k_Welcome = """
        {Forward} {Left} {Backward} {Right} walk, {Sprint} sprints, {Jump} jumps
        [Esc] opens the menu, {QuickSave} saves, {QuickLoad} loads
        Follow the walkway: each station has its sign
        """;

    public static Vector3 Start => Bay.Forecourt.Origin;

    public static SceneDefinition Definition => new(Name, Build);

    private static IEnumerable<SceneObject> Build()
    {
        var player = LevelPlayer.BuildForCourse().With(new NewestFindFirst());
        var level = new Level(Name) { Player = player, Start = Start, Limits = Grounds.Limits };
        level.Widgets.AddRange(MotionReadout.Create(), JetpackGauge.Create());
        // Grounds.Build runs before the body of Around, so whatever it adds to the level's lists
        // is there when Around reads them.
        return level.Around(Grounds.Build(level));
    }
}
