using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>The course's moves, each some time after it has begun. The line at the top names the state.</summary>
internal static class MoveShots
{
    public static IEnumerable<Shot> All =>
    [
        Of("Ladder", 0.9f),
        Of("UsedLadder", 0.9f),
        Of("Mantle", 0.25f),
        Of("WallClimb", 0.38f),
        Of("WallRun", 0.5f),
        Of("WallJump", from: "WallRun", d => { d.Run(0.5f); InputFeed.Tap(Key.Space); d.AwaitMove("WallJump"); }),
        Of("Ski", 0.5f),
        Of("SteepSlide", 0.3f),
        Of("Dash", 0.1f),
        Of("DodgeLeft", 0f),
        Of("Boost", 0f),
        Of("Ride", from: "Ride", d => { d.Run(3.5f); d.LookIn("Ride", new(0f, 0f, 4f)); }),
        Of("Jetpack", 2.6f),
        Of("Grapple", 0.4f),
        Of("Blink", 0.04f),
        Of("SurfaceGlide", 0.5f),
        Of("SurfaceStrokes", from: "SurfaceGlide", d => { InputFeed.KeyDown(Key.LeftShift); d.Run(0.4f); }),
        Of("UnderGlide", 1f),
        Of("Looking up", from: "UnderGlide", d => { d.Run(1f); d.LookIn("Swimming", new(0f, 1f, 7f)); }),
        Shot.InLevel(CourseScene.Name, "move tide", d => d.WalkIn("Tide", new(0f, -2f, 11.5f), yaw: 180f, seconds: 6f)),
    ];

    private static Shot Of(string state, float seconds) => Of(state, state, d => d.Run(seconds));

    // The picture takes a frame of its own, and some states last only one step.
    private static Shot Of(string name, string from, Action<Driver> then) =>
        Shot.InLevel(CourseScene.Name, "move " + name, d => { d.Begin(from); then(d); d.FrameTime = 0.0001f; });
}
