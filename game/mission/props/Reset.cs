namespace Vantrel.Mission.Props;

/// <summary>For a button that goes back to the game's first scene.</summary>
public sealed class Reset : Component
{
    public void ResetScene() => Scenes.Load(Scenes.Definitions[0].Name);
}
