/*
 * Runs programs in processes of their own against the test world's data folder and reads how they
 * end. Refusal starts the game, expects exit code 1 and returns its single line of error output,
 * which each test then checks.
 */
using Vantrel.App;

namespace Vantrel.Tests;

/// <summary>Starts the real program on a folder that it must refuse, which it does before it asks for a window.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public async Task ASecondGameOnOneDataFolderEndsAndAKilledOneKeepsNobodyOut()
    {
        using var first = OtherProgram.Start(typeof(PreferencesWriter).Assembly, DataFolder.Path);
        // Waits for the first program to report, so that the game is not started before it is up.
        await first.StandardOutput.ReadLineAsync();

        var complaint = await Refusal();
        // Killed before the text is checked, so that a wrong complaint does not leave the process
        // running.
        first.Kill();
        await first.WaitForExitAsync();

        Assert.Contains("already running", complaint);
        using var claim = DataFolder.Claim();
        Assert.NotNull(claim);
    }

    [Theory]
    [InlineData("preferences.json")]
    [InlineData("backend.json")]
    public async Task AFileThatAnotherProgramHoldsOpenIsLeftAsItIs(string name)
    {
        m_World.Boot();
        // Booting and registering come first because the open below needs the file to exist.
        m_World.Finish(CoreWebAPI.instance.RigsterUser());
        string[] before = [.. Directory.GetFiles(DataFolder.Path, "*.json*").Order()];
        using var held = File.Open(DataFolder.PathOf(name), FileMode.Open, FileAccess.Read, FileShare.None);

        Assert.Contains(name, await Refusal());

        // Compares the file names, so a file that was renamed, added or removed by the refused
        // start would show.
        Assert.Equal(before, Directory.GetFiles(DataFolder.Path, "*.json*").Order());
    }

    [Fact]
    public async Task PicturesThatHaveNoFolderAreRefusedInOneLine()
    {
        // A plain file stands where the path needs a folder, so "file/below" cannot be created.
        SafeFile.Write(DataFolder.PathOf("file"), "");

        Assert.Contains("below", await Refusal("--shots", DataFolder.PathOf("file/below")));
    }

    /// <summary>The one line with which the game ends.</summary>
    private static async Task<string> Refusal(params string[] arguments)
    {
        using var game = OtherProgram.Start(typeof(SceneList).Assembly, ["--data", DataFolder.Path, .. arguments]);
        // Reads to the end before waiting for the exit, as a full pipe would block the game.
        var output = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.Equal(1, game.ExitCode);
        return Assert.Single(output.Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }
}
