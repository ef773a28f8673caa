/*
 * Carries runtime-made objects through one static memory stream, either by making them again or by
 * reading into objects that already exist. Saving writes a list of key pairs first and then one
 * nested group for each living object. Both loading methods get their reader from TakeBuffer,
 * which empties the static field, and then share ReadInto. Saving and loading are refused without
 * a manager or while a load from a file is running.
 */
using static Vantrel.Shooter.TolvSerializedGameObjectContainerBase;

namespace Vantrel.Shooter;

// Carries chosen objects from one scene into the next, in memory. A load stands in its way; a save does not.
public sealed partial class SaveGameManager
{
    private static readonly TolvSerializationKey k_KeysKey = new("keys");

    private static MemoryStream? s_TempDataStream;

    /// <summary>Each object must be a copy of a registered template, or null.</summary>
    public static bool SaveGameObjectsToBuffer(TolvSerializedGameObject?[]? objects, SaveMode saveMode)
    {
        if (instance is not { m_MainThreadBusy: false } || objects is null or [])
            return false;

        var living = objects.Where(tsgo => tsgo.Exists()).OfType<TolvSerializedGameObject>().ToList();
        // One unsuitable object turns the whole batch down, and an earlier buffer then stays as it
        // was.
        if (living.Find(tsgo => !tsgo.wasRuntimeInstantiated || tsgo.prefabStrongID == 0) is { } placed)
        {
            Log.Error("Game objects saved to buffer must be runtime instantiated prefab instances in order to be rebuilt "
                + "correctly in the new scene. Invalid: " + placed.Object.Name);
            return false;
        }

        var writer = new BinarySerializer();
        writer.BeginSerialization();
        // Taken from the full array and not from the living ones, so that places survive: [a,
        // null, b] gives three pairs, the middle one (0, 0).
        writer.WriteValues(k_KeysKey, Array.ConvertAll(objects, KeysOf));
        foreach (var tsgo in living)
        {
            using var nested = writer.Nested(tsgo.serializationKey, SerializationContext.GameObject);
            tsgo.WriteGameObject(writer, saveMode);
        }
        writer.EndSerialization();
        // The size is a starting capacity; the stream grows if more is written.
        return writer.WriteToStream(s_TempDataStream = new MemoryStream(sizeof(int) + writer.byteLength));
    }

    /// <summary>Makes the objects again, in their order, with null where none was made. The buffer serves once.</summary>
    public static TolvSerializedGameObject?[]? LoadGameObjectsFromBuffer(ITolvSerializedGameObjectContainer container)
    {
        // The buffer is already used up when the keys are read, so a failure here cannot be tried
        // again.
        if (TakeBuffer() is not { } reader || !reader.TryReadValues(k_KeysKey, out Int2[]? keys) || keys == null)
            return null;

        // X is the serialization key and Y the prefab ID, as KeysOf packs them. An X of 0 marks an
        // empty place.
        var objects = Array.ConvertAll(keys,
            pair => pair.X == 0 ? null : TolvSerializedObjectFactory.Instantiate(pair.Y, pair.X, container));
        ReadInto(objects, reader);
        return objects;
    }

    /// <summary>Reads the buffer into objects that exist, by their keys.</summary>
    public static bool LoadGameObjectsFromBuffer(TolvSerializedGameObject?[] objects)
    {
        if (TakeBuffer() is not { } reader)
            return false;

        ReadInto(objects, reader);
        return true;
    }

    private static Int2 KeysOf(TolvSerializedGameObject? tsgo) =>
        tsgo.Exists() ? new Int2(tsgo.serializationKey, tsgo.prefabStrongID) : default;

    private static BinaryDeserializer? TakeBuffer()
    {
        // A refusal here leaves the buffer for a later try. Past this point it is gone, even when
        // reading fails.
        if (instance is not { m_MainThreadBusy: false } || s_TempDataStream is not { } buffer)
            return null;

        s_TempDataStream = null;
        // Writing has moved the position forward, and reading goes on from wherever it stands.
        buffer.Position = 0;
        var reader = new BinaryDeserializer();
        return reader.ReadFromStream(buffer) && reader.BeginDeserialization() ? reader : null;
    }

    private static void ReadInto(TolvSerializedGameObject?[] objects, ITolvDeserializer reader)
    {
        // Two passes: the hierarchies of the whole set are read before the properties, so the
        // second pass meets objects whose hierarchy is in place.
        ReadEach(reader, objects, static (tsgo, reader) => tsgo.ReadGameObjectHierarchy(reader));
        ReadEach(reader, objects, static (tsgo, reader) => tsgo.ReadGameObjectProperties(reader));
    }
}
