namespace Vantrel.Engine;

/// <summary>A component whose object's rectangle takes the mouse and fingers from all that lies beneath it.</summary>
public interface IPointerTarget
{
    void OnPointerEntered(UiPointer pointer) { }

    /// <summary>The pointer itself has moved over it, holding nothing. A widget that slides under it only enters.</summary>
    void OnPointerMoved(UiPointer pointer) { }

    void OnPointerLeft(UiPointer pointer) { }

    void OnPointerDown(UiPointer pointer) { }

    /// <summary>Follows every press, wherever and however it ends.</summary>
    void OnPointerUp(UiPointer pointer) { }

    /// <summary>Pressed and released on this object.</summary>
    void OnClick(UiPointer pointer) { }

    /// <summary>The same with the mouse's right button, of which nothing else is told.</summary>
    void OnRightClick(UiPointer pointer) { }
}

/// <summary>
/// A component that follows a pointer pressed on its object or below it. A press below it ends, without a click, when the drag
/// starts.
/// </summary>
public interface IDragTarget : IPointerTarget
{
    /// <summary>How far, in canvas units, the pointer must move first.</summary>
    float DragThreshold => 0f;

    void OnDrag(UiPointer pointer);

    void OnDragEnded(UiPointer pointer) { }
}

/// <summary>A component that takes the mouse wheel over its object and all below it.</summary>
public interface IWheelTarget : IPointerTarget
{
    /// <summary>Positive notches are turned away from the player.</summary>
    void OnWheel(float notches);
}
