namespace Vantrel.Player;

/// <summary>A part of the screen that measures how far the finger on it has moved in each frame.</summary>
public sealed class TouchArea : Component, IPointerTarget
{
    private Vector2 pointerOld;
    private int pointerId;

    /// <summary>Pixels since the last frame.</summary>
    public Vector2 touchDist { get; private set; }

    public bool pressed { get; private set; }

    void IPointerTarget.OnPointerDown(UiPointer pointer) =>
        (pressed, pointerId, pointerOld) = (true, pointer.Id, pointer.Position * Ui.Scale);

    void IPointerTarget.OnPointerUp(UiPointer pointer) => pressed = false;

    protected override void OnFrame(float dt)
    {
        var position = !pressed ? pointerOld
            : pointerId is 0 or 1 && pointerId < Input.Touches.Count ? Input.Touches[pointerId].Position
            : Input.MousePosition;
        (touchDist, pointerOld) = (position - pointerOld, position);
    }
}
