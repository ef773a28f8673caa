namespace Vantrel.Shooter;

/// <summary>A row of a menu, for pointer, keys and gamepad alike. This file has its selection and its focus mode.</summary>
public abstract partial class MultiInputWidget : UiControl, ISelectable
{
    private static MultiInputWidget? m_CurrentlyFocussed;

    private MenuAudioPlayer? m_MenuAudioPlayer;
    private int m_RefusedInFrame = -1;

    /// <summary>The one widget that has taken left and right for its value. Escape makes it give them back.</summary>
    public static MultiInputWidget? currentlyFocussed
    {
        get => m_CurrentlyFocussed;
        set
        {
            m_CurrentlyFocussed?.OnLoseFocus();
            m_CurrentlyFocussed = value;
            value?.OnTakeFocus();
        }
    }

    public static MultiInputWidget? lastSelected { get; set; }

    protected MultiInputWidgetList? parentList { get; private set; }

    protected MultiInputWidgetLayout? parentLayout { get; private set; }

    private WidgetState RestingState => Interactable ? WidgetState.Normal : WidgetState.Disabled;

    /// <summary>For whoever has changed <see cref="UiControl.Interactable"/>.</summary>
    public void RefreshInteractable()
    {
        if (!Interactable)
            parentList?.SelectFirst();
        widgetState = IsSelected ? WidgetState.Highlighted : RestingState;
    }

    public void RemoveFocus()
    {
        if (currentlyFocussed == this)
            currentlyFocussed = null;
        if (widgetState == WidgetState.Focussed)
            widgetState = IsSelected ? WidgetState.Highlighted : WidgetState.Normal;
    }

    public void PlayAudio(MenuAudio audio)
    {
        if (m_RefusedInFrame != Clock.FrameCount)
            m_MenuAudioPlayer?.PlayClip(m_Style?.soundEffects.Of(audio));
    }

    /// <summary>Tells the player that what he pressed it for has failed. The error is the only sound of that press.</summary>
    public void Refuse(string message)
    {
        PlayAudio(MenuAudio.ClickInvalid);
        m_RefusedInFrame = Clock.FrameCount;
        KeepSelection();
        InfoPopup.ShowPopup(message, null);
    }

    /// <summary>Makes it the widget that is selected when the player comes back to its page.</summary>
    public void KeepSelection() => GetInParents<Focusable>()?.startingSelection = this;

    public virtual void OnSelect()
    {
        parentLayout?.OnWidgetSelected(this);
        widgetState = WidgetState.Highlighted; // also when it is disabled, or the selection would vanish on its way past
        lastSelected = this;
    }

    public virtual void OnDeselect() => widgetState = RestingState;

    public virtual void OnSubmit() { }

    public void OnMove(MoveDirection direction)
    {
        switch (direction, widgetState == WidgetState.Focussed)
        {
            case (MoveDirection.Left, true): FocusLeft(); break;
            case (MoveDirection.Right, true): FocusRight(); break;
            case (MoveDirection.Left or MoveDirection.Right, false): SelectDirection(direction); break;
            case (_, false):
                PlayAudio(MenuAudio.Move);
                SelectNeighbour(direction);
                break;
        }
    }

    public sealed override void OnClick(UiPointer pointer)
    {
        Log.Info($"Clicked {Object.Name}");
        OnPointerClick(pointer);
    }

    /// <summary>Also for a widget that is not interactable.</summary>
    protected virtual void OnPointerClick(UiPointer pointer) { }

    protected virtual void OnTakeFocus() => TolvaneInputManagerBase.PushEscapeHandler(RemoveFocus);

    protected virtual void OnLoseFocus() => TolvaneInputManagerBase.PopEscapeHandler(RemoveFocus);

    protected virtual void SelectDirection(MoveDirection direction)
    {
        if (direction is not (MoveDirection.Left or MoveDirection.Right))
        {
            SelectNeighbour(direction == MoveDirection.Up ? direction : MoveDirection.Down);
        }
        else if (parentList != null)
        {
            parentList.SelectDirection(direction);
            PlayAudio(MenuAudio.Move);
        }
    }

    protected virtual void FocusLeft() { }

    protected virtual void FocusRight() { }

    protected override void OnCreated() => m_MenuAudioPlayer = GetInParents<MenuAudioPlayer>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        parentList = GetInParents<MultiInputWidgetList>();
        parentLayout = GetInParents<MultiInputWidgetLayout>();
        SetUiStyle();
        widgetState = IsSelected ? WidgetState.Highlighted : RestingState;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndPulse();
        RemoveFocus();
        if (lastSelected == this)
            lastSelected = null;
    }
}
