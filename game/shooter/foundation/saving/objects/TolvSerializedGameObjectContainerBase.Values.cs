/*
 * Writes a container's tracked objects to a save stream and brings them back in two passes.
 * Writing stores the keys of placed objects that are gone, then a pair of template id and key for
 * each selected runtime object, then the data of each selected object in a context under its key.
 * ReadGameObjectHierarchy has to come first in a load, since it destroys and creates objects from
 * those two lists; ReadGameObjectProperties then fills in what exists. Both passes walk a snapshot
 * taken by LivingObjects.
 */
namespace Vantrel.Shooter;

public abstract partial class TolvSerializedGameObjectContainerBase
{
    private static readonly TolvSerializationKey k_DestroyedKey = new("destroyedObjects");
    private static readonly TolvSerializationKey k_RuntimeKey = new("runtimeObjects");

    public bool isBuildingHierarchy { get; private set; }

    public bool WriteGameObjects(ITolvSerializer writer, SaveMode saveMode) =>
        WriteGameObjects(writer, TolvSerializationFilter.Exclude, [], saveMode);

    public bool WriteGameObjects(
        ITolvSerializer writer, TolvSerializationFilter filter, TolvSerializedGameObject[] objects, SaveMode saveMode)
    {
        // This has to come before the count below is checked, because pruning in LivingObjects can
        // add keys to m_DestroyedObjects.
        var living = LivingObjects();
        if (m_DestroyedObjects.Count > 0)
            writer.WriteValues(k_DestroyedKey, m_DestroyedObjects);
        if (living.Length == 0)
            return true;

        var selected = Array.FindAll(living, tsgo => filter.Passes(objects, tsgo));
        if (Array.FindAll(selected, tsgo => tsgo.wasRuntimeInstantiated) is { Length: > 0 } made)
            writer.WriteValues(k_RuntimeKey, Array.ConvertAll(made, one => new Int2(one.prefabStrongID, one.serializationKey)));

        // The &= does not short-circuit, so an object that fails makes the result false but the
        // ones after it are still written.
        var complete = true;
        foreach (var tsgo in selected)
        {
            using var nested = writer.Nested(tsgo.serializationKey, SerializationContext.GameObject);
            complete &= tsgo.WriteGameObject(writer, saveMode);
        }
        return complete;
    }

    public void ReadGameObjectHierarchy(ITolvDeserializer reader)
    {
        isBuildingHierarchy = true;
        reader.TryReadValues(k_DestroyedKey, out int[]? destroyed);
        foreach (var key in destroyed ?? [])
        {
            if (this[key] is not { } gone)
                continue;
            // Unregistering a placed object puts its key back into m_DestroyedObjects, so the next
            // save lists it again.
            UnregisterObject(gone);
            gone.Object.DestroyNow();
        }

        // An object whose key is taken has been made already, by a hook that ran before the load.
        reader.TryReadValues(k_RuntimeKey, out Int2[]? made);
        foreach (var (prefabID, key) in made ?? [])
        {
            if (this[key] != null)
                continue;
            // RegisterPrefab refuses id 0, so no template can stand behind it and an empty object
            // takes the key instead.
            if (prefabID == 0)
                CreateChildObject("Pending", key);
            else
                TolvSerializedObjectFactory.Instantiate(prefabID, key, this);
        }

        // The snapshot is taken after the loops above, so objects that were just created are read
        // too.
        ReadEach(reader, LivingObjects(), static (tsgo, reader) => tsgo.ReadGameObjectHierarchy(reader));
        isBuildingHierarchy = false;
    }

    public void ReadGameObjectProperties(ITolvDeserializer reader) =>
        ReadEach(reader, LivingObjects(), static (tsgo, reader) => tsgo.ReadGameObjectProperties(reader));

    /// <summary>Runs one pass of a load on each object that has been saved, inside the object's context.</summary>
    internal static void ReadEach(
        ITolvDeserializer reader, TolvSerializedGameObject?[] objects, Action<TolvSerializedGameObject, ITolvDeserializer> pass)
    {
        foreach (var tsgo in objects)
        {
            if (!tsgo.Exists())
                continue;
            using var nested = reader.Nested(tsgo.serializationKey, SerializationContext.GameObject);
            if (nested.Found)
                pass(tsgo, reader);
        }
    }

    /// <summary>A list of its own, because components may move objects while they are read.</summary>
    private TolvSerializedGameObject[] LivingObjects()
    {
        SetUp();

        // An object that was never active is destroyed without a word.
        for (var i = m_TrackedObjects.Count - 1; i >= 0; i--)
        {
            // Counting down keeps the indexes still to be visited valid, since UnregisterObject
            // removes the entry at i.
            if (m_TrackedObjects.GetAt(i).Value is { IsDestroyed: true } gone)
                UnregisterObject(gone);
        }
        return m_TrackedObjects.Count == 0 ? [] : [.. m_TrackedObjects.Values];
    }
}
