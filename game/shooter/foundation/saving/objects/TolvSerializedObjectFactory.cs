/*
 * Finds registered templates and assets by id, and puts copies of templates into containers. The
 * overload that takes an id gives the copy the key that it is passed, as a load needs; the generic
 * overloads copy a prototype and let Connect decide whether the copy is tracked. Both routes end
 * in Place, which attaches the object and registers it while it is inactive. The registries are
 * static and count references, so several scenes can register the same template and release it
 * independently.
 */
namespace Vantrel.Shooter;

/// <summary>Knows the templates and assets that saves name by id, and makes the copies that a load can make again.</summary>
public static class TolvSerializedObjectFactory
{
    private static readonly Registry<TolvSerializedGameObject> s_RegisteredPrefabs = new();
    private static readonly Registry<ITolvSerializableAsset> s_RegisteredAssets = new();
    /// <summary>
    /// Prototypes and ids that have been warned about, so that each is reported once and not on
    /// every copy.
    /// </summary>
    private static readonly HashSet<SceneObject> s_ErrorObjects = [];
    private static readonly HashSet<int> s_ErrorIDs = [];

    public static void RegisterPrefab(TolvSerializedGameObject? prefab)
    {
        // For a null prefab the comparison is null == 0, which is false, so null passes here and
        // is ignored below. Zero is refused because a saved id of 0 stands for an object without a
        // template.
        if (prefab?.prefabStrongID == 0)
            throw new InvalidOperationException($"{prefab} cannot be registered without a {nameof(prefab.m_PrefabStrongID)}.");
        if (prefab != null)
            s_RegisteredPrefabs.Add(prefab.prefabStrongID, prefab);
    }

    /// <summary>
    /// Null becomes id 0, which RegisterPrefab never stores, so the release does nothing.
    /// </summary>
    public static void UnregisterPrefab(TolvSerializedGameObject? prefab) =>
        s_RegisteredPrefabs.Release(prefab?.prefabStrongID ?? 0);
    public static void RegisterPrefabs(TolvSerializedGameObject[] prefabs) => Array.ForEach(prefabs, RegisterPrefab);
    public static void UnregisterPrefabs(TolvSerializedGameObject[] prefabs) => Array.ForEach(prefabs, UnregisterPrefab);
    public static TolvSerializedGameObject? GetPrefab(int id) => s_RegisteredPrefabs.Find(id);
    public static bool IsPrefabRegistered(int id) => GetPrefab(id) != null;

    public static void RegisterAsset(ITolvSerializableAsset asset) => s_RegisteredAssets.Add(asset.GetInstanceID(), asset);
    public static void UnregisterAsset(ITolvSerializableAsset asset) => s_RegisteredAssets.Release(asset.GetInstanceID());
    public static void RegisterAssets(ITolvSerializableAsset[] assets) => Array.ForEach(assets, RegisterAsset);
    public static void UnregisterAssets(ITolvSerializableAsset[] assets) => Array.ForEach(assets, UnregisterAsset);
    public static ITolvSerializableAsset? GetAsset(int id) => s_RegisteredAssets.Find(id);
    public static bool IsAssetRegistered(int id) => GetAsset(id) != null;

    /// <summary>A copy of the registered template under this key; null when there is no such template.</summary>
    public static TolvSerializedGameObject? Instantiate(int prefabID, int key, ITolvSerializedGameObjectContainer container)
    {
        if (GetPrefab(prefabID) is not { } prefab)
        {
            if (s_ErrorIDs.Add(prefabID))
                Log.Warning($"Attempting to instantiate prefab from ID that hasn't been registered. ID: {prefabID}");
            return null;
        }

        var tsgo = prefab.Object.Copy().Require<TolvSerializedGameObject>();
        // The key must be set before Place, because RegisterObject reads it from the component and
        // would draw a random one for 0.
        tsgo.serializationKey = key;
        Place(tsgo.Object, container, tsgo);
        return tsgo;
    }

    /// <summary>
    /// A copy of the prototype's object. It is made in any case, but only that of a registered template is saved.
    /// </summary>
    public static T Instantiate<T>(T prototype, ITolvSerializedGameObjectContainer container) where T : SceneElement =>
        Connect(prototype, prototype.Object.Copy(), container);

    public static T Instantiate<T>(
        T prototype, ITolvSerializedGameObjectContainer container, Vector3 position, Quaternion rotation)
        where T : SceneElement
    {
        var copy = prototype.Object.Copy();
        var parent = container.rootTransform;
        // The pose is given in world space and turned into the parent's space here, before the
        // copy is attached. Without a parent, both fallbacks use the values as they are.
        copy.Transform.SetLocalPose(parent?.PointToLocal(position) ?? position, parent?.Rotation.Inverted * rotation ?? rotation);
        return Connect(prototype, copy, container);
    }

    /// <summary>Brings a new object to life in the container. Its hooks already find it tracked.</summary>
    internal static void Place(SceneObject made, ITolvSerializedGameObjectContainer container, TolvSerializedGameObject? tracked)
    {
        // The object stays inactive until it is registered, so that its hooks find it tracked. Its
        // former state is put back at the end, so a copy of an inactive template stays inactive.
        var active = made.Active;
        made.Active = false;
        // The container must be set up before the object is attached. Otherwise its first walk
        // could meet the new object with key 0 and no runtime flag, and would track it as a placed
        // one.
        container.SetUp();
        if (container.rootTransform is { } parent)
            parent.Object.AddChild(made);
        else
            Scenes.Add(made, container.Scene);

        if (tracked != null)
        {
            // The flag must be set before registration: Track would otherwise treat the object as
            // placed, and its removal would later be saved as a destroyed key. Registration in
            // turn needs the object attached, since it checks the parent.
            tracked.wasRuntimeInstantiated = true;
            container.RegisterObject(tracked);
        }
        made.Active = active;
    }

    private static T Connect<T>(T prototype, SceneObject copy, ITolvSerializedGameObjectContainer container)
        where T : SceneElement
    {
        // The prototype may be the object itself, its transform or another component. In the last
        // case the twin is found by position: the third T in the prototype's list gives the third
        // T in the copy's list, so both lists must have the same order.
        var twin = copy as T ?? copy.Transform as T
            ?? copy.GetAll<T>([])[prototype.GetAll<T>([]).IndexOf(prototype)];
        var tsgo = copy.Get<TolvSerializedGameObject>();
        var isSaved = tsgo != null && IsPrefabRegistered(tsgo.prefabStrongID);
        if (!isSaved && s_ErrorObjects.Add(prototype.Object))
        {
            var fault = tsgo == null
                ? "without a TolvSerializedGameObject component"
                : "that isn't registered for serialization/deserialization";
            Log.Warning($"Using TolvSerializedObjectFactory to instantiate a prefab {fault}: {prototype.Object.Name}");
        }

        // An object that is not registered goes in as null, so it is attached and activated but
        // gets no key and is not written.
        Place(copy, container, isSaved ? tsgo : null);
        return twin;
    }

    /// <summary>An entry stays until everybody who added it has released it.</summary>
    private sealed class Registry<T> where T : class
    {
        private readonly Dictionary<int, (T Item, int References)> m_Entries = [];

        /// <summary>
        /// A missing id gives the default tuple, so the item is null here and the count in Add
        /// starts from 0.
        /// </summary>
        public T? Find(int id) => m_Entries.GetValueOrDefault(id).Item;

        /// <summary>
        /// The first item under an id stays; adding another under the same id raises the count but
        /// does not replace it.
        /// </summary>
        public void Add(int id, T item) => m_Entries[id] = (Find(id) ?? item, m_Entries.GetValueOrDefault(id).References + 1);

        public void Release(int id)
        {
            // The entry is taken out and put back if others still hold it: a count of 2 returns as
            // 1, and a count of 1 stays out. An unknown id is ignored.
            if (m_Entries.Remove(id, out var entry) && entry.References > 1)
                m_Entries[id] = (entry.Item, entry.References - 1);
        }
    }
}
