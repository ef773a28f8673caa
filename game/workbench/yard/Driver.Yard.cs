using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>Runs frames until the game mode has spawned the player and he has his items.</summary>
    public void AwaitPlayer()
    {
        RunUntil(() => FpsGameMode.inGame
            && FpsSoloCharacter.localPlayerCharacter.OrNone()?.inventory is FpsInventoryBase { initialisedContents: true });
        RunFrames(2);
    }

    /// <summary>Steps in front of the usable with this tooltip, looks at it and presses the use key.</summary>
    public void Use(string tooltip, float distance = 1.2f)
    {
        var usable = Scenes.FindAll<InteractiveObject>([]).First(candidate => candidate.tooltipName == tooltip).Transform;
        WalkFrom((usable.Position with { Y = 0.02f }) + Vector3.Back * distance, yaw: 0f, seconds: 0.1f);
        LookAt(usable.Position);
        Run(0.2f);
        Tap(Key.F);
    }
}
