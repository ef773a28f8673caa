/*
 * Changes level twenty times and prints how long the first picture takes, what a walk costs with
 * and without drawing, and how the memory of the process grows. Each change goes through the main
 * menu in Enter and then walks in Walk. The five levels come round four times: the first round is
 * timed and walks all legs, the later ones walk only the first leg. Walk leaves the W key down,
 * and the next Enter releases it.
 */
using System.Diagnostics;
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Every level at Medium and 1280 x 720: its start, a walk through it, and what twenty changes leave behind.</summary>
internal static class LevelsBench
{
    private const int k_FramesOfLeg = 240;

    // A walk is straight legs of four seconds, each from a point along a yaw.
    private static readonly (string Scene, (Vector3 From, float Yaw)[] Legs)[] s_Walks =
    [
        (CourseScene.Name, [.. AlongWalkway(legs: 7), (new(0f, 0f, 100f), 180f)]),
        (YardScene.Name, [.. AlongWalkway(legs: 6), (new(0f, 0f, 76f), 180f), (new(-8f, 0f, 76f), 90f)]),
        (FacilityScene.Name, [.. from storey in Enumerable.Range(0, Storey.Count)
                                 from way in new[] { -1f, 1f }
                                 select (FacilityScene.Start with { X = -8f * way, Y = storey * 4.5f }, 90f * way)]),
        (ArenaScene.Name, [(new(0f, 0f, -20f), 0f), (new(20f, 0f, -6f), -90f), (new(0f, 0f, 22f), 180f)]),
        (DepotScene.Name, [(new(0f, 0f, -7f), 0f), (new(-7f, 0f, -3f), 90f), (new(0f, 0f, 7f), 180f)]),
    ];

    public static void Run()
    {
        using var screen = new Offscreen();
        using var driver = new Driver();
        Device.SetWindowSize(1280, 720);
        Quality.Level = 1;
        for (var change = 1; change <= 20; change++)
        {
            // Change 6 gives index 0 again, the first level.
            var (scene, legs) = s_Walks[(change - 1) % s_Walks.Length];
            var isTimed = change <= s_Walks.Length;
            var untilPicture = Enter(driver, screen, scene);
            var drawn = Walk(driver, isTimed ? legs : legs[..1], screen.Draw);
            if (isTimed)
            {
                Console.WriteLine($"{scene}: first picture after {untilPicture:F2} s; {drawn}");
                // The same walk without a picture: the difference from the line above is the cost
                // of drawing.
                Console.WriteLine($"{scene}, not drawn: {Walk(driver, legs, draw: null)}");
            }
            if (change is 3 or 10 or 20)
                Console.WriteLine($"After {change} changes of level the process has {Environment.WorkingSet >> 20} MB");
        }
    }

    /// <summary>
    /// Seven legs start 0 to 96 units beyond the forecourt, 16 apart, all with yaw 0.
    /// </summary>
    private static IEnumerable<(Vector3, float)> AlongWalkway(int legs) =>
        Enumerable.Range(0, legs).Select(leg => (Bay.Forecourt.Origin + Vector3.Forward * 16f * leg, 0f));

    // Gives the seconds from the click to the level's first picture, had every frame been shown for its time.
    private static float Enter(Driver driver, Offscreen screen, string scene)
    {
        InputFeed.KeyUp(Key.W);
        driver.Load(MainMenuScene.Name);
        driver.Press("Single player", "Select level");
        driver.World.RunFrame(driver.FrameTime, screen.Draw);
        driver.Press(scene);
        if (scene == DepotScene.Name) // its title comes first, and no loading screen after that
        {
            driver.RunUntil(() => driver.CanPress("Play"));
            driver.RunFrames(3);
            driver.PointAt("Play");
            // This click starts the level, so the count of seconds begins after it and leaves out
            // the title.
            InputFeed.Tap(Key.MouseLeft);
        }

        var (seconds, last) = (0f, driver.FrameTime);
        // Each frame counts for the longer of its frame time and the time it really took, and the
        // next frame gets that as its step. At 60 frames a second, one that loads for 0.8 s adds
        // 0.8, and one done in 5 ms adds 0.017. The frame with the first picture is counted too.
        for (var isSeen = false; !isSeen; seconds += last)
        {
            var watch = Stopwatch.StartNew();
            driver.World.RunFrame(last, () =>
            {
                screen.Draw();
                // Checked after drawing, so the picture that ends the count already shows the
                // level without its loading screen.
                isSeen = Scenes.Current.Name == scene && Scenes.FindFirst<LoadingScreen>() == null;
            });
            last = MathF.Max(driver.FrameTime, (float)watch.Elapsed.TotalSeconds);
        }

        if (scene == ArenaScene.Name)
            driver.ReadIntroduction();
        // The walk needs a player who has control; this wait is not part of the seconds returned.
        driver.RunUntil(() => Input.CursorCaptured);
        return seconds;
    }

    private static FrameFigures Walk(Driver driver, (Vector3 From, float Yaw)[] legs, Action? draw)
    {
        // Looked up for each walk, because every level brings its own player.
        var (walker, frame) = (Scenes.FindFirst<ITolvCharacterController>()!, 0);
        InputFeed.KeyDown(Key.W);
        // The callback runs in every frame, also when nothing is drawn, and so serves as the frame
        // counter. Three legs give 720 frames, with a teleport at 0, 240 and 480. Warm-up frames
        // would count as well and push the leg past the end of the array.
        return FrameFigures.Measure(driver, frames: legs.Length * k_FramesOfLeg, warmUp: 0, draw: () =>
        {
            draw?.Invoke();
            if (Math.DivRem(frame++, k_FramesOfLeg) is (var leg, 0))
                walker.Teleport(legs[leg].From, Quaternion.FromAngles(0f, legs[leg].Yaw, 0f), relativeRotation: false);
        });
    }
}
