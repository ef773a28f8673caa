namespace Vantrel.Shooter;

/// <summary>
/// Saves the running game into files and loads it from them. One save or load runs at a time; a request that cannot be
/// served gives false. The game's state is collected on the main thread, and a worker thread writes the file.
/// </summary>
public sealed partial class SaveGameManager : TolvaneManager<SaveGameManager>
{
    public enum ContinueType { None, All, AutoSaveOnly }

    public enum Thumbnail { None, Texture, TextureFromScene, Screenshot }

    public enum SavePathRoot { PersistantDataPath, DataPath }

    private static readonly TolvSerializationKey k_MainSceneKey = new("mainScene");
    private static readonly TolvSerializationKey k_SubScenesKey = new("subScenes");

    internal TolvSerializedGameObject[] m_Prefabs = []; // the templates that a load may have to copy in any scene
    internal ITolvSerializableAsset[] m_Assets = [];
    internal bool m_CanQuickSave = true;
    internal bool m_QuickLoadAll = true; // a quick load takes the latest save of any kind
    internal int m_NumQuicksaves = 3;
    internal int m_NumAutosaves = 3;
    internal bool m_CanManualSave = true;
    internal ContinueType m_ContinueFrom = ContinueType.AutoSaveOnly;
    internal Thumbnail m_QuicksaveThumbnail;
    internal Bitmap? m_QsThumbnailTexture;
    internal Thumbnail m_AutosaveThumbnail;
    internal Bitmap? m_AsThumbnailTexture;
    internal Thumbnail m_ManualSaveThumbnail;
    internal Bitmap? m_MsThumbnailTexture;
    internal Int2 m_ScreenshotSize = new(256, 256);
    internal bool m_ScreenshotCompression = true;
    internal SavePathRoot m_SavePath;
    internal string m_SaveSubFolder = "SaveFiles";

    private readonly SaveWorker m_Worker = new();
    private readonly List<TolvSerializedScene> m_Scenes = [];
    private SceneSaveInfo? m_MainScene;
    private RuntimeBehaviour? m_Proxy;

    /// <summary>From the moment a save or a load is accepted until it is over.</summary>
    public static bool inProgress => instance is { m_Saving: not null } or { m_MainThreadBusy: true };

    public static SceneSaveInfo? mainScene => instance?.m_MainScene.OrNone();

    private BinarySerializer serializer { get; } = new();
    private BinaryDeserializer deserializer { get; } = new();

    private SaveFolder Saves =>
        new(Path.Combine(m_SavePath == SavePathRoot.DataPath ? AppContext.BaseDirectory : DataFolder.Path, m_SaveSubFolder));

    public static void LoadSaveGameManager() => GetInstance("FpsManager_SaveGames", allowTemporary: true);

    public static void RegisterScene(TolvSerializedScene scene)
    {
        if (instance == null || instance.m_Scenes.Contains(scene))
            return;

        instance.m_Scenes.Add(scene);
        if (scene is SceneSaveInfo { isMainScene: true } main)
            instance.m_MainScene = main;
    }

    public static void UnregisterScene(TolvSerializedScene scene)
    {
        instance?.m_Scenes.Remove(scene);
        if (instance?.m_MainScene == scene)
            instance.m_MainScene = null;
    }

    public override bool IsValid() => true;

    public override void Destroy()
    {
        base.Destroy();
        DestroyThreading();
        TolvSerializedObjectFactory.UnregisterPrefabs(m_Prefabs);
        TolvSerializedObjectFactory.UnregisterAssets(m_Assets);
        m_Proxy?.DestroyComponent();
    }

    protected override void Initialise()
    {
        TolvSerializedObjectFactory.RegisterPrefabs(m_Prefabs);
        TolvSerializedObjectFactory.RegisterAssets(m_Assets);
        m_Proxy = GetBehaviourProxy<RuntimeBehaviour>();
    }

    /// <summary>Every save that was accepted is on the disk when this returns.</summary>
    private void DestroyThreading()
    {
        m_Proxy?.StopRoutines();
        m_Proxy?.Enabled = false;
        m_Worker.Stop();
    }

    private sealed class RuntimeBehaviour : Component
    {
        private readonly SaveGameManager m_Manager = instance!;

        protected override void OnFirstFrame() => m_Manager.RefreshLists();

        protected override void OnAppQuit() => m_Manager.DestroyThreading();
    }
}
