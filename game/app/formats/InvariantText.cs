using System.Globalization;

namespace Vantrel.App;

/// <summary>Values as the text that is stored and sent, which is the same in every system language.</summary>
public static class InvariantText
{
    public static string ToText(this IConvertible value) => value.ToString(CultureInfo.InvariantCulture);

    public static long? AsLong(this string text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : null;

    public static int? AsInt(this string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : null;

    public static bool? AsBool(this string text) => bool.TryParse(text, out var value) ? value : null;

    /// <summary>Also reads the device's own form. Thousands separators are refused, or "12,5" would become 125.</summary>
    public static float? AsFloat(this string text) =>
        (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            || float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out value))
        && float.IsFinite(value) ? value : null;

    /// <summary>Also reads the device's own form. The first try is exact, or "03.04.2026" would become a day in March.</summary>
    public static DateTime? AsTime(this string text) =>
        DateTime.TryParseExact(text, "G", CultureInfo.InvariantCulture, DateTimeStyles.None, out var value)
        || DateTime.TryParse(text, CultureInfo.CurrentCulture, DateTimeStyles.None, out value) ? value : null;
}
