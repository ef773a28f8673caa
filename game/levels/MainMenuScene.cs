/*
 * Builds the title screen from LevelList.All, giving the menu the name of the first scene of each
 * level, so an entry without scenes would fail here.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The title screen from which the levels are started.</summary>
internal static class MainMenuScene
{
    public const string Name = "MainMenu";

    public static SceneDefinition Definition => new(Name, Build);

    private static IEnumerable<SceneObject> Build() =>
    [
        MenuPages.TitleScreen("main-menu", LevelList.All.Select(level =>
            new SpMenuLevelSelect.LevelInfo(level.Title, level.Scenes[0].Name, level.Line,
                Texture.Load("levels/" + level.Picture)))),
        Loops.Music(),
        Loops.Wind(),
    ];
}
