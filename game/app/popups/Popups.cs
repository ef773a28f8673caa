/*
 * Builds the scene objects for dialogs, notices and toasts and hands them back to the caller.
 * Dialogs and notices end in Floating, which puts a Popup on the root; Modal dims the window
 * behind its panel, Notice does not. Question lays out the answers and popDialog connects them,
 * relying on the order in which Question lists its buttons. Toasts take a path of their own and
 * wait until their Toast component is started.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>How the dialogs, toasts and popups of <see cref="GeneralFX"/> look.</summary>
internal static class Popups
{
    public const string k_OutOfChips = "Short of chips? Go back to the home screen for free ones.";

    /// <summary>Where a toast stands unless its caller gives it a place.</summary>
    public static Place ToastPlace => From(Anchor.Top, 0, 156, 0, 0);

    /// <summary>A question whose answers go to its <see cref="ExitDialog"/>.</summary>
    public static SceneObject popDialog(string message, string? icon)
    {
        var question = Question(message, icon);
        // The indices follow the order in Question: No, Yes, OK. OK starts hidden, so without
        // includeInactive there would be no answers[2].
        var answers = question.GetAllInChildren<UiButton>([], includeInactive: true);
        var dialog = new ExitDialog { m_No = answers[0].Object, m_Yes = answers[1].Object, m_Ok = answers[2].Object };
        // Only the No button answers "no"; Yes and OK both answer "yes". Escape counts as No.
        return question.With(dialog, new EscapeKey(() => dialog.OnButtonClick("no")))
            .WireButtons(button => dialog.OnButtonClick(button == dialog.m_No.Name ? "no" : "yes"));
    }

    public static SceneObject FacebookPop(string message) => popDialog(message, "gold/friends");

    /// <summary>Grows with its message. Without an icon it has the plain look. Its buttons are not wired yet.</summary>
    public static SceneObject Question(string message, string? icon)
    {
        var top = icon == null ? 84f : 116f;
        var text = Label("Text", message, At(60, top, 600), Strong(30) with { LineHeight = 4f / 3f }, align: Anchor.Center,
            fit: TextFit.GrowHigh);
        // The label's grown height sizes the panel, so it is measured before the panel is built.
        // Text 80 units high without an icon gives 84 + 80 + 160 = 324; the 160 holds the row of
        // buttons.
        var height = top + text.Require<UiText>().ShownSize.Y + 160f;

        // Two buttons of 290 at -155 and 155 span the same 600 as the text, with a gap of 20. OK
        // at 0 overlaps both, which is why it starts hidden.
        SceneObject Answer(string name, string caption, float x, ButtonLook look) =>
            Button(name, caption, From(Anchor.Bottom, x, -82, 290, 76), look);

        return Modal("Dialog", new(720, height),
        [
            icon == null
                ? Picture("Rule", "ui/rule", From(Anchor.Top, 0, 52, 340, 10))
                : Icon(icon, From(Anchor.Top, 0, 62, 72, 72)),
            text,
            Answer("NO Button", "No", -155, ButtonLooks.Secondary),
            Answer("YES Button", "Yes", 155, ButtonLooks.Primary),
            Answer("OK Button", "OK", 0, ButtonLooks.Primary).Hidden(),
        ]);
    }

    /// <summary>
    /// The wording of the message picks the icon. The Toast gets the plate because it fades and
    /// shifts that, not the root. Nothing moves until ShowFor or startToast is called, and ShowFor
    /// needs the toast to have a parent already, since it clears other toasts from there.
    /// </summary>
    public static SceneObject popToast(string message) =>
        Group("Toast", ToastPlace,
        [
            Box("Plate", Centered(0, 72), Surfaces.Toast,
                [Icon(IconFor(message), Centered(36, 36)), Word("Text", message, Plain(26))])
                .With(new UiStack { Gap = 16, HugsChildren = true, Padding = new(40, 0) }, new UiGroup()).Into(out UiGroup plate),
        ]).With(new UiCanvas { Order = CanvasOrder.k_Toast }, new Toast { m_Plate = plate });

    public static SceneObject Nointernetpop() =>
        Notice("NoInternet", "pictures/icons/gold/offline", "Offline", "You are not connected to Internet",
            new NointernetDismiss());

    public static SceneObject lvlUnlockpop() =>
        Notice("TableUnlocked", "pictures/menu/card-table", "Table unlocked", "A new table is waiting for you",
            new TableUnlock());

    public static SceneObject RewardPop(string message) =>
        Notice("RewardComplete", "pictures/menu/rewards", "Reward", message);

    public static SceneObject lvlupPop(string bonus) => Notice("LevelUp", "pictures/star-lit", "Level up", bonus);

    /// <summary>A panel in the middle of the dimmed window.</summary>
    public static SceneObject Modal(string name, Vector2 size, IEnumerable<SceneObject> children) =>
        Floating(name, Dimmer("Dimmer", [Panel("Panel", Centered(size.X, size.Y), children)]));

    /// <summary>
    /// Popup sizes the root to the window once it is enabled, so the zero size given here is only a
    /// start.
    /// </summary>
    private static SceneObject Floating(string name, SceneObject content) =>
        Group(name, Centered(0, 0), [content])
            .With(new Popup(), new UiCanvas { Order = CanvasOrder.k_Dialog }, new UiFade { InTime = 0f });

    /// <summary>News that leaves the screen around it free.</summary>
    private static SceneObject Notice(string name, string picture, string title, string text, Dismissible? dismiss = null)
    {
        var panel = Panel("Panel", Centered(680, 380),
        [
            Heading(title),
            Picture("Glow", "ui/glow-round", From(Anchor.Top, 0, 196, 260, 260), tint: Color.White.WithAlpha(0.3f)),
            Picture("Picture", picture, From(Anchor.Top, 0, 196, 128, 128)),
            Label("Text", text, At(48, 276, 584, 76), Strong(30), align: Anchor.Center, fit: TextFit.Wrap),
        ]);
        // Without a dismiss handler the notice gets neither a close button nor an Escape key here.
        if (dismiss == null)
            return Floating(name, panel);
        panel.AddChild(CloseButton("Dismiss", dismiss.onDismiss));
        return Floating(name, panel).With(dismiss, new EscapeKey(dismiss.onDismiss));
    }

    // Callers hand over nothing but their sentence.
    private static string IconFor(string message) =>
        message.Contains("Internet") ? "gold/offline"
        : message.Contains("won", StringComparison.OrdinalIgnoreCase) || message.Contains('$') ? "gold/chips"
        : "gold/info";
}
