/*
 * Keeps the callbacks of the current question and hands one of them to Answer when a button or
 * going back decides it.
 */
namespace Vantrel.Shooter;

/// <summary>A question that is answered with yes or no.</summary>
public abstract class QuestionPopup<T> : MessagePopup<T> where T : QuestionPopup<T>
{
    internal bool m_DefaultResult; // the answer of going back

    private Action? m_OnYes;
    private Action? m_OnNo;

    public static void ShowPopup(string message, Action? onYes, Action? onNo)
    {
        if (Find("confirmation", onNo) is not { } popup)
            return;
        (popup.m_OnYes, popup.m_OnNo) = (onYes, onNo);
        popup.Open(message);
    }

    public void OnConfirmationYes()
    {
        // Dropped before Answer, so that a question opened during the answer keeps the callbacks
        // it has just set.
        m_OnNo = null;
        Answer(ref m_OnYes);
    }

    public void OnConfirmationNo()
    {
        m_OnYes = null;
        Answer(ref m_OnNo);
    }

    public override void Back()
    {
        if (m_DefaultResult)
            OnConfirmationYes();
        else
            OnConfirmationNo();
    }
}
