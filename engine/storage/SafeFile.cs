using System.Text;

namespace Vantrel.Engine;

/// <summary>Writes a file so that a crash at any moment leaves either the old content or the new, never a part.</summary>
public static class SafeFile
{
    /// <summary>Added to the name of the second file, which a crash or a failure may leave behind.</summary>
    public const string DraftEnding = ".new";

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
