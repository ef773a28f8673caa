using Vantrel.Shooter;
using static Vantrel.Shooter.TolvaneInputManagerBase;

namespace Vantrel.Tests;

public sealed class InputLayerTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public InputLayerTests() => ShooterStartUp.Run();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void FocusPassesToAMenuAndBack()
    {
        var character = m_World.Add(new Listener(FpsInputContext.Character));
        var always = m_World.Add(new Listener(FpsInputContext.None));
        m_World.Tap(Key.Space);
        var menu = m_World.Add(new Listener(FpsInputContext.Menu));
        m_World.Tap(Key.Space);
        menu.Enabled = false;
        m_World.Tap(Key.Space);

        Assert.Equal("gain down up lose gain down up", character.Log);
        Assert.Equal("gain down up lose", menu.Log);
        Assert.Equal("gain down up down up down up", always.Log);
    }

    [Fact]
    public void KeyAndPadTogetherAreOnePress()
    {
        var (listener, pad) = (m_World.Add(new Listener(FpsInputContext.Character)), InputFeed.Connect("Any pad"));
        InputFeed.Set(pad, PadButton.South, true);
        m_World.RunFrames(2);
        m_World.Hold(0.1f, Key.Space);
        m_World.RunFrames(2);
        Assert.Equal("gain down", listener.Log);

        InputFeed.Set(pad, PadButton.South, false);
        m_World.RunFrames(2);
        Assert.Equal("gain down up", listener.Log);
    }

    [Fact]
    public void APadThatIsPulledOrSwitchedOffHoldsNothing()
    {
        var (listener, pad) = (m_World.Add(new Listener(FpsInputContext.Character)), InputFeed.Connect("Any pad"));
        InputFeed.Set(pad, PadButton.South, true);
        InputFeed.Set(pad, PadAxis.RightX, 1f);
        m_World.RunFrames(2);
        Assert.Equal((true, 1f, 0f, "Any pad"), State());

        TolvaneInputManager.gamepadProfiles[0].m_AnalogueSetup = GamepadProfile.AnalogueSetup.RightMoveLeftLook;
        Assert.Equal((true, 0f, 1f, "Any pad"), State());

        FpsSettings.gamepad.useGamepad = false;
        Assert.Equal((false, 0f, 0f, "Any pad"), State());

        FpsSettings.gamepad.useGamepad = true;
        m_World.RunFrames();
        InputFeed.Disconnect(pad);
        m_World.RunFrames();
        Assert.Equal((false, 0f, 0f, ""), State());

        (bool, float, float, string) State() => (listener.GetButton(FpsInputButton.Jump),
            listener.GetAxis(FpsInputAxis.LookX), listener.GetAxis(FpsInputAxis.MoveX), connectedGamepad);
    }

    [Theory]
    [InlineData("Controller (XBOX One For Windows)", 1)]
    [InlineData("xbox", 0)]
    [InlineData("Wireless Controller", 2)]
    [InlineData("\u0170", 1)]
    [InlineData("Steering wheel", -1)]
    public void APadIsKnownByItsName(string name, int table) => Assert.Equal(table, TolvaneInputManager.GamepadIndexOf(name));

    [Fact]
    public void EscapeGoesToTheLatestHandlerOrElseFlipsTheCursor()
    {
        var called = "";
        Action a = () => called += "a", b = () => called += "b";
        PushEscapeHandler(a);
        PushEscapeHandler(b);
        PushEscapeHandler(a);
        m_World.Tap(Key.Escape);
        PopEscapeHandler(a);
        m_World.Tap(Key.Escape);
        Assert.Equal(("ab", false), (called, captureMouseCursor));

        PopEscapeHandler(b);
        m_World.Tap(Key.Escape);
        Assert.Equal(("ab", true), (called, captureMouseCursor));
    }

    [Theory]
    [InlineData(Key.Q, KeyboardLayout.Qwerty, KeyboardLayout.Azerty, Key.A)]
    [InlineData(Key.A, KeyboardLayout.Azerty, KeyboardLayout.Qwertz, Key.Q)]
    [InlineData(Key.Comma, KeyboardLayout.Qwerty, KeyboardLayout.Azerty, Key.Semicolon)]
    [InlineData(Key.Comma, KeyboardLayout.Azerty, KeyboardLayout.Qwerty, Key.M)]
    [InlineData(Key.X, KeyboardLayout.Qwerty, KeyboardLayout.Dvorak, Key.Q)]
    [InlineData(Key.P, KeyboardLayout.Qwerty, KeyboardLayout.Colemak, Key.Semicolon)]
    [InlineData(Key.Space, KeyboardLayout.Qwertz, KeyboardLayout.Dvorak, Key.Space)]
    public void AKeyKeepsItsPlaceInAnotherLayout(Key key, KeyboardLayout from, KeyboardLayout to, Key expected) =>
        Assert.Equal(expected, KeyboardLayouts.Translate(key, from, to));

    [Fact]
    public void TheDefaultKeysLineUpWithTheButtonsAndDoNotClash()
    {
        var rows = DefaultControls.Manager().m_InputButtons;
        Assert.Equal(FpsInputButton.names, TolvaneInputManager.fixedInputButtons.Concat(rows.Select(row => row.name)));
        Assert.Empty(
            from a in rows
            from b in rows
            where a != b && a.defaultPrimary != Key.None && a.defaultPrimary == b.defaultPrimary
                && !KeyBindingContextMatrix.CanOverlap(a.context, b.context)
            select a.name);
    }

    private sealed class Listener(FpsInputContext context) : FpsInput
    {
        private readonly List<string> m_Log = [];

        public string Log => string.Join(' ', m_Log);

        public override FpsInputContext inputContext => context;

        protected override void OnGainFocus() => m_Log.Add("gain");

        protected override void OnLoseFocus() => m_Log.Add("lose");

        protected override void UpdateInput()
        {
            if (GetButtonDown(FpsInputButton.Jump))
                m_Log.Add("down");
            if (GetButtonUp(FpsInputButton.Jump))
                m_Log.Add("up");
        }
    }
}
