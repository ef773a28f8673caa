/*
 * Lists the pictures of the second lane's weapons, their modes, sights and effects on targets.
 * With wields the weapon, switches its mode and walks to the firing line before the script runs.
 * The helpers then aim at scene objects found by name, hold or tap keys, and may move the player
 * afterwards to look at the result.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>The weapons of the second lane, and what each is there to show.</summary>
internal static class OrdnanceShots
{
    /// <summary>
    /// The name of an object in the scene, which AimAt looks up, so it must stay the same as in the
    /// level.
    /// </summary>
    private const string k_Near = "15 m ahead";

    private static readonly string[] s_Weapons = ["Launcher", "Guided launcher", "Lock-on launcher", "Carbine", "Marksman rifle"];

    /// <summary>
    /// A null mode leaves the weapon as it is, and any other must come up within five presses of
    /// the switch, or SwitchInLane throws. In "laser aimed", SwitchInLane(null) presses nothing and
    /// only walks back to the firing line, which Use("Laser") has made the player leave.
    /// </summary>
    public static IEnumerable<Shot> All =>
    [
        .. s_Weapons.Select(weapon => With("hip " + weapon, weapon, null, d => d.AimAt("20 m ahead"))),
        With("shouldered", "Guided launcher", null, d => Aim(d, k_Near)),
        With("sprinting", "Guided launcher", null, d => d.Hold(0.8f, Key.W, Key.LeftShift)),
        With("counters", "Launcher", null, d => Stand(d, new(-3.4f, 0f, -1.8f), lookAt: new(-3.2f, 1f, 0.6f))),
        With("switches", "Launcher", null, d => Stand(d, new(3f, 0f, -2f), lookAt: new(3.2f, 1f, 0.6f))),
        With("grenade", "Launcher", "Grenade", d => Fire(d, k_Near, seconds: 0.42f, above: 2.05f)),
        With("grenade blast", "Launcher", "Grenade", d => Fire(d, k_Near, seconds: 0.8f, above: 1.45f)),
        With("darts", "Launcher", "Darts", StuckDarts),
        With("flak", "Launcher", "Flak", d => Fire(d, "Steel plate", seconds: 0.18f)),
        With("reload", "Launcher", "Darts", d => { Fire(d, k_Near, seconds: 1f); d.Tap(Key.R); d.Run(1.05f); }),
        With("missile", "Guided launcher", "Aim point", MissileFromTheSide),
        With("half lock", "Lock-on launcher", "One lock", d => Lock(d, seconds: 0.5f)),
        With("one lock", "Lock-on launcher", "One lock", d => Lock(d, seconds: 1.2f)),
        With("four locks", "Lock-on launcher", "Swarm", d => Lock(d, seconds: 1.5f)),
        With("swarm", "Lock-on launcher", "Swarm", d => { Lock(d, seconds: 1.5f); InputFeed.KeyUp(Key.V); d.Run(0.7f); }),
        With("wall front", "Carbine", "Pierce", d => Pierce(d, from: new(1f, 0f, -2.6f))),
        With("wall back", "Carbine", "Pierce", d => Pierce(d, from: new(1.6f, 0f, 2.4f))),
        With("boards", "Marksman rifle", null, ThroughBoards),
        With("hot barrel", "Carbine", null, d => { d.AimAt("Wall 20 cm"); d.Hold(2.9f, Key.MouseLeft); d.Run(0.3f); }),
        With("holo sight", "Carbine", null, d => Aim(d, k_Near)),
        With("holo firing", "Carbine", null, d => { Aim(d, k_Near); d.Hold(0.52f, Key.MouseLeft); }),
        With("laser", "Carbine", null, d => { d.Use("Laser"); Stand(d, new(-2f, 0f, 3f), LaneTargets.ThickWall + Vector3.Up); }),
        With("laser aimed", "Carbine", null, d => { d.Use("Laser"); d.SwitchInLane(null); Aim(d, k_Near); }),
        With("shed", "Carbine", null, d => { d.Use("Light"); InShed(d); }),
        With("shed unlit", "Carbine", null, InShed),
        With("scope", "Marksman rifle", null, d => Aim(d, "30 m ahead")),
        With("scope walking", "Marksman rifle", null, d => { Aim(d, "30 m ahead"); d.Hold(0.45f, Key.W); }),
        With("scope fired", "Marksman rifle", null, d => { Aim(d, "30 m ahead"); d.Hold(0.12f, Key.MouseLeft); }),
        With("scope off axis", "Marksman rifle", null, OffAxis),
    ];

    private static Shot With(string name, string weapon, string? mode, Action<Driver> script) =>
        new(Shot.NameOf("ordnance " + name), YardScene.Name, d =>
        {
            GameVar.autoAim = false; // or firing would raise the sights
            d.InLaneWith(weapon, mode);
            script(d);
        });

    /// <summary>
    /// LookAt and the camera need world positions, while WalkIn and LookIn take local ones with the
    /// station's name.
    /// </summary>
    private static Vector3 Lane(Vector3 local) => OrdnanceStation.Lane.ToWorld(local);

    /// <summary>
    /// Here at stays local, because WalkIn converts it, and lookAt goes through Lane. Passing
    /// either in the other form would put it in the wrong place.
    /// </summary>
    private static void Stand(Driver d, Vector3 at, Vector3 lookAt)
    {
        d.WalkIn(OrdnanceStation.Name, at, yaw: 0f, seconds: 0.2f);
        d.LookAt(Lane(lookAt));
        d.Run(0.5f);
    }

    /// <summary>
    /// AimAt runs 0.4 s before the tap, so seconds counts from the shot alone. A larger above lifts
    /// the aim over the target, as for the grenade at 2.05 m.
    /// </summary>
    private static void Fire(Driver d, string at, float seconds, float above = 0f)
    {
        d.AimAt(at, above);
        InputFeed.Tap(Key.MouseLeft);
        d.Run(seconds);
    }

    private static void Aim(Driver d, string at)
    {
        d.AimAt(at);
        // Stays down, so a script can go on to fire or walk with the weapon still raised.
        InputFeed.KeyDown(Key.MouseRight);
        d.Run(0.8f);
    }

    /// <summary>
    /// V is still down on return. The lock pictures end there, at 0.5 s or 1.2 s for the same mode,
    /// and the swarm script lets it go itself and runs 0.7 s more.
    /// </summary>
    private static void Lock(Driver d, float seconds)
    {
        d.AimAt(k_Near, above: 0.35f);
        InputFeed.KeyDown(Key.V);
        d.Run(seconds);
    }

    /// <summary>
    /// Shoots from the firing line, then walks up to 12.6 m and looks at a point 2.4 m further on
    /// and 1.3 m to the left.
    /// </summary>
    private static void StuckDarts(Driver d)
    {
        Fire(d, k_Near, seconds: 0.6f, above: 0.2f);
        Stand(d, new(-0.2f, 0f, 12.6f), lookAt: new(-1.5f, 1.3f, 15f));
    }

    private static void MissileFromTheSide(Driver d)
    {
        Fire(d, "30 m ahead", seconds: 0.52f, above: 0.15f);
        // Both points go through Lane, so their difference is a direction in the world. It runs
        // 2.5 m back towards the firing line, 2.6 m to the left and 0.9 m down.
        var eye = Lane(new(2.4f, 2.2f, 14.5f));
        var angles = Quaternion.Looking(Lane(new(-0.2f, 1.3f, 12f)) - eye).Angles;
        Scenes.Add(new SceneObject("Eye", eye, angles, components: [new Camera()]));
        // One chained assignment switches off both the screen and the object in hand, which belong
        // to the player's view and not to this eye. Either one missing would throw.
        Scenes.FindByName("Screen")!.Active = Scenes.FindFirst<InHand>()!.Object.Active = false;
    }

    /// <summary>
    /// After the shot the player stands level with the point he looks at, 1.9 m to his right, and
    /// so sees the boards from the side.
    /// </summary>
    private static void ThroughBoards(Driver d)
    {
        Fire(d, "Board 1", seconds: 1.5f, above: 0.2f);
        Stand(d, new(2f, 0f, 5.9f), lookAt: new(3.9f, 1.1f, 5.9f));
    }

    // On its way down from the eye.
    private static void OffAxis(Driver d)
    {
        Aim(d, "30 m ahead");
        // Frames an eighth as long make the wait below stop close after the scope passes 0.85. It
        // follows Aim, so raising the weapon still runs at the usual frame length.
        d.FrameTime /= 8f;
        InputFeed.KeyUp(Key.MouseRight);
        d.RunUntil(() => d.Firearm.RequireInChildren<RenderTextureScope>().transparency < 0.85f);
    }

    /// <summary>
    /// The offset is from the thin wall: z of -2.6 stands on the near side and 2.4 on the far side,
    /// both looking 1.1 m up the same wall. The last second passes after the walk.
    /// </summary>
    private static void Pierce(Driver d, Vector3 from)
    {
        d.AimAt("Wall 10 cm");
        d.Hold(0.9f, Key.MouseLeft);
        Stand(d, LaneTargets.ThinWall + from, LaneTargets.ThinWall + Vector3.Up * 1.1f);
        d.Run(1f);
    }

    /// <summary>
    /// Holds no button, so the light shows only if the script used its switch before, which is how
    /// "shed" and "shed unlit" differ.
    /// </summary>
    private static void InShed(Driver d)
    {
        d.WalkIn(ShedStation.Name, ShedStation.Inside, yaw: 0f, seconds: 0.6f);
        d.LookIn(ShedStation.Name, ShedStation.Dummy + new Vector3(0.5f, 1f, 0f));
        d.Run(0.5f);
    }
}
