namespace Vantrel.Shooter;

/// <summary>
/// Makes its scene object part of save games: the name, the pose, the savable components and the save objects below it.
/// </summary>
public sealed partial class TolvSerializedGameObject : Component
{
    internal bool m_SaveName;
    internal TransformSerialization m_Position;
    internal TransformSerialization m_Rotation;
    internal bool m_LocalScale;
    internal TolvSerializationFilter m_FilterChildObjects;
    internal TolvSerializedGameObject[] m_ChildObjects = [];
    internal TolvSerializationFilter m_FilterTolvComponents;
    internal Component[] m_TolvComponents = [];
    internal Component[] m_OtherComponents = []; // bodies and animators, which are saved by formatters
    internal Override[] m_Overrides = [];
    internal int m_PrefabStrongID; // on a template that a load must be able to copy: the NameHash of a name of its own

    [Transient] private TolvSerializedGameObjectChildContainer? m_Children;
    [Transient] private TolvSerializedGameObjectContainerBase? m_Container;
    [Transient] private int m_SerializationKey;
    [Transient] private bool m_WasRuntimeInstantiated;
    private bool m_SaveSettings; // running code has changed the settings, so a load must bring them back

    public event Action<TolvSerializedGameObject>? onDestroyed;

    public int prefabStrongID => m_PrefabStrongID;

    public bool wasRuntimeInstantiated
    {
        get => m_WasRuntimeInstantiated;
        internal set => m_WasRuntimeInstantiated = value;
    }

    /// <summary>What the object's container knows it by; 0 until it is tracked.</summary>
    public int serializationKey
    {
        get => m_SerializationKey;
        set
        {
            if (m_SerializationKey != 0 && m_SerializationKey != value)
                Log.Error("Cannot change an objects serialization key once it has been set");
            else
                m_SerializationKey = value;
        }
    }

    public bool saveName
    {
        get => m_SaveName;
        set => (m_SaveName, m_SaveSettings) = (value, true);
    }

    public TolvSerializationFilter filterChildObjects
    {
        get => m_FilterChildObjects;
        set => (m_FilterChildObjects, m_SaveSettings) = (value, true);
    }

    public TolvSerializationFilter filterTolvComponents
    {
        get => m_FilterTolvComponents;
        set => (m_FilterTolvComponents, m_SaveSettings) = (value, true);
    }

    public TolvSerializedScene? serializedScene => TolvSerializedScene.Of(this);

    public TolvSerializedGameObjectChildContainer serializedChildren => m_Children ??= new(this);

    public bool willBeSerialized => GetParent() is { } parent
        ? parent.willBeSerialized && parent.WillSerializeChildObject(this)
            && (!wasRuntimeInstantiated || parent.Transform == Transform.Parent)
        : Transform.Parent == null || Container != null;

    /// <summary>The container that tracks this object.</summary>
    internal TolvSerializedGameObjectContainerBase? Container
    {
        get => m_Container;
        set => m_Container = value;
    }

    /// <summary>The nearest save object above this one.</summary>
    public TolvSerializedGameObject? GetParent() => Transform.Parent?.GetInParents<TolvSerializedGameObject>();

    /// <summary>Moves the object under another, in the scene and in the save.</summary>
    public void SetParent(TolvSerializedGameObject? target)
    {
        if (!target.Exists())
        {
            Log.Error("Cannot set TolvSerializedGameObject parent to null");
            return;
        }
        if (GetParent() == target)
            return;

        var children = target.serializedChildren;
        children.SetUp();
        Container?.UnregisterObject(this);
        if (children[m_SerializationKey] != null)
            m_SerializationKey = 0;

        // A load destroys a placed object where it once stood, so only its template can bring it back here.
        wasRuntimeInstantiated |= prefabStrongID != 0;
        Transform.SetParent(target.Transform);
        children.RegisterObject(this);
    }

    public bool WillSerializeChildObject(TolvSerializedGameObject child) => m_FilterChildObjects.Passes(m_ChildObjects, child);

    /// <summary>Copies a registered template as a tracked child, given by any of its components.</summary>
    public T InstantiatePrefab<T>(T prototype) where T : SceneElement =>
        TolvSerializedObjectFactory.Instantiate(prototype, serializedChildren);

    public T InstantiatePrefab<T>(T prototype, Vector3 position, Quaternion rotation) where T : SceneElement =>
        TolvSerializedObjectFactory.Instantiate(prototype, serializedChildren, position, rotation);

    public T? InstantiatePrefab<T>(int prefabID, int key) where T : class =>
        TolvSerializedObjectFactory.Instantiate(prefabID, key, serializedChildren)?.Get<T>();

    protected override void Validate()
    {
        foreach (var limiter in GetAll<ITolvSerializedGameObjectLimiter>([]))
        {
            if (limiter.restrictChildObjects)
                (m_FilterChildObjects, m_ChildObjects) = (TolvSerializationFilter.Include, []);
            if (limiter.restrictTolvComponents)
                (m_FilterTolvComponents, m_TolvComponents) = (TolvSerializationFilter.Include, []);
            if (limiter.restrictOtherComponents)
                m_OtherComponents = [];
            foreach (var other in m_Overrides)
                other.ApplyLimiter(limiter);
        }
    }

    protected override void OnCreated() => serializedChildren.SetUp();

    protected override void OnDestroyed()
    {
        m_Children?.TearDown();
        Container?.UnregisterObject(this);
        onDestroyed?.Invoke(this);
    }
}
