namespace Vantrel.Shooter;

/// <summary>The save code of an engine component, which has none of its own.</summary>
public interface ITolvSerializationFormatter
{
    void WriteProperties(ITolvSerializer writer, Component component, TolvSerializedGameObject tsgo);
    void ReadProperties(ITolvDeserializer reader, Component component, TolvSerializedGameObject tsgo);
}
