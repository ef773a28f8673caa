using Vantrel.App;
using Vantrel.Home;
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Table;
using Vantrel.VideoPoker;

namespace Vantrel;

/// <summary>The scenes that a player can reach. The game starts with the first.</summary>
public static class SceneList
{
    public static readonly SceneDefinition[] All =
    [
        BootScene.Definition,
        HomeScene.Definition,
        TableScene.Definition,
        SelectorScene.Definition,
        MachineScene.Definition,
        MissionScene.Definition,
        MainMenuScene.Definition,
        .. LevelList.All.SelectMany(level => level.Scenes),
    ];
}
