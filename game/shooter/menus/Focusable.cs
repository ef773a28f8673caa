namespace Vantrel.Shooter;

/// <summary>A page or popup of a menu. The one that has the focus, of all menus, has selected a widget of its own.</summary>
public class Focusable : Component
{
    private static Focusable? m_Focus;

    internal UiControl? m_StartingSelection;

    public UiControl? startingSelection
    {
        get => m_StartingSelection.OrNone();
        set => m_StartingSelection = value;
    }

    public bool hasFocus
    {
        get => m_Focus == this;
        set
        {
            if (value)
                startingSelection?.Select();
            if (value == hasFocus)
                return;
            m_Focus = value ? this : null;
            if (value)
                OnTakeFocus();
            else
                OnLoseFocus();
        }
    }

    public static void ClearFocus() => m_Focus?.hasFocus = false;

    protected virtual void OnTakeFocus() { }

    /// <summary>Not called when another takes the focus.</summary>
    protected virtual void OnLoseFocus() { }

    protected override void OnDisabled() => hasFocus = false;
}
