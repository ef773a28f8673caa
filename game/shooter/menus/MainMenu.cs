/*
 * Opens on its starting buttons and ends the program once quitting is confirmed.
 */
namespace Vantrel.Shooter;

/// <summary>The menu of the title screen.</summary>
public sealed class MainMenu : BaseMenu
{
    internal MenuNavControls m_StartingNavControls = null!;

    public override void Show()
    {
        // Set before base.Show, which gives the focus to the frontmost element.
        ShowNavControls(m_StartingNavControls);
        HidePanel();
        base.Show();
    }

    public void OnPressQuit() => ConfirmationPopup.ShowPopup("Are you sure you want to quit?", OnQuitYes, null);

    public void OnQuitYes() => Device.Quit();
}
