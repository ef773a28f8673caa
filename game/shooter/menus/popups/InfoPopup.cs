/*
 * Keeps a callback while a message is up; OK and Back both end in Answer, which clears it before
 * calling, so it runs once.
 */
namespace Vantrel.Shooter;

/// <summary>A message with the one answer OK.</summary>
public sealed class InfoPopup : MessagePopup<InfoPopup>
{
    private Action? m_OnOK;

    public static void ShowPopup(string message, Action? onOK)
    {
        if (Find("info", onOK) is not { } popup)
            return;
        popup.m_OnOK = onOK;
        popup.Open(message);
    }

    public void OnOK() => Answer(ref m_OnOK);

    public override void Back() => OnOK();
}
