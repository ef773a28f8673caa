using Vantrel.Levels;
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

    /// <summary>Steps in front of the usable with this tooltip, coming from the walkway, and looks at it.</summary>
    public void Face(string tooltip, float distance = 1.2f)
    {
        var usable = Scenes.FindAll<InteractiveObject>([]).First(candidate => candidate.tooltipName == tooltip).Transform;
        var isInBay = MathF.Abs(usable.Position.X) > Bay.WalkwayWidth / 2f
            && (Scenes.Current.Name == CourseScene.Name || usable.Position.Z < YardScene.Rows * Bay.Width);
        var way = isInBay ? Vector3.Right * MathF.Sign(usable.Position.X) : Vector3.Forward;
        WalkFrom((usable.Position with { Y = 0.02f }) - way * distance, Quaternion.Looking(way).Angles.Y, seconds: 0.1f);
        LookAt(usable.Position);
        Run(0.2f);
    }

    /// <summary>Faces the usable and presses the use key.</summary>
    public void Use(string tooltip, float distance = 1.2f)
    {
        Face(tooltip, distance);
        Tap(Key.F);
    }
}
