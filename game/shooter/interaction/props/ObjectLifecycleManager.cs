/*
 * Keeps one on/off flag and pushes it to the listed objects whenever it is assigned. Switching
 * this component on or off assigns the flag from the matching setting, and loading assigns the
 * saved value. Single objects can also be switched directly, which leaves the flag as it was.
 */
namespace Vantrel.Shooter;

/// <summary>Switches a group of objects on and off together.</summary>
public sealed class ObjectLifecycleManager : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_ObjectsEnabledKey = new("objectsEnabled");

    internal bool m_ActiveOnEnabled = true;
    /// <summary>
    /// With true, switching this component off still turns the objects on; only false makes them
    /// follow it.
    /// </summary>
    internal bool m_ActiveOnDisabled = true;
    internal SceneObject?[] m_Objects = [];

    private bool m_ObjectsEnabled;

    public bool objectsEnabled
    {
        get => m_ObjectsEnabled;
        set
        {
            // There is no test for an unchanged value, so assigning the same one again also
            // overrides objects that were switched singly.
            m_ObjectsEnabled = value;
            foreach (var member in m_Objects)
                member.OrNone()?.Active = value;
        }
    }

    public SceneObject?[] objects
    {
        get => m_Objects;
        // The left side is assigned in order: the new list is in place before the setter applies
        // the current flag to it. Objects that were only in the old list keep their state.
        set => (m_Objects, objectsEnabled) = (value, m_ObjectsEnabled);
    }

    public void EnableObjects() => objectsEnabled = true;

    public void DisableObjects() => objectsEnabled = false;

    public void EnableSpecificObject(SceneObject? o) => o.OrNone()?.Active = true;

    public void DisableSpecificObject(SceneObject? o) => o.OrNone()?.Active = false;

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_ObjectsEnabledKey, m_ObjectsEnabled);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_ObjectsEnabledKey, out bool saved))
            objectsEnabled = saved;
    }

    protected override void OnEnabled() => objectsEnabled = m_ActiveOnEnabled;

    protected override void OnDisabled() => objectsEnabled = m_ActiveOnDisabled;
}
