using System.Text;

namespace Vantrel.Engine;

/// <summary>
/// Writes a file so that a crash at any moment leaves either the old content or the new, never a part; and reads one that
/// another program may hold open.
/// </summary>
public static class SafeFile
{
    /// <summary>Added to the name of the second file, which a crash or a failure may leave behind.</summary>
    public const string DraftEnding = ".new";

    private const int k_OpenTries = 10;

    private static readonly TimeSpan s_OpenPause = TimeSpan.FromSeconds(0.1);

    /// <summary>Waits a moment for a backup program or a virus scanner, which lets go of a file soon.</summary>
    /// <exception cref="DataFolderException">The file cannot be opened. To go on without it would overwrite it.</exception>
    public static byte[] Read(string path)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (tries == k_OpenTries)
                    throw new DataFolderException($"The game cannot open the player's profile: {e.Message}");
                Task.Delay(s_OpenPause).Wait();
            }
        }
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Makes the folder when it is missing. The content before goes to <paramref name="backupPath"/>, if given.
    /// </summary>
    /// <exception cref="IOException">The disk refuses; the old content is untouched.</exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public static void Write(string path, ReadOnlySpan<byte> bytes, string? backupPath = null)
    {
        try
        {
            Replace(path, bytes, backupPath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DataFolder.NoteRefusedSave(e);
            throw;
        }
    }

    internal static void WriteDraft(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new FileStream(path + DraftEnding, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    private static void Replace(string path, ReadOnlySpan<byte> bytes, string? backupPath)
    {
        WriteDraft(path, bytes);
        var draft = path + DraftEnding;
        if (backupPath is not null && File.Exists(path))
            File.Replace(draft, path, backupPath);
        else
            File.Move(draft, path, overwrite: true);
    }
}
