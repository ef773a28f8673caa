/*
 * Drives the key bindings through fed key events and reads back button states and stored keys.
 * After feeds one event, runs a frame and returns how Forward looks in that frame, since states
 * change only as frames run. Changes of binding are collected in m_Told as text, for example "Jump
 * 1 Space", where 1 means the primary key and 2 the secondary. Start-up runs before the
 * constructor subscribes.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class KeyBindingTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly List<string> m_Told = [];

    public KeyBindingTests()
    {
        ShooterStartUp.Run();
        Keys.onRebind += (button, primary, key) => m_Told.Add($"{button} {(primary ? 1 : 2)} {key}");
    }

    private static FpsKeyBindings Keys => FpsSettings.keyBindings;

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// W and the up arrow both drive Forward. Down belongs to the first key pressed and Up to the
    /// last one released, so the second press and the first release report neither. A tap, pressed
    /// and released within one frame, must still show Down.
    /// </summary>
    [Fact]
    public void TwoKeysOfOneButtonMakeOnePressAndOneRelease()
    {
        Assert.Equal((true, true, false), After(InputFeed.KeyDown, Key.W));
        Assert.Equal((false, true, false), After(InputFeed.KeyDown, Key.UpArrow));
        Assert.Equal((false, true, false), After(InputFeed.KeyUp, Key.W));
        Assert.Equal((false, false, true), After(InputFeed.KeyUp, Key.UpArrow));
        Assert.True(After(InputFeed.Tap, Key.W).Down); // however short
    }

    /// <summary>
    /// Buttons that lose the key are told first, the rebound one last. Right mouse is shared by
    /// SecondaryFire and Aim: Jump takes it from both, AimToggle only from Aim. A key can also move
    /// between the two places of one button. Delete clears the binding, while Escape and the
    /// Windows key leave Space in place.
    /// </summary>
    [Theory]
    [InlineData(FpsInputButton.Jump, true, Key.Keypad5, "Jump 1 Keypad5")]
    [InlineData(FpsInputButton.Jump, true, Key.UpArrow, "Forward 2 None, Jump 1 UpArrow")]
    [InlineData(FpsInputButton.Jump, true, Key.MouseRight, "SecondaryFire 1 None, Aim 1 None, Jump 1 MouseRight")]
    [InlineData(FpsInputButton.AimToggle, true, Key.MouseRight, "Aim 1 None, AimToggle 1 MouseRight")]
    [InlineData(FpsInputButton.Jump, false, Key.Space, "Jump 1 None, Jump 2 Space")]
    [InlineData(FpsInputButton.Jump, true, Key.Space, "Jump 1 Space")]
    [InlineData(FpsInputButton.Jump, true, Key.Delete, "Jump 1 None")]
    [InlineData(FpsInputButton.Jump, true, Key.Escape, "Jump 1 Space")]
    [InlineData(FpsInputButton.Jump, true, Key.LeftWindows, "Jump 1 Space")]
    public void TheNextKeyIsBoundAndTakenFromThoseItWouldClashWith(int button, bool primary, Key pressed, string told)
    {
        Keys.RebindInput(FpsInputButton.Reload, primary: true); // replaced without a word
        Keys.RebindInput(button, primary);
        After(InputFeed.KeyDown, pressed);
        // The press that sets the binding must not also count as a press of the button.
        Assert.False(Keys.GetButton(button));
        // This second key comes after the rebinding has ended and must not be captured; it would
        // add an entry to m_Told.
        After(InputFeed.Tap, Key.Keypad9);

        Assert.Equal(told, string.Join(", ", m_Told));
        // The last word told has to be the key that is now stored.
        Assert.EndsWith($" {(primary ? Keys.GetPrimaryKey(button) : Keys.GetSecondaryKey(button))}", told);
    }

    /// <summary>
    /// The first Escape ends the rebinding and is used up by it. The two extra frames make sure
    /// that it does not reach the handler late.
    /// </summary>
    [Fact]
    public void EscapeReachesTheMenuOnlyAfterTheRebinding()
    {
        var escapes = 0;
        TolvaneInputManagerBase.PushEscapeHandler(() => escapes++);
        Keys.RebindInput(FpsInputButton.Jump, primary: true);

        After(InputFeed.Tap, Key.Escape);
        m_World.RunFrames(2);
        Assert.Equal(0, escapes);
        After(InputFeed.Tap, Key.Escape);
        Assert.Equal(1, escapes);
    }

    /// <summary>
    /// Returns the state of Forward whichever key was fed; several callers use it only to feed a
    /// key and run the frame.
    /// </summary>
    private (bool Down, bool Held, bool Up) After(Action<Key> feed, Key key)
    {
        feed(key);
        m_World.RunFrames();
        return (Keys.GetButtonDown(FpsInputButton.Forward), Keys.GetButton(FpsInputButton.Forward),
            Keys.GetButtonUp(FpsInputButton.Forward));
    }
}
