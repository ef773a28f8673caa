namespace Vantrel.Shooter;

/// <summary>Hands out ready-made copies of short-lived objects from the pools of the current scene.</summary>
public sealed class PoolManager : TolvaneManager<PoolManager>
{
    private const int k_DefaultPoolSize = 100;

    private static ScenePoolHandler? s_CurrentScenePoolInfo;

    internal ScenePoolHandler? m_ScenePoolHandlerPrefab; // for a scene without a handler of its own
    internal int m_DefaultRuntimePoolSize = k_DefaultPoolSize;
    internal PoolInfo[] m_SharedPools = []; // made in every scene that has pools

    public static int defaultPoolSize => CheckScenePoolHandler() ? instance!.m_DefaultRuntimePoolSize : k_DefaultPoolSize;

    private static ScenePoolHandler? Handler => CheckScenePoolHandler() ? s_CurrentScenePoolInfo : null;

    /// <summary>Despite its name, this loads the pool manager.</summary>
    public static void LoadTolvSceneManager() => GetInstance("FpsManager_Pooling", allowTemporary: true);

    public override bool IsValid() => m_ScenePoolHandlerPrefab != null;

    /// <summary>Makes sure that there is a current handler: the scene's own, even before its first frame, or a new one.</summary>
    public static bool CheckScenePoolHandler()
    {
        if (instance == null)
            return false;
        if (!s_CurrentScenePoolInfo.Exists())
            (Scenes.FindFirst<ScenePoolHandler>() ?? instance.MakeHandler())?.Initialise();
        return s_CurrentScenePoolInfo.Exists();
    }

    public static void SetCurrentScenePoolInfo(ScenePoolHandler handler)
    {
        if (instance == null || s_CurrentScenePoolInfo == handler)
            return;
        if (s_CurrentScenePoolInfo.Exists())
        {
            Log.Error(
                "Attempting to set multiple scene pool handlers. Only one scene pool handler should exist in the main scene");
            return;
        }

        s_CurrentScenePoolInfo = handler;
        handler.CreatePools(instance.m_SharedPools);
    }

    public static void CreatePool(PooledObject? prototype) => Handler?.CreatePool(prototype, defaultPoolSize);
    public static void CreatePool(PooledObject? prototype, int count) => Handler?.CreatePool(prototype, count);

    /// <summary>
    /// Gives the copy's component of this class or interface. The first request for a prototype without a pool builds one;
    /// a pool that has run dry takes back the copy that has been out longest, whoever may still hold it.
    /// </summary>
    public static T? GetPooledObject<T>(PooledObject? prototype, bool activate = true) where T : class =>
        Handler?.GetPooledObject<T>(prototype, Vector3.Zero, Quaternion.Identity, null, activate);

    public static T? GetPooledObject<T>(PooledObject? prototype, Vector3 position, Quaternion rotation, bool activate = true)
        where T : class =>
        Handler?.GetPooledObject<T>(prototype, position, rotation, null, activate);

    public static T? GetPooledObject<T>(
        PooledObject? prototype, Vector3 position, Quaternion rotation, Vector3 scale, bool activate = true)
        where T : class =>
        Handler?.GetPooledObject<T>(prototype, position, rotation, scale, activate);

    /// <summary>An object that belongs to no pool of the current scene is destroyed instead.</summary>
    public static void ReturnObjectToPool(PooledObject pooled)
    {
        if (s_CurrentScenePoolInfo.Exists())
            s_CurrentScenePoolInfo.ReturnObjectToPool(pooled);
        else
            pooled.Object.Destroy();
    }

    private ScenePoolHandler? MakeHandler()
    {
        if (m_ScenePoolHandlerPrefab == null)
        {
            Log.Error("Scene pool handler not found in PoolManager settings");
            return null;
        }

        // Always under the same key, so that a load which finds the handler made already does not make a second.
        var id = m_ScenePoolHandlerPrefab.Get<TolvSerializedGameObject>()?.prefabStrongID ?? 0;
        return SceneSaveInfo.currentActiveScene is { } saved && TolvSerializedObjectFactory.IsPrefabRegistered(id)
            ? saved.InstantiatePrefab<ScenePoolHandler>(id, key: id)
            : m_ScenePoolHandlerPrefab.Object.Spawn().Require<ScenePoolHandler>();
    }
}
