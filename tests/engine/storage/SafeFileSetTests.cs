/*
 * Checks that five files saved together change together, wherever the work is interrupted. The
 * steps of writing and of mending are run up to a chosen point, then a full Mend must leave the
 * folder with only old or only new texts.
 */
namespace Vantrel.Tests;

public sealed class SafeFileSetTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly string[] m_Paths = [.. "abcde".Select(name => DataFolder.PathOf($"{name}"))];

    private SafeFileSet Set => new(m_Paths);

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("old")]
    [InlineData(null)]
    public void CutOffAfterAnyStepOfWritingOrOfMendingItIsAllOldOrAllNew(string? old)
    {
        // The change falls after the fifth of ten steps: up to 5 the old texts must return, from 6
        // on the new ones must be completed.
        for (var written = 0; written <= 10; written++)
        {
            for (var mended = 0; mended <= 5; mended++)
            {
                Set.Write(Texts(old ?? ""));
                // With no old files, an interrupted first save must leave an empty folder, drafts
                // included, since OnDisk reads whatever files lie there.
                if (old == null)
                    Array.ForEach(m_Paths, File.Delete);

                Array.ForEach(Set.StepsToWrite(Texts("new"))[..written], step => step());
                // Mending can be cut off as well, so Mend has to cope with its own half-done work.
                Set.StepsToMend().Take(mended).ToList().ForEach(step => step());
                Set.Mend();

                Assert.Equal(written > 5 ? Texts("new") : old == null ? [] : Texts(old), OnDisk());
            }
        }
    }

    [Fact]
    public void ADiskThatRefusesADraftKeepsTheOldFiles()
    {
        Set.Write(Texts("old"));
        // A directory in the third draft's place lets two drafts succeed before the failure.
        // GetFiles skips directories, so it does not disturb OnDisk.
        Directory.CreateDirectory(m_Paths[2] + SafeFile.DraftEnding);

        Assert.NotNull(Record.Exception(() => Set.Write(Texts("new"))));
        Set.Mend();

        Assert.Equal(Texts("old"), OnDisk());
        Assert.True(DataFolder.HasRefusedASave);
        m_World.TakeErrors();
    }

    private static string[] Texts(string age) => [.. "abcde".Select(name => $"{age} {name}")];

    private static string[] OnDisk() => [.. Directory.GetFiles(DataFolder.Path).Order().Select(File.ReadAllText)];
}
