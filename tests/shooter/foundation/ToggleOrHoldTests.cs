/*
 * Feeds toggle and hold input to ToggleOrHoldEvent and its wired sibling, frame by frame, and
 * compares the reported changes. Callbacks append '+' for on and '-' for off to a string, so a
 * missing, doubled or misplaced report shows up in it.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class ToggleOrHoldTests
{
    // One letter a frame: t toggles, h holds, b does both, . neither; x is blocked, X toggles while blocked.
    [Theory]
    [InlineData("hh.", "+ -")]
    [InlineData("t.t", "+ -")]
    [InlineData("b..", "+  ")]
    [InlineData("th.t", "+  -")]
    [InlineData("hx.", "+- ")]
    [InlineData("tx.", "+-+")]
    [InlineData("X.", "  ")]
    public void EachChangeIsReportedOnce(string frames, string reports)
    {
        var (reported, blocked) = ("", false);
        var wired = new ToggleOrHoldWiredEvent(() => blocked);
        wired.onActivate.Wire(() => reported += '+');
        wired.onDeactivate.Wire(() => reported += '-');
        // Both kinds share the string and the blocked flag, so they must run one after the other,
        // with the string cleared in between.
        ToggleOrHold[] kinds = [new ToggleOrHoldEvent(() => reported += '+', () => reported += '-', () => blocked), wired];

        foreach (var state in kinds)
        {
            reported = "";
            foreach (var (index, frame) in frames.Index())
            {
                blocked = frame is 'x' or 'X';
                state.SetInput(toggle: frame is 't' or 'b' or 'X', hold: frame is 'h' or 'b');
                // Padding ties each report to its frame: "tx." gives "+-+", on by the toggle, off
                // while blocked and on again once free.
                reported = reported.PadRight(index + 1);
            }
            Assert.Equal(reports, reported);
        }
    }

    [Fact]
    public void WhatTheSetterReportedIsNotReportedAgain()
    {
        var reported = "";
        var state = new ToggleOrHoldEvent(() => reported += '+', () => reported += '-');

        state.on = true;
        state.SetInput(toggle: false, hold: true);
        // The hold still keeps the state on, so clearing the toggle reports nothing until the hold
        // is let go.
        state.on = false;
        Assert.Equal("+", reported);
        state.Hold(false);
        Assert.Equal("+-", reported);
    }

    [Theory]
    [InlineData("aim", "+")]
    [InlineData("other", "")]
    public void ALoadReportsTheSavedState(string key, string reports)
    {
        var reported = "";
        var loaded = new ToggleOrHoldEvent(() => reported += '+', () => reported += '-');

        // The state is saved under "aim". Any other key finds nothing, which leaves the new one
        // off and silent.
        loaded.ReadProperties(SaveData.Write(writer => new ToggleOrHoldEvent { on = true }.WriteProperties(writer, "aim")), key);

        Assert.Equal((reports, key == "aim"), (reported, loaded.on));
    }
}
