/*
 * Lays out the feedback panel and makes the bubbles of its chat. Build creates the panel, stores
 * the widgets in its fields and leads both the Send button and a submitted text field to
 * OnUIButtonClick. TableObject is called later, once per message, when the history is drawn into
 * RoomContainer.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class HomeSceneFeedback
{
    public static SceneObject Build()
    {
        var panel = new HomeSceneFeedback();
        var root = HomeWidgets.Sheet(panel, "FeedbackPanel", "Feedback", At(460, 140, 1000, 860), panel.Hide,
        [
            TextField("Message", At(40, 118, 746, 88), "Write your feedback here").Into(out panel.feedbackText),
            Button("feedback", "Send", At(802, 118, 158, 88), ButtonLooks.Primary).Into(out panel.m_Send),
            Label("Length", "", At(44, 216, 400), Plain(18), Palette.Dim).Into(out panel.m_Length),
            ScrollList("Chat", At(40, 264, 920, 560), gap: 24).Into(out UiScroll chat),
            HomeWidgets.Note("", Across(500)).Into(out panel.m_Note),
        ]).WireButtons(panel.OnUIButtonClick);
        // Lines go into the content of the scroll list, so clearing RoomContainer empties the chat
        // and leaves the list itself standing.
        panel.RoomContainer = chat.Content.Object;
        panel.feedbackText.Changed.Wire(panel.ShowLength);
        // Goes the same way as the Send button, so the check of m_Send.Interactable holds here
        // too.
        panel.feedbackText.Submitted.Wire(_ => panel.OnUIButtonClick("feedback"));
        return root;
    }

    /// <summary>A line of the chat, as high as its text: the player's at the right, the operator's at the left.</summary>
    private static SceneObject TableObject(string line, bool isOwn)
    {
        var text = Label("Text", line, At(26, 20, 568), Plain(24) with { LineHeight = 1.375f }, fit: TextFit.GrowHigh);
        // The label wraps at a width of 568 and grows downwards, so it must exist before its
        // height can be read. The 40 is a margin of 20 above and below: a text 66 high gives a
        // bubble of 106.
        var height = text.Require<UiText>().ShownSize.Y + 40f;
        var bubble = Box("Bubble", At(isOwn ? 300 : 0, 0, 620, height),
            (isOwn ? Surfaces.ReadyRow : Surfaces.Row) with { Radius = 20 }, [text]);
        return Group("Line", Centered(920, height), [bubble]);
    }
}
