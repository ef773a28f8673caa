/*
 * Opens one menu page after another and measures its frames, first only stepped and then drawn.
 * Each page gets a new Driver, so nothing pressed on one carries over to the next, while the
 * offscreen target is shared by all.
 */
using Vantrel.Levels;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>What the frames of an open menu cost while nobody touches it. They must allocate nothing.</summary>
internal static class MenuBench
{
    /// <summary>
    /// A row is a way to a page: load the scene, tap the key, then press the buttons in order.
    /// Key.None means that the menu is there without a key, and no buttons means that the first
    /// page itself is measured.
    /// </summary>
    private static readonly (string Scene, Key Opens, string[] Buttons)[] s_Pages =
    [
        (MainMenuScene.Name, Key.None,   []),
        (MainMenuScene.Name, Key.None,   ["Quit"]),
        (MainMenuScene.Name, Key.None,   ["Single player", "Select level"]),
        (MainMenuScene.Name, Key.None,   ["Options", "Graphics"]),
        (MainMenuScene.Name, Key.None,   ["Options", "Input"]),
        (MainMenuScene.Name, Key.None,   ["Options", "Key bindings"]),
        (CourseScene.Name,   Key.Escape, []),
        (CourseScene.Name,   Key.Escape, ["Save game"]),
        (CourseScene.Name,   Key.O,      []),
    ];

    public static void Run()
    {
        using var screen = new Offscreen();
        foreach (var (scene, opens, buttons) in s_Pages)
        {
            using var driver = new Driver();
            Device.SetWindowSize(1280, 720);
            InputFeed.Connect("Pad");
            driver.Load(scene);
            driver.Run(2f);
            driver.Tap(opens);
            driver.Press(buttons);
            Console.WriteLine(string.Join(" > ", [scene, .. opens == Key.None ? [] : new[] { $"{opens}" }, .. buttons]));
            Console.WriteLine($"  stepped: {FrameFigures.Measure(driver, draw: null, frames: 600, warmUp: 600)}");
            Console.WriteLine($"  drawn:   {FrameFigures.Measure(driver, screen.Draw, frames: 60, warmUp: 60)}");
        }
    }
}
