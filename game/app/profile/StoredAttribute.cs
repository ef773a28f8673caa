using System.Reflection;

namespace Vantrel.App;

/// <summary>
/// Ties a static property of the profile to its key in the preferences. An int is an integer entry;
/// everything else is stored as invariant text.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StoredAttribute(string key) : Attribute
{
    public string Key => key;

    /// <summary>False for a value that starts afresh in every run.</summary>
    public bool Load { get; init; } = true;

    public bool Save { get; init; } = true;

    public bool FloatEntry { get; init; }

    /// <summary>For a text that is empty or holds a record of this type as JSON.</summary>
    public Type? Record { get; init; }

    /// <summary>The property keeps its value when the key is absent or unreadable.</summary>
    internal void ReadInto(PropertyInfo property)
    {
        if (Load && Decode(property, Preferences.Find(key)) is { } value)
            property.SetValue(null, value);
    }

    /// <summary>What an entry of the preferences means to the property; null when it cannot be read.</summary>
    internal object? Decode(PropertyInfo property, object? entry) => (property.GetValue(null), entry) switch
    {
        (int, _) => entry as int?,
        (float, _) when FloatEntry => entry as float?,
        (_, not string) => null,
        (string, string text) => text == "" || Record is null || Json.IsRecord(text, Record) ? text : null,
        (float, string text) => text.AsFloat(),
        (long, string text) => text.AsLong(),
        (bool, string text) => text.AsBool(),
        (DateTime, string text) => text.AsTime(),
        _ => throw new NotSupportedException($"{property.Name} has a type that cannot be stored."),
    };

    internal void WriteFrom(PropertyInfo property)
    {
        switch (Save ? property.GetValue(null) : null)
        {
            case int number:
                Preferences.SetInt(key, number);
                break;
            case float number when FloatEntry:
                Preferences.SetFloat(key, number);
                break;
            case IConvertible value:
                Preferences.SetText(key, value.ToText());
                break;
        }
    }
}
