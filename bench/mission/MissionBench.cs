/*
 * Measures the mission and prints the figures. Run goes through the round trips from home, the
 * fight without drawing and at each quality level, and the floors; FirstFights is a separate entry
 * that times each frame of a scripted game. Each measurement starts its own driver and disposes of
 * it, while the offscreen target is shared within a run.
 */
using System.Diagnostics;
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>
/// The mission at 1280 x 720: its start, its heaviest fight, a floor going live, and what ten visits leave behind.
/// </summary>
internal static class MissionBench
{
    private const int k_Endless = 1_000_000;

    public static void Run()
    {
        using var screen = new Offscreen();
        // Trips prints the memory of the whole process, so it runs before the fights can add to
        // it.
        Trips(screen);
        // Without a draw action the figure holds the simulation alone, to set against the drawn
        // ones below.
        Console.WriteLine($"Fight, not drawn: {Fight(null, level: 1)}");
        for (var level = 0; level < Quality.LevelNames.Count; level++)
            Console.WriteLine($"Fight, {Quality.LevelNames[level]}: {Fight(screen.Draw, level)}");
        FloorsGoLive(screen);
    }

    /// <summary>
    /// Draws the first two floors in play, where the first shot, hit and death meet code and shaders that have never run.
    /// To be run alone, and for a player's first start with MESA_SHADER_CACHE_DISABLE=true.
    /// </summary>
    public static void FirstFights()
    {
        using var screen = new Offscreen();
        using var driver = Start();
        // Game time advances by this step however long a frame really takes, so slow frames do not
        // change the course of play.
        driver.FrameTime = 1f / 30f;
        driver.EnterMission();
        screen.Draw();

        var frames = new List<(double Milliseconds, float At)>();
        var watch = Stopwatch.StartNew();
        new ScriptedPlayer(driver).PlayUntil(() =>
        {
            // Drawing comes before the reading, and the watch restarts after it, so each entry
            // covers the play since the last callback and this picture.
            screen.Draw();
            frames.Add((watch.Elapsed.TotalMilliseconds, GameSceneController.timer));
            watch.Restart();
            return GameVar.floorNo == 2;
        });

        // Tuples sort by their first item, the milliseconds, so the middle entry is the median and
        // the last three are the slowest.
        frames.Sort();
        var median = frames[frames.Count / 2].Milliseconds;
        var worst = frames.TakeLast(3).Select(frame => $"{frame.Milliseconds:F0} ms at {frame.At:F1} s");
        Console.WriteLine($"{frames.Count} frames, median {median:F1} ms; worst {string.Join(", ", worst)}");
    }

    /// <summary>
    /// The caller owns the driver and has to dispose of it.
    /// </summary>
    private static Driver Start()
    {
        var driver = new Driver();
        Device.SetWindowSize(1280, 720);
        return driver;
    }

    // Nobody can die, so all seven go on fighting, and the player fires into the middle of the hall.
    private static string Fight(Action? draw, int level)
    {
        using var driver = Start();
        // The level is not put back here, so it is still set when the method returns.
        Quality.Level = level;
        driver.EnterMission(floor: 3, group: 0);
        driver.MovePlayer(FloorPlan.Of(3).Route[1]);
        var player = driver.Player.Require<IHealthManager>();
        (player.healthMax, player.health) = (k_Endless, k_Endless);
        foreach (var soldier in CoverList.sceneActiveNPC)
        {
            soldier.health = k_Endless;
            soldier.ListenToPlayerShot();
        }
        // Gives the soldiers time to join in before he fires and the measuring begins.
        driver.Run(8f);
        InputFeed.KeyDown(Key.MouseLeft);
        var figures = FrameFigures.Measure(driver, draw, frames: 300, warmUp: 120);
        // Hits are worked out from the health lost, at 4 a hit: 400 lost prints 100. Those before
        // and during the warm-up count too.
        return $"{figures}; he took {(k_Endless - player.health) / 4f:F0} hits";
    }

    private static void FloorsGoLive(Offscreen screen)
    {
        using var driver = Start();
        driver.EnterMission();
        for (var floor = 1; floor < FloorPlan.Count; floor++)
        {
            FrameFigures.Measure(driver, screen.Draw, frames: 1, warmUp: 5);
            driver.KillAllSoldiers();
            // No warm-up here, because the first frames after the last death are the ones of
            // interest. The player is moved only afterwards, so the jump stays out of the figures.
            Console.WriteLine($"Floor {floor} goes live: {FrameFigures.Measure(driver, screen.Draw, frames: 150, warmUp: 0)}");
            driver.MovePlayer(FloorPlan.Of(floor).Spawn.Position);
        }
    }

    private static void Trips(Offscreen screen)
    {
        using var driver = Start();
        driver.Load(SceneNames.k_Home);
        for (var trip = 1; trip <= 10; trip++)
        {
            driver.Run(2f);
            screen.Draw();
            if (trip == 1)
                Console.WriteLine($"At home: the process has {Environment.WorkingSet >> 20} MB");
            // Runs from the press of the button until the first picture is drawn, so loading is
            // included.
            var watch = Stopwatch.StartNew();
            driver.Press("Mission");
            driver.RunUntil(() => Camera.Main != null);
            screen.Draw();
            var untilPicture = watch.ElapsedMilliseconds;

            InputFeed.KeyDown(Key.MouseLeft);
            // The figures are dropped; the shots are fired so that what they load counts in the
            // memory read below.
            FrameFigures.Measure(driver, screen.Draw, frames: 30, warmUp: 0);
            InputFeed.KeyUp(Key.MouseLeft);
            // Has to be read before leaving, while the mission is still loaded.
            var inMission = Environment.WorkingSet >> 20;
            GameSceneController.instance!.ExitToHome();
            driver.RunUntil(() => Scenes.Current.Name == SceneNames.k_Home);
            driver.RunFrames(2);
            screen.Draw();
            // All ten trips run alike, but three are enough to show whether memory keeps growing.
            if (trip is 1 or 3 or 10)
            {
                // Shifting by 20 bits gives whole MB: 300,000,000 bytes print as 286.
                // GetTotalMemory(false) forces no collection, so garbage not yet collected is
                // included.
                Console.WriteLine($"Trip {trip}: first picture after {untilPicture} ms; the process has {inMission} MB in the "
                    + $"mission and {Environment.WorkingSet >> 20} MB back at home ({GC.GetTotalMemory(false) >> 20} managed)");
            }
        }
    }
}
