namespace Vantrel.Shooter;

/// <summary>What a menu shows and hides. While it is shown, Escape goes back from it.</summary>
public abstract class MenuElement : Focusable
{
    public BaseMenu menu { get; set; } = null!;

    public virtual void Initialise(BaseMenu owner) => menu = owner;

    public virtual void Show()
    {
        Object.Active = true;
        TolvaneInputManagerBase.PushEscapeHandler(Back);
    }

    public virtual void Hide()
    {
        Object.Active = false;
        TolvaneInputManagerBase.PopEscapeHandler(Back);
    }

    public abstract void Back();

    protected override void OnEnabled() => Get<MultiInputWidgetList>()?.ResetWidgetNavigation();

    // Also when its scene ends while it is shown.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        TolvaneInputManagerBase.PopEscapeHandler(Back);
    }
}
