/*
 * Checks how frames become fixed steps of game time, and that a seed repeats its random draws. A
 * TestWorld drives the clock, and a Probe logs frames and steps to be counted.
 */
namespace Vantrel.Tests;

public sealed class ClockTests
{
    [Theory]
    [InlineData(60, 1f, 50)]
    [InlineData(144, 1f, 50)]
    [InlineData(60, 0.2f, 10)]
    [InlineData(60, 0f, 0)]
    [InlineData(2, 1f, 10)] // a slow frame counts as a tenth of a second
    public void ARealSecondHasItsSteps(int frames, float scale, int steps)
    {
        using var world = new TestWorld { FrameTime = 1f / frames };
        List<string> log = [];
        world.Add(new Probe("a", log));
        var start = Clock.Now;

        Clock.Scale = scale;
        world.Run(1f);

        // Steps last 0.02 s. At scale 0.2 a second holds 0.2 / 0.02 = 10 of them; two frames of
        // half a second count as 0.1 s each, which also makes 10.
        Assert.Equal((frames, steps), (log.Count(line => line == "a frame"), log.Count(line => line == "a step")));
        Assert.Equal(steps * 0.02f, Clock.Time, 1e-4f);
        // Clock.Now follows real time, so neither the scale nor the cap on slow frames may slow
        // it.
        Assert.Equal(1, (Clock.Now - start).TotalSeconds, 1e-4);
    }

    [Fact]
    public void ASeedRepeatsItsDraws()
    {
        static int[] Draws(int seed)
        {
            using var world = new TestWorld(seed);
            return [.. Enumerable.Range(0, 50).Select(_ => Chance.Range(2, 5))];
        }

        Assert.Equal(Draws(7), Draws(7));
        Assert.NotEqual(Draws(7), Draws(8));
        // The upper bound 5 is exclusive.
        Assert.Equal([2, 3, 4], Draws(7).Distinct().Order());
    }
}
