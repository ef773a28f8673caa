/*
 * Plays the whole mission with three kinds of scripted player and prints a line for each run. All
 * three get the seeds 1 to 8, so their rows can be compared.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>How long and how deadly the mission is for three kinds of player, over several seeds each.</summary>
internal static class MissionLength
{
    private const int k_Seeds = 8;

    public static void Run()
    {
        Report("Knows every post", driver => new ScriptedPlayer(driver));
        Report("Newcomer", driver => new Newcomer(driver, clumsiness: 1f));
        Report("Clumsy newcomer", driver => new Newcomer(driver, clumsiness: 2f));
    }

    private static void Report(string name, Func<Driver, ScriptedPlayer> create)
    {
        Console.WriteLine(name);
        for (var seed = 1; seed <= k_Seeds; seed++)
        {
            // A new driver for each seed keeps one run from affecting the next.
            using var driver = new Driver(seed) { FrameTime = 0.02f };
            driver.EnterMission();
            var player = create(driver);
            player.PlayUntil(() => GameSceneController.instance!.winPanel.Active, seconds: 1200f);
            // The first attempt is no death, so three attempts print as two deaths.
            Console.WriteLine($"  {GameSceneController.timer:F0} s, {GameVar.noOfAttempts - 1} deaths, {player.Videos} videos");
        }
    }
}
