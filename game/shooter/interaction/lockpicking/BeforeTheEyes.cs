namespace Vantrel.Shooter;

/// <summary>Keeps its object where the camera is, so that what hangs on it stands still on the screen.</summary>
[RunOrder(int.MaxValue)] // after all that moves the camera
internal sealed class BeforeTheEyes : Component
{
    protected override void OnLate(float dt)
    {
        if (FirstPersonCameraBase.current.OrNone()?.cameraTransform is { } eyes)
            Transform.SetPose(eyes.Position, eyes.Rotation);
    }
}
