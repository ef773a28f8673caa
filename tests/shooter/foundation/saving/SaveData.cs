using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Saves in memory, through the real stream format.</summary>
public static class SaveData
{
    public static byte[] Bytes(Action<ITolvSerializer> write, ITolvSerializer? writer = null)
    {
        writer ??= new BinarySerializer();
        writer.BeginSerialization();
        write(writer);
        writer.EndSerialization();
        using var stream = new MemoryStream();
        Assert.True(writer.WriteToStream(stream));
        return stream.ToArray();
    }

    public static ITolvDeserializer Read(byte[] bytes, ITolvDeserializer? reader = null)
    {
        reader ??= new BinaryDeserializer();
        Assert.True(reader.ReadFromStream(new MemoryStream(bytes)) && reader.BeginDeserialization());
        return reader;
    }

    /// <summary>
    /// A reader that stands where the values were written: inside a context, so that a repeated key is an error.
    /// </summary>
    public static ITolvDeserializer Write(
        Action<ITolvSerializer> write, ITolvSerializer? serializer = null, ITolvDeserializer? deserializer = null)
    {
        var reader = Read(Bytes(writer =>
        {
            writer.PushContext(SerializationContext.ComponentTolvSerialized, 1);
            write(writer);
            writer.PopContext(SerializationContext.ComponentTolvSerialized);
        }, serializer), deserializer);
        reader.PushContext(SerializationContext.ComponentTolvSerialized, 1);
        return reader;
    }

    /// <summary>
    /// Saves one component and loads the result into another. Their objects get a save object if they lack one.
    /// </summary>
    public static void Copy(ITolvSerializableComponent from, ITolvSerializableComponent to, SaveMode mode = default) =>
        to.ReadProperties(Write(writer => from.WriteProperties(writer, SaveObjectOf(from), mode)), SaveObjectOf(to));

    /// <summary>Saves a whole object tree and loads the result into another of the same build.</summary>
    public static void CopyTree(SceneObject from, SceneObject to, SaveMode mode = default)
    {
        var reader = Write(writer => SaveObjectOf(from).WriteGameObject(writer, mode));
        SaveObjectOf(to).ReadGameObjectHierarchy(reader);
        SaveObjectOf(to).ReadGameObjectProperties(reader);
    }

    private static TolvSerializedGameObject SaveObjectOf(object savable)
    {
        var owner = (savable as SceneElement)?.Object ?? new SceneObject("Owner");
        return owner.Get<TolvSerializedGameObject>() ?? owner.Add(new TolvSerializedGameObject());
    }
}
