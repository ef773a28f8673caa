namespace Vantrel.Engine;

/// <summary>The controls that a move leads to from one control.</summary>
public readonly record struct Neighbours(
    UiControl? Left = null, UiControl? Up = null, UiControl? Right = null, UiControl? Down = null)
{
    public UiControl? Towards(MoveDirection direction) => (direction switch
    {
        MoveDirection.Left => Left,
        MoveDirection.Up => Up,
        MoveDirection.Right => Right,
        MoveDirection.Down => Down,
        _ => null,
    }).OrNone();
}
