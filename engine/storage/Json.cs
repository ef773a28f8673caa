using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vantrel.Engine;

/// <summary>
/// Turns plain records into JSON and back. Only public fields take part, under their own names, in the order of their
/// declaration with those of a base class first. Unknown keys are ignored and absent ones keep the field's start value.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions s_Compact = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // the text is never embedded in a web page
        Converters = { new TextConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields } },
    };

    private static readonly JsonSerializerOptions s_Indented = new(s_Compact) { WriteIndented = true };

    public static string Write(object record, bool indented = false) =>
        JsonSerializer.Serialize(record, record.GetType(), indented ? s_Indented : s_Compact);

    /// <exception cref="JsonException">The text is not a record of this type.</exception>
    public static T Read<T>(string text) where T : class =>
        JsonSerializer.Deserialize<T>(text, s_Compact) ?? throw new JsonException("The text holds no record.");

    public static bool TryRead<T>(string text, [NotNullWhen(true)] out T? record) where T : class =>
        (record = (T?)ReadOrNull(text, typeof(T))) != null;

    public static bool IsRecord(string text, Type type) => ReadOrNull(text, type) != null;

    private static object? ReadOrNull(string text, Type type)
    {
        try
        {
            return text.Length == 0 ? null : JsonSerializer.Deserialize(text, type, s_Compact);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void KeepFields(JsonTypeInfo type)
    {
        foreach (var member in type.Properties.ToList())
        {
            if (member.AttributeProvider is not FieldInfo field)
            {
                type.Properties.Remove(member);
                continue;
            }

            for (var ancestor = field.DeclaringType; ancestor != null; ancestor = ancestor.BaseType)
                member.Order++;

            // A null from outside must not empty a field that the code relies on.
            if (member.Set is { } set)
            {
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
            }
        }
    }

    /// <summary>Peers send numbers, flags and nulls where a record expects text; all of them read as text.</summary>
    private sealed class TextConverter : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType switch
            {
                JsonTokenType.Null => "",
                JsonTokenType.Number or JsonTokenType.True or JsonTokenType.False => Encoding.UTF8.GetString(reader.ValueSpan),
                _ => reader.GetString()!,
            };

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value ?? "");
    }
}
