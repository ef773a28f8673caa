namespace Vantrel.Player;

/// <summary>Pans a camera over the ground while the right mouse button is held.</summary>
public sealed class MouseDragMobile : Component
{
    internal Camera cam = null!;

    private Vector3 oldPos; // where the drag began

    protected override void OnFrame(float dt)
    {
        var pos = cam.ScreenToWorld(Input.MousePosition.WithZ(1f));
        if (Input.WentDown(Key.MouseRight))
            oldPos = pos;
        if (Input.IsHeld(Key.MouseRight))
            cam.Transform.Position += (oldPos - pos) with { Y = 0f };
    }
}
