/*
 * Drives the reporter through a course scene, two Escape presses and a menu load, then checks the
 * logged values in order.
 */
using Vantrel.Levels;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class ReporterTests
{
    [Fact]
    public void TellsEachChangeOnceThroughChangesOfScene()
    {
        using var world = new TestWorld();
        Reporter.Start();

        world.Enter(CourseScene.Name);
        world.Run(1f);
        world.Tap(Key.Escape);
        world.Run(1f);
        world.Tap(Key.Escape);
        world.Load(MainMenuScene.Name);

        // Keeps only the text between the first and second ": ".
        string[] Told(string fact) =>
            [.. world.Logged.Where(line => line.StartsWith($"Now {fact}: ")).Select(line => line.Split(": ")[1])];
        Assert.Equal(["free", "captured", "free", "captured", "free"], Told("Cursor"));
        // Compares just the last two places, so earlier ones may vary.
        Assert.Equal(["0.0 -9.0", "none"], Told("Place")[^2..]);
    }
}
