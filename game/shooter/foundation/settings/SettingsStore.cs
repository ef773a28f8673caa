/*
 * Turns typed settings into entries of Preferences and back. Plain values pass almost straight
 * through, while colours and vectors travel as a Vector4 through GetParts and SetParts, which pair
 * each component with a key suffix. Arrays go through GetArray and SetArray, which are handed the
 * matching single-value accessor and call it once for each element key. Reading and writing agree
 * only through the key names, so a changed suffix or key format cuts off what players have already
 * stored. Nothing is flushed here; SettingsContextBase.Save does that.
 */
using System.Globalization;

namespace Vantrel.Shooter;

/// <summary>
/// How settings lie in the preferences: truth values as 1 and 0, colours and vectors with a key for each component,
/// arrays as a count and a key for each element.
/// </summary>
internal static class SettingsStore
{
    /// <summary>
    /// Limits how many elements a stored count can make GetArray build. A count of exactly 65,536
    /// is still accepted.
    /// </summary>
    private const int k_MaxArrayCount = 65_536;

    /// <summary>
    /// For elements that take up one key, so that SetArray can clear them with the same loop as
    /// colours and vectors.
    /// </summary>
    private static readonly string[] k_OneKey = [""];
    /// <summary>
    /// The position of a suffix is the index of its component in the Vector4, so the order must
    /// stay. The first one also marks, in GetParts, whether the value is stored at all.
    /// </summary>
    private static readonly string[] k_ColorKeys = [".r", ".g", ".b", ".a"];
    private static readonly string[] k_Vector2Keys = [".x", ".y"];
    private static readonly string[] k_Vector3Keys = [".x", ".y", ".z"];

    public static int GetInt(string key, int fallback) => Preferences.GetInt(key, fallback);
    public static void SetInt(string key, int value) => Preferences.SetInt(key, value);

    /// <summary>
    /// A stored NaN or infinity counts as absent and gives the fallback, which is itself not
    /// checked.
    /// </summary>
    public static float GetFloat(string key, float fallback) =>
        Preferences.GetFloat(key, fallback) is var value && float.IsFinite(value) ? value : fallback;
    public static void SetFloat(string key, float value) => Preferences.SetFloat(key, value);

    /// <summary>The file may hold anything, but the value is within 0 to 1.</summary>
    public static float GetShare(string key, float fallback) => Math.Clamp(GetFloat(key, fallback), 0f, 1f);

    /// <summary>Stores the value within 0 to 1 and tells the listeners what was stored.</summary>
    public static void SetShare(string key, float value, Action<float>? listeners)
    {
        // Clamped before both uses, so the listeners hear what was stored: 1.4 is written and
        // announced as 1.
        var share = Math.Clamp(value, 0f, 1f);
        SetFloat(key, share);
        listeners?.Invoke(share);
    }

    /// <summary>
    /// Any stored number but 0 reads as true, not just the 1 that SetBool writes.
    /// </summary>
    public static bool GetBool(string key, bool fallback) => GetInt(key, fallback ? 1 : 0) != 0;
    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static string GetString(string key, string fallback) => Preferences.GetText(key, fallback);
    public static void SetString(string key, string value) => Preferences.SetText(key, value);

    public static Color GetColor(string key, Color fallback) =>
        ToColor(GetParts(key, k_ColorKeys, new(fallback.R, fallback.G, fallback.B, fallback.A)));
    public static void SetColor(string key, Color value) => SetParts(key, k_ColorKeys, new(value.R, value.G, value.B, value.A));

    /// <summary>
    /// Two suffixes mean that just X and Y of the four components are read or written; the other
    /// two are padding.
    /// </summary>
    public static Vector2 GetVector2(string key, Vector2 fallback) =>
        GetParts(key, k_Vector2Keys, fallback.AsVector4()).AsVector2();
    public static void SetVector2(string key, Vector2 value) => SetParts(key, k_Vector2Keys, value.AsVector4());

    public static Vector3 GetVector3(string key, Vector3 fallback) =>
        GetParts(key, k_Vector3Keys, fallback.AsVector4()).AsVector3();
    public static void SetVector3(string key, Vector3 value) => SetParts(key, k_Vector3Keys, value.AsVector4());

    /// <summary>
    /// The 0 stands in for a single element whose key is missing; the fallback is used only when
    /// the array as a whole has no valid count.
    /// </summary>
    public static int[]? GetIntArray(string key, int[]? fallback) => GetArray(key, fallback, GetInt, 0);
    public static void SetIntArray(string key, int[]? values) => SetArray(key, values, SetInt, k_OneKey);

    public static float[]? GetFloatArray(string key, float[]? fallback) => GetArray(key, fallback, GetFloat, 0f);
    public static void SetFloatArray(string key, float[]? values) => SetArray(key, values, SetFloat, k_OneKey);

    public static bool[]? GetBoolArray(string key, bool[]? fallback) => GetArray(key, fallback, GetBool, false);
    public static void SetBoolArray(string key, bool[]? values) => SetArray(key, values, SetBool, k_OneKey);

    public static string[]? GetStringArray(string key, string[]? fallback) => GetArray(key, fallback, GetString, "");
    public static void SetStringArray(string key, string[]? values) => SetArray(key, values, SetString, k_OneKey);

    public static Color[]? GetColorArray(string key, Color[]? fallback) => GetArray(key, fallback, GetColor, default);
    public static void SetColorArray(string key, Color[]? values) => SetArray(key, values, SetColor, k_ColorKeys);

    public static Vector2[]? GetVector2Array(string key, Vector2[]? fallback) => GetArray(key, fallback, GetVector2, default);
    public static void SetVector2Array(string key, Vector2[]? values) => SetArray(key, values, SetVector2, k_Vector2Keys);

    public static Vector3[]? GetVector3Array(string key, Vector3[]? fallback) => GetArray(key, fallback, GetVector3, default);
    public static void SetVector3Array(string key, Vector3[]? values) => SetArray(key, values, SetVector3, k_Vector3Keys);

    private static Color ToColor(Vector4 parts) => new(parts.X, parts.Y, parts.Z, parts.W);

    /// <summary>Without its first component the whole value counts as absent.</summary>
    private static Vector4 GetParts(string key, string[] suffixes, Vector4 parts)
    {
        // Once the first component is there, any other that is missing or not finite comes from
        // the fallback: with .r stored and .b absent, the blue is the fallback's. The parameter is
        // a copy, so filling it in leaves the caller's value alone.
        if (!Preferences.Has(key + suffixes[0]))
            return parts;

        for (var i = 0; i < suffixes.Length; i++)
            parts[i] = GetFloat(key + suffixes[i], parts[i]);
        return parts;
    }

    private static void SetParts(string key, string[] suffixes, Vector4 parts)
    {
        for (var i = 0; i < suffixes.Length; i++)
            SetFloat(key + suffixes[i], parts[i]);
    }

    /// <summary>
    /// A stored count of 0 gives an empty array, not the fallback. With a count of 3, the key
    /// kb.primary is read from kb.primary.0, kb.primary.1 and kb.primary.2.
    /// </summary>
    private static T[]? GetArray<T>(string key, T[]? fallback, Func<string, T, T> get, T missing) =>
        StoredCount(key) is { } count ? [.. Enumerable.Range(0, count).Select(i => get(ElementKey(key, i), missing))] : fallback;

    private static void SetArray<T>(string key, T[]? values, Action<string, T> set, string[] suffixes)
    {
        var count = values?.Length ?? 0;
        // Must be read before the new count overwrites it, since it tells which old elements are
        // left over. Going from 5 elements to 3 removes those at 3 and 4.
        var countBefore = StoredCount(key) ?? 0;
        for (var i = 0; i < count; i++)
            set(ElementKey(key, i), values![i]);

        for (var i = count; i < countBefore; i++)
        {
            // An element may lie under several keys; a colour has four to remove.
            foreach (var suffix in suffixes)
                Preferences.Remove(ElementKey(key, i) + suffix);
        }

        // Null and empty differ for the next reader: without a count it gets its fallback, with a
        // count of 0 an empty array.
        if (values == null)
            Preferences.Remove(CountKey(key));
        else
            SetInt(CountKey(key), count);
    }

    private static int? StoredCount(string key)
    {
        // The -1 means that no array is stored, which is normal and passes without a log entry; a
        // count above the limit is reported. Both give null.
        var count = GetInt(CountKey(key), -1);
        if (count > k_MaxArrayCount)
            Log.Error($"The setting {key} claims to have {count} elements and is ignored.");
        return count is >= 0 and <= k_MaxArrayCount ? count : null;
    }

    private static string CountKey(string key) => key + ".count";
    /// <summary>
    /// Component suffixes follow the index, so the red of element 2 lies under the key plus .2.r.
    /// </summary>
    private static string ElementKey(string key, int index) => key + "." + index.ToString(CultureInfo.InvariantCulture);
}
