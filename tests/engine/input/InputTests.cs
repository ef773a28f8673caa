/*
 * Feeds raw key, mouse, touch and gamepad events through InputFeed and checks what Input reports
 * after the next frame. Events gather until m_World.RunFrames turns them into the state of one
 * frame, so each test first feeds, then runs, then reads. Both sides are static, and the tests
 * count on starting with nothing held and the mouse at zero.
 */
namespace Vantrel.Tests;

public sealed class InputTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    // Frames are divided by spaces. In: + presses, - lets go. Out: D went down, H held, U went up.
    [Theory]
    [InlineData("+ . - .", "DH H U .")]
    [InlineData("+- . .", "DH U .")]
    [InlineData("+ -+ .", "DH DH H")]
    [InlineData("+- +- .", "DH DH U")]
    [InlineData("+ + -", "DH H U")]
    [InlineData("- .", ". .")]
    public void NoPressIsLostHoweverShort(string events, string expected)
    {
        var seen = new List<string>();
        foreach (var frame in events.Split(' '))
        {
            // The dot stands for a frame without events and is trimmed away. In "+-" the press and
            // release share a frame: the key still counts as down and held in that frame, and its
            // release is reported in the next. In "+ + -" the second press of a key already held
            // isn't a new one.
            foreach (var change in frame.Trim('.'))
                (change == '+' ? (Action<Key>)InputFeed.KeyDown : InputFeed.KeyUp)(Key.F);

            m_World.RunFrames();
            var state = (Input.WentDown(Key.F) ? "D" : "") + (Input.IsHeld(Key.F) ? "H" : "") + (Input.WentUp(Key.F) ? "U" : "");
            seen.Add(state == "" ? "." : state);
            // F is the only key in use, so the summary for all keys must agree with it in each
            // frame.
            Assert.Equal(Input.WentDown(Key.F), Input.AnyKeyWentDown);
        }

        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Fact]
    public void AClickWithinOneFrameKeepsItsPlaceAndOrder()
    {
        // The mouse ends the frame at 15, but both clicks happened at 10. Each event must carry
        // the position of its own moment, or a quick click would land where the mouse went
        // afterwards.
        InputFeed.MoveMouseTo(new(10, 20));
        InputFeed.Tap(Key.MouseLeft);
        InputFeed.Tap(Key.MouseRight);
        InputFeed.MoveMouseBy(new(5, 5));
        m_World.RunFrames();

        Assert.Equal(
            [
                (PointerAction.Moved, 10f), (PointerAction.Down, 10f), (PointerAction.Up, 10f),
                (PointerAction.RightDown, 10f), (PointerAction.RightUp, 10f), (PointerAction.Moved, 15f),
            ],
            Input.PointerEvents.Select(e => (e.Action, e.Position.X)));
        // Events and movement last for one frame. Without new input both must be gone.
        m_World.RunFrames();
        Assert.Empty(Input.PointerEvents);
        Assert.Equal(Vector2.Zero, Input.MouseMovement);
    }

    [Fact]
    public void ACapturedMouseMovesAndFiresButPointsAtNothing()
    {
        InputFeed.MoveMouseBy(new(10, 20));
        m_World.RunFrames();
        // Capturing clears the movement already reported for this frame, so the view doesn't jump
        // by the distance the free cursor travelled.
        Input.CursorCaptured = true;
        Assert.Equal(Vector2.Zero, Input.MouseMovement);

        // Movements within a frame add up to (4000, -50) and aren't limited by the window. The
        // axis scales them by a tenth, giving 400. The position stays where it was when the
        // capture began.
        InputFeed.MoveMouseBy(new(3000, 0));
        InputFeed.MoveMouseBy(new(1000, -50));
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.RunFrames();

        Assert.Equal(new(4000, -50), Input.MouseMovement);
        Assert.Equal(400f, Input.Axis("Mouse X"), 0.01f);
        Assert.Equal(new(10, 20), Input.MousePosition);
        Assert.True(Input.WentDown(Key.MouseLeft));
        // The button reads as down for the game, yet the UI gets a single cancel and no click.
        Assert.Equal(PointerAction.Cancelled, Assert.Single(Input.PointerEvents).Action);
    }

    [Fact]
    public void TouchesGoThroughTheirPhasesAndTakeTheLowestFreeId()
    {
        // The first finger goes down and up within one frame. It shows as Began now and as Ended
        // in the next, and keeps id 0 until then, so the second finger gets 1.
        InputFeed.FingerDown(70, new(1, 1));
        InputFeed.FingerUp(70, new(1, 1));
        InputFeed.FingerDown(80, new(100, 0));
        AssertNextFrame(new(0, TouchPhase.Began, new(1, 1)), new(1, TouchPhase.Began, new(100, 0)));

        // Two moves in a frame become one touch at the last position, with the whole way from 100
        // to 130 as its movement.
        InputFeed.MoveFinger(80, new(110, 0));
        InputFeed.MoveFinger(80, new(130, 0));
        AssertNextFrame(new(0, TouchPhase.Ended, new(1, 1)), new(1, TouchPhase.Moved, new(130, 0), new(30, 0)));

        // Id 0 is free again and goes to the new finger. The resting finger keeps 1 and adds no
        // pointer event.
        InputFeed.FingerDown(90, new(2, 2));
        AssertNextFrame(new(0, TouchPhase.Began, new(2, 2)), new(1, TouchPhase.Stationary, new(130, 0)));
        Assert.Equal([new(PointerAction.Down, 0, new(2, 2))], Input.PointerEvents);

        InputFeed.FingerUp(80, new(130, 0));
        AssertNextFrame(new(0, TouchPhase.Stationary, new(2, 2)), new(1, TouchPhase.Ended, new(130, 0)));
        AssertNextFrame(new Touch(0, TouchPhase.Stationary, new(2, 2)));
    }

    [Fact]
    public void TheSyntheticTouchStaysAmongTheFirstTwoAndOutOfTheUi()
    {
        var look = new Touch(9, TouchPhase.Moved, new(1500, 500));
        // The touch is set once and stays through the later frames until it is replaced. It
        // appears among the touches but raises no pointer event, so it can't press anything in the
        // UI.
        Input.SyntheticTouch = look;
        AssertNextFrame(look);
        Assert.Empty(Input.PointerEvents);

        InputFeed.FingerDown(1, Vector2.Zero);
        InputFeed.FingerDown(2, Vector2.Zero);
        m_World.RunFrames();
        // With two real fingers down, the synthetic touch takes second place, so code that reads
        // just the first two touches still finds it.
        Assert.Equal([0, 9, 1], Input.Touches.Select(touch => touch.Id));
    }

    [Fact]
    public void PadsAreReadByNameWithADeadZoneUntilTheyAreUnplugged()
    {
        // The idle pad is connected first, so this fails if axes are read from the first pad
        // alone.
        InputFeed.Connect("Idle pad");
        var pad = InputFeed.Connect("Arcade stick");
        InputFeed.Set(pad, PadAxis.LeftX, 0.1f);
        InputFeed.Set(pad, PadAxis.LeftY, -1f);
        // Press and release fall into one frame, and the button must still read 1. The deflection
        // of 0.1 lies in the dead zone and reads 0.
        InputFeed.Set(pad, PadButton.South, pressed: true);
        InputFeed.Set(pad, PadButton.South, pressed: false);
        m_World.RunFrames();

        Assert.Equal(0f, Input.Axis("Gamepad Axis 1"));
        Assert.Equal(-1f, Input.Axis("Gamepad AxisInv 2"));
        Assert.Equal(1f, Input.Axis("Gamepad Button 0"));

        // The stick was never moved back, so its last value of -1 has to vanish with the pad.
        InputFeed.Disconnect(pad);
        m_World.RunFrames();
        Assert.Equal(0f, Input.Axis("Gamepad AxisInv 2"));
    }

    [Fact]
    public void KeyAxesEaseInAndReleaseAllDropsEverything()
    {
        InputFeed.KeyDown(Key.LeftArrow);
        // The raw axis jumps to -1 at once, while the smoothed one has covered only part of the
        // way after 0.1 s.
        m_World.Run(0.1f);
        Assert.Equal(-1f, Input.RawAxis("Horizontal"));
        Assert.InRange(Input.Axis("Horizontal"), -0.5f, -0.1f);

        // Releasing everything sets the smoothed axis to 0 by the next frame, instead of letting
        // it ease back, and the key no longer counts as held although no KeyUp was fed.
        Input.ReleaseAll();
        m_World.RunFrames();
        Assert.Equal(0f, Input.Axis("Horizontal"));
        Assert.False(Input.IsHeld(Key.LeftArrow));
    }

    /// <summary>
    /// Runs one frame and compares the whole list of touches, in order. Each call uses up a frame,
    /// so events must be fed beforehand and a second call sees the following phase.
    /// </summary>
    private void AssertNextFrame(params Touch[] touches)
    {
        m_World.RunFrames();
        Assert.Equal(touches, Input.Touches);
    }
}
