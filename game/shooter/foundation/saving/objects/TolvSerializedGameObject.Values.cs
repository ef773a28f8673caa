/*
 * Saves and loads the values of one save object, its components and the save objects below it.
 * WriteGameObject takes settings from an override for the save mode where there is one.
 * ReadGameObjectProperties runs after the hierarchy pass, and its order counts: the filters decide
 * which components are read, and the pose must be in place before the formatters run. Each
 * component has a nested section under its ComponentIds id, and an exception from its save code is
 * logged without stopping the others.
 */
namespace Vantrel.Shooter;

public sealed partial class TolvSerializedGameObject
{
    private static readonly TolvSerializationKey k_NameKey = new("name");
    private static readonly TolvSerializationKey k_ActiveKey = new("active");
    private static readonly TolvSerializationKey k_EnabledKey = new("enabled");
    private static readonly TolvSerializationKey k_PositionKey = new("position");
    private static readonly TolvSerializationKey k_RotationKey = new("rotation");
    private static readonly TolvSerializationKey k_ScaleKey = new("scale");
    private static readonly TolvSerializationKey k_SettingsKey = new("settings");

    /// <summary>False when a component here or below has failed. That is logged, and all the others are written.</summary>
    public bool WriteGameObject(ITolvSerializer writer, SaveMode saveMode)
    {
        if (m_SaveName)
            writer.WriteValue(k_NameKey, Object.Name);
        writer.WriteValue(k_ActiveKey, Object.Active);
        // Stores the switches but not the lists they refer to. With the name saved, children on
        // Exclude and components on Include, this is (1, 0, 1).
        if (m_SaveSettings)
            writer.WriteValue(k_SettingsKey,
                new Int3(m_SaveName ? 1 : 0, (int)m_FilterChildObjects, (int)m_FilterTolvComponents));

        // The default mode uses no override. In another mode the first match counts, and without
        // one the object's own settings hold.
        var other = saveMode == SaveMode.Default ? null : m_Overrides.FirstOrDefault(entry => entry.saveMode == saveMode);
        WritePose(writer, other?.m_Position ?? m_Position, other?.m_Rotation ?? m_Rotation, other?.m_LocalScale ?? m_LocalScale);

        var complete = true;
        foreach (var component in SavableComponents(other))
            complete &= WriteComponent(writer, component, SerializationContext.ComponentTolvSerialized, saveMode);
        foreach (var component in other?.m_OtherComponents ?? m_OtherComponents)
            complete &= WriteComponent(writer, component, SerializationContext.ComponentTolvFormatted, saveMode);

        // A single & still writes the children when a component has failed, where && would skip
        // them. The override's child list counts only with a filter of its own.
        return complete & (other?.m_FilterChildObjects is { } filter
            ? serializedChildren.WriteGameObjects(writer, filter, other.m_ChildObjects, saveMode)
            : serializedChildren.WriteGameObjects(writer, m_FilterChildObjects, m_ChildObjects, saveMode));
    }

    /// <summary>The first pass of a load makes and destroys objects, so that the second finds every reference.</summary>
    public void ReadGameObjectHierarchy(ITolvDeserializer reader) => serializedChildren.ReadGameObjectHierarchy(reader);

    public void ReadGameObjectProperties(ITolvDeserializer reader)
    {
        if (reader.TryReadValue(k_NameKey, out string name))
            Object.Name = name;
        if (reader.TryReadValue(k_SettingsKey, out Int3 settings))
        {
            // Set through the properties, which also mark the settings as changed, so the next
            // save stores them again.
            saveName = settings.X == 1;
            filterChildObjects = (TolvSerializationFilter)settings.Y;
            filterTolvComponents = (TolvSerializationFilter)settings.Z;
        }
        if (reader.TryReadValue(k_ActiveKey, out bool active))
            Object.Active = active;
        ReadPose(reader);

        // Comes after the settings, since the filter just read picks the components; overrides
        // play no part in loading.
        foreach (var component in SavableComponents(null))
            ReadComponent(reader, component, SerializationContext.ComponentTolvSerialized);
        foreach (var component in m_OtherComponents)
            ReadComponent(reader, component, SerializationContext.ComponentTolvFormatted);
        serializedChildren.ReadGameObjectProperties(reader);
    }

    private void WritePose(ITolvSerializer writer, TransformSerialization position, TransformSerialization rotation, bool scale)
    {
        if (position != TransformSerialization.Ignore)
            writer.WriteValue(k_PositionKey,
                position == TransformSerialization.WorldSpace ? Transform.Position : Transform.LocalPosition);
        if (rotation != TransformSerialization.Ignore)
            writer.WriteValue(k_RotationKey,
                rotation == TransformSerialization.WorldSpace ? Transform.Rotation : Transform.LocalRotation);
        if (scale)
            writer.WriteValue(k_ScaleKey, Transform.LocalScale);
    }

    private void ReadPose(ITolvDeserializer reader)
    {
        // The save does not record the space of a position, so the object's own setting decides
        // it.
        if (reader.TryReadValue(k_PositionKey, out Vector3 position))
        {
            if (m_Position == TransformSerialization.WorldSpace)
                Transform.Position = position;
            else
                Transform.LocalPosition = position;
        }
        if (reader.TryReadValue(k_RotationKey, out Quaternion rotation))
        {
            if (m_Rotation == TransformSerialization.WorldSpace)
                Transform.Rotation = rotation;
            else
                Transform.LocalRotation = rotation;
        }
        if (m_LocalScale && reader.TryReadValue(k_ScaleKey, out Vector3 scale))
            Transform.LocalScale = scale;
    }

    /// <summary>A list of its own, because reading a component may add others.</summary>
    private List<Component> SavableComponents(Override? other)
    {
        // Filter and list are replaced together: an override with a null filter leaves its list
        // unused.
        var (filter, listed) = other?.m_FilterTolvComponents is { } replaced
            ? (replaced, other.m_TolvComponents)
            : (m_FilterTolvComponents, m_TolvComponents);
        var components = filter == TolvSerializationFilter.Include ? [.. listed] : GetAll<Component>([]);
        // With A, B and C savable and B listed, Include leaves B, and Exclude leaves A and C. A
        // null entry in the list fails the type test and is dropped.
        components.RemoveAll(component => component is not ITolvSerializableComponent || !filter.Passes(listed, component));
        return components;
    }

    private bool WriteComponent(ITolvSerializer writer, Component component, SerializationContext kind, SaveMode saveMode)
    {
        if (!component.Exists())
            return true;

        // Disposed on every way out, also after an exception. The id counts the component's place
        // among those of its type, so swapping two of one type makes each read the other's data.
        using var nested = writer.Nested(ComponentIds.Of(component), kind);
        try
        {
            if (kind == SerializationContext.ComponentTolvFormatted)
            {
                // Without a formatter nothing is written in the section, and the result is still
                // true.
                TolvSerializationFormatters.GetFormatter(component)?.WriteProperties(writer, component, this);
                return true;
            }

            writer.WriteValue(k_EnabledKey, component.Enabled);
            ((ITolvSerializableComponent)component).WriteProperties(writer, this, saveMode);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
            return false;
        }
    }

    private void ReadComponent(ITolvDeserializer reader, Component component, SerializationContext kind)
    {
        if (!component.Exists())
            return;

        using var nested = reader.Nested(ComponentIds.Of(component), kind);
        // A component without a section in the save stays as it is.
        if (!nested.Found)
            return;

        try
        {
            if (kind == SerializationContext.ComponentTolvFormatted)
            {
                TolvSerializationFormatters.GetFormatter(component)?.ReadProperties(reader, component, this);
                return;
            }

            if (reader.TryReadValue(k_EnabledKey, out bool enabled))
                component.Enabled = enabled;
            ((ITolvSerializableComponent)component).ReadProperties(reader, this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }
}
