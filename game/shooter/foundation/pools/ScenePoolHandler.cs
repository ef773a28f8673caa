namespace Vantrel.Shooter;

/// <summary>Owns the pools of one scene, one for each prototype. The copies that are in use go into save games.</summary>
public sealed partial class ScenePoolHandler : Component, ITolvSerializableComponent
{
    internal PoolInfo[] m_ScenePools = [];

    private readonly Dictionary<PooledObject, Pool> m_Pools = [];
    private bool m_Initialised;

    /// <summary>
    /// The handler for a scene's root. The pools named here are built while the scene loads, and not in a fight.
    /// </summary>
    public static SceneObject Build(params PoolInfo[] pools) => new("ScenePools", components:
    [
        new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(nameof(ScenePoolHandler)) },
        new ScenePoolHandler { m_ScenePools = pools },
    ]);

    public void Initialise()
    {
        if (m_Initialised)
            return;

        m_Initialised = true;
        Scenes.FindFirst<TolvSerializedScene>()?.RegisterTemplates(); // a creation hook may ask before the scene's turn
        PoolManager.SetCurrentScenePoolInfo(this);
        CreatePools(m_ScenePools);
    }

    /// <summary>Makes the pool, or grows it to the count. It never shrinks.</summary>
    public void CreatePool(PooledObject? prototype, int count)
    {
        if (prototype != null)
            PoolOf(prototype).GrowTo(Math.Max(1, count));
    }

    /// <summary>Null when the copies have no such component. Without a scale, the copy keeps the one it has.</summary>
    public T? GetPooledObject<T>(
        PooledObject? prototype, Vector3 position, Quaternion rotation, Vector3? scale = null, bool activate = true)
        where T : class
    {
        if (prototype == null)
            return null;

        var pool = PoolOf(prototype);
        if (pool.total == 0)
            pool.GrowTo(PoolManager.defaultPoolSize);
        if (pool.GetObject<T>() is not { } copy)
            return null;

        copy.Transform.SetPose(position, rotation);
        copy.Transform.LocalScale = scale ?? copy.Transform.LocalScale;
        copy.Object.Active = activate;
        return copy.Get<T>();
    }

    public void ReturnObjectToPool(PooledObject pooled)
    {
        if (pooled.poolTransform?.IsWithin(Transform) == true)
            pooled.ReturnToPool();
        else
            pooled.Object.Destroy();
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }

    /// <summary>A load has made the holders and the copies in use again; the waiting copies were never saved.</summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        foreach (var child in Transform.Children)
        {
            if (child.Get<TolvSerializedGameObject>() is { } holder && Pool.Restore(holder) is { } pool)
                m_Pools[pool.prototype] = pool;
        }
    }

    internal void CreatePools(PoolInfo[] pools)
    {
        foreach (var (prototype, count) in pools)
            CreatePool(prototype, count);
    }

    protected override void OnFirstFrame() => Initialise();

    private Pool PoolOf(PooledObject prototype)
    {
        // All templates that share an id are one prototype, as they are for a load.
        var tsgo = Get<TolvSerializedGameObject>();
        var id = prototype.Get<TolvSerializedGameObject>()?.prefabStrongID ?? 0;
        var registered = tsgo == null ? null : TolvSerializedObjectFactory.GetPrefab(id)?.Get<PooledObject>();
        prototype = registered ?? prototype;

        if (!m_Pools.TryGetValue(prototype, out var pool) || !pool.IsWhole)
            m_Pools[prototype] = pool = registered == null ? Pool.Plain(prototype, Object) : Pool.Saved(prototype, id, tsgo!);
        return pool;
    }
}
