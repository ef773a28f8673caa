namespace Vantrel.Shooter;

/// <summary>The managers and the settings with the values that the game ships, by resource name. Each load makes a new one.</summary>
public static class ShooterResources
{
    private static readonly Dictionary<string, Func<Asset>> s_Builders = new()
    {
        ["FpsManager_Audio"] = AudioManager,
        ["FpsManager_Input"] = DefaultControls.Manager,
        ["FpsSettings_Audio"] = () => new FpsAudioSettings(),
        ["FpsSettings_Gamepad"] = () => new FpsGamepadSettings(),
        ["FpsSettings_Gameplay"] = () => new FpsGameplaySettings(),
        ["FpsSettings_Graphics"] = () => new FpsGraphicsSettings(),
        ["FpsSettings_Input"] = () => new FpsInputSettings(),
        ["FpsSettings_KeyBindings"] = () => new FpsKeyBindings(),
    };

    /// <summary>Null when there is no resource of that name and type.</summary>
    public static T? Load<T>(string name) where T : Asset => s_Builders.GetValueOrDefault(name)?.Invoke() as T;

    /// <summary>Puts other values in the place of the shipped ones, for everything that is loaded from now on.</summary>
    public static void Replace(string name, Func<Asset> build) => s_Builders[name] = build;

    private static TolvaneAudioManager AudioManager() => new()
    {
        m_Mixer = new()
        {
            ["MasterVolume"] = SoundGroup.Master,
            ["EffectsVolume"] = SoundGroup.Effects,
            ["AmbienceVolume"] = SoundGroup.Ambience,
            ["MusicVolume"] = SoundGroup.Music,
        },
    };
}
