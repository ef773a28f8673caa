using System.Globalization;

namespace Vantrel.Tests;

/// <summary>Gives the device another language for the length of a test.</summary>
public sealed class SystemLanguage : IDisposable
{
    private readonly CultureInfo m_Before = CultureInfo.CurrentCulture;

    // Built by hand, because a machine need not have the data of any language.
    private SystemLanguage(NumberFormatInfo numbers, DateTimeFormatInfo dates)
    {
        var language = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (language.NumberFormat, language.DateTimeFormat) = (numbers, dates);
        CultureInfo.CurrentCulture = language;
    }

    public static SystemLanguage German() => new(
        new() { NumberDecimalSeparator = ",", NumberGroupSeparator = "." },
        new() { DateSeparator = ".", ShortDatePattern = "dd.MM.yyyy" });

    public static SystemLanguage WithDates(string date, string time, string afternoon) =>
        new(new(), new() { ShortDatePattern = date, LongTimePattern = time, PMDesignator = afternoon });

    public void Dispose() => CultureInfo.CurrentCulture = m_Before;
}
