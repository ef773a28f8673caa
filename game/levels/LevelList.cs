namespace Vantrel.Levels;

/// <summary>The levels, in the order in which the main menu offers them.</summary>
internal static class LevelList
{
    public static readonly Entry[] All =
    [
        //  title       picture     line under the title                                      scenes
        new("Course",   "course",   "Every way to get about, one station after the other.",   CourseScene.Definition),
        new("Yard",     "yard",     "Weapons, tools and things to try them on.",              [.. YardScene.Definitions]),
        new("Facility", "facility", "Doors, keys, locks and lifts between you and the gold.", FacilityScene.Definition),
        new("Arena",    "arena",    "A jetpack, a loop that bends gravity, and missiles.",    ArenaScene.Definition),
        new("Depot",    "depot",    "Fill a backpack, build, and stay alive.",                DepotMenuScene.Definition,
            DepotScene.Definition, DepotYardScene.Definition),
    ];

    /// <summary>Its picture lies in assets/levels. A level begins with the first of its scenes.</summary>
    public sealed record Entry(string Title, string Picture, string Line, params SceneDefinition[] Scenes);
}
