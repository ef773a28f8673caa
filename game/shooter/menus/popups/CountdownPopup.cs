/*
 * Shows a message and starts a timer with it; when that ends, the popup closes and the callback
 * runs. Back is empty, so the player cannot cut it short.
 */
namespace Vantrel.Shooter;

/// <summary>A message that stays for some real seconds and cannot be dismissed.</summary>
public sealed class CountdownPopup : MessagePopup<CountdownPopup>
{
    private float m_Duration;
    private Action? m_OnComplete;

    public static void ShowPopup(string message, Action? onComplete, float duration)
    {
        if (Find("countdown", onComplete) is not { } popup)
            return;
        (popup.m_OnComplete, popup.m_Duration) = (onComplete, duration);
        // Opened last, since the countdown reads the fields.
        popup.Open(message);
    }

    public override void Show()
    {
        base.Show();
        StartRoutine(CountDown());
    }

    public override void Back() { }

    private IEnumerator<Wait> CountDown()
    {
        // Zero or less answers without a wait.
        if (m_Duration > 0f)
            yield return Wait.RealSeconds(m_Duration);
        Answer(ref m_OnComplete);
    }
}
