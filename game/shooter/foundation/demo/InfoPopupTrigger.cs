namespace Vantrel.Shooter;

/// <summary>Shows a message when it is asked to.</summary>
public class InfoPopupTrigger : Component
{
    internal string m_Info = "";

    public void Show() => InfoPopup.ShowPopup(m_Info, onOK: null);
}
