/*
 * Passes the text to a callback, whether the field's Submitted event or the confirm button
 * delivers it. Accepting and cancelling both close the popup a frame later.
 */
namespace Vantrel.Shooter;

/// <summary>Asks for a line of text.</summary>
public sealed class TextFieldPopup : MessagePopup<TextFieldPopup>
{
    internal UiTextField m_InputField = null!;
    internal UiText m_ConfirmButtonText = null!;

    private bool m_AllowEmpty;
    private Action<string>? m_OnYes;

    public static void ShowPopup(string message, string startingText, string confirmText, Action<string>? onYes, bool allowEmpty)
    {
        if (Find("confirmation", fallback: null) is not { } popup)
            return;
        popup.StopRoutines(); // it may be about to close after its last answer
        (popup.m_OnYes, popup.m_AllowEmpty) = (onYes, allowEmpty);
        (popup.m_InputField.Text, popup.m_ConfirmButtonText.Text) = (startingText, confirmText);
        popup.Open(message);
        popup.m_InputField.Select();
    }

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        m_InputField.Submitted.Add(OnEndEdit);
    }

    public void OnConfirmButton() => OnEndEdit(m_InputField.Text);

    public void OnCancelButton()
    {
        // With the callback gone, a second submit before the close has nothing to run.
        m_OnYes = null;
        StartRoutine(CloseNextFrame());
    }

    public override void Back() => OnCancelButton();

    private void OnEndEdit(string text)
    {
        // A refused empty text leaves the popup open and its callback in place.
        if (!m_AllowEmpty && text == "")
            return;
        // Copied first, because OnCancelButton clears the field. The callback runs after the close
        // is scheduled, so one that opens this popup again can stop that close.
        var onYes = m_OnYes;
        OnCancelButton();
        onYes?.Invoke(text);
    }

    private IEnumerator<Wait> CloseNextFrame()
    {
        yield return Wait.NextFrame;
        Close();
    }
}
