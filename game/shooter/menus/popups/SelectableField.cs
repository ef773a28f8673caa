namespace Vantrel.Shooter;

/// <summary>Makes a text field part of a menu: it keeps the selection, and a gamepad can move on from it.</summary>
public sealed class SelectableField : Component, ISelectable
{
    public void OnMove(MoveDirection direction) => Require<UiTextField>().SelectNeighbour(direction);
}
