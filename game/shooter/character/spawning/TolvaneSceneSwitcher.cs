namespace Vantrel.Shooter;

/// <summary>Leads to another scene, and the player takes his health and his things along.</summary>
public class TolvaneSceneSwitcher : TolvSceneSwitcher
{
    protected override void PreSceneSwitch() => FpsGameMode.SavePersistentData();
}
