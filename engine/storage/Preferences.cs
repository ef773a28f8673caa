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

    /// <summary>Reads the disk now, where the first access would.</summary>
    /// <exception cref="DataFolderException">The file is there, but cannot be opened.</exception>
    public static void Load() => s_Values ??= Stored.Read();

    public static bool Has(string key) => Values.ContainsKey(key);

    /// <summary>The text, int or float under the key, whichever it is.</summary>
    public static object? Find(string key) => Values.GetValueOrDefault(key);

    public static string GetText(string key, string fallback = "") => Get(key, fallback);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0f) => Get(key, fallback);

    public static void SetText(string key, string? value) => Set(key, value ?? "");

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void Remove(string key) => s_Changed |= Values.Remove(key);

    /// <summary>
    /// For keys that every save writes, each with the test for its value: one that is missing or fails the test is taken from the
    /// file before if it passes there, and else dropped. If that changes anything, the damaged file is kept aside and replaced.
    /// </summary>
    public static void Mend(IEnumerable<(string Key, Predicate<object> IsReadable)> expected)
    {
        Dictionary<string, object>? before = null;
        var isDamaged = false;
        foreach (var (key, isReadable) in expected)
        {
            if (Values.TryGetValue(key, out var value) && isReadable(value))
                continue;

            var isKnown = (before ??= Stored.ReadBackup()).TryGetValue(key, out var older) && isReadable(older);
            if (isKnown)
                Values[key] = older!;
            else if (!Values.Remove(key))
                continue; // never written yet
            Log.Warning($"The value \"{key}\" cannot be read; {(isKnown ? "the one before" : "its default")} is used.");
            isDamaged = true;
        }

        if (!isDamaged)
            return;
        Stored.SetAside();
        s_Changed = true;
        Flush();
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
