/*
 * Looks objects up by key in an index built once from the entry list, and switches them singly.
 * Switching this component on or off instead sets all listed objects to one state. Saving writes
 * keys and states as two parallel lists, and loading replays them through the same lookup as the
 * public calls.
 */
namespace Vantrel.Shooter;

/// <summary>Switches objects on and off one by one, each by its key.</summary>
public sealed class ObjectLifecycleMgrDictionary : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_KeysKey = new("keys");
    private static readonly TolvSerializationKey k_StatesKey = new("states");

    internal bool m_ActiveOnEnabled = true;
    internal bool m_ActiveOnDisabled = true;
    internal Entry[] m_Objects = [];

    [Transient] private Dictionary<string, SceneObject>? m_ObjectDictionary;

    /// <summary>
    /// Built on first use, so a lookup before OnCreated works too. Later changes to m_Objects do
    /// not reach an index that already exists.
    /// </summary>
    private Dictionary<string, SceneObject> ByKey => m_ObjectDictionary ??= Index();

    public void EnableObject(string key) => Switch(key, true);

    public void DisableObject(string key) => Switch(key, false);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValues(k_KeysKey, ByKey.Keys);
        // Keys and Values of an unchanged dictionary run in the same order, so the state at a
        // position belongs to the key at that position. An object that is gone is saved as off.
        writer.WriteValues(k_StatesKey, [.. ByKey.Values.Select(member => member.Exists() && member.Active)]);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.TryReadValues(k_KeysKey, out var keys);
        reader.TryReadValues(k_StatesKey, out bool[]? states);
        // Zip stops at the shorter list: three keys with two states switch two objects. If either
        // list is missing, nothing changes.
        foreach (var (key, active) in (keys ?? []).Zip(states ?? []))
            Switch(key, active);
    }

    protected override void OnCreated() => m_ObjectDictionary ??= Index();

    protected override void OnEnabled() => SwitchAll(m_ActiveOnEnabled);

    protected override void OnDisabled() => SwitchAll(m_ActiveOnDisabled);

    private Dictionary<string, SceneObject> Index()
    {
        Dictionary<string, SceneObject> index = [];
        foreach (var (key, member) in m_Objects)
        {
            // Entries without a key or an object drop out before TryAdd and so cause no warning.
            // TryAdd refuses a second use of a key, which keeps the first object.
            if (key.Length > 0 && member.Exists() && !index.TryAdd(key, member))
                Log.Warning($"{this} has more than one entry with the key \"{key}\". The first one counts.");
        }
        return index;
    }

    /// <summary>
    /// An unknown key finds no object and is ignored. Null is replaced first because a dictionary
    /// lookup throws on it.
    /// </summary>
    private void Switch(string? key, bool active) => ByKey.GetValueOrDefault(key ?? "").OrNone()?.Active = active;

    private void SwitchAll(bool active)
    {
        // Goes through the list and not the index, so entries with a missing or repeated key are
        // switched as well.
        foreach (var entry in m_Objects)
            entry.gameObject.OrNone()?.Active = active;
    }

    public readonly record struct Entry(string key, SceneObject? gameObject);
}
