namespace Vantrel.Shooter;

/// <summary>Reads a saved value straight into a field or a list, which stays as it is when nothing was saved.</summary>
public static class FieldReading
{
    extension(ITolvDeserializer reader)
    {
        public bool Read<T>(TolvSerializationKey key, ref T target) where T : unmanaged =>
            reader.TryReadValue(key, out target, target);

        /// <summary>For properties: the saved value, or the current one when nothing was saved.</summary>
        public T ValueOr<T>(TolvSerializationKey key, T current) where T : unmanaged =>
            reader.TryReadValue(key, out T saved) ? saved : current;

        public bool Read(TolvSerializationKey key, ref string target) => reader.TryReadValue(key, out target, target);

        public bool TryReadValues<T>(TolvSerializationKey key, List<T> output) where T : unmanaged =>
            reader.TryReadValues(key, out T[]? saved) && Refill(output, saved);

        public bool TryReadValues(TolvSerializationKey key, List<string> output) =>
            reader.TryReadValues(key, out var saved) && Refill(output, saved);

        public bool TryReadSerializables(TolvSerializationKey key, List<Curve?> output) =>
            reader.TryReadSerializables(key, out var saved) && Refill(output, saved);
    }

    private static bool Refill<T>(List<T> list, T[]? items)
    {
        list.Clear();
        list.AddRange(items ?? []);
        return true;
    }
}
