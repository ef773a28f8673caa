/*
 * Checks the key bindings page of the options menu, from capturing a key to what the game then
 * does with it. A click on a cell such as "Jump/Primary" makes it wait, and the next key is
 * stored, clears the cell or cancels. A Key value stands for a place on the keyboard, while the
 * bindings and the page use the label which the chosen layout gives that place. Other tests
 * restart into a second TestWorld or close the menu and play.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Engine.Key;

namespace Vantrel.Tests;

public sealed class BindingPageTests : IDisposable
{
    private readonly TestWorld m_World = new();

    /// <summary>
    /// The test framework makes a new instance for each case, so each one starts in a paused game
    /// with this page open.
    /// </summary>
    public BindingPageTests()
    {
        m_World.Enter(CourseScene.Name);
        m_World.Tap(Escape);
        m_World.Press("Options", "Key bindings");
    }

    private static FpsKeyBindings Keys => FpsSettings.keyBindings;

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// A waiting cell must swallow the key. Backspace empties the cell and Escape leaves Space in
    /// it; the others become the binding. F5 must not save, the quote key must not hide the
    /// widgets, and the arrow must not move the selection away from Jump.
    /// </summary>
    [Theory]
    [InlineData(DownArrow, "DownArrow")]
    [InlineData(Return, "Return")]
    [InlineData(F5, "F5")]
    [InlineData(O, "O")]
    [InlineData(Quote, "Quote")]
    [InlineData(MouseLeft, "MouseLeft")]
    [InlineData(Backspace, "")]
    [InlineData(Escape, "Space")]
    public void TheAwaitedKeyDoesNothingElse(Key key, string shown)
    {
        m_World.ClickPart("Jump/Primary");
        Assert.Equal(("???", true), (m_World.TextOf("Jump/Primary"), m_World.IsShown("CaptureNotice")));
        m_World.Run(0.5f); // or a click would be a double one
        m_World.Tap(key);

        Assert.Equal((shown, "Jump", true), (m_World.TextOf("Jump/Primary"), Ui.Selected?.Name, Ui.TakesInput));
        Assert.False(m_World.IsShown("CaptureNotice") || m_World.IsShown("PopupSurround") || SaveGameManager.hasAvailableSaves);
        Assert.True(m_World.IsShown("Widgets"));
    }

    [Fact]
    public void ADoubleClickOnACellTakesNoButtonFromFireAndTheCellGoesOnWaiting()
    {
        // The second click must not be taken as the left mouse button, or Jump would get it and
        // primary fire would lose it. The cell still waits, as K shows.
        m_World.DoubleClick("Jump/Primary");
        Assert.Equal(("???", MouseLeft), (m_World.TextOf("Jump/Primary"), Keys.GetPrimaryKey(FpsInputButton.PrimaryFire)));

        m_World.Tap(K);
        Assert.Equal("K", m_World.TextOf("Jump/Primary"));
    }

    [Fact]
    public void AKeyLeavesTheRowThatHadItAndUnreadButtonsHaveNoRow()
    {
        // R belonged to Reload. A key can serve one row only, so Reload's cell becomes empty while
        // Use keeps F as its primary key.
        Bind("Use/Secondary", R);

        Assert.Equal(["F", "R", ""],
            [m_World.TextOf("Use/Primary"), m_World.TextOf("Use/Secondary"), m_World.TextOf("Reload/Primary")]);
        Assert.False(m_World.IsShown("Map") || m_World.IsShown("Stats"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePadsBackButtonAndHidingThePageEndACapture(bool byPad)
    {
        var pad = InputFeed.Connect("Pad");
        m_World.ClickPart("Jump/Primary");
        if (byPad)
            m_World.Tap(pad, PadButton.East);
        else
            Scenes.FindFirst<InGameMenu>()!.HidePanel();
        // The capture is over by now, so K must change nothing and Jump stays on Space. The pad's
        // button ends just the capture and leaves the page open, whereas hiding the panel closes
        // both.
        m_World.Tap(K);

        Assert.Equal((Space, true, byPad),
            (Keys.GetPrimaryKey(FpsInputButton.Jump), Ui.TakesInput, m_World.IsShown("Reset to defaults")));
    }

    [Fact]
    public void AfterAResetToAzertyTheSameKeysWalkAndAllThatNamesThemFollows()
    {
        // Choosing a layout changes nothing until the reset, so Forward still reads W here.
        m_World.ClickPart("Keyboard layout/Next");
        Assert.Equal("W", m_World.TextOf("Forward/Primary"));
        Assert.Contains("next reset", m_World.TextOf("Keyboard layout/Description"));
        m_World.Press("Reset to defaults");
        // The test presses places and reads labels: on Azerty the place of M is labelled Comma,
        // and the place of Comma is labelled Semicolon.
        Bind("Use/Primary", M);
        Bind("Reload/Primary", Comma);
        Bind("Quickslot1/Primary", K);
        Assert.Equal(["Z", "S", "Q", "D", "Comma", "Semicolon"],
            ((string[])["Forward", "Backward", "Left", "Right", "Use", "Reload"])
                .Select(row => m_World.TextOf($"{row}/Primary")));

        m_World.Press("Back", "Resume");
        // The place of W is now labelled Z and still walks forward; the widgets and the sign in
        // the world have to show the new label too.
        m_World.Hold(1f, W);
        Assert.True(m_World.Player.Transform.Position.Z > CourseScene.Start.Z + 2f);
        Assert.Equal("Z", m_World.Widget("Joystick/Keys").RequireInChildren<UiText>().Text);
        Assert.Equal("K", m_World.Widget("Slots").RequireInChildren<UiText>().Text);
        Assert.Contains(Scenes.FindAll<WorldText>([]), sign => sign.Text.StartsWith("[Z] [Q] [S] [D]", StringComparison.Ordinal));
    }

    [Fact]
    public void EveryLayoutLabelsEachKeyOnceAndAResetLeavesEveryButtonInItsPlace()
    {
        var (all, usual) = (Enum.GetValues<Key>(), Places());
        foreach (var layout in Enum.GetValues<KeyboardLayout>())
        {
            // Sorted, the labels must equal the full list of keys. A label used twice or left out
            // would break this, and with it the way back from label to place.
            Assert.Equal(all, all.Select(place => KeyboardLayouts.LabelAt(place, layout)).Order());
            Keys.ResetToDefault(layout);
            Assert.Equal(usual, Places());
        }

        // Turns each primary key back into its place, which makes the bindings of different
        // layouts comparable.
        static Key[] Places() =>
        [
            .. Enumerable.Range(0, FpsInputButton.count)
                .Select(button => KeyboardLayouts.PlaceOf(Keys.GetPrimaryKey(button), Keys.layout)),
        ];
    }

    /// <summary>
    /// Untouched preferences bring back Azerty and J. A single spoilt value discards the whole set,
    /// so both the layout and Jump return to their defaults.
    /// </summary>
    [Theory]
    [InlineData("", 0, "Azerty", "J")]
    [InlineData("kb.secondary.count", 50, "Qwerty", "Space")]
    [InlineData("kb.primary.20", 9999, "Qwerty", "Space")]
    [InlineData("kb.layout", 9, "Qwerty", "Space")]
    public void BindingsAreThereAfterARestartUnlessTheyAreSpoilt(string spoiltKey, int value, string layout, string jump)
    {
        Keys.ResetToDefault(KeyboardLayout.Azerty);
        Bind("Jump/Primary", J);
        if (spoiltKey != "")
            Preferences.SetInt(spoiltKey, value);

        var data = DataFolder.Path;
        using var next = new TestWorld();
        // The second world has to share the first one's data folder before it loads the menu, or
        // it would find no stored bindings.
        DataFolder.Path = data;
        next.Load(MainMenuScene.Name);
        next.Press("Options", "Key bindings");
        Assert.Equal((layout, jump), (next.TextOf("Keyboard layout/Value"), next.TextOf("Jump/Primary")));
    }

    /// <summary>
    /// Letters that match no known layout, as in the last case, fall back to Qwerty. The caps are
    /// read in the order forward, left, backward, right, so the first one is also the label of
    /// Forward.
    /// </summary>
    [Theory]
    [InlineData("azyw", "ZQSD", "Azerty")]
    [InlineData("qwzy", "WASD", "Qwertz")]
    [InlineData("йцня", "WASD", "Qwerty")]
    public void WithoutStoredBindingsTheKeysAreNamedAsOnThePlayersKeyboard(string letters, string caps, string layout)
    {
        using var next = new TestWorld();
        Device.KeyboardLetters = letters;
        next.EnterMission();
        var texts = next.Widget("Joystick/Keys").GetAllInChildren<UiText>([]).Select(cap => cap.Text);
        Assert.Equal(caps, string.Concat(texts));

        next.Load(MainMenuScene.Name);
        next.Press("Options", "Key bindings");
        Assert.Equal((layout, caps[..1]), (next.TextOf("Keyboard layout/Value"), next.TextOf("Forward/Primary")));
    }

    [Fact]
    public void TheSprintToggleSprintsUntilItIsPressedAgainOrHeCrouches()
    {
        Bind("SprintToggle/Primary", CapsLock);
        m_World.Press("Back", "Resume");
        var walking = Speed();

        m_World.Tap(CapsLock);
        Assert.True(Speed() > 1.2f * walking);
        m_World.Tap(CapsLock);
        Assert.Equal(walking, Speed(), 0.3f);
        // Crouching ends the sprint. The second C lets him stand again, so that the speed measured
        // is that of walking and not of crouching.
        m_World.Tap(CapsLock, C, C);
        Assert.Equal(walking, Speed(), 0.3f);

        float Speed()
        {
            // Starts each measurement from the same spot and direction, which makes the speeds
            // comparable.
            m_World.WalkFrom(CourseScene.Start, yaw: 0f, seconds: 1f);
            m_World.Hold(1.5f, W);
            return m_World.Player.motionController!.characterController.velocity.Z;
        }
    }

    /// <summary>
    /// Needs the page to be open: the click makes the cell wait and the tap supplies the key.
    /// </summary>
    private void Bind(string slot, Key key)
    {
        m_World.ClickPart(slot);
        m_World.Tap(key);
    }
}
