/*
 * Walks through rows of buttons, choices and sliders by keyboard, mouse and gamepad and checks
 * selection, sounds, colours and widget states. Most tests open a panel with Open from the base
 * class, and Walk then names each row that the selection reaches. Many turn on focus mode: Return
 * gives a widget the arrow keys, and going back first ends that mode and only then closes the
 * panel. Time is frozen in some tests to show that menus run on real time.
 */
using Vantrel.Shooter;
using static Vantrel.Engine.Key;
using static Vantrel.Shooter.MenuWidgets;

namespace Vantrel.Tests;

public sealed class WidgetTests : MenuStage
{
    /// <summary>
    /// The walk starts on A and wraps from D back to it. Return on the group then folds B and C
    /// away, so the way up leads from A through D straight to the group, and pressing the group
    /// again brings B back.
    /// </summary>
    [Fact]
    public void UpAndDownGoRoundTheRowsThatAreShown()
    {
        SceneObject[] folded = [Button("B"), Button("C")];
        Open([Button("A"), GroupRow("Group").Into(out MultiInputGroup group), .. folded, Button("D")]);
        group.contents = folded;

        Assert.Equal("Group B C D A", Walk(DownArrow, 5));
        World.Tap(DownArrow, Return);
        Assert.Equal("A D Group", Walk(UpArrow, 3));
        World.Press("Group");
        Assert.Equal("B", Walk(DownArrow, 1));
    }

    /// <summary>
    /// The first move comes at once and the second after a pause of between 0.3 and 0.38 seconds.
    /// From there one more second adds 15 moves: 2 become 17.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 1)]
    [InlineData(0.38f, 2)]
    [InlineData(1.38f, 17)]
    public void AHeldStickRepeatsFifteenTimesASecondAfterAPause(float seconds, int moves)
    {
        Open(Numbered(30));
        InputFeed.Set(InputFeed.Connect("Pad"), PadAxis.LeftY, -1f);
        World.Run(seconds);

        Assert.Equal($"{moves}", Selected);
        // The list has to scroll along with the selection; half a pixel is allowed for rounding.
        Assert.True(World.Widget("Rows/Window").UiRect.WorldArea.Grown(0.5f).Contains(Ui.Selected!.UiRect.WorldArea.Min));
    }

    [Fact]
    public void OnlyAMouseThatMovesSelectsAndNoPressClearsTheSelection()
    {
        Open(Numbered(30));
        World.PointAt("0");
        World.PointAt("3");
        Assert.Equal("3", Selected);

        // The wheel moves other rows under a mouse that stands still, and these must not take the
        // selection. Heading and logo cannot be selected, so clicks on them leave it alone as
        // well.
        InputFeed.TurnWheel(-3f);
        World.Run(1f);
        World.ClickOn("Heading");
        World.ClickOn("Logo");
        Assert.Equal("3", Selected);
        Assert.True(World.Widget("Rows/Window").Require<UiScroll>().Offset > 400f);
    }

    [Fact]
    public void ADisabledButtonCanBeSelectedButOnlySoundsTheError()
    {
        var presses = 0;
        Open(Button("A"), ButtonRow("B", "gold/play", () => presses++).Into(out MultiInputButton button));
        button.Allow(false);

        // The key and the click are both refused with the sound "back" and no call, and the widget
        // keeps its highlight.
        World.Tap(DownArrow, Space);
        World.ClickOn("B");
        Assert.Equal((0, "move back back", WidgetState.Highlighted), (presses, Heard, button.widgetState));

        button.Allow(true);
        World.Tap(Return);
        Assert.Equal((1, "confirm", WidgetState.Highlighted), (presses, Heard, button.widgetState));
    }

    [Fact]
    public void AChoiceTakesLeftAndRightOnlyInFocusModeAndStopsAtItsEnds()
    {
        List<int> told = [];
        Open(ChoiceRow("Choice", "A", "B", "C").Into(out MultiInputMultiChoice choice), Button("Other"));
        choice.onIndexChanged.Add(told.Add);

        // The first arrow comes before Return and leaves the choice at A. In focus mode the arrows
        // reach B and C, the down arrow does not leave the row, and the last press stops at C.
        World.Tap(RightArrow, Return, RightArrow, DownArrow, RightArrow, RightArrow);
        Assert.Equal(("C", "Choice", "move confirm confirm confirm back"), (World.TextOf("Choice/Value"), Selected, Heard));

        World.ClickPart("Choice/Previous");
        Assert.Equal(WidgetState.Highlighted, choice.widgetState);
        // Index 7 is cut to the last one, 2, and CycleSelection wraps from there to 0. Emptying
        // the options reports nothing, so the list ends with that 0.
        choice.index = 7;
        choice.CycleSelection();
        choice.options = [];
        Assert.Equal([1, 2, 1, 2, 0], told);
        Assert.Equal("Undefined", World.TextOf("Choice/Value"));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 1)]
    [InlineData(false, 2)] // the second submit leaves focus mode, yet the next step back is spent on it
    public void GoingBackLeavesFocusModeFirstAndThenThePanel(bool byPad, int submits)
    {
        Open(SliderRow("Slider").Into(out MultiInputSlider slider));
        var pad = InputFeed.Connect("Pad");
        World.Tap([.. Enumerable.Repeat(Return, submits)]);

        Back();
        Assert.Equal((true, WidgetState.Highlighted), (Panel.IsRunning, slider.widgetState));
        Back();
        Assert.Equal((false, "Open"), (Panel.IsRunning, Selected));

        void Back()
        {
            if (byPad)
                World.Tap(pad, PadButton.East);
            else
                World.Tap(Escape);
        }
    }

    [Fact]
    public void AWidgetThatIsHiddenGivesUpFocusMode()
    {
        Open(SliderRow("Slider"));
        World.Tap(Return);
        Menu.HidePanel();

        Assert.Null(MultiInputWidget.currentlyFocussed);
        Menu.ShowPanel(Panel);
        // If the hidden slider had kept focus mode, this press would be spent on ending it and the
        // panel would stay open.
        World.Tap(Escape);
        Assert.False(Panel.IsRunning);
    }

    [Theory]
    [InlineData(false, WidgetState.Focussed)]
    [InlineData(true, WidgetState.Highlighted)]
    public void ARowOfButtonsWrapsRoundAndPulsesThePressedOne(bool defocuses, WidgetState after)
    {
        var pressed = "";
        var parts = Array.ConvertAll([-200f, 0f, 200f],
            x => Kit.Widgets.Box($"At {x}", Kit.Widgets.Centered(99f, 44f, x), default));
        var row = new MultiInputButtonGroup
        {
            m_Style = MenuStyles.Row,
            m_DefocusOnPress = defocuses,
            m_Buttons = Array.ConvertAll(parts, part => new MultiInputButtonGroup.ButtonInfo(part.UiRect)),
        };
        Array.ForEach(row.buttons, button => button.onClick.Add(() => pressed += button.rect.Object.Name));
        Open(Kit.Widgets.Group("Row", Kit.Widgets.Across(0f), parts).With(row));
        TolvaneTimeScale.FreezeTime();

        // Return enters focus mode on the first button, at -200. Left wraps to 200, right wraps
        // back, left goes to 200 again, and the last Return presses it.
        World.Tap(Return, LeftArrow, RightArrow, LeftArrow, Return);
        Assert.Equal(("At 200", after, MenuStyles.Tints.pressed), (pressed, row.widgetState, parts[2].Require<UiBox>().Color));
        // The pressed colour fades in real time to that of the state the row is left in, which
        // depends on m_DefocusOnPress.
        World.Run(0.2f);
        Assert.Equal(defocuses ? MenuStyles.Tints.highlighted : MenuStyles.Tints.focussed, parts[2].Require<UiBox>().Color);
    }

    [Fact]
    public void RightLeadsFromTheSideButtonsIntoThePanelWhileThatIsOpen()
    {
        World.Load(Levels.MainMenuScene.Name);
        World.Press("Options", "Audio");
        World.PointAt("Input");
        Assert.Equal("Master volume", Walk(RightArrow, 1));
        // Escape closes the panel and returns the selection to the button that opened it. With no
        // panel open, the right arrow has nowhere to go.
        World.Tap(Escape);
        Assert.Equal("Audio", Walk(RightArrow, 1));
    }

    [Fact]
    public void KeysPassByTheButtonsOfOtherScreens()
    {
        var presses = 0;
        // This canvas does not belong to the menu. The mouse click presses and selects its button,
        // but the menu's submit keys must not press it a second time.
        World.Add(Kit.Widgets.Canvas("Table", [Kit.Widgets.Button("Deal", "Deal", Kit.Widgets.Fill, onClick: () => presses++)]));
        World.RunFrames();
        World.Press("Deal");
        World.Tap(Return, Space);
        World.Tap(InputFeed.Connect("Pad"), PadButton.South);

        Assert.Equal((1, "Deal"), (presses, Selected));
    }

    [Fact]
    public void ASpinnerTurnsInFrozenTimeAndShowingOverrulesHiding()
    {
        var spinner = World.Add(new SimpleSpinner());
        TolvaneTimeScale.FreezeTime();
        // Both calls come in the same frame, and Show has to win whatever their order; Hide alone,
        // further down, switches the object off.
        spinner.Hide();
        spinner.Show();
        World.Run(1f);
        // After one second the spinner stands a quarter turn to the right, so what pointed up now
        // points right.
        Assert.Equal(0f, Vector3.Distance(Vector3.Transform(Vector3.Up, spinner.Transform.Rotation), Vector3.Right), 0.05f);

        spinner.Hide();
        World.RunFrames(2);
        Assert.False(spinner.Object.Active);
    }

    private static SceneObject Button(string name) => ButtonRow(name, "gold/play");

    /// <summary>
    /// Rows are named by their index, so starting at "0" the name of the selected row equals the
    /// number of moves made.
    /// </summary>
    private static SceneObject[] Numbered(int count) => [.. Enumerable.Range(0, count).Select(i => Button($"{i}"))];

    /// <summary>
    /// Returns the rows reached, without the one it starts from. The taps happen while Join goes
    /// through the sequence, one step at a time.
    /// </summary>
    private string Walk(Key key, int steps) => string.Join(' ', Enumerable.Range(0, steps).Select(_ =>
    {
        World.Tap(key);
        return Selected;
    }));
}
