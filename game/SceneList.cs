using Vantrel.Mission;

namespace Vantrel;

/// <summary>The scenes that a player can reach. The game starts with the first.</summary>
public static class SceneList
{
    public static readonly SceneDefinition[] All =
    [
        MissionScene.Definition,
    ];
}
