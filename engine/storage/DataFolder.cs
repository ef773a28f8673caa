using static System.Environment;

namespace Vantrel.Engine;

/// <summary>Where the player's files lie. The folder need not exist yet: <see cref="SafeFile"/> makes it.</summary>
public static class DataFolder
{
    private const string k_LockName = "lock";

    private static string? s_Path;
    private static bool s_HasRefusedASave;

    /// <summary>Set when a world starts. The preferences are read anew from there.</summary>
    public static string Path
    {
        get => s_Path ?? throw new InvalidOperationException("There is no data folder outside a world.");
        set
        {
            s_Path = System.IO.Path.GetFullPath(value);
            s_HasRefusedASave = false;
            Preferences.Reset();
        }
    }

    /// <summary>Whether any file could not be written in this run, as in a folder that is full or read-only.</summary>
    public static bool HasRefusedASave => Volatile.Read(ref s_HasRefusedASave);

    public static string PathOf(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>The system's place for it: local AppData, Application Support, or the XDG data home.</summary>
    public static string Conventional(string game) =>
        System.IO.Path.Combine(GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify), game);

    /// <summary>
    /// Keeps other runs of the game out until the result is disposed or the process ends, in whatever way: the lock is that the
    /// file is open, not that it is there. Null where no lock can be made, and so nothing can be saved either.
    /// </summary>
    /// <exception cref="DataFolderException">Another run has the folder.</exception>
    public static IDisposable? Claim()
    {
        try
        {
            Directory.CreateDirectory(Path);
            return File.Open(PathOf(k_LockName), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(PathOf(k_LockName)))
        {
            throw new DataFolderException($"The game is already running with the files in {Path}.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>On any thread. The first refusal of a run is reported even while the log is off.</summary>
    internal static void NoteRefusedSave(Exception refusal)
    {
        if (!Interlocked.Exchange(ref s_HasRefusedASave, true))
            Log.Alert($"The game cannot be saved: {refusal.Message}");
    }
}
