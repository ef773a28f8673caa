namespace Vantrel.Tests;

public sealed class StartOptionsTests
{
    [Fact]
    public void ShotNamesRunUpToTheNextOption()
    {
        var options = StartOptions.Parse("--set A=1 --shots out home table --size 800x600 --set B=2".Split(' '))!;

        Assert.Equal("out", options.ShotsFolder);
        Assert.Equal(["home", "table"], options.ShotNames);
        Assert.Equal((800, 600), options.Size);
        Assert.Equal(["A=1", "B=2"], options.Settings);
    }

    [Theory]
    [InlineData("--data")]
    [InlineData("--data --log")]
    [InlineData("--size 800")]
    [InlineData("--size 0x600")]
    [InlineData("--log yes")]
    [InlineData("--sceen Gallery")]
    public void RefusesWhatItDoesNotUnderstand(string line) => Assert.Null(StartOptions.Parse(line.Split(' ')));
}
