namespace Vantrel.Shooter;

/// <summary>
/// Writes values under keys into nested contexts. A key counts once in its context: a second value is logged and dropped.
/// </summary>
public interface ITolvSerializer : IContextStack
{
    /// <summary>True from the beginning of a serialization until its data has gone to a stream.</summary>
    bool isSerializing { get; }

    int byteLength { get; }

    void BeginSerialization();
    void EndSerialization();
    bool WriteToStream(Stream stream);

    void PushContext(SerializationContext context, int id);
    void PopContext(SerializationContext context);

    /// <summary>
    /// Takes numbers, bool, char, vectors, quaternions, colours, GUIDs and dates.
    /// An enum, or a struct that wraps one number, is saved as that number.
    /// </summary>
    void WriteValue<T>(TolvSerializationKey key, T value) where T : unmanaged;
    void WriteValue(TolvSerializationKey key, string? value);

    void WriteValues<T>(TolvSerializationKey key, IReadOnlyCollection<T>? values) where T : unmanaged;
    void WriteValues(TolvSerializationKey key, IReadOnlyCollection<string?>? values);

    /// <summary>Takes a <see cref="Curve"/>; any other object is logged and skipped.</summary>
    void WriteSerializable(TolvSerializationKey key, object? value);
    void WriteSerializables(TolvSerializationKey key, IReadOnlyCollection<object?>? values);
}
