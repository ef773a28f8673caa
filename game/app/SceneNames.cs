namespace Vantrel.App;

/// <summary>The names by which the scenes load one another.</summary>
public static class SceneNames
{
    public const string k_Boot = "BootScene";
    public const string k_Home = "HomeScene";
    public const string k_Table = "GameScene";
    public const string k_MachineChoice = "VP_SeletorScene";
    public const string k_Machine = "VP_GameScene";
    public const string k_Mission = "DemoFacility_Scene";
}
