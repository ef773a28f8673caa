/*
 * Leaves the meaning of going back to its listeners: Back, which Escape and the menu's Cancel
 * reach, only raises the event.
 */
namespace Vantrel.Shooter;

/// <summary>One page of a menu, beside its buttons.</summary>
public class MenuPanel : MenuElement
{
    internal readonly WiredEvent m_OnBackButtonPressed = new();

    public event Action onBackButtonPressed
    {
        add => m_OnBackButtonPressed.Add(value);
        remove => m_OnBackButtonPressed.Remove(value);
    }

    public MultiInputWidgetList? widgetList => Get<MultiInputWidgetList>();

    public override void Back() => m_OnBackButtonPressed.Raise();
}
