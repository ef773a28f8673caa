/*
 * Builds the popups that every menu root carries: notice, questions, countdown, spinner and text
 * entry. Each method creates its popup component first, because the buttons call methods on it,
 * then passes an emblem and the parts below the message to Dialog, which makes the panel. Answers
 * lays out the buttons and links them sideways for navigation. Root hides the results and places
 * them in front of the pages.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

public static partial class MenuWidgets
{
    private const float k_SpinRate = 300f; // degrees a second

    /// <summary>
    /// Each call makes new popups, so two menus never share one.
    /// </summary>
    private static IEnumerable<SceneObject> Popups() =>
    [
        Info(),
        Question(new ConfirmationPopup(), Icon("gold/help", Emblem)),
        Question(new PasswordPopup(), Group("Icon", Emblem).With(new UiImage { Texture = Icons.locked })),
        Dialog(new CountdownPopup(), Icon("gold/clock", Emblem)),
        Spinner(),
        TextEntry(),
        Group("PrefabPopupContainer", Fill).With(new PrefabPopupContainer()),
    ];

    private static Place Emblem => Centered(72f, 72f);

    private static SceneObject Info()
    {
        var popup = new InfoPopup();
        return Dialog(popup, Group("Icon", Emblem).With(new UiImage { Texture = Icons.alert }),
            Answers(Answer("OK", popup.OnOK).Into(out popup.m_StartingSelection)));
    }

    /// <summary>
    /// "No" is the starting selection, so a confirm pressed straight away declines.
    /// </summary>
    private static SceneObject Question<T>(QuestionPopup<T> popup, SceneObject emblem) where T : QuestionPopup<T> =>
        Dialog(popup, emblem, Answers(
            Answer("No", popup.OnConfirmationNo).Into(out popup.m_StartingSelection), Answer("Yes", popup.OnConfirmationYes)));

    private static SceneObject Spinner()
    {
        var popup = new SpinnerPopup { m_SpinRate = -k_SpinRate };
        // The group holds its place while the picture inside it, handed to the popup, is what
        // turns. There are no answers, so the player has no button to press here.
        return Dialog(popup, Group("Icon", Emblem, [Picture("Spinner", "ui/spinner", Fill).Into(out popup.m_SpinnerTransform)]));
    }

    private static SceneObject TextEntry()
    {
        var popup = new TextFieldPopup();
        var field = TextField("Field", Centered(600f, 64f)).With(new SelectableField()).Into(out popup.m_InputField);
        var cancel = Answer("Cancel", popup.OnCancelButton);
        var confirm = Answer("Confirm", popup.OnConfirmButton).Into(out popup.m_ConfirmButtonText);
        popup.startingSelection = popup.m_InputField;
        popup.m_InputField.Neighbours = new(Down: confirm.Require<UiControl>());
        // This replaces all the links of both buttons, so it must run before Answers, which adds
        // left and right and keeps Up. Down from the field leads to Confirm, and Up from either
        // button leads back.
        cancel.Require<UiControl>().Neighbours = confirm.Require<UiControl>().Neighbours = new(Up: popup.m_InputField);
        return Dialog(popup, Icon("gold/edit", Emblem), field, Answers(cancel, confirm));
    }

    /// <summary>Grows with its message.</summary>
    private static SceneObject Dialog<T>(MessagePopup<T> popup, SceneObject emblem, params SceneObject[] below)
        where T : MessagePopup<T>
    {
        // One line of size 30 at 4/3 is 40 high, the height given here; longer messages grow from
        // there.
        var message = Label("Message", "", Centered(600f, 40f), Lettering.Strong(30f) with { LineHeight = 4f / 3f },
            align: Anchor.Center, fit: TextFit.GrowHigh).Into(out popup.m_MessageText);
        // The column starts at no height and hugs its children, and PanelHeight follows the
        // column, so a longer message makes the whole panel higher.
        var lines = Column("Lines", Centered(600f, 0f), [emblem, message, .. below], gap: 30f);
        (lines.Require<UiStack>().HugsChildren, lines.Require<UiStack>().Padding) = (true, new Vector2(0f, 40f));
        return Panel(typeof(T).Name, Centered(720f, 336f), [lines]).With(new PanelHeight { m_Content = lines.UiRect }, popup);
    }

    /// <summary>
    /// Two answers of 290 and the gap of 20 fill the 600 of the row; a third would not fit.
    /// </summary>
    private static SceneObject Answer(string text, Action onClick) => StyledButton(text, text, Centered(290f, 76f), onClick);

    private static SceneObject Answers(params SceneObject[] answers)
    {
        var buttons = Array.ConvertAll(answers, answer => answer.Require<UiControl>());
        for (var i = 0; i < buttons.Length; i++)
        {
            // An index outside the array gives null, so the ends do not wrap round. For No and
            // Yes, No gets only Yes on its right, and Yes only No on its left.
            var (left, right) = (buttons.ElementAtOrDefault(i - 1), buttons.ElementAtOrDefault(i + 1));
            buttons[i].Neighbours = buttons[i].Neighbours with { Left = left, Right = right };
        }
        return Row("Answers", Centered(600f, 76f), answers, gap: 20f);
    }
}
