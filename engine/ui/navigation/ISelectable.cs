namespace Vantrel.Engine;

/// <summary>A component that keys and gamepads work while its object is <see cref="Ui.Selected"/>. They pass all others by.</summary>
public interface ISelectable
{
    void OnSelect() { }

    void OnDeselect() { }

    void OnMove(MoveDirection direction) { }

    void OnSubmit() { }

    void OnCancel() { }
}
