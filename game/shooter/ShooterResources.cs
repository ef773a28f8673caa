namespace Vantrel.Shooter;

/// <summary>
/// The managers and the settings with the values that the game ships, by resource name. Each load makes a new one.
/// </summary>
public static class ShooterResources
{
    private static readonly Dictionary<string, Func<Asset>> s_Builders = new()
    {
        ["FpsManager_Audio"] = AudioManager,
        ["FpsManager_Input"] = DefaultControls.Manager,
        ["FpsManager_InventoryDatabase"] = () => new TolvaneInventoryDatabase { m_Tables = [new FpsInventoryKeyDbTable()] },
        ["FpsManager_Pooling"] = () =>
            new PoolManager { m_ScenePoolHandlerPrefab = ScenePoolHandler.Build().Require<ScenePoolHandler>() },
        ["FpsManager_Surfaces"] = Surfaces,
        ["FpsManager_SaveGames"] = SaveGames,
        ["FpsManager_TolvSceneManager"] = () =>
            new TolvSceneManager { m_DefaultLoadingScreenIndex = Scenes.IndexOf(LoadingScene.Name) },
        ["FpsSettings_Audio"] = () => new FpsAudioSettings(),
        ["FpsSettings_Gamepad"] = () => new FpsGamepadSettings(),
        ["FpsSettings_Gameplay"] = () => new FpsGameplaySettings(),
        ["FpsSettings_Graphics"] = () => new FpsGraphicsSettings(),
        ["FpsSettings_Input"] = () => new FpsInputSettings(),
        ["FpsSettings_KeyBindings"] = () => new FpsKeyBindings(),
        ["PostProcessLayerSettings"] = () => new PostProcessLayerSettings(),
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

    private static SurfaceManager Surfaces() => new()
    {
        m_ImpactEffects = ImpactLooks.Effects(),
        m_ImpactAudio = ImpactLooks.Sounds(),
        m_DecalLayers = PhysicsFilter.Masks.StaticCharacterBlockers.AddLayer(PhysicsFilter.LayerIndex.EnvironmentDetail),
    };

    private static SaveGameManager SaveGames() => new()
    {
        m_Prefabs = [ScenePoolHandler.Build().Require<TolvSerializedGameObject>()],
        m_ContinueFrom = SaveGameManager.ContinueType.All,
        m_QuicksaveThumbnail = SaveGameManager.Thumbnail.Screenshot,
        m_AutosaveThumbnail = SaveGameManager.Thumbnail.Screenshot,
        m_ManualSaveThumbnail = SaveGameManager.Thumbnail.Screenshot,
        m_ScreenshotSize = new(320, 180),
    };
}
