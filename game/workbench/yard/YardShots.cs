using Vantrel.Levels;

namespace Vantrel.Workbench;

/// <summary>What the player sees in the yard.</summary>
internal static class YardShots
{
    public static readonly Shot[] All =
    [
        In("yard-start", d => d.Run(1f)),
        In("yard-items", d => { d.Use("Launcher"); d.Tap(Key.Digit8); d.LookAt(new(-4f, 1f, 2f)); d.Run(1f); }),
        In("yard-dropped", Drop),
        In("yard-zones", d => d.WalkFrom(new(1.5f, 0f, 3.5f), yaw: 0f, seconds: 1f)),
        In("yard-barrels", d => d.WalkFrom(new(-12.2f, 0f, 5.3f), yaw: 0f, seconds: 1f)),
        In("yard-dummies", d => d.WalkFrom(new(-11.6f, 0f, 9f), yaw: 0f, seconds: 1f)),
        In("yard-explosion", d => Explode(d, 0.15f)),
        In("yard-explosion-after", d => Explode(d, 3f)),
        In("yard-pool", d => d.WalkFrom(new(1f, 0f, 13f), yaw: -10f, seconds: 1f)),
        In("yard-props", UseProps),
        In("yard-teleporter", d => d.WalkFrom(new(-14f, 0f, -6.5f), yaw: -45f, seconds: 1f)),
    ];

    private static Shot In(string name, Action<Driver> script) => new(name, YardScene.Name, d => { d.AwaitPlayer(); script(d); });

    private static void UseProps(Driver d)
    {
        d.Use("Figure");
        d.Use("Display");
        d.WalkFrom(new(5.5f, 0f, -4.2f), yaw: 180f, seconds: 0.8f);
        d.WalkFrom(new(11f, 0f, 2f), yaw: 180f, seconds: 0.2f);
    }

    private static void Drop(Driver d)
    {
        d.Use("Grenade");
        d.WalkFrom(YardScene.Start, yaw: 0f, seconds: 0.5f);
        d.LookAt(new(0f, 0.6f, 0f));
        d.Tap(Key.G);
        d.Run(0.35f);
    }

    private static void Explode(Driver d, float seconds)
    {
        d.WalkFrom(new(-12.2f, 0f, 5.3f), yaw: 0f, seconds: 1f);
        Scenes.FindAll<Shooter.InteractiveObject>([]).First(usable => usable.tooltipName == "Detonator").Interact(d.Player);
        d.Run(seconds);
    }
}
