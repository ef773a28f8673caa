using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A switch near the spawn point that builds the yard anew. The player keeps his health and his things.</summary>
internal static class ReloadStation
{
    public const string Name = "Tidy up";

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var switcher = new TolvaneSceneSwitcher { m_Mode = TolvSceneSwitcher.SceneSwitchMode.ReloadCurrent };
        var place = new Vector3(-3.7f, 0f, 5.5f);
        return
        [
            LevelProps.Switch(Name, "to reload the yard", place, switcher.Switch).With(switcher),
            Signs.Stand("Puts everything back\nYou keep what you carry", place + new Vector3(0f, 1.5f, 0.3f), size: 0.12f),
        ];
    }
}
