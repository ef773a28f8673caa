namespace Vantrel.Tests;

public sealed class ClickEchoesTests
{
    // The times are milliseconds of a press, its release, the next press, and so on.
    [Theory]
    [InlineData(new[] { 0, 0, 1, 1 }, new[] { 0, 0 })]
    [InlineData(new[] { 0, 60, 130, 190 }, new[] { 0, 60, 130, 190 })]
    [InlineData(new[] { 0, 0, 16, 16, 150, 150, 151, 151 }, new[] { 0, 0, 150, 150 })]
    public void AReplayedTapCountsOnceAndADoubleClickTwice(int[] times, int[] passed)
    {
        var echoes = new ClickEchoes();

        var kept = times.Where((time, i) => !echoes.IsEcho(Key.MouseLeft, pressed: i % 2 == 0, TimeSpan.FromMilliseconds(time)));

        Assert.Equal(passed, kept.ToArray());
    }
}
