using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>What the player sees on the course.</summary>
internal static class PlayerShots
{
    private static readonly Vector3 s_Switch = new(8f, 1.4f, -3f);

    public static readonly Shot[] All =
    [
        new("player-standing", CourseScene.Name, d => d.Run(1f)),
        new("player-corner", CourseScene.Name, d => AtCorner(d)),
        new("player-leaning", CourseScene.Name, d => AtCorner(d, Key.Q)),
        new("player-highlight", CourseScene.Name, FaceSwitch),
        new("player-landing", CourseScene.Name, LandHard),
        new("player-dead", CourseScene.Name, d => { d.Player.Kill(); d.Run(1f); }),
        new("player-sprinting", CourseScene.Name,
            d => d.WalkFrom(new(3f, 0f, -6f), yaw: 0f, seconds: 0.6f, Key.W, Key.LeftShift)),
        new("player-touch", CourseScene.Name, UseFingers),
        new("player-touch-4x3", CourseScene.Name, UseFingers, Width: 1024, Height: 768),
    ];

    private static void AtCorner(Driver d, params Key[] keys) => d.WalkFrom(new(-4.15f, 0f, 11f), yaw: 180f, seconds: 1f, keys);

    private static void FaceSwitch(Driver d)
    {
        d.WalkFrom(new(7.2f, 0f, -4.4f), yaw: 0f, seconds: 0.2f);
        d.LookAt(s_Switch);
        d.Run(0.4f);
    }

    private static void LandHard(Driver d)
    {
        FaceSwitch(d);
        d.Tap(Key.F);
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
