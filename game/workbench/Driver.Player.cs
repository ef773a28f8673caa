using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

// The player is driven as a person would drive him: by keys and mouse, through all of the input layer.
public partial class Driver
{
    public FpsSoloCharacter Player =>
        FpsSoloCharacter.localPlayerCharacter ?? throw new InvalidOperationException("The player has no character.");

    /// <summary>The name of the player's motion state.</summary>
    public string? Move => Player.motionController!.currentState?.Name;

    /// <summary>
    /// Puts the player, or a changed copy of his template, into the scene with his controls, and lets him settle.
    /// </summary>
    public FpsSoloCharacter SpawnPlayer(Vector3 at = default, float yaw = 0f, SceneObject? template = null)
    {
        ShooterStartUp.Run();
        if (Scenes.FindFirst<MobileInputHandler>() == null)
            Scenes.Add(Kit.Widgets.Canvas("Screen", [PlayerScreen.Create()]));
        var controller = FpsSoloPlayerController.localPlayer
            ?? Scenes.Add(new SceneObject("Controller")).Add(new FpsSoloPlayerController());
        controller.currentCharacter =
            (template ?? PlayerTemplate.Build()).Spawn(at, Quaternion.FromAngles(0f, yaw, 0f)).Require<ICharacter>();
        RunFrames(6);
        return Player;
    }

    /// <summary>Runs frames until the game mode has spawned the player and he has his items.</summary>
    public void AwaitPlayer()
    {
        RunUntil(() => FpsGameMode.inGame
            && FpsSoloCharacter.localPlayerCharacter.OrNone()?.inventory is FpsInventoryBase { initialisedContents: true });
        RunFrames(2);
    }

    /// <summary>Loads a level and waits for its player.</summary>
    public void Enter(string level)
    {
        Load(level);
        AwaitPlayer();
    }

    public void AwaitMove(string state, float seconds = 5f) => RunUntil(() => Move == state, seconds, state);

    /// <summary>Puts the scene's character somewhere, and from there on holds the keys down for some seconds.</summary>
    public void WalkFrom(Vector3 at, float yaw, float seconds, params Key[] keys)
    {
        RunUntil(() => Input.CursorCaptured); // keys that go down before that are not bridged
        Scenes.FindFirst<ITolvCharacterController>()!.Teleport(at, Quaternion.FromAngles(0f, yaw, 0f), relativeRotation: false);
        Array.ForEach(keys, InputFeed.KeyDown);
        Run(seconds);
    }

    /// <summary>Moves the mouse until a point is under the crosshair.</summary>
    public void LookAt(Vector3 point)
    {
        const float pixelsPerDegree = 4f; // half of what it takes, so that smoothing cannot make it swing
        RunUntil(() =>
        {
            var aim = Player.aimController!;
            var wanted = Quaternion.Looking(point - Player.fpCamera!.cameraTransform.Position);
            var off = new Vector2(
                Maths.DeltaAngle(Quaternion.Looking(aim.heading).Angles.Y, wanted.Angles.Y),
                Maths.DeltaAngle(wanted.Angles.X, -aim.pitch));
            InputFeed.MoveMouseBy(off * pixelsPerDegree);
            return off.Length() < 0.05f;
        }, seconds: 5f);
    }
}
