namespace Vantrel.Shooter;

/// <summary>The form of the save files: the length of the records, and then their bytes as they are.</summary>
public sealed class BinarySerializer : RecordSerializer
{
    protected override void WriteRecords(Stream stream, ReadOnlySpan<byte> records)
    {
        stream.Write(BitConverter.GetBytes(records.Length));
        stream.Write(records);
    }
}
