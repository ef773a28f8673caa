namespace Vantrel.Shooter;

/// <summary>A plain object that saves itself into a context which its owner opens.</summary>
public interface ITolvSerializableObject
{
    void WriteProperties(ITolvSerializer writer);
    void ReadProperties(ITolvDeserializer reader);
}
