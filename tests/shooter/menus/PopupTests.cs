/*
 * Shows each kind of popup over an open menu, over a hidden one and without any menu, and checks
 * which callbacks run, in what order, and who has the input and the selection afterwards.
 * Callbacks made by Note write their words into m_Called, so one string proves both order and
 * count. Tests over a menu begin with Open from the base class, and those over a running game with
 * OpenInPlay. Hosted is a small popup of the tests' own for the container that shows prefabs.
 */
using Vantrel.Shooter;
using static Vantrel.Engine.Key;
using static Vantrel.Shooter.MenuWidgets;

namespace Vantrel.Tests;

public sealed class PopupTests : MenuStage
{
    /// <summary>
    /// Each word ends in a space, so "yes " proves a single call and "yes yes " would show a
    /// second.
    /// </summary>
    private string m_Called = "";

    private static bool HasInput => FpsInputBase.currentContext == FpsInputContext.Menu;

    /// <summary>
    /// With no menu to show them, a question counts as refused, a countdown and a spinner as
    /// finished, and a text is not handed over, so "text" is missing from the result. The first six
    /// calls each log an error, and the prefab container only returns null.
    /// </summary>
    [Fact]
    public void WithoutAMenuEachPopupAnswersAtOnce()
    {
        InfoPopup.ShowPopup("", Note("ok"));
        ConfirmationPopup.ShowPopup("", Note("yes"), Note("no"));
        PasswordPopup.ShowPopup("", Note("yes"), Note("no"));
        CountdownPopup.ShowPopup("", Note("counted"), 5f);
        SpinnerPopup.ShowPopup("", () => false, Note("spun"), 5f);
        TextFieldPopup.ShowPopup("", "", "", _ => Note("text")(), allowEmpty: true);

        Assert.Null(PrefabPopupContainer.ShowPrefabPopup(Hosted.Template()));
        Assert.Equal("ok no no counted spun ", m_Called);
        Assert.Equal(["info", "confirmation", "confirmation", "countdown", "spinner", "confirmation"],
            World.TakeErrors().Select(error => error.Split(' ')[1]));
    }

    [Theory]
    [InlineData("no ", Return)]
    [InlineData("no ", Escape)]
    [InlineData("no ", MouseLeft)] // beside the dialog
    [InlineData("yes ", RightArrow, RightArrow, Space)]
    public void AQuestionIsAnsweredOnceAndThePageGetsTheSelectionBack(string answer, params Key[] keys)
    {
        Open(ButtonRow("Row", "gold/play"));
        // The second question takes the place of the first, whose callbacks must not run, neither
        // now nor when the second is answered.
        ConfirmationPopup.ShowPopup("First?", Note("old"), Note("old"));
        ConfirmationPopup.ShowPopup("Second?", Note("yes"), Note("no"));
        World.Tap(keys);

        Assert.Equal((answer, "Row", true, true), (m_Called, Selected, Panel.IsRunning, HasInput));
    }

    [Fact]
    public void APopupThatAnAnswerShowsStaysWithItsOwnCallbacks()
    {
        OpenInPlay();
        // The answer to "One" shows the same kind of popup again. A popup therefore has to finish
        // closing before it runs its callback, or it would wipe out the text and callbacks of
        // "Two".
        InfoPopup.ShowPopup("One", () => InfoPopup.ShowPopup("Two", () => PasswordPopup.ShowPopup("Three", Note("yes"), null)));
        World.Tap(Return);
        Assert.Equal("Two", World.TextOf("Message"));
        World.Press("OK");
        World.Press("Yes");

        Assert.Equal(("yes ", false), (m_Called, HasInput));
    }

    [Fact]
    public void CountdownAndSpinnerRunInFrozenTimeAndNoKeyGetsPastThem()
    {
        var done = false;
        Open(ButtonRow("Row", "gold/play", Note("row")));
        // Game time stands still from here on, so both popups have to count real time.
        TolvaneTimeScale.FreezeTime();
        CountdownPopup.ShowPopup("Wait", () => SpinnerPopup.ShowPopup("Busy", () => done, Note("spun"), 0.5f), 1f);
        World.Tap(Escape, Return);
        World.Run(0.8f);
        Assert.Equal("Wait", World.TextOf("Message"));

        // The countdown has run out and the spinner's half second is over, but its condition is
        // still false. It closes only when both are fulfilled, in the first frame after done is
        // set.
        World.Run(2f);
        World.Tap(Escape);
        Assert.Equal(("Busy", ""), (World.TextOf("Message"), m_Called));
        done = true;
        World.RunFrames();
        Assert.Equal(("spun ", "Row"), (m_Called, Selected));
    }

    [Fact]
    public void APopupThatClosesWhileItIsShownLeavesNothingBehind()
    {
        OpenInPlay();
        // A duration of zero ends both popups inside ShowPopup: no frame runs before the check,
        // and a missing condition counts as fulfilled.
        CountdownPopup.ShowPopup("", Note("counted"), 0f);
        SpinnerPopup.ShowPopup("", null, Note("spun"), 0f);

        Assert.Equal(("counted spun ", false, false), (m_Called, HasInput, World.IsShown("PopupSurround")));
    }

    /// <summary>
    /// Space goes into the text and the arrow only moves the selection, so the third popup stays
    /// open. In the fourth, Return is refused because the text is empty and allowEmpty is false.
    /// </summary>
    [Theory]
    [InlineData("Ann", "Ann ", false, Return)]
    [InlineData("Ann", "", false, Escape)]
    [InlineData("Ann", "", true, Space, DownArrow)]
    [InlineData("", "", true, Return)]
    public void OnlyAConfirmedTextIsHandedOver(string text, string called, bool stays, params Key[] keys)
    {
        Open(ButtonRow("Rename", "gold/edit",
            () => TextFieldPopup.ShowPopup("Name?", text, "Rename", name => Note(name)(), allowEmpty: false)));
        World.Tap(Return); // the press that opens it does not confirm it
        World.Tap(keys);

        Assert.Equal((called, stays), (m_Called, World.IsShown("TextFieldPopup")));
    }

    [Fact]
    public void AGamepadReachesTheButtonsBelowAText()
    {
        OpenInPlay();
        TextFieldPopup.ShowPopup("Name?", "Ann", "Rename", name => Note(name)(), allowEmpty: false);
        World.Tap(InputFeed.Connect("Pad"), PadButton.Down, PadButton.South);

        Assert.Equal(("Ann ", false), (m_Called, HasInput));
    }

    [Fact]
    public void AHostedPopupIsDestroyedByTheNextAndByClosing()
    {
        OpenInPlay();
        var first = PrefabPopupContainer.ShowPrefabPopup(Hosted.Template())!;
        var second = PrefabPopupContainer.ShowPrefabPopup(Hosted.Template())!;
        World.RunFrames();
        // The old popup is gone after one frame, and the selection sits on the control that the
        // new one names as its startingSelection.
        Assert.Equal((true, Menu, second.Object, true), (first.IsDestroyed, second.menu, Ui.Selected, HasInput));

        World.Tap(InputFeed.Connect("Pad"), PadButton.East);
        Assert.Equal((true, false), (second.IsDestroyed, HasInput));
    }

    private Action Note(string word) => () => m_Called += word + " ";

    /// <summary>
    /// The menu still exists but is hidden, so popups can be shown while the input belongs to the
    /// game. Closing one must give the input back to the game and not to the menu.
    /// </summary>
    private void OpenInPlay()
    {
        Open(ButtonRow("Row", "gold/play"));
        Menu.Hide();
        World.Widget("Backdrop").Active = false;
    }

    private sealed class Hosted : Component, IPrefabPopup
    {
        public UiControl? startingSelection => Get<UiControl>();

        public BaseMenu? menu { get; private set; }

        public static Hosted Template() => StyledButton("Key", "1", Kit.Widgets.Centered(120f, 120f)).Add(new Hosted());

        public void OnShow(BaseMenu owner) => menu = owner;

        /// <summary>
        /// Does nothing, yet a press of East destroys the popup, so closing is the container's work
        /// and not the popup's.
        /// </summary>
        public void Back() { }
    }
}
