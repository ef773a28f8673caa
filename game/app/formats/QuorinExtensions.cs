using System.Globalization;

namespace Vantrel.App;

/// <summary>Short forms of chip counts ("1.25M"), comma lists and small helpers for collections.</summary>
public static class QuorinExtensions
{
    private static readonly Unit s_Thousands = new(1_000, "0,.##K");
    private static readonly Unit s_Millions = new(1_000_000, "0,,.##M");
    private static readonly Unit s_Billions = new(1_000_000_000, "0,,,.##B");
    private static readonly Unit s_Trillions = new(1_000_000_000_000, "0,,,,.##T");

    public static string ToKMB(this long chips) => Shorten(chips, s_Billions, s_Millions, s_Thousands);

    public static string ToMBT(this long chips) => Shorten(chips, s_Trillions, s_Billions, s_Millions);

    public static string ToKMBT(this long chips) => Shorten(chips, s_Trillions, s_Billions, s_Millions, s_Thousands);

    public static string ToBT(this long chips) => Shorten(chips, s_Trillions, s_Billions);

    /// <exception cref="FormatException">A part is no whole number.</exception>
    public static int[] toIntArray(this string str) =>
        [.. str.Split(',').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];

    public static string[] toStrArray(this string str) => str.Replace("\"", "").Split(',');

    /// <summary>How deep the copy goes is up to each value's <see cref="ICloneable.Clone"/>.</summary>
    public static Dictionary<TKey, TValue> DeepCopyDic<TKey, TValue>(this Dictionary<TKey, TValue> source)
        where TKey : notnull where TValue : ICloneable =>
        source.ToDictionary(entry => entry.Key, entry => (TValue)entry.Value.Clone(), source.Comparer);

    public static void ShuffleMe<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var j = Chance.Range(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public static T? GetRandomSample<T>(this T[] array) => array.Length == 0 ? default : array[Chance.Range(0, array.Length)];

    // Not an extension: it would hide the library's method of the same name wherever this namespace is used.
    public static bool Contains<T>(T[] array, T item) => Array.IndexOf(array, item) >= 0;

    public static T GetDefault<T>(this Dictionary<string, T> dictionary, string key, T fallback) =>
        dictionary.GetValueOrDefault(key, fallback);

    /// <summary>Despite its name it overwrites a value that is already there.</summary>
    public static void SetDefault<T>(this Dictionary<string, T> dictionary, string key, T value) => dictionary[key] = value;

    private static string Shorten(long chips, params ReadOnlySpan<Unit> largestFirst)
    {
        foreach (var unit in largestFirst)
        {
            if (chips >= unit.Size || chips <= -unit.Size)
                return chips.ToString(unit.Pattern, CultureInfo.InvariantCulture);
        }
        return chips.ToString(CultureInfo.InvariantCulture);
    }

    private readonly record struct Unit(long Size, string Pattern);
}
