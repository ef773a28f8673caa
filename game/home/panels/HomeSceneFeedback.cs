/*
 * Runs the chat with the operator: it loads and draws the history on opening, and checks and sends
 * new messages. Display starts GetChatMessage, which waits for the server and then has
 * setChatMessages rebuild the bubbles from Api.chatlist. A click on Send goes through Submit,
 * which checks the length, to SubmittingFeedbackProcess. The state of m_Send doubles as the mark
 * that a message is on its way.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The chat with the game's operator. A message that was sent shows in it from the next opening on.</summary>
public sealed partial class HomeSceneFeedback : HomePanel
{
    private const int k_ShortestMessage = 10;
    private const int k_LongestMessage = 50;
    private const float k_DrawDelay = 5f; // seconds after the history has arrived

    private SceneObject RoomContainer = null!;
    private UiTextField feedbackText = null!;
    private UiText m_Length = null!;
    private UiText m_Note = null!;
    private UiButton m_Send = null!;

    public override void Display()
    {
        base.Display();
        SetMessage("");
        // Set on opening as well, so that the button does not depend on an earlier sending routine
        // having reached its last line.
        m_Send.Interactable = true;
        StartRoutine(GetChatMessage());
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
    }

    public void OnUIButtonClick(string btnName)
    {
        PlayClick();
        // The click has already sounded, so this calls base.Hide; the panel's own Hide would play
        // it a second time.
        if (btnName == "back")
            base.Hide();
        else if (btnName == "feedback" && m_Send.Interactable)
            Submit(feedbackText.Text);
    }

    private void Submit(string message)
    {
        // The empty text gets its own toast, although the length check would refuse it too. Both
        // bounds are allowed: 10 and 50 characters pass, 9 and 51 do not.
        if (message == "")
            FX.ShowToast("Feedback cannot be empty!", 2f, Object);
        else if (message.Length is < k_ShortestMessage or > k_LongestMessage)
            FX.ShowToast("Message length must be in 10-50 characters including spaces!", 2f, Object);
        else
            StartRoutine(SubmittingFeedbackProcess(message));
    }

    private IEnumerator<Wait> SubmittingFeedbackProcess(string message)
    {
        // Switched off before the first wait, so another click or submit is ignored until the
        // routine ends.
        m_Send.Interactable = false;
        yield return Wait.Seconds(1f);

        // Stays false when the player is offline or the server refuses, and then the text is kept
        // for another try.
        var wentThrough = false;
        if (Home.IsOnline(HomeSceneUIHandler.k_OfflineShort))
        {
            // The callback writes into the captured local, which is read once the wait is over.
            yield return Wait.For(Api.SubmitFeekback(message, result => wentThrough = result));
            FX.ShowToast(wentThrough ? "Message submitted. " : HomeSceneUIHandler.k_WentWrong, wentThrough ? 5f : 2f, Object);
        }
        if (wentThrough)
        {
            yield return Wait.RealSeconds(1f);
            SetMessage("");
        }
        m_Send.Interactable = true;
    }

    private IEnumerator<Wait> GetChatMessage()
    {
        // Bubbles from an earlier opening stay visible while the new history loads, so the loading
        // note is needed only for an empty chat.
        m_Note.Text = RoomContainer.Transform.Children.Count == 0 ? "Loading..." : "";
        yield return Wait.For(Api.FeedbackAllMessage());
        yield return Wait.Seconds(k_DrawDelay);
        setChatMessages();
    }

    private void setChatMessages()
    {
        Clear(RoomContainer);
        var lines =
            Api.chatlist.FindAll(line => line.messagetype is FeedbackPayload.k_FromPlayer or FeedbackPayload.k_FromOperator);
        // The list is walked from its end, so its last entry becomes the first line of the chat.
        foreach (var line in Enumerable.Reverse(lines))
        {
            var isOwn = line.messagetype == FeedbackPayload.k_FromPlayer;
            RoomContainer.AddChild(TableObject($"{(isOwn ? LocalPlayer.name : "Admin")}: {line.message}", isOwn));
        }
        m_Note.Text = lines.Count == 0 ? "No messages yet" : "";
        // FindAll returned a list of its own and the bubbles hold their texts, so emptying this
        // one leaves the chat on screen.
        Api.chatlist.Clear();
    }

    /// <summary>
    /// The assignment yields the string, so field and counter are set from one value, whether or
    /// not the field reports a change made by code.
    /// </summary>
    private void SetMessage(string message) => ShowLength(feedbackText.Text = message);

    private void ShowLength(string message) => m_Length.Text = $"{message.Length} of {k_LongestMessage} characters";
}
