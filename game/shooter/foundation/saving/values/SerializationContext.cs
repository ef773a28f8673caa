namespace Vantrel.Shooter;

/// <summary>
/// The kind of a nested group of saved values. Components open <see cref="ObjectTolvSerialized"/> for a sub-object and
/// <see cref="ObjectTolvFormatted"/> for one of an indexed group; the others are the save system's. The numbers are stored.
/// </summary>
public enum SerializationContext : byte
{
    Root,
    MetaData,
    Scene,
    PersistentObjects,
    GameObject,
    ObjectTolvSerialized,
    ObjectTolvFormatted,
    ObjectUnformatted,
    ComponentTolvSerialized,
    ComponentTolvFormatted,
    ComponentUnformatted,
    DataAssetTolvSerialized,
    DataAssetTolvFormatted,
    DataAssetUnformatted,
}
