using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

// Short cuts through the mission, for the tests and shots that are about something further on.
public partial class Driver
{
    /// <summary>Starts the mission as if the floors below had been cleared, and waits until the fade has lifted.</summary>
    public void EnterMission(int floor = 0, int? group = null)
    {
        (GameVar.floorNo, GameVar.ladderCount) = (floor, floor - 1);
        if (group is { } number)
            (GameVar.didDied, GameSceneController.no) = (true, number);
        Load(SceneNames.k_Mission);
        StepOntoFloor();
    }

    /// <summary>Spares the player of a mission that was just loaded the stairs, and waits until the fade has lifted.</summary>
    public void StepOntoFloor()
    {
        AwaitPlayer();
        var (position, yaw) = FloorPlan.Of(GameVar.floorNo).Spawn;
        var heading = Quaternion.FromAngles(0f, yaw, 0f);
        Player.Require<ITolvCharacterController>().Teleport(position, heading, relativeRotation: false);
        RunFrames(4);
        FloorObjectManager.instance!.CheckSoon(Player.Transform);
        Run(1.1f);
    }

    /// <summary>Kills every living soldier where he stands.</summary>
    public void KillAllSoldiers()
    {
        CoverList.sceneActiveNPC.ForEach(soldier => soldier.health = 0);
        RunFrames(2);
    }

    /// <summary>Returns when the panel that comes up takes presses.</summary>
    public void KillPlayer()
    {
        Player.Require<IHealthManager>().AddDamage(1000f);
        Run(PressGuard.Seconds + 0.1f);
    }

    /// <summary>Puts the player somewhere else at once.</summary>
    public void MovePlayer(Vector3 to)
    {
        Player.Require<ITolvCharacterController>().Teleport(to, Quaternion.Identity, relativeRotation: true);
        RunFrames(4);
    }

    /// <summary>Sits through the video that is up, and closes it.</summary>
    public void WatchVideo()
    {
        RunUntil(() => IsShown("CloseAd"));
        Run(10.5f);
        Press("CloseAd");
        RunFrames(2);
    }
}
