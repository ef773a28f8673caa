namespace Vantrel.Shooter;

/// <summary>Tracks the save objects at the top of a scene or below one save object, each under a key.</summary>
public interface ITolvSerializedGameObjectContainer
{
    /// <summary>The parent of the objects that are made in this container; null for the root of a scene.</summary>
    Transform? rootTransform { get; }

    /// <summary>The scene that those objects go into.</summary>
    Scene? Scene { get; }

    /// <summary>Starts tracking what the scene has placed here. Does nothing the second time.</summary>
    void SetUp();
    void TearDown();

    bool Contains(TolvSerializedGameObject tsgo);
    void RegisterObject(TolvSerializedGameObject tsgo);
    void UnregisterObject(TolvSerializedGameObject tsgo);

    /// <summary>False when a component has failed; everything else is written all the same.</summary>
    bool WriteGameObjects(ITolvSerializer writer, SaveMode saveMode);
    bool WriteGameObjects(
        ITolvSerializer writer, TolvSerializationFilter filter, TolvSerializedGameObject[] objects, SaveMode saveMode);

    void ReadGameObjectHierarchy(ITolvDeserializer reader);
    void ReadGameObjectProperties(ITolvDeserializer reader);
}
