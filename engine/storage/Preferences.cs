namespace Vantrel.Engine;

/// <summary>
/// The key-value store for the settings and the profile. A change is visible at once, and on disk after <see cref="Flush"/> or
/// when the game quits. A key holds one value; asking for another kind gives the fallback.
/// </summary>
public static class Preferences
{
    private static Dictionary<string, object>? s_Values;
    private static bool s_Changed;

    private static PreferencesFile Stored => new(DataFolder.PathOf("preferences.json"));

    private static Dictionary<string, object> Values => s_Values ??= Stored.Read();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string fallback = "") => Get(key, fallback);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0f) => Get(key, fallback);

    public static void SetText(string key, string? value) => Set(key, value ?? "");

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void Remove(string key) => s_Changed |= Values.Remove(key);

    public static void Clear()
    {
        s_Changed |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>
    /// Returns when all changes are on disk. When the disk refuses, that is logged and the next flush tries again.
    /// </summary>
    public static void Flush()
    {
        if (!s_Changed)
            return;

        try
        {
            Stored.Write(Values);
            s_Changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences cannot be saved: {e.Message}");
        }
    }

    /// <summary>Forgets what was not flushed, as a crash would; the next access reads the disk.</summary>
    internal static void Reset()
    {
        s_Values = null;
        s_Changed = false;
    }

    private static T Get<T>(string key, T fallback) => Values.GetValueOrDefault(key) is T value ? value : fallback;

    private static void Set<T>(string key, T value) where T : IEquatable<T>
    {
        if (Values.GetValueOrDefault(key) is not T old || !old.Equals(value))
        {
            Values[key] = value;
            s_Changed = true;
        }
    }
}
