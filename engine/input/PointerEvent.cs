namespace Vantrel.Engine;

/// <summary>
/// Something that the mouse or a finger did, at a place in window pixels. The mouse's left button acts as a finger.
/// </summary>
/// <param name="Action">What happened.</param>
/// <param name="Pointer"><see cref="Mouse"/>, or the id of a touch.</param>
/// <param name="Position">Pixels from the window's bottom left corner.</param>
/// <param name="Wheel">Notches turned, y away from the player and x to the right.</param>
public readonly record struct PointerEvent(PointerAction Action, int Pointer, Vector2 Position, Vector2 Wheel = default)
{
    public const int Mouse = -1;
}

public enum PointerAction
{
    Moved,
    Down,
    Up,
    Wheel,
    RightDown,
    RightUp,

    /// <summary>The pointer is gone without a click: it left the window, was captured, or the system took it.</summary>
    Cancelled,
}
