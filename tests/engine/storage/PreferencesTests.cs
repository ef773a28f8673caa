/*
 * Checks that preferences survive crashes, damaged files, a refusing disk and a killed process.
 * Values are set in memory, Flush puts them on disk, and Crash drops the memory so that the next
 * reads show what the disk holds. The kill test runs PreferencesWriter as a second process on the
 * same data folder and compares what it printed with what it left behind.
 */
using System.Diagnostics;
using System.Globalization;

namespace Vantrel.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly TestWorld m_World = new();

    private static string FilePath => DataFolder.PathOf("preferences.json");

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void KeepsWhatWasFlushedAndLosesOnlyTheRest()
    {
        // Quotes, a line break, letters outside ASCII, the lowest int and infinity are values that
        // a careless text format would lose or change.
        Preferences.SetText("name", "Zoë \"♠\"\n");
        Preferences.SetInt("level", int.MinValue);
        Preferences.SetFloat("progress", 0.1f);
        Preferences.SetFloat("record", float.PositiveInfinity);
        Preferences.SetInt("gone", 1);
        Preferences.Flush();
        Preferences.Remove("gone");
        Preferences.Flush();
        // This value is never flushed, so it can be read at once but must be gone after the crash,
        // when int.MinValue returns.
        Preferences.SetInt("level", 7);
        Assert.Equal(7, Preferences.GetInt("level"));

        Crash();

        Assert.Equal("Zoë \"♠\"\n", Preferences.GetText("name"));
        Assert.Equal(int.MinValue, Preferences.GetInt("level"));
        Assert.Equal(0.1f, Preferences.GetFloat("progress"));
        Assert.Equal(float.PositiveInfinity, Preferences.GetFloat("record"));
        Assert.False(Preferences.Has("gone"));
        // The name is stored as text, so asking for it as an int gives the default.
        Assert.Equal(5, Preferences.GetInt("name", 5));
    }

    [Fact]
    public void QuittingSavesWhatTheQuitHooksWrote()
    {
        m_World.Add(new SavesAtQuit());

        // The hook only sets its value and nothing here flushes, so quitting must run the hooks
        // first and save afterwards.
        m_World.World.Dispose();
        Crash();

        Assert.Equal(1, Preferences.GetInt("saved"));
    }

    /// <summary>
    /// Valid JSON can count as damaged too: the last row parses, but lacks the sections that the
    /// rows above it name.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("\0\0\0\0")]
    [InlineData("""{"text": {}, "int": {"level": 2""")]
    [InlineData("""{"text": {}, "int": {"level": "two"}, "float": {}}""")]
    [InlineData("[]")]
    [InlineData("{}")]
    public void ADamagedFileIsKeptAsideAndTheOneBeforeItHolds(string damage)
    {
        // Two saves are needed for a fallback: level 2 is in the file that gets damaged, level 1
        // in the one before it. Level 3, saved at the end of the first round, is damaged in the
        // second, and 1 must still come back.
        Save(level: 1);
        Save(level: 2);

        // Twice, since the first damaged file must not have become the fallback.
        for (var i = 1; i <= 2; i++)
        {
            File.WriteAllText(FilePath, damage);
            Crash();

            Assert.Equal(1, Preferences.GetInt("level"));
            Assert.Equal(damage, File.ReadAllText($"{FilePath}.damaged{i}"));
            Save(level: 3);
        }
    }

    [Fact]
    public void AFlushThatTheDiskRefusesIsLoggedAndMadeUpFor()
    {
        // A directory that bears the draft's name keeps the draft from being created, so the flush
        // fails.
        var obstacle = Directory.CreateDirectory(FilePath + ".new");
        Save(level: 4);
        Assert.Single(m_World.TakeErrors());

        obstacle.Delete();
        // Nothing is set again before this flush, so the refused value must still count as
        // unsaved.
        Preferences.Flush();
        Crash();

        Assert.Equal(4, Preferences.GetInt("level"));
    }

    [Fact]
    public async Task AWriterKilledAtAnyMomentLeavesAllThatItFlushed()
    {
        for (var kill = 0; kill < 6; kill++)
        {
            var flushed = await RunWriterAndKill(afterMilliseconds: Chance.Range(0, 60));
            Crash();

            var round = Preferences.GetInt("round");
            // The writer prints a round only after flushing it. Killed between the two, it has
            // printed 7 but left 8 on disk, hence the one round of leeway.
            Assert.InRange(round, flushed, flushed + 1);
            Assert.True(Preferences.GetText("text") == PreferencesWriter.TextOf(round), "The values are of different rounds.");
            Assert.Empty(Directory.GetFiles(DataFolder.Path, "*.damaged*"));
        }
    }

    [Fact]
    public async Task AFileThatIsHeldOpenForAMomentIsWaitedFor()
    {
        Save(level: 1);
        Save(level: 2);
        Crash();
        // FileShare.None refuses other readers until the handle is closed 150 ms later. Reading 2
        // afterwards, and not 1, proves that the busy file was not given up for the older one.
        var held = File.Open(FilePath, FileMode.Open, FileAccess.Read, FileShare.None);
        var letGo = Task.Delay(150).ContinueWith(_ => held.Dispose(), TaskScheduler.Default);

        Assert.Equal(2, Preferences.GetInt("level"));
        await letGo;
    }

    [Fact]
    public void AFolderInWhichNoLockCanBeMadeIsNotTakenForOneInUse()
    {
        SafeFile.Write(DataFolder.PathOf("file"), "");
        // A path below a plain file can't become a folder, so no lock file can be made there;
        // Claim must answer null and not throw.
        DataFolder.Path = DataFolder.PathOf("file/below");

        Assert.Null(DataFolder.Claim());
    }

    private static async Task<int> RunWriterAndKill(int afterMilliseconds)
    {
        using var writer = OtherProgram.Start(typeof(PreferencesWriter).Assembly, DataFolder.Path);
        // The first line proves that one flush is complete, so from here on the file exists and
        // the watch below has something to measure.
        var first = await writer.StandardOutput.ReadLineAsync()
            ?? throw new InvalidOperationException("The writer did not start.");

        // Few kills would hit the moment in which a file is half written, so it is also watched until then.
        var watch = Stopwatch.StartNew();
        var wasTorn = false;
        // The text alone takes TextLength bytes, so a shorter file is an unfinished one.
        while (watch.ElapsedMilliseconds < afterMilliseconds)
            wasTorn |= new FileInfo(FilePath) is { Exists: true, Length: < PreferencesWriter.TextLength };

        writer.Kill();
        await writer.WaitForExitAsync();
        Assert.False(wasTorn, "The file was seen half written.");

        // The piece after the last line break is empty or a line cut off by the kill, so the last
        // but one is the last whole number. With "7\n8\n" the pieces are 7, 8 and an empty one,
        // which gives 8.
        var lines = $"{first}\n{await writer.StandardOutput.ReadToEndAsync()}".Split('\n');
        return int.Parse(lines[^2], CultureInfo.InvariantCulture); // the last line that was complete
    }

    /// <summary>
    /// Forgets the values in memory without flushing them, as a sudden end of the process would.
    /// </summary>
    private static void Crash() => Preferences.Reset();

    private static void Save(int level)
    {
        Preferences.SetInt("level", level);
        Preferences.Flush();
    }

    private sealed class SavesAtQuit : Component
    {
        protected override void OnAppQuit() => Preferences.SetInt("saved", 1);
    }
}
