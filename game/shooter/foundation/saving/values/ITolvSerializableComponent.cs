namespace Vantrel.Shooter;

/// <summary>
/// A component that keeps its state in save games. It writes into a context of its own;
/// <c>tsgo</c> is the save object beside it, from which its references to other objects start.
/// </summary>
public interface ITolvSerializableComponent
{
    void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode);
    void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo);
}
