/*
 * Holds the service settings as text fields and fills them by reflection, so a field's name is
 * also its key in the file, in the environment and in the start arguments. Load hands the three
 * sources to Read, which starts from the defaults and applies them in order, the last assignment
 * winning. It then puts a new object in Current, so a reference taken earlier keeps the old
 * values.
 */
using System.Reflection;

namespace Vantrel.App;

/// <summary>
/// The addresses and names of the services around the game. "settings.ini" beside the program explains each of them;
/// environment variables override the file, and start arguments override both.
/// </summary>
public sealed class AppSettings
{
    public const string k_PlaceholderClientId = "<your client id here>";

    private const string k_VariablePrefix = "VANTREL_";
    /// <summary>
    /// Static is left out, so no assignment can reach Current or the constants. Names match in any
    /// case.
    /// </summary>
    private const BindingFlags k_Settings = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    public static AppSettings Current = new();

    public string BackendAddress = "";
    public string StagingBackendAddress = "";
    /// <summary>
    /// Text like the rest, because Assign stores strings and a field of another type would make
    /// SetValue throw.
    /// </summary>
    public string UseStaging = "false";
    public string PingAddress = "";
    public string FeedbackClientTag = "desktop";
    public string PictureHost = "";
    public string SpeechAddress = "";
    public string StorePageAddress = "";
    public string ReviewAddress = "";
    public string ShareAddress = "mailto:";
    public string InterstitialAdUnit = "mission";
    public string RewardedAdUnit = "card-tables";
    public string SignInClientId = k_PlaceholderClientId;
    public string SignInClientSecret = "";
    public string SignInAddress = "";
    public string SignInTokenAddress = "";
    public string SignInRevokeAddress = "";
    public string SocketAddress = "";
    public string SocketPort = "0";
    public string LegacyProfileFile = "";

    /// <summary>Empty for the built-in one.</summary>
    public string ChosenBackend => UseStaging.AsBool() == true ? StagingBackendAddress : BackendAddress;

    public static string FilePath => Path.Combine(AppContext.BaseDirectory, "settings.ini");

    /// <param name="arguments">What the start arguments set, each as "Name=value".</param>
    public static void Load(IEnumerable<string> arguments) =>
        Current = Read(File.Exists(FilePath) ? File.ReadAllLines(FilePath) : [], Environment.GetEnvironmentVariable, arguments);

    internal static AppSettings Read(IEnumerable<string> fileLines, Func<string, string?> variable, IEnumerable<string> arguments)
    {
        // Only whole lines are comments: a # after a value stays part of it.
        var fromFile = fileLines.Select(line => line.Trim()).Where(line => line is not ("" or ['#', ..]));
        // PingAddress is looked up as VANTREL_PINGADDRESS. Only null counts as unset, so an empty
        // value still overrides the file.
        var fromEnvironment =
            from setting in typeof(AppSettings).GetFields(k_Settings)
            let value = variable(k_VariablePrefix + setting.Name.ToUpperInvariant())
            where value != null
            select $"{setting.Name}={value}";

        var settings = new AppSettings();
        foreach (var assignment in fromFile.Concat(fromEnvironment).Concat(arguments))
            settings.Assign(assignment);
        return settings;
    }

    // The warnings leave the value out: it may be a secret.
    private void Assign(string assignment)
    {
        // Splits at the first equals sign only, so "PingAddress=a?b=c" keeps "a?b=c" as its value.
        if (assignment.Split('=', 2, StringSplitOptions.TrimEntries) is not [var name, var value])
            Log.Warning("A setting is skipped: it is not of the form Name=value.");
        else if (typeof(AppSettings).GetField(name, k_Settings) is { } setting)
            setting.SetValue(this, value);
        else
            Log.Warning($"There is no setting \"{name}\".");
    }
}
