using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace Vantrel.Engine;

/// <summary>The preferences on disk: a JSON file with a section for each kind of value, and the version before it.</summary>
internal sealed class PreferencesFile(string path)
{
    private readonly string m_BackupPath = path + ".old";

    /// <summary>The newest version that can be read; empty at the first start.</summary>
    /// <exception cref="DataFolderException">A file that is needed cannot be opened. Nothing has been changed.</exception>
    public Dictionary<string, object> Read()
    {
        if (TryParse(path) is { } newest)
            return newest;

        var older = TryParse(m_BackupPath);
        SetAside(path);
        if (older is null)
            SetAside(m_BackupPath);
        return older ?? [];
    }

    /// <summary>The version before the newest; empty when there is none to be had.</summary>
    public Dictionary<string, object> ReadBackup()
    {
        try
        {
            return TryParse(m_BackupPath) ?? [];
        }
        catch (DataFolderException e)
        {
            Log.Warning(e.Message);
            return [];
        }
    }

    public void SetAside() => SetAside(path);

    public void Write(Dictionary<string, object> values)
    {
        var bytes = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(bytes, new() { Indented = true }))
        {
            json.WriteStartObject();
            WriteSection<string>(json, "text", values, json.WriteStringValue);
            WriteSection<int>(json, "int", values, json.WriteNumberValue);

            // As text, since JSON has no number for infinity.
            WriteSection<float>(json, "float", values,
                value => json.WriteStringValue(value.ToString(CultureInfo.InvariantCulture)));
            json.WriteEndObject();
        }

        SafeFile.Write(path, bytes.WrittenSpan, m_BackupPath);
    }

    private static void WriteSection<T>(Utf8JsonWriter json, string name, Dictionary<string, object> values, Action<T> write)
    {
        json.WriteStartObject(name);
        foreach (var (key, value) in values)
        {
            if (value is T typed)
            {
                json.WritePropertyName(key);
                write(typed);
            }
        }

        json.WriteEndObject();
    }

    private static Dictionary<string, object>? TryParse(string file)
    {
        if (!File.Exists(file))
            return null;

        try
        {
            return Parse(SafeFile.Read(file));
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            Log.Warning($"The preferences in {file} are damaged: {e.Message}");
            return null;
        }
    }

    private static Dictionary<string, object> Parse(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        var values = new Dictionary<string, object>();
        ReadSection("text", value => value.GetString() ?? "");
        ReadSection("int", value => value.GetInt32());
        ReadSection("float", value => float.Parse(value.GetString() ?? "", CultureInfo.InvariantCulture));
        return values;

        void ReadSection(string name, Func<JsonElement, object> read)
        {
            foreach (var entry in json.RootElement.GetProperty(name).EnumerateObject())
                values[entry.Name] = read(entry.Value);
        }
    }

    // Left in place, the damaged file would become the backup at the next write.
    private static void SetAside(string file)
    {
        if (!File.Exists(file))
            return;

        try
        {
            var names = Enumerable.InfiniteSequence(1, 1).Select(n => $"{file}.damaged{n}");
            File.Move(file, names.First(name => !File.Exists(name)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} cannot be set aside: {e.Message}");
        }
    }
}
