namespace Vantrel.Tests;

public sealed partial class TestWorld
{
    /// <summary>
    /// The next run of the program after this one was killed: a new world with the files as they are on disk now.
    /// </summary>
    public TestWorld KillAndRestart()
    {
        var files = Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories)
            .Where(file => !file.EndsWith(SafeFile.DraftEnding)) // another thread may still be writing it
            .ToDictionary(file => Path.GetRelativePath(DataFolder.Path, file), File.ReadAllBytes);
        var now = Clock.Now;
        Dispose();

        var next = new TestWorld(seed: 2);
        Clock.Now = now;
        foreach (var (name, bytes) in files)
            SafeFile.Write(DataFolder.PathOf(name), bytes);
        return next;
    }
}
