namespace Vantrel.Levels;

/// <summary>The levels, in the order in which the main menu offers them.</summary>
internal static class LevelList
{
    public static readonly Entry[] All =
    [
        new("Course", "Every way to get about, one station after the other.", CourseScene.Definition),
        new("Yard", "Weapons, tools and things to try them on.", [.. YardScene.Definitions]),
        new("Facility", "Doors, keys, locks and lifts between you and the gold.", FacilityScene.Definition),
        new("Arena", "A jetpack, a loop that bends gravity, and missiles.", ArenaScene.Definition),
        new("Depot", "Fill a backpack, build, and stay alive.",
            DepotMenuScene.Definition, DepotScene.Definition, DepotYardScene.Definition),
    ];

    /// <summary>A level begins with the first of its scenes.</summary>
    public sealed record Entry(string Title, string Line, params SceneDefinition[] Scenes)
    {
        /// <summary>The asset that the menu shows. It is made from the shot "level-picture-" and the title.</summary>
        public string Picture => $"levels/{Title.ToLowerInvariant()}";
    }
}
