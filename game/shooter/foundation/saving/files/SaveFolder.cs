using System.Globalization;

namespace Vantrel.Shooter;

/// <summary>The save files on the disk. A file is there whole or not at all, and is never written twice.</summary>
internal sealed class SaveFolder(string path)
{
    private const string k_Extension = "saveData";
    private const string k_DraftPattern = $"*.{k_Extension}{SafeFile.DraftEnding}";

    private static readonly string[] k_TypeStrings = ["quick", "auto", "manual"];

    /// <summary>By the time of writing, which unlike the time of creation means the same on every system.</summary>
    public static FileInfo[] NewestFirst(IEnumerable<FileInfo> files) =>
        [.. files.OrderByDescending(file => file.LastWriteTimeUtc)];

    /// <summary>Loads the file into the reader. False, with a line in the log, when it is missing or damaged.</summary>
    public static bool TryOpen(FileInfo file, ITolvDeserializer reader)
    {
        var isWhole = false;
        Attempt("read", () =>
        {
            using var stream = file.Open(FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            isWhole = reader.ReadFromStream(stream) && reader.BeginDeserialization();
        });
        return isWhole;
    }

    public static void Delete(FileInfo file) => Attempt("deleted", file.Delete);

    /// <summary>The newest first.</summary>
    public FileInfo[] CheckAvailableSaveFiles(SaveGameType type) =>
        NewestFirst(Find($"*_{k_TypeStrings[(int)type]}.{k_Extension}"));

    /// <summary>Deletes all but the newest saves of the kind, and lists those.</summary>
    public FileInfo[] Trim(SaveGameType type, int kept)
    {
        var files = CheckAvailableSaveFiles(type);
        foreach (var old in files.Skip(kept))
            Delete(old);
        return [.. files.Take(kept)];
    }

    /// <summary>The new file; null, with a line in the log and nothing left behind, when the disk refuses.</summary>
    public FileInfo? Write(ReadOnlyMemory<byte> bytes, DateTime time, SaveGameType type)
    {
        var newestBefore = NewestFirst(Find($"*.{k_Extension}")).FirstOrDefault()?.LastWriteTimeUtc;
        var target = FreePath(time, type);
        var written = Attempt("written", () => SafeFile.Write(target, bytes.Span));

        // Also those of a run that was killed while it wrote.
        foreach (var draft in Find(k_DraftPattern))
            Delete(draft);
        if (!written)
            return null;

        // After the machine's clock has been set back, the new save would pass for the oldest and be trimmed.
        if (newestBefore is { } newest && File.GetLastWriteTimeUtc(target) <= newest)
            Attempt("dated", () => File.SetLastWriteTimeUtc(target, newest.AddMilliseconds(1)));
        return new FileInfo(target);
    }

    // The digits have no leading zeros, so even different days can ask for the same name.
    private string FreePath(DateTime time, SaveGameType type)
    {
        var digits = string.Create(CultureInfo.InvariantCulture,
            $"{time.Year}{time.Month}{time.Day}{time.Hour}{time.Minute}{time.Second}");
        for (var letters = ""; ; letters = letters is [.. var head, < 'z' and var last] ? head + (char)(last + 1) : letters + 'a')
        {
            var candidate = Path.Combine(path, $"{digits}{letters}_{k_TypeStrings[(int)type]}.{k_Extension}");
            if (!Path.Exists(candidate))
                return candidate;
        }
    }

    private FileInfo[] Find(string pattern)
    {
        FileInfo[] files = [];
        if (Directory.Exists(path))
            Attempt("listed", () => files = new DirectoryInfo(path).GetFiles(pattern));
        return files;
    }

    private static bool Attempt(string what, Action access)
    {
        try
        {
            access();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"A save game cannot be {what}: {error.Message}");
            return false;
        }
    }
}
