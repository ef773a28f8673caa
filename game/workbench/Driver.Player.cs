using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

// The player is driven as a person would drive him: by keys and mouse, through all of the input layer.
public partial class Driver
{
    public FpsSoloCharacter Player =>
        FpsSoloCharacter.localPlayerCharacter ?? throw new InvalidOperationException("The player has no character.");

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

    /// <summary>Holds keys or mouse buttons down for some seconds. The next frame sees them released.</summary>
    public void Hold(float seconds, params Key[] keys)
    {
        Array.ForEach(keys, InputFeed.KeyDown);
        RunFrames();
        Run(seconds - FrameTime);
        Array.ForEach(keys, InputFeed.KeyUp);
    }

    /// <summary>The shortest press there is, and the frames it takes to act and to end.</summary>
    public void Tap(Key key)
    {
        InputFeed.Tap(key);
        InputFeed.Type(new Keystroke(key));
        RunFrames(4);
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
