/*
 * Moves a slider by dragging, stepping and typing, and compares the values that it reports with
 * those that it shows. Show opens a panel with one slider and a button below it and records each
 * reported value in m_Told. Edit then clicks into the readout and plays a small script of texts
 * and keys. A typed number becomes the value only when the edit ends, by Return or by a click
 * elsewhere, and Escape drops it.
 */
using Vantrel.Shooter;
using static Vantrel.Engine.Key;
using static Vantrel.Shooter.MenuWidgets;

namespace Vantrel.Tests;

public sealed class SliderTests : MenuStage
{
    /// <summary>
    /// Holds reported values in order, so a comparison with the whole list also rules out repeated
    /// or missing reports.
    /// </summary>
    private readonly List<int> m_Told = [];
    private MultiInputSlider m_Slider = null!;

    /// <summary>
    /// The numbers fit a drag from the middle, at 50, with fractions dropped: 50 + 49.9 gives 99
    /// and 50 - 24.5 gives 25. Past the end of the bar the value stays at 100.
    /// </summary>
    [Theory]
    [InlineData(0.499f, 99)]
    [InlineData(2f, 100)]
    [InlineData(-0.245f, 25)]
    public void ADragIsToldOnceWhereItEnds(float shareOfBar, int value)
    {
        Show(0, 100);
        World.Drag("Slider/Bar", new(238f * shareOfBar, -80f)); // on its way it crosses the next row

        Assert.Equal([value], m_Told);
        Assert.Equal(("Slider", $"{value}"), (Selected, World.TextOf("Field/Value")));
    }

    [Fact]
    public void StepsStopAtTheLimitsAndADisabledSliderIgnoresClicks()
    {
        Show(49, 51);
        World.Tap(Return, RightArrow, RightArrow);
        Assert.Equal("confirm move move", Heard);
        // From 51 the three clicks give 50, 49 and nothing more, as a step at a limit is not
        // reported. The same holds for the second arrow press above, though it sounds.
        for (var i = 0; i < 3; i++)
            World.ClickPart("Slider/Minus");
        m_Slider.Interactable = false;
        World.ClickPart("Slider/Plus");
        World.ClickPart("Slider/Bar");
        // New limits pull the value along and report it. With equal limits there is no range to
        // divide by, and the bar has to be empty.
        m_Slider.SetLimits(7, 7);

        Assert.Equal([51, 50, 49, 7], m_Told);
        Assert.Equal(0f, World.Widget("Slider/Fill").UiRect.Size.X);
    }

    /// <summary>
    /// In "[End] 12" the 1 makes 501 and the 2 no longer fits; Return then limits the value to 100.
    /// A minus sign is taken only at the front and only if the minimum is negative. Text without a
    /// number leaves 50, which is still reported once.
    /// </summary>
    [Theory] // keys are in brackets; the field holds 50, all of it selected
    [InlineData(0, "7", "7", 7)]
    [InlineData(0, "150", "150", 100)]
    [InlineData(0, "[End] 12", "501", 100)]
    [InlineData(0, "[Backspace]", "", 50)]
    [InlineData(0, "4x-2", "42", 42)]
    [InlineData(0, "[End] [Shift+LeftArrow] [LeftArrow] [Delete]", "5", 5)]
    [InlineData(0, "[Home] [Backspace] [Shift+End] 3", "3", 3)]
    [InlineData(0, "[Ctrl+X] 1 [Ctrl+V] [Ctrl+Backspace]", "15", 15)]
    [InlineData(0, "[DownArrow] [Space] 8", "8", 8)]
    [InlineData(-100, "-", "-", 50)]
    [InlineData(-100, "-5 [Home] 1- [RightArrow] 2", "-25", -25)]
    public void TheReadoutTakesANumberAndEnterMakesItTheValue(int min, string typed, string shown, int value)
    {
        Show(min, 100);
        Edit(typed);
        Assert.Equal(shown, m_Slider.readoutText);

        World.Tap(Return);
        Assert.Equal([value], m_Told);
        Assert.Equal(($"{value}", "Slider", WidgetState.Highlighted),
            (World.TextOf("Field/Value"), Selected, m_Slider.widgetState));
    }

    [Fact]
    public void EscapeTakesAnEditBackAndLeavesThePanelOpen()
    {
        Show(0, 100);
        Edit("7");
        World.Tap(Escape);

        Assert.Equal((50, false, true), (m_Slider.value, m_Slider.readoutFocused, Panel.IsRunning));
    }

    /// <summary>
    /// The click on Plus first turns the typed 7 into the value and then steps from there, which
    /// gives 8 and not 51.
    /// </summary>
    [Theory]
    [InlineData("Slider/Plus", 8)]
    [InlineData("Other", 7)]
    [InlineData("Heading", 7)]
    [InlineData("Close", 7)]
    public void AClickElsewhereKeepsWhatWasTyped(string clicked, int value)
    {
        Show(0, 100);
        Edit("7");
        World.ClickOn(clicked);

        Assert.Equal((value, false), (m_Slider.value, Input.ExpectsText));
    }

    /// <summary>
    /// Listening starts only after the panel is open, so nothing that happens during the set-up
    /// gets into m_Told.
    /// </summary>
    private void Show(int min, int max)
    {
        Open(SliderRow("Slider", min, max).Into(out m_Slider), ButtonRow("Other", "gold/play"));
        m_Slider.onValueChanged.Add(m_Told.Add);
    }

    private void Edit(string typed)
    {
        World.ClickPart("Slider/Field");
        foreach (var word in typed.Split(' '))
        {
            // "[Shift+End]" becomes the key End with Shift held and no text, while "12" becomes
            // text without a key. Words are split at single spaces and must not be empty, as their
            // first character is read.
            var key = word[0] == '[' ? Enum.Parse<Key>(word.Trim('[', ']').Split('+')[^1]) : None;
            InputFeed.Type(new Keystroke(key, key == None ? word : "", word.Contains("Shift"), word.Contains("Ctrl")));
            // The key is also pressed for the rest of the menu, which must ignore it while the
            // field is being edited.
            InputFeed.Tap(key);
            World.RunFrames();
        }
    }
}
