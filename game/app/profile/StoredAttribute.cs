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

    /// <summary>The property keeps its value when the key is absent or unreadable.</summary>
    internal void ReadInto(PropertyInfo property)
    {
        if (!Load || !Preferences.Has(key))
            return;

        object? stored = property.GetValue(null) switch
        {
            int fallback => Preferences.GetInt(key, fallback),
            float fallback when FloatEntry => Preferences.GetFloat(key, fallback),
            string fallback => Preferences.GetText(key, fallback),
            float => Preferences.GetText(key).AsFloat(),
            long => Preferences.GetText(key).AsLong(),
            bool => Preferences.GetText(key).AsBool(),
            DateTime => Preferences.GetText(key).AsTime(),
            _ => throw new NotSupportedException($"{property.Name} has a type that cannot be stored."),
        };
        if (stored == null)
        {
            Log.Warning($"The profile's value \"{key}\" cannot be read; its default is used.");
            return;
        }
        property.SetValue(null, stored);
    }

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
