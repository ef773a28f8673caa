/*
 * Crosses five firearms with a table of moments and adds shots that are made for one gun. With
 * takes the player to the firing line with the gun ready and then plays the moment's script. Fire
 * counts in frames where a flash or a casing needs it, while Aim and Reload count in seconds.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>Every firearm on the range, in each thing that it does.</summary>
internal static class GunShots
{
    private static readonly Vector3 s_AtWall = RangeStation.FiringLine + new Vector3(-4.3f, 0f, 5.4f);
    private static readonly Vector3 s_Casings = RangeStation.FiringLine + new Vector3(1.2f, 0f, 0.6f);
    private static readonly string[] s_Firearms = ["Rifle", "Pistol", "Submachine gun", "Shotgun", "Sniper rifle"];

    /// <summary>
    /// Twelve moments for five firearms make 60 shots. The casing is caught 7 frames after the shot
    /// if the gun ejects on firing, else after 25 for a spread shooter and 36 for the others.
    /// </summary>
    private static readonly (string Name, Action<Driver> Script)[] s_Moments =
    [
        ("hip", _ => { }),
        ("aimed", Aim),
        ("firing", d => Fire(d, frames: 0)),
        ("tracer", d => Fire(d, frames: 1)),
        ("kick", d => Fire(d, frames: 3)),
        ("casing", d => Fire(d,
            frames: d.Firearm.ejector!.ejectOnFire ? 7 : d.Firearm.shooter is SpreadHitscanShooter ? 25 : 36)),
        ("aimed-firing", d => { Aim(d); Fire(d, frames: 1); }),
        ("reload-1", d => Reload(d, seconds: 0.35f)),
        ("reload-2", d => Reload(d, seconds: 0.6f)),
        ("reload-3", d => Reload(d, seconds: 1.15f)),
        ("sprinting", d => d.WalkFrom(RangeStation.FiringLine + Vector3.Back * 7f, yaw: 0f, seconds: 1f, Key.W, Key.LeftShift)),
        ("crouching", d => d.WalkFrom(RangeStation.FiringLine, yaw: 0f, seconds: 0.8f, Key.LeftControl)),
    ];

    public static IEnumerable<Shot> All =>
    [
        .. from firearm in s_Firearms from moment in s_Moments select With(firearm, moment.Name, moment.Script),
        With("Rifle", "at-wall", d => d.WalkFrom(s_AtWall, yaw: 25f, seconds: 0.4f, Key.W)),
        With("Rifle", "lowering", d => { d.Tap(Key.Digit2); d.Run(0.02f); }),
        With("Pistol", "drawing", d => { d.Tap(Key.Digit1); d.Run(0.5f); d.Tap(Key.Digit2); d.Run(0.27f); }),
        With("Rifle", "burst", d => { GameVar.autoAim = true; InputFeed.KeyDown(Key.MouseLeft); d.Run(0.92f); }),
        With("Rifle", "click", d => { GameVar.autoAim = true; d.Hold(0.12f, Key.MouseLeft); d.Run(0.05f); }),
        With("Rifle", "casings", d => { d.Hold(2f, Key.MouseLeft); d.LookAt(s_Casings); d.Run(1f); }),
        With("Rifle", "range", d => d.WalkFrom(RangeStation.FiringLine + Vector3.Back * 5.5f, yaw: 0f, seconds: 0.5f)),
        With("Shotgun", "materials", d => { d.LookAt(RangeStation.FiringLine + RangeStation.Wall); Fire(d, frames: 5); }),
    ];

    /// <summary>
    /// The burst and click scripts run after the reset and turn autoAim on again, so it holds for
    /// just those two.
    /// </summary>
    private static Shot With(string firearm, string moment, Action<Driver> script) =>
        new(Shot.NameOf($"guns {firearm} {moment}"), YardScene.Name, d =>
        {
            GameVar.autoAim = false; // or firing would raise the sights
            d.OnRangeWith(firearm);
            script(d);
        });

    private static void Aim(Driver d)
    {
        // The button stays down, which lets aimed-firing call Fire next with the sights still up.
        InputFeed.KeyDown(Key.MouseRight);
        d.Run(0.8f);
    }

    // With a step in every frame, the picture is that many frames after the shot's own.
    private static void Fire(Driver d, int frames)
    {
        // This has to come before the tap, and it stays so for the rest of the script.
        d.FrameTime = Clock.StepTime;
        InputFeed.Tap(Key.MouseLeft);
        // The extra frame is the shot's own, so frames: 0 runs one frame and frames: 3 runs four.
        d.RunFrames(1 + frames);
    }

    private static void Reload(Driver d, float seconds)
    {
        // Gives each gun the same start, one round in the magazine, whatever it held before R is
        // tapped.
        d.Firearm.reloader!.currentMagazine = 1;
        InputFeed.Tap(Key.R);
        d.Run(seconds);
    }
}
