using Vantrel.App;

namespace Vantrel.Workbench;

/// <summary>Every firearm on the range, in each thing that it does.</summary>
internal static class GunShots
{
    private static readonly string[] s_Firearms = ["Rifle", "Pistol", "Submachine gun", "Shotgun", "Sniper rifle"];

    private static readonly (string Name, Action<Driver> Script)[] s_Moments =
    [
        ("hip", _ => { }),
        ("aimed", Aim),
        ("firing", d => Fire(d, frames: 0)),
        ("kick", d => Fire(d, frames: 2)),
        ("casing", d => Fire(d, frames: d.Firearm.ejector!.ejectOnFire ? 7 : 36)),
        ("aimed-firing", d => { Aim(d); Fire(d, frames: 1); }),
        ("reload-1", d => Reload(d, seconds: 0.35f)),
        ("reload-2", d => Reload(d, seconds: 0.7f)),
        ("reload-3", d => Reload(d, seconds: 1.15f)),
        ("sprinting", d => d.WalkFrom(RangeStation.FiringLine + Vector3.Back * 7f, yaw: 0f, seconds: 1f, Key.W, Key.LeftShift)),
        ("crouching", d => d.WalkFrom(RangeStation.FiringLine, yaw: 0f, seconds: 0.8f, Key.LeftControl)),
    ];

    public static IEnumerable<Shot> All =>
    [
        .. from firearm in s_Firearms from moment in s_Moments select With(firearm, moment.Name, moment.Script),
        With("Rifle", "at-wall", d => d.WalkFrom(RangeStation.FiringLine + new Vector3(-2f, 0f, 5f), yaw: 20f, seconds: 1f, Key.W)),
        With("Rifle", "range", d => d.WalkFrom(RangeStation.FiringLine + Vector3.Back * 4f, yaw: 0f, seconds: 0.5f)),
        With("Shotgun", "materials", d => { d.LookAt(RangeStation.FiringLine + RangeStation.Wall); Fire(d, frames: 5); }),
    ];

    private static Shot With(string firearm, string moment, Action<Driver> script) =>
        new($"guns-{firearm.ToLowerInvariant().Replace(' ', '-')}-{moment}", YardScene.Name, d =>
        {
            GameVar.autoAim = false; // or firing would raise the sights
            d.OnRangeWith(firearm);
            script(d);
        });

    private static void Aim(Driver d)
    {
        InputFeed.KeyDown(Key.MouseRight);
        d.Run(0.8f);
    }

    // With a step in every frame, the picture is that many frames after the shot's own.
    private static void Fire(Driver d, int frames)
    {
        d.FrameTime = Clock.StepTime;
        InputFeed.Tap(Key.MouseLeft);
        d.RunFrames(1 + frames);
    }

    private static void Reload(Driver d, float seconds)
    {
        d.Firearm.reloader!.currentMagazine = 1;
        InputFeed.Tap(Key.R);
        d.Run(seconds);
    }
}
