namespace Vantrel.Shooter;

/// <summary>Makes its scene part of save games. It is created last, so that a load reads into components that exist.</summary>
[RunOrder(int.MaxValue)]
public abstract class TolvSerializedScene : Component
{
    private static readonly List<TolvSerializedScene> s_ActiveScenes = [];

    internal TolvSerializedGameObject[] m_Prefabs = []; // the templates that a load of this scene may have to copy
    internal ITolvSerializableAsset[] m_Assets = [];

    [Transient] private TolvSerializedSceneObjectContainer? m_SceneObjects;
    [Transient] private bool m_HasRegistered;

    public abstract bool isMainScene { get; }

    public Scene? scene => Object.Scene;

    /// <summary>A scene's path is its name.</summary>
    public string ScenePath => scene?.Name ?? "";
    public int hashedPath => NameHash.Of(ScenePath);

    public TolvSerializedGameObject[] registeredPrefabs => m_Prefabs;
    public ITolvSerializableAsset[] registeredAssets => m_Assets;
    public TolvSerializedSceneObjectContainer sceneObjects => m_SceneObjects ??= new(this);

    /// <summary>The saved scene that the element lies in.</summary>
    public static TolvSerializedScene? Of(SceneElement element) =>
        s_ActiveScenes.Find(saved => saved.scene == element.Object.Scene);

    public static TolvSerializedScene? GetByBuildIndex(int index) => s_ActiveScenes.Find(saved => saved.scene?.Index == index);
    public static TolvSerializedScene? GetByName(string? name) => GetByPath(name);
    public static TolvSerializedScene? GetByPath(string? path) => s_ActiveScenes.Find(saved => saved.ScenePath == path);
    public static TolvSerializedScene? GetByPathHash(int hash) => s_ActiveScenes.Find(saved => saved.hashedPath == hash);

    /// <summary>Copies a registered template as a tracked root object, given by any of its components.</summary>
    public T InstantiatePrefab<T>(T prototype) where T : SceneElement =>
        TolvSerializedObjectFactory.Instantiate(prototype, sceneObjects);

    public T InstantiatePrefab<T>(T prototype, Vector3 position, Quaternion rotation) where T : SceneElement =>
        TolvSerializedObjectFactory.Instantiate(prototype, sceneObjects, position, rotation);

    public T? InstantiatePrefab<T>(int prefabID, int key) where T : class =>
        TolvSerializedObjectFactory.Instantiate(prefabID, key, sceneObjects)?.Get<T>();

    /// <summary>False when a component has failed; everything else is written all the same.</summary>
    public bool WriteData(ITolvSerializer writer, SaveMode saveMode = default)
    {
        if (scene is not { IsLoaded: true })
            return true;

        PreSaveScene();
        var complete = sceneObjects.WriteGameObjects(writer, saveMode);
        WriteProperties(writer);
        PostSaveScene();
        return complete;
    }

    public void ReadData(ITolvDeserializer reader)
    {
        PreLoadScene();
        sceneObjects.ReadGameObjectHierarchy(reader);
        sceneObjects.ReadGameObjectProperties(reader);
        ReadProperties(reader);
        PostLoadScene();
    }

    /// <summary>Happens at creation, unless somebody has needed it sooner.</summary>
    internal void RegisterTemplates()
    {
        if (m_HasRegistered)
            return;

        m_HasRegistered = true;
        TolvSerializedObjectFactory.RegisterPrefabs(m_Prefabs);
        TolvSerializedObjectFactory.RegisterAssets(m_Assets);
    }

    protected virtual void PreSaveScene() { }
    protected virtual void PostSaveScene() { }
    protected virtual void PreLoadScene() { }
    protected virtual void PostLoadScene() { }
    protected virtual void WriteProperties(ITolvSerializer writer) { }
    protected virtual void ReadProperties(ITolvDeserializer reader) { }

    protected override void OnCreated()
    {
        s_ActiveScenes.Add(this);
        RegisterTemplates();
        sceneObjects.SetUp();
        SaveGameManager.NotifySceneLoaded(this);
    }

    protected override void OnDestroyed()
    {
        s_ActiveScenes.Remove(this);
        SaveGameManager.UnregisterScene(this);
        TolvSerializedObjectFactory.UnregisterPrefabs(m_Prefabs);
        TolvSerializedObjectFactory.UnregisterAssets(m_Assets);
        sceneObjects.TearDown();
    }
}
