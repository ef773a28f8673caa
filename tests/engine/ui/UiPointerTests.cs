/*
 * Checks how mouse, fingers, wheel and keys reach widgets: which widget gets a click, how clicks
 * are counted, and how lists, sliders and text fields respond. Show builds a canvas whose buttons
 * log their names in m_Clicks; sliders, toggles and the two pointer targets below log there too,
 * so one list gives the order of events. Input is fed through InputFeed or the test world, takes
 * effect when frames run, and Click plays a short script of such steps.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Tests;

public sealed class UiPointerTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly List<string> m_Clicks = [];

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("a label", true)]
    [InlineData("a dimmer", false)]
    [InlineData("a dimmer that lets the pointer through", true)]
    [InlineData("a dimmer that is fading out", true)]
    [InlineData("a disabled button", false)]
    public void WhatLiesOnTopTakesTheClick(string cover, bool reachesButton)
    {
        // The cover comes second and so lies on top of the button.
        Show(Button("Deal", "Deal", Centered(200, 80)), cover switch
        {
            "a label" => Label("Cover", "Text", Fill),
            "a dimmer that lets the pointer through" => Dimmer("Cover").With(new UiGroup { TakesPointer = false }),
            "a disabled button" => Button("Cover", "Off", Fill).With(new UiGroup { Interactable = false }),
            _ => Dimmer("Cover"),
        });
        // Switching the dimmer off just before the click leaves it fading but no longer in the
        // way.
        m_World.Widget("Cover").Active = cover != "a dimmer that is fading out";

        m_World.ClickOn("Deal");

        Assert.Equal(reachesButton ? ["Deal"] : [], m_Clicks);
        Assert.Equal(reachesButton ? "Deal" : null, Ui.Selected?.Name);
    }

    /// <summary>
    /// A count goes on only with the same button, on the same widget and soon enough. A pause, a
    /// click elsewhere or the other button starts again at 1.
    /// </summary>
    [Theory]
    [InlineData("left left left", "left 1, left 2, left 3")]
    [InlineData("left pause left", "left 1, left 1")]
    [InlineData("left right right", "left 1, right 1, right 2")]
    [InlineData("left beside left", "left 1, left 1")]
    [InlineData("tap tap", "left 1, left 2")]
    public void QuickClicksWithOneButtonOnOneWidgetAreCounted(string steps, string heard)
    {
        Show(Group("Pad", Centered(200, 80)).With(new ClickLog(m_Clicks)));

        Click(steps);

        Assert.Equal(heard, string.Join(", ", m_Clicks));
    }

    /// <summary>
    /// The slider fills the canvas below the button, so a click that falls through is heard as a
    /// value: 5 at the centre, 0 near the left edge.
    /// </summary>
    [Theory]
    [InlineData("left left left", 60, "Close")]
    [InlineData("tap tap", 60, "Close")]
    [InlineData("left left", 2, "Close")] // frames for each second
    [InlineData("left pause left", 60, "Close, 5")]
    [InlineData("left beside", 60, "Close, 0")]
    public void ADoubleClickLeavesAloneWhatItsFirstHalfHasUncovered(string steps, int frameRate, string heard)
    {
        Show(Slider("Volume", Fill, 0, 10, 2, value => m_Clicks.Add($"{value}")),
            Button("Close", "", Centered(200, 80)).Into(out UiButton close));
        // The first click takes the button away, so the second one, at the same point, finds the
        // slider there.
        close.Clicked.Add(() => close.Object.Active = false);
        // At two frames a second the clicks are half a second apart, as long as with the pause,
        // yet they come in neighbouring frames and must still be one double click.
        m_World.FrameTime = 1f / frameRate;

        Click(steps);

        Assert.Equal(heard, string.Join(", ", m_Clicks));
    }

    [Fact]
    public void AClickOnWhatOnlyBlocksThePointerIsNotTheFirstHalfOfADoubleClick()
    {
        Show(Button("Card", "", Fill), Dimmer("Shield"));

        // This click ends at the shield, which blocks it but has no use for it, so the next one
        // must count as a first click for the card.
        Click("left");
        m_World.Widget("Shield").Active = false;
        Click("left");

        Assert.Equal(["Card"], m_Clicks);
    }

    [Fact]
    public void NeighboursTakeQuickClicksOnBothSidesOfTheirBorder()
    {
        Show(Button("Left", "", At(0, 0, 500, 100)), Button("Right", "", At(500, 0, 500, 100)));

        // The two points are only 20 apart but on different buttons, so the second click must not
        // be taken for half of a double click. Pointer positions count y from the bottom, hence
        // the subtraction.
        m_World.ClickAt(new(490, Ui.Size.Y - 50));
        m_World.ClickAt(new(510, Ui.Size.Y - 50));

        Assert.Equal(["Left", "Right"], m_Clicks);
    }

    [Fact]
    public void AButtonIgnoresTheRightButtonAndTakesAHiddenCursor()
    {
        Show(Button("Deal", "Deal", Centered(200, 80)));
        Input.CursorHidden = true;

        m_World.PointAt("Deal");
        m_World.Tap(Key.MouseRight);
        m_World.Tap(Key.MouseLeft);

        Assert.Equal(["Deal"], m_Clicks);
    }

    [Fact]
    public void AClickCountsOnlyWhenReleasedInside()
    {
        Show(Button("Deal", "Deal", Centered(200, 80)));

        // The button reaches 100 to each side of its centre, so a drag of 150 ends outside and one
        // of 90 inside.
        m_World.Drag("Deal", new Vector2(150, 0));
        m_World.Drag("Deal", new Vector2(90, 0));

        Assert.Equal(["Deal"], m_Clicks);
    }

    [Fact]
    public void AButtonSwitchedOffWhileHeldIsNotStuckWhenItComesBack()
    {
        Show(Button("Deal", "Deal", Centered(200, 80)).Into(out UiButton button));
        m_World.PointAt("Deal");
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.RunFrames();

        // The release comes while the button is off and can't hear it, so the held state has to be
        // cleared in another way.
        button.Enabled = false;
        InputFeed.KeyUp(Key.MouseLeft);
        m_World.RunFrames();
        button.Enabled = true;
        m_World.ClickAt(Vector2.Zero);

        Assert.Equal((false, false), (button.IsHovered, button.IsPressed));
        Assert.Empty(m_Clicks);
    }

    [Fact]
    public void TwoFingersHoldTwoButtonsAndAHiddenOneIsStillReleased()
    {
        Show(Group("aim", At(0, 0, 900, 1080)).With(new Held(m_Clicks)),
            Group("fire", At(1000, 0, 900, 1080)).With(new Held(m_Clicks)));

        InputFeed.FingerDown(1, new(100, 100));
        InputFeed.FingerDown(2, new(1500, 100));
        // Finger 1 goes up over the other widget, yet the release belongs to the one it pressed,
        // so -aim is expected.
        InputFeed.FingerUp(1, new(1500, 100));
        m_World.RunFrames();
        m_World.Widget("fire").Active = false;
        InputFeed.FingerUp(2, new(1500, 100));
        m_World.RunFrames();

        Assert.Equal(["+aim", "+fire", "-aim", "-fire"], m_Clicks);
    }

    [Fact]
    public void AListScrollsByWheelDragAndSwingWithoutClickingItsRows()
    {
        var list = ShowList();
        // Row5 lies 500 to 600 down a list that shows only 300, so this click falls outside the
        // visible part and must not reach the row.
        m_World.ClickOn("Row5");

        m_World.PointAt("List");
        InputFeed.TurnWheel(-2);
        m_World.Run(1f);
        // Two notches of the wheel move the list by 200.
        Assert.Equal(200f, list.Offset, 0.01f);

        m_World.Drag("List", new Vector2(0, 140));
        var released = list.Offset;
        m_World.Run(3f);
        // Dragging up by 140 takes the offset from 200 to about 340; the list then swings on by
        // itself after the release.
        Assert.InRange(released, 320f, 360f);
        Assert.InRange(list.Offset, released + 100f, released + 300f);

        m_World.Drag("Thumb", new Vector2(0, -500));
        // Twenty rows of 100 less the visible 300 leave 1700 as the furthest offset, where the
        // thumb must stop however far it is dragged.
        Assert.Equal(1700f, list.Offset);
        Assert.Empty(m_Clicks);
    }

    [Fact]
    public void ATapOnAGlidingListStopsItAndClicksNothing()
    {
        var list = ShowList();
        m_World.Drag("List", new Vector2(0, 140));

        Click("tap");
        var stopped = list.Offset;
        // The wait shows that the list stays where the tap stopped it, and keeps the next tap from
        // being the second of a pair.
        Click("pause");
        Assert.Equal((stopped, 0), (list.Offset, m_Clicks.Count));

        Click("tap");
        Assert.Single(m_Clicks);
    }

    [Fact]
    public void ATapCountsWhileAnotherFingerRestsOnTheListThatItHasDragged()
    {
        ShowList();
        // Finger 2 drags the list and is never lifted, so its drag is still open when finger 1
        // taps.
        InputFeed.FingerDown(2, Ui.Size / 2f);
        m_World.RunFrames();
        InputFeed.MoveFinger(2, Ui.Size / 2f + new Vector2(0, 140));
        m_World.Run(1f);

        Click("tap");

        Assert.Single(m_Clicks);
    }

    [Fact]
    public void SlidersAndTogglesReportOnlyWhatThePlayerDoes()
    {
        Show(Slider("Volume", At(0, 0, 432, 60), 0, 10, 2, value => m_Clicks.Add($"{value}"), step: 5).Into(out UiSlider slider),
            Toggle("Music", At(0, 100, 92, 46), onChange: on => m_Clicks.Add($"{on}")).Into(out UiToggle toggle));
        (slider.Value, toggle.IsOn) = (1, true);

        // Pressing the middle gives 5 and dragging beyond the end gives 10. The values set from
        // code just before must not be reported, and as the toggle was switched on there, pressing
        // it reports False.
        m_World.Drag("Volume", new Vector2(900, 0));
        m_World.Press("Music");

        Assert.Equal(["5", "10", "False"], m_Clicks);
    }

    /// <summary>
    /// In the third row the two shifted arrows select "wo", which is cut and pasted at the start.
    /// In the fifth, 7 + 7 letters exceed the limit of 10, so only "one" of the paste fits. In the
    /// last, one Backspace must remove both UTF-16 units of the emoji.
    /// </summary>
    [Theory]
    [InlineData("Backspace x", "one twx")]
    [InlineData("Home Delete RightArrow x", "nxe two")]
    [InlineData("+LeftArrow +LeftArrow ^X Home ^V", "woone t")]
    [InlineData("^Backspace", "one ")]
    [InlineData("^A ^C End ^V", "one twoone")] // at most ten letters
    [InlineData("😀 LeftArrow x End Backspace", "one twox")]
    public void AFieldIsEditedByKeys(string strokes, string expected)
    {
        Show(TextField("Name", Centered(400, 70), maxLength: 10).Into(out UiTextField field));
        m_World.Type("Name", "one two");

        foreach (var stroke in strokes.Split(' '))
        {
            // A plus stands for Shift and a caret for the shortcut key. Parsing respects case, so
            // "^X" finds the key X while "x" is typed as text.
            InputFeed.Type(Enum.TryParse(stroke.TrimStart('+', '^'), out Key key)
                ? new Keystroke(key, Shift: stroke[0] == '+', Shortcut: stroke[0] == '^')
                : new Keystroke(Key.None, stroke));
        }
        m_World.RunFrames();
        // Clicking elsewhere ends the editing, so the text typed next must not arrive.
        m_World.ClickAt(Vector2.Zero);
        InputFeed.Type("unheard");
        m_World.RunFrames();

        Assert.Equal(expected, field.Text);
    }

    /// <summary>
    /// Plays the steps in order and lets time pass after each one. The point is the middle of the
    /// screen, or the bottom left corner for "beside"; "pause" only moves the mouse there and waits
    /// longer.
    /// </summary>
    private void Click(string steps)
    {
        foreach (var step in steps.Split(' '))
        {
            var point = step == "beside" ? Vector2.One : Ui.Size / 2f;
            InputFeed.MoveMouseTo(point);
            if (step == "tap")
            {
                InputFeed.FingerDown(1, point);
                InputFeed.FingerUp(1, point);
            }
            else if (step != "pause")
            {
                InputFeed.Tap(step == "right" ? Key.MouseRight : Key.MouseLeft);
            }
            // At least one whole frame has to run, or at low frame rates the step would not be
            // handled before the next.
            m_World.Run(MathF.Max(m_World.FrameTime, step == "pause" ? 0.4f : 0.1f));
        }
    }

    private UiScroll ShowList()
    {
        Show(ScrollList("List", Centered(400, 300), Enumerable.Range(0, 20).Select(i => Button($"Row{i}", "Row", Across(0, 100))))
            .Into(out UiScroll list));
        return list;
    }

    private void Show(params SceneObject[] widgets)
    {
        // Buttons added later with another canvas would not be wired to the log.
        m_World.Add(Canvas("Canvas", widgets).WireButtons(m_Clicks.Add));
        m_World.RunFrames(2);
    }

    /// <summary>
    /// Logs presses and releases but no clicks, to show which widget a finger belongs to.
    /// </summary>
    private sealed class Held(List<string> log) : Component, IPointerTarget
    {
        public void OnPointerDown(UiPointer pointer) => log.Add($"+{Object.Name}");

        public void OnPointerUp(UiPointer pointer) => log.Add($"-{Object.Name}");
    }

    private sealed class ClickLog(List<string> clicks) : Component, IPointerTarget
    {
        public void OnClick(UiPointer pointer) => clicks.Add($"left {pointer.ClickCount}");

        public void OnRightClick(UiPointer pointer) => clicks.Add($"right {pointer.ClickCount}");
    }
}
