using Vantrel.App;
using Vantrel.Mission;

namespace Vantrel.Workbench;

/// <summary>The pictures of the mission: its floors, its stairs and its panels.</summary>
internal static class MissionShots
{
    private static readonly FloorPlan.View s_AtStairs = new(new(11.2f, 0f, -11.3f), new(14.5f, 1.4f, -9.6f));

    private static GameSceneController Mission => GameSceneController.instance!;

    public static IEnumerable<Shot> All =>
    [
        .. Enumerable.Range(0, FloorPlan.Count).Select(floor => On(floor, $"floor-{floor}", _ => { })),
        .. Enumerable.Range(0, FloorPlan.Count).Select(floor => On(floor, $"fight-{floor}", Fight, settle: 0f)),
        On(2, "seen", d => d.RunUntil(() => VisionUI.visionAmount > 2f)),
        On(0, "stairs-closed", d => Stand(d, s_AtStairs)),
        On(0, "stairs-cleared", d => ClearFromStairs(d, seconds: 1f)),
        On(0, "stairs-open", d => ClearFromStairs(d, seconds: 2.6f)),
        On(0, "stairs-top", d =>
        {
            ClearFromStairs(d, seconds: 4f);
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
        new ScriptedPlayer(driver) { FiringRange = 7f }
            .PlayUntil(() => CoverList.sceneActiveNPC.Any(soldier => soldier.health is < 75 and > 0), seconds: 60f);
    }

    private static void Stand(Driver driver, FloorPlan.View view)
    {
        driver.MovePlayer(view.Eye);
        driver.LookAt(view.Target);
    }

    private static void ClearFromStairs(Driver driver, float seconds)
    {
        Stand(driver, s_AtStairs);
        driver.KillAllSoldiers();
        driver.Run(seconds);
    }
}
