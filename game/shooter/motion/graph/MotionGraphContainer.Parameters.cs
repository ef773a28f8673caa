/*
 * Gives access to parameters through a registry keyed by kind and name hash. The overloads that
 * take a name hash it and call those that take a hash, which all end in Find. RegisterParameters
 * fills the registry and the trigger list from the container's parameters and has to run before
 * anything here can find one. Saving and loading walk the same registry, so a parameter that was
 * not registered is neither found by name nor saved.
 */
namespace Vantrel.Shooter;

// Finding, reading and writing parameters by name. A name the graph lacks reads as the default and ignores writes.
public sealed partial class MotionGraphContainer
{
    /// <summary>
    /// The kind is part of the key, so an integer and a float parameter may share a name without
    /// clashing.
    /// </summary>
    private readonly Dictionary<(Type Kind, int Hash), MotionGraphParameter> m_Registry = [];
    private TriggerParameter[] m_TriggerArray = [];

    public TriggerParameter? GetTriggerProperty(int hash) => Find<TriggerParameter>(hash);
    public TriggerParameter? GetTriggerProperty(string name) => GetTriggerProperty(NameHash.Of(name));
    /// <summary>
    /// Does nothing when the trigger is missing, so a misspelt name passes without an error.
    /// </summary>
    public void SetTrigger(int hash) => GetTriggerProperty(hash)?.Trigger();
    public void SetTrigger(string name) => SetTrigger(NameHash.Of(name));

    public IntParameter? GetIntProperty(int hash) => Find<IntParameter>(hash);
    public IntParameter? GetIntProperty(string name) => GetIntProperty(NameHash.Of(name));
    /// <summary>
    /// A missing parameter and one that holds 0 look alike here. GetIntProperty tells them apart,
    /// as it returns null for the missing one.
    /// </summary>
    public int GetInt(int hash) => GetIntProperty(hash)?.value ?? 0;
    public int GetInt(string name) => GetInt(NameHash.Of(name));
    /// <summary>
    /// With no such parameter the conditional assignment is skipped as a whole. The other setters
    /// work the same way.
    /// </summary>
    public void SetInt(int hash, int value) => GetIntProperty(hash)?.value = value;
    public void SetInt(string name, int value) => SetInt(NameHash.Of(name), value);

    public FloatParameter? GetFloatProperty(int hash) => Find<FloatParameter>(hash);
    public FloatParameter? GetFloatProperty(string name) => GetFloatProperty(NameHash.Of(name));
    public float GetFloat(int hash) => GetFloatProperty(hash)?.value ?? 0f;
    public float GetFloat(string name) => GetFloat(NameHash.Of(name));
    public void SetFloat(int hash, float value) => GetFloatProperty(hash)?.value = value;
    public void SetFloat(string name, float value) => SetFloat(NameHash.Of(name), value);

    public TransformParameter? GetTransformProperty(int hash) => Find<TransformParameter>(hash);
    public TransformParameter? GetTransformProperty(string name) => GetTransformProperty(NameHash.Of(name));
    public Transform? GetTransform(int hash) => GetTransformProperty(hash)?.value;
    public Transform? GetTransform(string name) => GetTransform(NameHash.Of(name));
    public void SetTransform(int hash, Transform? value) => GetTransformProperty(hash)?.value = value;
    public void SetTransform(string name, Transform? value) => SetTransform(NameHash.Of(name), value);

    public SwitchParameter? GetSwitchProperty(int hash) => Find<SwitchParameter>(hash);
    public SwitchParameter? GetSwitchProperty(string name) => GetSwitchProperty(NameHash.Of(name));
    /// <summary>
    /// False both for a switch that is off and for one that is missing.
    /// </summary>
    public bool GetSwitch(int hash) => GetSwitchProperty(hash)?.on ?? false;
    public bool GetSwitch(string name) => GetSwitch(NameHash.Of(name));
    public void SetSwitch(int hash, bool value) => GetSwitchProperty(hash)?.on = value;
    public void SetSwitch(string name, bool value) => SetSwitch(NameHash.Of(name), value);

    public VectorParameter? GetVectorProperty(int hash) => Find<VectorParameter>(hash);
    public VectorParameter? GetVectorProperty(string name) => GetVectorProperty(NameHash.Of(name));
    public Vector3 GetVector(int hash) => GetVectorProperty(hash)?.value ?? Vector3.Zero;
    public Vector3 GetVector(string name) => GetVector(NameHash.Of(name));
    public void SetVector(int hash, Vector3 value) => GetVectorProperty(hash)?.value = value;
    public void SetVector(string name, Vector3 value) => SetVector(NameHash.Of(name), value);

    public EventParameter? GetEventProperty(int hash) => Find<EventParameter>(hash);
    public EventParameter? GetEventProperty(string name) => GetEventProperty(NameHash.Of(name));
    public void AddEventListener(int hash, Action listener) => GetEventProperty(hash)?.AddListener(listener);
    public void AddEventListener(string name, Action listener) => AddEventListener(NameHash.Of(name), listener);
    public void RemoveEventListener(int hash, Action listener) => GetEventProperty(hash)?.RemoveListener(listener);
    public void RemoveEventListener(string name, Action listener) => RemoveEventListener(NameHash.Of(name), listener);

    /// <summary>Ends a graph step. A trigger that nothing has ever checked stays set.</summary>
    public void ResetCheckedTriggers()
    {
        foreach (var trigger in m_TriggerArray)
        {
            // Conditions are checked only until one decides the result, so a trigger listed behind
            // a failed condition of an AllTrue transition may be left unchecked. It then stays set
            // for a later step.
            if (trigger.wasChecked)
                trigger.ResetValue();
        }
    }

    public void WriteProperties(ITolvSerializer writer)
    {
        // Null while there is no controller, or when the controller has no such component. The
        // parameters are written either way.
        var origin = m_Controller?.Get<TolvSerializedGameObject>();
        // Each parameter is handed the hash of its name as its key, so renaming one makes it look
        // for its saved value under another key.
        foreach (var (key, parameter) in m_Registry)
            parameter.Write(writer, key.Hash, origin);
    }

    public void ReadProperties(ITolvDeserializer reader)
    {
        // Looked up the same way as for writing, so that parameters read with the same kind of
        // origin they were written with.
        var origin = m_Controller?.Get<TolvSerializedGameObject>();
        foreach (var (key, parameter) in m_Registry)
            parameter.Read(reader, key.Hash, origin);
    }

    /// <summary>
    /// The cast cannot fail, because entries are stored under their own runtime type. For the same
    /// reason the type asked for must match exactly: a base type finds nothing.
    /// </summary>
    private T? Find<T>(int hash) where T : MotionGraphParameter => (T?)m_Registry.GetValueOrDefault((typeof(T), hash));

    private void RegisterParameters()
    {
        // Emptied first, so that registering again after a change neither keeps old entries nor
        // reports them as clashes.
        m_Registry.Clear();
        foreach (var parameter in m_Parameters)
        {
            var key = (parameter.GetType(), NameHash.Of(parameter.Name));
            // The first parameter in the list keeps the key, and a later one of the same kind and
            // hash is logged and left out. The message names both, since two different names can
            // share a hash.
            if (!m_Registry.TryAdd(key, parameter))
                Log.Error($"Motion graph parameter \"{parameter.Name}\" is ignored: \"{m_Registry[key].Name}\" has its key.");
        }

        // Taken from the registry and not from the full list, so triggers that lost a clash are
        // left out. Changing the parameters calls for registering again, or this array and the
        // registry go stale.
        m_TriggerArray = [.. m_Registry.Values.OfType<TriggerParameter>()];
    }
}
