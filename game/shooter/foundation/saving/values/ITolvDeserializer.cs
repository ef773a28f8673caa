namespace Vantrel.Shooter;

/// <summary>
/// Finds what an <see cref="ITolvSerializer"/> wrote, in any order. A read looks in the current context only and misses
/// unless key, type and form (single or collection) match; a miss gives false and the default.
/// A number or a vector that damage has made absurd is a miss too.
/// </summary>
public interface ITolvDeserializer : IContextStack
{
    /// <summary>True while the data of a stream is held.</summary>
    bool isDeserializing { get; }

    bool ReadFromStream(Stream stream);

    /// <summary>False when the data is damaged; what came before the damage can still be read.</summary>
    bool BeginDeserialization();
    void EndDeserialization();

    /// <summary>Enters the context with this id if it was saved. Pop only after a push that gave true.</summary>
    bool PushContext(SerializationContext context, int id);
    void PopContext(SerializationContext context, int id);

    /// <summary>A number saved in a smaller integer type can also be read as an int.</summary>
    bool TryReadValue<T>(TolvSerializationKey key, out T output, T defaultValue = default) where T : unmanaged;
    bool TryReadValue(TolvSerializationKey key, out string output, string defaultValue = "");

    /// <summary>A collection that was saved as null is found, and gives null.</summary>
    bool TryReadValues<T>(TolvSerializationKey key, out T[]? output, T[]? defaultValues = null) where T : unmanaged;
    bool TryReadValues(TolvSerializationKey key, out string[]? output, string[]? defaultValues = null);

    bool TryReadSerializable(TolvSerializationKey key, out Curve? output, Curve? defaultValue = null);
    bool TryReadSerializables(TolvSerializationKey key, out Curve?[]? output, Curve?[]? defaultValues = null);
}
