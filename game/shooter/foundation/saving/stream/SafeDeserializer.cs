/*
 * Turns the JSON values of a text save back into the binary records of SaveRecord. ReadRecords
 * loads the whole stream and calls ReadRecord until a type reads as the end of data, then ReadEnd
 * checks the closing marks. A JsonException on the way surfaces as an IOException, with no partial
 * result.
 */
using System.Text.Json;

namespace Vantrel.Shooter;

/// <summary>Reads what a <see cref="SafeSerializer"/> wrote. A record's type number alone says what its value is.</summary>
public sealed class SafeDeserializer : RecordDeserializer
{
    protected override byte[]? ReadRecords(Stream stream)
    {
        using var text = new MemoryStream();
        stream.CopyTo(text);
        var json = new Utf8JsonReader(text.ToArray(), new JsonReaderOptions { AllowMultipleValues = true });
        try
        {
            var records = new SaveBuffer();
            for (PropertyType type; (type = JsonEncoding.Next<PropertyType>(ref json)) != PropertyType.EndOfData;)
                ReadRecord(ref json, type, records);
            ReadEnd(ref json);
            return records.Written.ToArray();
        }
        catch (JsonException error)
        {
            throw new IOException(error.Message, error);
        }
    }

    private static void ReadRecord(ref Utf8JsonReader json, PropertyType type, SaveBuffer records)
    {
        var flagsOrKind = JsonEncoding.Next<byte>(ref json);
        var flags = (PropertyFlags)flagsOrKind;
        // A push such as 2 4 5 has a key and becomes 10 bytes; a pop such as 3 4 has none and
        // becomes 6.
        int? key = SaveRecord.IsKeyed(type, flags) ? JsonEncoding.Next<int>(ref json) : null;
        var start = records.BeginRecord(type, flagsOrKind, key);
        if (type is not (PropertyType.PushContext or PropertyType.PopContext))
            JsonEncoding.Of(type).Read(ref json, flags.HasFlag(PropertyFlags.IsArray), records);
        records.EndRecord(start);
    }

    // With all four marks asked for, one damaged type number cannot pass for the end.
    private static void ReadEnd(ref Utf8JsonReader json)
    {
        // Starts at 1 because the loop in ReadRecords has already taken the first 0; after the
        // fourth, json.Read must find nothing more.
        var marks = 1;
        while (marks < SafeSerializer.k_EndMarks && JsonEncoding.Next<PropertyType>(ref json) == PropertyType.EndOfData)
            marks++;
        if (marks < SafeSerializer.k_EndMarks || json.Read())
            throw new JsonException("The data goes on after its end.");
    }
}
