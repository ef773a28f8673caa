/*
 * Casts the component that the untyped interface hands over to T and passes it to the typed
 * overload that a subclass writes. A component of another type throws InvalidCastException, so
 * look the formatter up by the component's own type.
 */
namespace Vantrel.Shooter;

/// <summary>The save code of one type of engine component.</summary>
public abstract class TolvSerializationFormatter<T> : ITolvSerializationFormatter where T : Component
{
    public void WriteProperties(ITolvSerializer writer, Component component, TolvSerializedGameObject tsgo) =>
        WriteProperties(writer, (T)component, tsgo);

    public void ReadProperties(ITolvDeserializer reader, Component component, TolvSerializedGameObject tsgo) =>
        ReadProperties(reader, (T)component, tsgo);

    protected abstract void WriteProperties(ITolvSerializer writer, T from, TolvSerializedGameObject tsgo);
    protected abstract void ReadProperties(ITolvDeserializer reader, T to, TolvSerializedGameObject tsgo);
}
