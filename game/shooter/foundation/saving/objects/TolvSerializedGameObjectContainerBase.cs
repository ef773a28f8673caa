/*
 * Maps serialization keys to the save objects below one transform, or at the root of one scene.
 * SetUp walks the placed hierarchy once, on first use, and TrackPlaced derives the keys from name
 * paths; later objects come in through RegisterObject with their own key or a random one. Track
 * and UnregisterObject keep the map, each object's Container and the list of destroyed placed keys
 * in step. Lookups by key go through GetChildObject, which makes sure that SetUp has run.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Tracks save objects, and remembers which placed ones are gone and which were made while playing.
/// The key of a placed object comes from its path, so it is the same whenever its scene or template is built.
/// </summary>
public abstract partial class TolvSerializedGameObjectContainerBase : ITolvSerializedGameObjectContainer
{
    private readonly OrderedDictionary<int, TolvSerializedGameObject> m_TrackedObjects = [];
    private readonly List<int> m_DestroyedObjects = [];
    private bool m_IsSetUp;

    public abstract Transform? rootTransform { get; }
    public abstract Scene? Scene { get; }
    public abstract bool isValid { get; }

    public TolvSerializedGameObject? this[int key] => GetChildObject(key);

    public void SetUp()
    {
        // While the container is not valid the flag stays unset, so a later call tries again.
        if (m_IsSetUp || !isValid)
            return;

        m_IsSetUp = true;
        // The children of the root transform take precedence; scene roots are used when there is
        // no such transform.
        if ((rootTransform?.Children ?? Scene?.Roots) is { } level)
            TrackPlaced(level, "", []);
    }

    public void TearDown()
    {
        // UnregisterObject would not do here: it removes entries from the map during the
        // enumeration and would list placed objects as destroyed.
        foreach (var (_, tsgo) in m_TrackedObjects)
            tsgo.Container = null;
        m_TrackedObjects.Clear();
        m_DestroyedObjects.Clear();
    }

    public bool Contains(TolvSerializedGameObject tsgo) => this[tsgo.serializationKey] == tsgo;

    public int GetSerializationKeyForObject(TolvSerializedGameObject? tsgo) =>
        tsgo != null && Contains(tsgo) ? tsgo.serializationKey : 0;

    public TolvSerializedGameObject? GetChildObject(int key)
    {
        SetUp();
        return m_TrackedObjects.GetValueOrDefault(key).OrNone();
    }

    public void RegisterObject(TolvSerializedGameObject tsgo)
    {
        SetUp();
        var key = tsgo.serializationKey;
        // For a scene container rootTransform is null, so this accepts objects without a parent.
        // Registering an object again under its own key falls through all branches and changes
        // nothing.
        if (tsgo.Transform.Parent != rootTransform)
            Log.Error("Attempting to register object that is not a child of the container object.");
        else if (this[key] == null)
            Track(tsgo, key == 0 ? NewKey() : key);
        else if (this[key] != tsgo)
            Log.Error($"Attempting to register object with key ({key}) that is already registered. "
                + $"This object will not be tracked: {tsgo.Object.Name}");
    }

    public void UnregisterObject(TolvSerializedGameObject tsgo)
    {
        // An object that is tracked elsewhere, or has been unregistered already, is left alone, so
        // a second call cannot list its key twice.
        if (tsgo.Container != this)
            return;

        tsgo.Container = null;
        m_TrackedObjects.Remove(tsgo.serializationKey);
        if (!tsgo.wasRuntimeInstantiated)
            m_DestroyedObjects.Add(tsgo.serializationKey);
    }

    /// <summary>An empty tracked object. Without a key it gets a random one.</summary>
    public TolvSerializedGameObject CreateChildObject(string name, int key = 0) =>
        CreateChildObject(name, Vector3.Zero, Quaternion.Identity, key);

    public TolvSerializedGameObject CreateChildObject(string name, Vector3 localPosition, Quaternion localRotation, int key = 0)
    {
        var made = new SceneObject(name, localPosition);
        made.Transform.LocalRotation = localRotation;
        var tsgo = made.Add(new TolvSerializedGameObject { serializationKey = key });
        TolvSerializedObjectFactory.Place(made, this, tsgo);
        return tsgo;
    }

    // Namesakes are numbered in the order in which they stand.
    private void TrackPlaced(ListView<Transform> level, string pathAbove, Dictionary<string, int> namesakes)
    {
        foreach (var child in level)
        {
            var path = $"{pathAbove}/{child.Object.Name}";
            // Plain objects are walked through, so save objects below them belong to this
            // container. The walk stops at a save object, whose own children container is set up
            // by Track.
            if (child.Get<TolvSerializedGameObject>() is not { } tsgo)
            {
                TrackPlaced(child.Children, path, namesakes);
            }
            else if (tsgo is { serializationKey: 0, wasRuntimeInstantiated: false })
            {
                int key;
                // Two objects named Crate under Props hash "/Props/Crate#1" and "/Props/Crate#2".
                // The counts are shared by the whole walk, because two parents of the same name
                // give the same path. A hash that is already taken moves on to the next number.
                do
                    key = NameHash.Of($"{path}#{namesakes[path] = namesakes.GetValueOrDefault(path) + 1}");
                while (m_TrackedObjects.ContainsKey(key));
                Track(tsgo, key);
            }
        }
    }

    private void Track(TolvSerializedGameObject tsgo, int key)
    {
        tsgo.serializationKey = key;
        tsgo.Container = this;
        m_TrackedObjects[key] = tsgo;
        // A placed object that is tracked again no longer counts as destroyed.
        if (!tsgo.wasRuntimeInstantiated)
            m_DestroyedObjects.Remove(key);
        tsgo.serializedChildren.SetUp(); // also below an object that has never been active
    }

    private int NewKey()
    {
        int key;
        // Zero is drawn again because it means "no key" to RegisterObject and
        // GetSerializationKeyForObject.
        do
            key = Chance.Range(int.MinValue, int.MaxValue);
        while (key == 0 || m_TrackedObjects.ContainsKey(key));
        return key;
    }
}
