namespace Vantrel.Survival;

/// <summary>What the buttons of the kit's title screen do.</summary>
public sealed class MainMenu : Component
{
    /// <summary>The first level's place in the list of scenes.</summary>
    public int demoLevelId = 1;

    public void LoadDemoLevel() => Scenes.Load(Scenes.Definitions[demoLevelId].Name);

    public void Quit() => Device.Quit();
}
