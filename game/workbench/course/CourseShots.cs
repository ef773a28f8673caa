/*
 * Joins the general views of the course's grounds with one shot for each of several stations. In
 * fixes the scene, so an entry gives a name and a script, in which WalkIn places the walker and
 * plays some seconds.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>The course, and its first stations in use.</summary>
internal static class CourseShots
{
    /// <summary>
    /// "lift", "props" and "sideways" pass no keys: their seconds pass without the walker being
    /// steered.
    /// </summary>
    public static IEnumerable<Shot> All =>
    [
        .. GroundsShots.Of(CourseScene.Name, CourseScene.Grounds),
        In("steps", d => d.WalkIn("Steps and slopes", new(-3f, 0f, -1f), yaw: 20f, seconds: 0.5f, Key.W)),
        In("tunnel", d => d.WalkIn("Tunnel", new(0f, 0f, 2f), yaw: 0f, seconds: 1.2f, Key.W, Key.LeftControl)),
        In("lift", d => d.WalkIn("Platforms", new(2.8f, 0.15f, 4f), yaw: -105f, seconds: 3f)),
        In("props", d => d.WalkIn("Crates and balls", Vector3.Zero, yaw: 0f, seconds: 2f)),
        In("pool", d => d.WalkIn("Wading", new(-2f, 0f, 2.5f), yaw: 35f, seconds: 1.3f, Key.W)),
        In("sideways", d => d.WalkIn("Gravity", new(-2f, 0f, 12f), yaw: 90f, seconds: 2f)),
    ];

    private static Shot In(string name, Action<Driver> script) => Shot.InLevel(CourseScene.Name, name, script);
}
