namespace Vantrel.Engine;

/// <summary>Keys and gamepads work it while its object is <see cref="Ui.Selected"/>; other controls they pass by.</summary>
public interface ISelectable
{
    void OnSelect() { }

    void OnDeselect() { }

    void OnMove(MoveDirection direction) { }

    void OnSubmit() { }

    void OnCancel() { }
}
