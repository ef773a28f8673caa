namespace Vantrel.Shooter;

/// <summary>A column of buttons that lead to panels and to other columns.</summary>
public class MenuNavControls : MenuElement
{
    internal readonly WiredEvent m_OnBackButtonPressed = new();

    public MultiInputWidgetList? widgetList => Get<MultiInputWidgetList>();

    public override void Back() => m_OnBackButtonPressed.Raise();
}
