using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>Puts the scene's character somewhere, and from there on holds the keys down for some seconds.</summary>
    public void WalkFrom(Vector3 at, float yaw, float seconds, params Key[] keys)
    {
        RunUntil(() => Input.CursorCaptured); // keys that go down before that are not bridged
        Scenes.FindFirst<ITolvCharacterController>()!.Teleport(at, Quaternion.FromAngles(0f, yaw, 0f), relativeRotation: false);
        Array.ForEach(keys, InputFeed.KeyDown);
        Run(seconds);
    }
}
