/*
 * Checks that ClickEchoes drops a press whose stamp repeats one already released, while two
 * presses before any release, as from two fingers, both pass.
 */
namespace Vantrel.Tests;

public sealed class ClickEchoesTests
{
    // "+10" is a press stamped 10, "-12" a release.
    [Theory]
    [InlineData("+10 -10 +10 -10", "+10 -10 -10")]
    [InlineData("+10 +10 -70 -70", "+10 +10 -70 -70")]
    [InlineData("+10 -12 +10 -12 +30 -32 +30 -32", "+10 -12 -12 +30 -32 -32")]
    public void APressIsDroppedOnlyWhenItRepeatsOneThatIsOver(string reported, string passed)
    {
        var echoes = new ClickEchoes();

        // The filter is lazy, so the reports reach the echoes one by one, in order, when Join
        // reads them.
        var kept = reported.Split(' ').Where(report => !echoes.IsEcho(1, pressed: report[0] == '+', ulong.Parse(report[1..])));

        Assert.Equal(passed, string.Join(' ', kept));
    }
}
