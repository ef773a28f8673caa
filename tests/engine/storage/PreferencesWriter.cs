namespace Vantrel.Tests;

/// <summary>
/// The program that the power-cut test kills: it saves ever higher rounds, and prints each one that was flushed.
/// </summary>
internal static class PreferencesWriter
{
    // Long, so that a kill is likely to come in the middle of a write.
    public const int TextLength = 300_000;

    public static string TextOf(int round) => new((char)('a' + round % 26), TextLength);

    private static void Main(string[] args)
    {
        DataFolder.Path = args[0];
        using var claim = DataFolder.Claim();
        var first = Preferences.GetInt("round") + 1;
        for (var round = first; round < first + 10_000; round++)
        {
            Preferences.SetInt("round", round);
            Preferences.SetText("text", TextOf(round));
            Preferences.Flush();
            Console.WriteLine(round);
        }
    }
}
