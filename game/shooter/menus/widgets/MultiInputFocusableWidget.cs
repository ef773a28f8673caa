namespace Vantrel.Shooter;

/// <summary>A widget that a submit puts into focus mode. Whoever uses a pointer never stays in it.</summary>
public abstract class MultiInputFocusableWidget : MultiInputWidget
{
    public override void OnSubmit()
    {
        if (widgetState == WidgetState.Focussed)
        {
            OnSubmitFocussed();
        }
        else if (widgetState == WidgetState.Highlighted)
        {
            currentlyFocussed = this;
            widgetState = WidgetState.Focussed;
        }
        else
        {
            return;
        }
        PlayAudio(MenuAudio.ClickValid);
    }

    public override void OnPointerUp(UiPointer pointer)
    {
        base.OnPointerUp(pointer);
        RemoveFocus();
    }

    // It stays the focussed widget, so the next Escape is still spent on it.
    protected virtual void OnSubmitFocussed() => widgetState = WidgetState.Highlighted;
}
