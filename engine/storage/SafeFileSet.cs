using System.Text;

namespace Vantrel.Engine;

/// <summary>
/// Files that belong together: a crash at any moment leaves all the old ones or all the new ones, never a mix. All drafts are
/// written before any is renamed, so the first file's draft tells whether the change has happened.
/// </summary>
public sealed class SafeFileSet(params string[] paths)
{
    /// <summary>One text for each file. Makes their folders when they are missing.</summary>
    /// <exception cref="IOException">The disk refuses. Unless it does so amid the renaming, the old files stay.</exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public void Write(params string[] texts)
    {
        try
        {
            Mend();
            foreach (var step in StepsToWrite(texts))
                step();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DataFolder.NoteRefusedSave(e);
            throw;
        }
    }

    /// <summary>Takes back or finishes a change that was cut off. Call it before reading the files.</summary>
    /// <exception cref="IOException">The disk refuses.</exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public void Mend()
    {
        foreach (var step in StepsToMend())
            step();
    }

    internal Action[] StepsToWrite(string[] texts) =>
        [.. paths.Select((path, i) => (Action)(() => WriteDraft(path, texts[i]))), .. paths.Select(Renaming)];

    // Of drafts that are discarded the first goes last, or the others would pass for a change that has happened.
    internal Action[] StepsToMend()
    {
        var drafted = paths.Where(path => File.Exists(DraftOf(path)));
        return File.Exists(DraftOf(paths[0]))
            ? [.. drafted.Reverse().Select(path => (Action)(() => File.Delete(DraftOf(path))))]
            : [.. drafted.Select(Renaming)];
    }

    private static string DraftOf(string path) => path + SafeFile.DraftEnding;

    private static Action Renaming(string path) => () => File.Move(DraftOf(path), path, overwrite: true);

    private static void WriteDraft(string path, string text) => SafeFile.WriteDraft(path, Encoding.UTF8.GetBytes(text));
}
