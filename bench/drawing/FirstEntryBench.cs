/*
 * Clicks through the casino from a fresh start and prints the worst frame after each click, with
 * the memory of the process. The order matters: a scene or panel costs its full price only the
 * first time, and each button must be on the screen that the step before has left. Everything runs
 * in one process, so the memory figures include what earlier entries have left behind.
 */
using Vantrel.App;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>The longest frame of the first entry into each casino scene and panel, which decodes its pictures.</summary>
internal static class FirstEntryBench
{
    private static readonly string[] s_Panels =
        ["Rank", "Stats", "Rewards", "DailyTask", "Inventory", "Settings", "Rules", "Feedback"];

    public static void Run()
    {
        using var screen = new Offscreen();
        using var driver = new Driver { FrameTime = 0.05f };
        Device.SetWindowSize(1280, 720);
        driver.Boot(SampleProfiles.Beginner);
        driver.Load(SceneNames.k_Boot);
        screen.Draw();
        Measure("Home", seconds: 1.5f);
        foreach (var panel in s_Panels)
        {
            Enter(panel);
            driver.Tap(Key.Escape);
        }
        foreach (var prize in new[] { "Bouns", "SpinWheel", "MystryGift" })
        {
            Enter(prize);
            driver.Load(SceneNames.k_Home);
            screen.Draw();
        }

        Enter("CardTables", "Table0", "AnteBox", "Deal");
        driver.Load(SceneNames.k_Home);
        screen.Draw();
        Enter("VideoPoker", "ThreeWayAction", "Limit10", "rules", "payout", "deal");

        void Enter(params string[] buttons)
        {
            foreach (var button in buttons)
            {
                InputFeed.MoveMouseTo(driver.Widget(button).UiRect.WorldArea.Center * Ui.Scale);
                InputFeed.Tap(Key.MouseLeft);
                // At 0.05 s a frame, a deal is watched for 60 frames and any other button for 20.
                Measure(button, seconds: button is "Deal" or "deal" ? 3f : 1f);
            }
        }

        void Measure(string name, float seconds)
        {
            // Without warm-up, because the frames right after the click are the ones to catch.
            var figures = FrameFigures.Measure(driver, screen.Draw, frames: (int)(seconds / driver.FrameTime), warmUp: 0);
            Console.WriteLine($"{name,-15}worst frame {figures.WorstMs,4:F0} ms; {Environment.WorkingSet >> 20} MB");
        }
    }
}
