namespace Vantrel.Shooter;

/// <summary>Reads what a <see cref="BinarySerializer"/> wrote.</summary>
public sealed class BinaryDeserializer : RecordDeserializer
{
    private const int k_FirstReadSize = 64 * 1024;

    protected override byte[]? ReadRecords(Stream stream)
    {
        Span<byte> prefix = stackalloc byte[sizeof(int)];
        stream.ReadExactly(prefix);
        return ReadRecords(stream, BitConverter.ToInt32(prefix));
    }

    /// <summary>The stated length may be a lie, so memory is only taken for bytes that are really there.</summary>
    private static byte[]? ReadRecords(Stream stream, int length)
    {
        var expected = stream.CanSeek ? stream.Length - stream.Position + 1 : k_FirstReadSize;
        var data = new byte[Math.Clamp(length, 0, expected)];
        var read = stream.ReadAtLeast(data, data.Length, throwOnEndOfStream: false);
        while (read == data.Length && read < length)
        {
            Array.Resize(ref data, (int)Math.Min(length, 2L * read));
            read += stream.ReadAtLeast(data.AsSpan(read), data.Length - read, throwOnEndOfStream: false);
        }

        if (read == length)
            return data;

        Log.Error($"Save data length mismatch. Could not read from stream. Expected: {length}, Read {read}");
        return null;
    }
}
