namespace Vantrel.Shooter;

/// <summary>
/// Writes each field of a record as a JSON value of its own, a record to a line, and four ends of data after the last:
/// <code>
/// 2 4 5                        push: type, kind, id
/// 18 0 1 {"x":1,"y":2,"z":3}   value: type, flags, key, value
/// 3 4                          pop: type, kind
/// 0 0 0 0
/// </code>
/// </summary>
public sealed class SafeSerializer : RecordSerializer
{
    internal const int k_EndMarks = 4;

    protected override void WriteRecords(Stream stream, ReadOnlySpan<byte> records)
    {
        using var text = new StreamWriter(stream, leaveOpen: true) { NewLine = "\n" };
        while (!records.IsEmpty)
        {
            var record = new SaveRecord(records);
            records = records[record.Length..];
            if (LineOf(record) is { } line)
                text.WriteLine(FormattableString.Invariant(line));
        }
        text.WriteLine(string.Join(' ', Enumerable.Repeat((byte)PropertyType.EndOfData, k_EndMarks)));
    }

    /// <summary>None for what would be a miss when read, such as a collection that threw half way.</summary>
    private static FormattableString? LineOf(SaveRecord record)
    {
        if (record.Type == PropertyType.PopContext)
            return $"{record.Type:D} {record.Kind:D}";
        if (record.Type == PropertyType.PushContext)
            return $"{record.Type:D} {record.Kind:D} {record.Key}";
        if (JsonEncoding.Of(record.Type).Write(new Payload(record.Payload), record.IsArray) is { } value)
            return $"{record.Type:D} {record.Flags:D} {record.Key} {value}";
        return null;
    }
}
