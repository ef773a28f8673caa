namespace Vantrel.Shooter;

/// <summary>
/// The root of a menu. It shows at most one column of buttons, one panel and one popup, gives the frontmost the focus, and
/// takes the input from the character meanwhile.
/// </summary>
[RunOrder(-50)] // its popups are there when the scene's scripts have their first frame
public abstract class BaseMenu : FpsInputBase
{
    internal SceneObject m_PopupSurround = null!;
    internal bool m_ShowOnStart;

    private MenuNavControls? m_CurrentNavControls;
    private MenuPanel? m_CurrentPanel;
    private BasePopup? m_CurrentPopup;

    public override bool isInputActive => true;

    public override FpsInputContext inputContext => FpsInputContext.Menu;

    /// <summary>A popup alone does not count.</summary>
    public bool isShown { get; private set; }

    public MenuPanel? currentPanel => m_CurrentPanel;

    public BasePopup? currentPopup => m_CurrentPopup;

    private MenuElement? Frontmost => m_CurrentPopup ?? m_CurrentPanel ?? (MenuElement?)m_CurrentNavControls;

    public virtual void Show()
    {
        isShown = true;
        HidePopup();
        ResetFocus();
        PushContext();
    }

    public virtual void Hide()
    {
        isShown = false;
        HidePanel();
        HideNavControls();
        HidePopup();
        GiveInputBack();
    }

    public virtual void Cancel() => Frontmost?.Back();

    /// <summary>An open panel stays.</summary>
    public void ShowNavControls(MenuNavControls? controls) => Switch(ref m_CurrentNavControls, controls);

    public void HideNavControls() => ShowNavControls(null);

    public void ShowPanel(MenuPanel? panel) => Switch(ref m_CurrentPanel, panel);

    public void HidePanel() => ShowPanel(null);

    /// <summary>Takes the place of the popup that is up. With none, this is how a popup closes itself.</summary>
    public void ShowPopup(BasePopup? popup, bool dimBackground = true)
    {
        if (popup == m_CurrentPopup)
            return;
        HidePopup();
        m_CurrentPopup = popup;
        if (popup != null)
        {
            m_PopupSurround.Active = true;
            m_PopupSurround.Get<UiImage>()?.Enabled = dimBackground;
            Ui.Selected = null; // under a popup without buttons, the keys would go on working the page
            PushContext();
            HudHider.HideHUD();
            popup.Show(); // last, because it may close at once
        }
        ResetFocus();
    }

    public void HidePopup()
    {
        if (m_CurrentPopup is not { } popup)
            return;
        m_CurrentPopup = null;
        m_PopupSurround.Active = false;
        if (!isShown)
            GiveInputBack();
        HudHider.ShowHUD();
        popup.Hide();
    }

    public void ResetFocus() => Frontmost?.hasFocus = true;

    public void SetFocus(Focusable? focusable)
    {
        if (focusable != null)
            focusable.hasFocus = true;
        else
            Focusable.ClearFocus();
    }

    public void OnPopupSurroundPressed() => m_CurrentPopup?.Back();

    protected override void OnFirstFrame()
    {
        m_PopupSurround.Active = false;
        foreach (var element in GetAllInChildren<MenuElement>([], includeInactive: true))
        {
            element.Initialise(this);
            element.Object.Active = false;
        }
        if (m_ShowOnStart)
            Show();
    }

    // It takes the input when it is shown, not when it is enabled.
    protected override void OnEnabled() { }

    // One step back, as Escape takes: out of focus mode first.
    protected override void UpdateInput()
    {
        if (!Ui.TakesInput || !TolvaneInputManagerBase.wasCancelPressedThisFrame)
            return;
        Input.Take(PadButton.East); // in the game it crouches
        if (MultiInputWidget.currentlyFocussed is { } focussed && focussed.Transform.IsWithin(Frontmost?.Transform))
            focussed.RemoveFocus();
        else
            Cancel();
    }

    private void GiveInputBack()
    {
        PopContext();
        Input.Take(Key.MouseLeft); // a touchpad's tap is still down in the frame of its click, and would fire
    }

    private void Switch<T>(ref T? current, T? next) where T : MenuElement
    {
        if (next == current)
            return;
        current?.Hide();
        current = next;
        next?.Show();
        if (next is { Object.Active: false }) // it has nothing to show
            current = null;
        ResetFocus();
    }
}
