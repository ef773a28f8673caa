/*
 * Pairs names and scenes with scripts that drive the game up to the moment to be shown. Of puts
 * "arena-" before the name and reads the introduction away before its script runs. The first two
 * entries do without it: one plays in another scene, and the other is there to show the message.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The arena, and its loop in the smallest scene that can have one.</summary>
internal static class ArenaShots
{
    public static readonly Shot[] All =
    [
        new("minimal-start", MinimalScene.Name, d => d.Run(0.5f)),
        new("arena-message", ArenaScene.Name, d => d.Run(1f)),
        Of("start", d => d.Run(1f)),
        Of("flying", d => d.WalkFrom(new(2f, 0f, -7f), yaw: 15f, seconds: 3.4f, Key.Space)),
        Of("turret", d => d.WalkFrom(new(31f, 0f, 33f), yaw: 65f, seconds: 3f)),
        Of("missile", d =>
        {
            d.WalkFrom(new(27f, 0f, 12f), yaw: 10f, seconds: 1f);
            // The flight is timed from the missile's appearance, however long the turret takes to
            // fire.
            d.RunUntil(() => Scenes.FindFirst<GuidedBallisticProjectile>() != null);
            d.Run(1.35f);
        }),
        Of("loop-top", d =>
        {
            d.WalkFrom(ArenaScene.Loop + Vector3.Up * 0.05f, yaw: 0f, seconds: 1f, Key.W, Key.LeftShift);
            // An up vector below -0.999 is within about 2.6 degrees of upside down.
            d.RunUntil(() => d.Player.Transform.Up.Y < -0.999f);
        }),
    ];

    private static Shot Of(string name, Action<Driver> script) =>
        new("arena-" + name, ArenaScene.Name, d => { d.ReadIntroduction(); script(d); });
}
