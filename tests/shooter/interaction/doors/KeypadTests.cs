/*
 * Presses the keypad popup's buttons and keys and checks its readout, sounds and answer. Tests
 * adjust m_Template first, then Show puts up a menu, opens the popup from the template and has its
 * two callbacks write to m_Results. From then on the open popup is reached through the world by
 * its widget name. The final test leaves the menu out and uses the keypad object directly.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class KeypadTests : DoorStage
{
    private readonly KeypadPopup m_Template = KeypadLayout.Create();
    private readonly List<string> m_Results = [];

    /// <summary>
    /// The readout fills free places with dashes, and null means that the popup has closed. A wrong
    /// code empties the readout and leaves the keypad open. Keys pressed after the right code still
    /// sound but change nothing.
    /// </summary>
    [Theory]
    [InlineData("1", "1---", "")]
    [InlineData("1 2 Delete 0", "10--", "")]
    [InlineData("Delete 1 2 Clear", "----", "")]
    [InlineData("4 7 1 6", "----", "failed")]
    [InlineData("4 7 1 5", null, "unlocked")]
    [InlineData("4 7 1 5 9 Delete Clear", null, "unlocked")]
    public void EveryKeySoundsAndACompleteCodeIsAnswered(string keys, string? readout, string result)
    {
        Show([4, 7, 1, 5]);

        World.Press(keys.Split(' '));
        Assert.Equal(keys.Split(' ').Length, World.Sounds.Count(sound => sound.Contains("keypad-button")));
        // Success is reported at once, while the popup is still shown. Failure is not reported
        // until some time has passed, so at this point the list is empty for it.
        Assert.Equal(result == "unlocked" ? [result] : [], m_Results);
        Assert.True(World.IsShown("Keypad"));
        World.Run(1.1f);

        Assert.Equal((readout, result), (World.IsShown("Keypad") ? World.TextOf("Readout") : null, string.Concat(m_Results)));
        Assert.Equal(result == "unlocked", World.Sounds.Exists(sound => sound.EndsWith("keypad-accept")));
        Assert.Equal(result == "failed", World.Sounds.Exists(sound => sound.EndsWith("keypad-error")));
    }

    /// <summary>
    /// Backspace takes back one digit, so 4, 0, 7, Backspace, 9 reads "409-". The Delete key
    /// empties the readout, unlike the popup's own "Delete" button, which removes one digit.
    /// </summary>
    [Theory]
    [InlineData("409-", Key.Digit4, Key.Keypad0, Key.Digit7, Key.Backspace, Key.Keypad9)]
    [InlineData("1---", Key.Digit4, Key.Digit7, Key.Delete, Key.Digit1)]
    public void TheKeyboardPressesItsKeys(string readout, params Key[] keys)
    {
        Show([4, 7, 1, 5]);

        World.Tap(keys);

        Assert.Equal(readout, World.TextOf("Readout"));
    }

    /// <summary>
    /// With eight buttons starting at 1, 9 becomes 8 and 0 becomes 1, so 9, 0, 4 turns into "814".
    /// An empty code becomes "1", and eleven digits are cut to ten. The note shows the fitted code,
    /// and typing that must unlock.
    /// </summary>
    [Theory]
    [InlineData(new[] { 9, 0, 4 }, "814")]
    [InlineData(new int[0], "1")]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6, 7, 8, 7, 6, 5 }, "1234567876")]
    public void TheCodeIsMadeToFitKeysFromOneToEight(int[] code, string shown)
    {
        (m_Template.m_DigitButtons, m_Template.m_StartingDigit) = (m_Template.m_DigitButtons[1..9], 1);
        m_Template.m_CompletionDelay = 0f;
        Show(code, known: true);
        Assert.Equal(shown, World.TextOf("Note/Code"));

        World.Press([.. shown.Select(digit => $"{digit}")]);

        Assert.Equal(["unlocked"], m_Results);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWrongCodeOrBackClosesAndReportsOneFailure(bool goesBack)
    {
        m_Template.m_CloseOnFail = true;
        Show([1]);
        Assert.False(World.IsShown("Note"));

        if (goesBack)
            World.Widget("Keypad").Require<KeypadPopup>().Back();
        else
            World.Press("2");
        // Time enough for both the delayed failure and the closing, so a second report would show
        // up as well.
        World.Run(1.5f);

        Assert.False(World.IsShown("Keypad"));
        Assert.Equal(["failed"], m_Results);
    }

    [Fact]
    public void WithoutAMenuAUseEndsAfterItsEvent()
    {
        var keypad = World.Add(new KeypadInteractiveObject { m_Door = World.Add(new SlidingDoor()), m_KeypadPopup = m_Template });
        keypad.onUsed += () => m_Results.Add("used");

        keypad.Interact(Carrying());

        Assert.Equal(["used"], m_Results);
    }

    private void Show(int[] code, bool known = false)
    {
        // The popup needs a menu to appear in, so this has to come before ShowPrefabPopup.
        World.Add(MenuWidgets.Root(new MainMenu { m_StartingNavControls = new MenuNavControls() }, []));
        World.RunFrames();
        PrefabPopupContainer.ShowPrefabPopup(m_Template)!
            .Initialise(code, () => m_Results.Add("unlocked"), () => m_Results.Add("failed"), known);
        World.Run(0.3f);
    }
}
