using static System.Environment;

namespace Vantrel.Engine;

/// <summary>Where the player's files lie. The folder need not exist yet: <see cref="SafeFile"/> makes it.</summary>
public static class DataFolder
{
    private static string? s_Path;

    /// <summary>Set when a world starts. The preferences are read anew from there.</summary>
    public static string Path
    {
        get => s_Path ?? throw new InvalidOperationException("There is no data folder outside a world.");
        set
        {
            s_Path = System.IO.Path.GetFullPath(value);
            Preferences.Reset();
        }
    }

    public static string PathOf(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>The system's place for it: local AppData, Application Support, or the XDG data home.</summary>
    public static string Conventional(string game) =>
        System.IO.Path.Combine(GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify), game);
}
