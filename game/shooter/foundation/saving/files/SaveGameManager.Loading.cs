namespace Vantrel.Shooter;

public sealed partial class SaveGameManager
{
    private bool m_MainThreadBusy; // a load is running
    private string? m_LoadingScenePath; // until that scene has read its data

    public static bool canQuickLoad => CanLoadLatest(QuickLoadKinds);
    public static bool canAutoLoad => CanLoadLatest(SaveGameTypeFilter.Autosave);
    public static bool canContinue => CanLoadLatest(ContinueKinds);

    private static SaveGameTypeFilter QuickLoadKinds =>
        instance is { m_QuickLoadAll: true } ? SaveGameTypeFilter.All : SaveGameTypeFilter.Quicksave;

    private static SaveGameTypeFilter ContinueKinds => instance?.m_ContinueFrom switch
    {
        ContinueType.All => SaveGameTypeFilter.All,
        ContinueType.AutoSaveOnly => SaveGameTypeFilter.Autosave,
        _ => SaveGameTypeFilter.None,
    };

    public static bool QuickLoad() => LoadGame(GetLatestSave(QuickLoadKinds));
    public static bool AutoLoad() => LoadGame(GetLatestSave(SaveGameTypeFilter.Autosave));
    public static bool Continue() => LoadGame(GetLatestSave(ContinueKinds));

    /// <summary>
    /// Starts to load the save's main scene. A file that is missing or damaged gives false and changes nothing.
    /// </summary>
    public static bool LoadGame(FileInfo? file)
    {
        if (instance == null || file == null || inProgress || !TolvSceneManager.CanLoad)
            return false;

        if (instance.OpenSave(file) is not { } scenePath)
        {
            instance.deserializer.EndDeserialization();
            return false;
        }

        (instance.m_MainThreadBusy, instance.m_LoadingScenePath) = (true, scenePath);
        TolvSceneManager.LoadScene(scenePath, onComplete: instance.OnCompleteLoad);
        return true;
    }

    /// <summary>Registers a scene that has come in, and gives it its data when it is the one that a load has asked for.</summary>
    public static void NotifySceneLoaded(TolvSerializedScene scene)
    {
        RegisterScene(scene);
        if (instance == null || scene.ScenePath != instance.m_LoadingScenePath)
            return;

        instance.m_LoadingScenePath = null;
        using var nested = instance.deserializer.Nested(scene.hashedPath, SerializationContext.Scene);
        scene.ReadData(instance.deserializer);
    }

    private static bool CanLoadLatest(SaveGameTypeFilter kinds) => !inProgress && HasSaves(kinds);

    /// <summary>The path of the save's main scene, when the game has that scene and the save has its data.</summary>
    private string? OpenSave(FileInfo file)
    {
        if (!SaveFolder.TryOpen(file, deserializer))
            return null;

        deserializer.TryReadValue(k_MainSceneKey, out string path);
        using var data = deserializer.Nested(NameHash.Of(path), SerializationContext.Scene);
        if (data.Found && TolvSceneManager.isSceneValid(path))
            return path;

        Log.Error("No main scene found");
        return null;
    }

    private void OnCompleteLoad()
    {
        (m_MainThreadBusy, m_LoadingScenePath) = (false, null);
        deserializer.EndDeserialization();
    }
}
