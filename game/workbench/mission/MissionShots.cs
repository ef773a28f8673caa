/*
 * Builds the mission's shots from a floor, a name and a short script. On does the common part: it
 * sets the floor before the scene loads, steps the player onto it, runs the script and lets the
 * world settle. The scripts then stage their moment, either by driving the world directly through
 * the Driver or by handing the keys to a ScriptedPlayer until a condition holds. Several write
 * static state such as GameVar, timers or health, so that a moment comes up without being played
 * towards.
 */
using Vantrel.App;
using Vantrel.Mission;

namespace Vantrel.Workbench;

/// <summary>The pictures of the mission: its floors, its stairs and its panels.</summary>
internal static class MissionShots
{
    private static readonly FloorPlan.View s_AtStairs = new(new(11.2f, 0f, -11.3f), new(14.5f, 1.4f, -9.6f));

    /// <summary>
    /// Read inside the scripts, so the lookup happens after the scene has loaded and not while the
    /// list is built.
    /// </summary>
    private static GameSceneController Mission => GameSceneController.instance!;

    public static IEnumerable<Shot> All =>
    [
        .. Enumerable.Range(0, FloorPlan.Count).Select(floor => On(floor, $"floor-{floor}", _ => { })),
        .. Enumerable.Range(0, FloorPlan.Count).Select(floor => On(floor, $"fight-{floor}", Fight, settle: 0f)),
        On(0, "sight", d => Confront(d, metres: 10f, Key.MouseRight, Key.MouseLeft), settle: 0f),
        On(0, "health-bar", d => Confront(d, metres: 1.5f), settle: 0f),
        On(0, "holes", Riddle),
        On(0, "hurt", d => d.Player.healthManager!.AddDamage(20f), settle: 0.1f),
        On(2, "seen", d => d.RunUntil(() => VisionUI.visionAmount > 2f)),
        On(0, "stairs-closed", d => Stand(d, s_AtStairs)),
        On(0, "stairs-cleared", d => ClearFromStairs(d, seconds: 1f)),
        On(0, "stairs-open", d => ClearFromStairs(d, seconds: 2.6f)),
        On(0, "stairs-top", d =>
        {
            ClearFromStairs(d, seconds: 4f);
            // With the soldiers gone he climbs only while GameVar.floorNo is above the storey he
            // stands on, and otherwise stands still. The seconds before this are there for the
            // mission to move on.
            new ScriptedPlayer(d).PlayUntil(() => d.Player.Transform.Position.Y > 3.4f);
        }),
        On(0, "crate", d => Stand(d, new(new(-14.4f, 0f, -9.6f), new(-15.2f, 0.4f, -11.2f)))),
        On(0, "medkit", d => Stand(d, new(new(12f, 0f, 7f), new(12.2f, 0.8f, 10.6f)))),
        On(1, "touch", _ => InputFeed.FingerDown(0, new Vector2(900f, 400f))),
        On(2, "panel-pause", d => d.Tap(Key.Escape)),
        On(3, "panel-settings", d => { d.Tap(Key.Escape); d.Press("Settings"); }),
        On(2, "panel-exit", d => { d.Tap(Key.Escape); d.Press("Exit"); }),
        On(1, "panel-died", d => d.KillPlayer()),
        On(1, "continued", d => { d.KillPlayer(); d.Press("Continue"); }, settle: 1f),
        On(2, "panel-no-lives", d => { GameVar.noOfLives = 1; d.KillPlayer(); }),
        On(3, "panel-win", d => { (GameSceneController.timer, GameVar.killcount) = (485f, 15); d.KillAllSoldiers(); }),
        On(1, "panel-no-ammunition", _ => Mission.noAmmo.Active = true),
        On(0, "panel-reserve", _ => { LocalPlayer.ReservedAmmo = 300; Mission.reservedAmmo.Active = true; }),
        On(1, "panel-received", _ => Mission.recivedPopup.Active = true),
    ];

    /// <summary>
    /// The floor goes into Before because the scene must load with it, and StepOntoFloor reads it
    /// again to find the spawn. On(2, "seen", ...) gives "mission-seen" with floorNo 2 and
    /// ladderCount 1. A settle of 0 suits a picture that hangs on the very frame where its script
    /// stops.
    /// </summary>
    private static Shot On(int floor, string name, Action<Driver> script, float settle = 0.3f) =>
        new($"mission-{name}", SceneNames.k_Mission, d =>
        {
            d.StepOntoFloor();
            script(d);
            d.Run(settle);
        }, Before: _ => (GameVar.floorNo, GameVar.ladderCount) = (floor, floor - 1));

    private static void Fight(Driver driver)
    {
        GameVar.autoFire = GameVar.autoAim = false;
        // Stops at a soldier who is hurt but living: 74 ends the wait, 75 and 0 do not. The short
        // range makes the player walk up close before he fires.
        new ScriptedPlayer(driver) { FiringRange = 7f }
            .PlayUntil(() => CoverList.sceneActiveNPC.Any(soldier => soldier.health is < 75 and > 0), seconds: 60f);
    }

    // With a step in every frame, the picture of a burst has a flash.
    private static void Confront(Driver driver, float metres, params Key[] held)
    {
        (GameVar.autoFire, driver.FrameTime) = (false, Clock.StepTime);
        var soldier = CoverList.sceneActiveNPC[0];
        var place = soldier.Transform.Position;
        // Tries the soldier's own forward first, then turns in steps of 10 degrees until a ray at
        // 0.4 m height runs free. The ray starts 0.6 m out, clear of his middle, and so reaches
        // 0.6 m past the player's place. With no free way First throws, which fails the shot.
        var way = Enumerable.Range(0, 36).Select(step => Quaternion.FromAngles(0f, step * 10f, 0f) * soldier.Transform.Forward)
            .First(way => !Physics.CastRay(place + Vector3.Up * 0.4f + way * 0.6f, way, out _, metres));
        (soldier.health, soldier.debug) = (10_000, true); // he stands there and takes it
        soldier.RequireInChildren<NavigationAgent>().Speed = 0f;
        driver.MovePlayer(place + way * metres);
        // Aims after the move, since the direction depends on where the player stands: at 1.7 m
        // with no keys held, at 0.9 m when he is to be shot. The keys go down last and stay down
        // into the picture.
        driver.LookAt(soldier.Transform.Position + Vector3.Up * (held is [] ? 1.7f : 0.9f));
        Array.ForEach(held, InputFeed.KeyDown);
        driver.RunFrames(21);
    }

    private static void Riddle(Driver driver)
    {
        GameVar.autoAim = false;
        CoverList.sceneActiveNPC.ToList().ForEach(soldier => soldier.Object.Active = false);
        driver.MovePlayer(new(-2.6f, 0f, 8.6f));
        for (var i = 0; i < 24; i++)
        {
            // The first 12 shots make a grid on the chair, three heights (0.3, 0.5, 0.7) by four
            // places (9.3 to 9.9). The other 12 make a level row on the pillar, from 6.85 to 7.95.
            Vector3 onChair = new(-4.1f, 0.3f + i % 3 * 0.2f, 9.3f + i / 3 * 0.2f), onPillar = new(-5f, 1.2f, 5.65f + i * 0.1f);
            driver.LookAt(i < 12 ? onChair : onPillar);
            driver.Tap(Key.MouseLeft);
            driver.Run(0.4f);
        }
        Stand(driver, new(new(-2.4f, 0f, 10.6f), new(-4.8f, 0.7f, 9f)));
    }

    private static void Stand(Driver driver, FloorPlan.View view)
    {
        driver.MovePlayer(view.Eye);
        driver.LookAt(view.Target);
    }

    /// <summary>
    /// The seconds count from the killing, and On adds its settle: 1 becomes about 1.3 seconds in
    /// the picture, 2.6 about 2.9.
    /// </summary>
    private static void ClearFromStairs(Driver driver, float seconds)
    {
        Stand(driver, s_AtStairs);
        driver.KillAllSoldiers();
        driver.Run(seconds);
    }
}
