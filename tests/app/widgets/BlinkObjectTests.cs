/*
 * Samples a blinking object's visibility over simulated time.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public class BlinkObjectTests
{
    [Fact]
    public void BlinksAlsoWhileHiddenUntilItIsCancelled()
    {
        using var world = new TestWorld();
        var lamp = world.Add(new Blinkeobject());
        bool ShownAfter(float seconds)
        {
            world.Run(seconds);
            return lamp.Object.Active;
        }

        // The samples fall at 0.9, 1.1, 1.6 and 2.1 seconds. The calls share one clock, so their
        // order matters.
        Assert.Equal([true, false, true, false], [ShownAfter(0.9f), ShownAfter(0.2f), ShownAfter(0.5f), ShownAfter(0.5f)]);
        lamp.cancleinvoke();
        Assert.False(ShownAfter(0.5f));
    }
}
