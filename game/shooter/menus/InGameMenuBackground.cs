namespace Vantrel.Shooter;

/// <summary>Fills the screen behind a menu. A press on it never leaves the menu without a selected widget.</summary>
public sealed class InGameMenuBackground : Component, IPointerTarget
{
    void IPointerTarget.OnPointerDown(UiPointer pointer)
    {
        if (MultiInputWidget.lastSelected is { } widget)
            widget.Select();
        else
            RequireInParents<BaseMenu>().ResetFocus();
    }
}
