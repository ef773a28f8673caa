/*
 * Holds the scripted pictures of the player on the course. On pairs a script with the course level
 * and puts "player-" before the shot's name, and a Driver then plays the script to bring the
 * player into the state to be shown. FaceSwitch is the first step of both LandHard and UseFingers,
 * so a change to where it stands or looks moves those shots too.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>What the player sees on the course.</summary>
internal static class PlayerShots
{
    public static readonly Shot[] All =
    [
        On("standing", d => d.Run(1f)),
        On("corner", d => AtCorner(d)),
        On("leaning", d => AtCorner(d, Key.Q)),
        On("highlight", FaceSwitch),
        On("landing", LandHard),
        On("dead", d => { d.Player.Kill(); d.Run(1f); }),
        On("sprinting", d => d.WalkFrom(CourseScene.Start, yaw: 0f, seconds: 0.6f, Key.W, Key.LeftShift)),
        On("touch", UseFingers),
        On("touch-4x3", UseFingers) with { Width = 1024, Height = 768 },
    ];

    private static Shot On(string name, Action<Driver> script) =>
        Shot.InLevel(CourseScene.Name, name, script) with { Name = "player-" + name };

    private static void AtCorner(Driver d, params Key[] keys) =>
        d.WalkIn("Tunnel", new(3.5f, 0f, 5f), yaw: 0f, seconds: 1f, keys);

    private static void FaceSwitch(Driver d) => d.Face("Fall of 12 m");

    private static void LandHard(Driver d)
    {
        FaceSwitch(d);
        d.Tap(Key.F);
        // Waiting for lost health instead of a set time keeps the picture 0.08 s after the impact,
        // however long the fall takes.
        d.RunUntil(() => d.Player.healthManager!.health < 100f);
        d.Run(0.08f);
    }

    private static void UseFingers(Driver d)
    {
        FaceSwitch(d);
        InputFeed.FingerDown(1, Ui.Size * 0.6f * Ui.Scale);
        d.RunFrames(2);
        InputFeed.FingerDown(2, d.Widget("Aim").UiRect.WorldArea.Center * Ui.Scale);
        InputFeed.FingerDown(3, (d.Widget("Joystick").UiRect.WorldArea.Center + new Vector2(15f, 50f)) * Ui.Scale);
        d.Run(0.1f);
    }
}
