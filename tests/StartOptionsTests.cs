/*
 * Checks how the command line is parsed, which lines give null, and how shots are dealt out to
 * shares.
 */
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class StartOptionsTests
{
    [Fact]
    public void ShotNamesRunUpToTheNextOption()
    {
        // The names end at --size, and the two --set options add up in order.
        var options = StartOptions.Parse("--set A=1 --shots out home table --size 800x600 --set B=2".Split(' '))!;

        Assert.Equal("out", options.ShotsFolder);
        Assert.Equal(["home", "table"], options.ShotNames);
        Assert.Equal((800, 600), options.Size);
        Assert.Equal(["A=1", "B=2"], options.Settings);
    }

    [Fact]
    public void TheSharesTogetherDrawEveryShotOnce()
    {
        // Takes shares 1/3 to 3/3. Both lists are sorted, so only a missing or doubled shot makes
        // them differ.
        var shares = Enumerable.Range(1, 3).Select(k => ShotRunner.Chosen(StartOptions.Parse(["--share", $"{k}/3"])!));

        Assert.Equal(ShotList.All.Select(shot => shot.Name).Order(), shares.SelectMany(s => s).Select(shot => shot.Name).Order());
    }

    /// <summary>
    /// Covers a missing value, an option in place of one, half a size, a zero width, share 4 of 3,
    /// a value for a plain switch and a misspelt option.
    /// </summary>
    [Theory]
    [InlineData("--data")]
    [InlineData("--data --log")]
    [InlineData("--size 800")]
    [InlineData("--size 0x600")]
    [InlineData("--share 4/3")]
    [InlineData("--log yes")]
    [InlineData("--sceen Gallery")]
    public void RefusesWhatItDoesNotUnderstand(string line) => Assert.Null(StartOptions.Parse(line.Split(' ')));
}
