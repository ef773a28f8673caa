using System.Globalization;

namespace Vantrel.Tests;

/// <summary>Gives the device another language for the length of a test.</summary>
public sealed class SystemLanguage : IDisposable
{
    private readonly CultureInfo m_Before = CultureInfo.CurrentCulture;

    // Built by hand, because a machine need not have the data of any language.
    private SystemLanguage()
    {
        var german = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (german.NumberFormat.NumberDecimalSeparator, german.NumberFormat.NumberGroupSeparator) = (",", ".");
        (german.DateTimeFormat.DateSeparator, german.DateTimeFormat.ShortDatePattern) = (".", "dd.MM.yyyy");
        CultureInfo.CurrentCulture = german;
    }

    public static SystemLanguage German() => new();

    public void Dispose() => CultureInfo.CurrentCulture = m_Before;
}
