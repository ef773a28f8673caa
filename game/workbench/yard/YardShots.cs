/*
 * Lists views of the yard itself: its grounds, items, props, a dropped grenade and an explosion.
 * Each script uses things by their tooltip, moves to a viewpoint and stops at the moment to be
 * seen.
 */
using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>What the player sees in the yard.</summary>
internal static class YardShots
{
    public static IEnumerable<Shot> All =>
    [
        .. GroundsShots.Of(YardScene.Name, YardScene.Grounds),
        In("items", d => { d.Use("Club"); d.Tap(Key.Digit7); StepBack(d, "Things to hold", Vector3.Zero); }),
        In("dropped", Drop),
        In("explosion", d => Explode(d, 0.15f)),
        In("explosion-after", d => Explode(d, 3f)),
        In("props", UseProps),
        In("far-teleporter", d => d.WalkFrom(new(0f, 0f, YardScene.Rows * Bay.Width - 4f), yaw: 15f, seconds: 1f)),
    ];

    private static Shot In(string name, Action<Driver> script) => Shot.InLevel(YardScene.Name, name, script);

    /// <summary>
    /// Each Use leaves the player right in front of that prop, so he has to step back to get both
    /// into view.
    /// </summary>
    private static void UseProps(Driver d)
    {
        d.Use("Figure");
        d.Use("Display");
        StepBack(d, "Props", new(-0.8f, 0f, 2.1f));
    }

    /// <summary>
    /// The look goes to the same local point, 5 m into the station, whatever place is given.
    /// </summary>
    private static void StepBack(Driver d, string station, Vector3 to)
    {
        d.WalkIn(station, to, yaw: 0f, seconds: 1f);
        d.LookIn(station, new(0f, 1.1f, 5f));
    }

    private static void Drop(Driver d)
    {
        d.Use("Grenade");
        d.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.5f);
        d.LookAt(YardScene.Start + new Vector3(0f, 0.6f, 6f));
        d.Tap(Key.G);
        d.Run(0.35f);
    }

    private static void Explode(Driver d, float seconds)
    {
        d.WalkIn("Barrels", new(1f, 0f, 0.5f), yaw: 0f, seconds: 1f);
        // Calls the detonator directly instead of through Use, which would walk the player away
        // from the barrels. The seconds count from here.
        Scenes.FindAll<Shooter.InteractiveObject>([]).First(usable => usable.tooltipName == "Detonator").Interact(d.Player);
        d.Run(seconds);
    }
}
