namespace Vantrel.Shooter;

/// <summary>The shooter's six groups of settings. Each is loaded when it is first asked for.</summary>
public static class FpsSettings
{
    private static SceneObject? s_RuntimeSettingsObject;

    public static FpsAudioSettings audio => FpsAudioSettings.GetInstance("FpsSettings_Audio");
    public static FpsGameplaySettings gameplay => FpsGameplaySettings.GetInstance("FpsSettings_Gameplay");
    public static FpsGraphicsSettings graphics => FpsGraphicsSettings.GetInstance("FpsSettings_Graphics");
    public static FpsInputSettings input => FpsInputSettings.GetInstance("FpsSettings_Input");
    public static FpsKeyBindings keyBindings => FpsKeyBindings.GetInstance("FpsSettings_KeyBindings");
    public static FpsGamepadSettings gamepad => FpsGamepadSettings.GetInstance("FpsSettings_Gamepad");

    /// <summary>Carries the components that settings need; it outlives every scene.</summary>
    public static SceneObject runtimeSettingsObject =>
        LastingObject.Ensure(ref s_RuntimeSettingsObject, "TolvaneSettingsRuntime");

    private static List<SettingsContextBase> Contexts => [audio, gameplay, graphics, input, keyBindings, gamepad];

    /// <summary>Loads each group and lets it apply itself. The input manager must be loaded by then.</summary>
    public static void LoadContexts() => Contexts.ForEach(context => context.Load());

    public static void Save() => Contexts.ForEach(context => context.Save());
}
