/*
 * Feeds keyboard, mouse, wheel and gamepad input into a world with a floor and a player, and
 * checks how he moves, turns, aims and fires. Input goes in through InputFeed or the TestWorld
 * helpers and takes effect as frames run; the outcome is read from the player, his weapon or the
 * flags of MobileInputHandler, such as shoot, aim and doCrouch. Those flags are static and
 * imported, so they are reached here by name alone.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;
using static Vantrel.Player.MobileInputHandler;

namespace Vantrel.Tests;

public sealed class DesktopControlTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly FpsSoloCharacter m_Player;

    public DesktopControlTests()
    {
        Ground.Floor();
        m_Player = m_World.SpawnPlayer();
    }

    private Vector3 Velocity => m_Player.motionController!.characterController.velocity;
    /// <summary>
    /// Degrees turned from the forward axis, positive to the right; the value wraps at 180.
    /// </summary>
    private float Yaw => Vector3.SignedAngle(Vector3.Forward, m_Player.aimController!.heading, Vector3.Up);

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Sideways speed is three quarters of forward speed: 3 of 4 when walking, 5.25 of 7 when
    /// sprinting. Shift does nothing without a direction, and crouching wins when both keys are
    /// down.
    /// </summary>
    [Theory]
    [InlineData("Walk", 0f, 4f, Key.W)]
    [InlineData("Walk", -3f, 0f, Key.LeftArrow)]
    [InlineData("Walk", 0f, 0f, Key.LeftShift)]
    [InlineData("Sprint", 0f, 7f, Key.W, Key.LeftShift)]
    [InlineData("Sprint", 5.25f, 0f, Key.D, Key.LeftShift)]
    [InlineData("Crouch", 0f, 2f, Key.W, Key.LeftControl)]
    [InlineData("Crouch", 0f, 2f, Key.W, Key.LeftControl, Key.LeftShift)]
    public void KeysMoveHimWhileTheyAreHeld(string state, float right, float forward, params Key[] keys)
    {
        m_World.Hold(1f, keys);
        Assert.Equal(state, m_World.Move);
        Assert.Equal(0f, Vector3.Distance(new(right, 0f, forward), Velocity), 0.1f);

        m_World.Run(1f);
        Assert.Equal("Walk", m_World.Move);
        Assert.Equal(0f, Velocity.Length(), 0.05f);
    }

    [Theory]
    [InlineData(Key.LeftShift)]
    [InlineData(Key.LeftControl)]
    public void AKeyHeldForOneFrameDoesNotStick(Key key)
    {
        // W stays down for the whole test, so a sprint or crouch that outlived its key would show
        // in the state.
        InputFeed.KeyDown(Key.W);
        m_World.Hold(m_World.FrameTime, key);
        m_World.Run(0.5f);

        Assert.Equal("Walk", m_World.Move);
    }

    [Fact]
    public void TheToggleKeyCrouchesAndLowersWhatSoldiersSee()
    {
        var target = Scenes.FindByTag(PlayerTemplate.ShootTargetTag)!.Transform;
        m_World.Tap(Key.C);
        m_World.Run(1f);
        Assert.InRange(target.Position.Y, 0.4f, 0.8f);

        m_World.Tap(Key.C);
        m_World.Run(1f);
        Assert.Equal(1.3f, target.Position.Y, 0.02f);
    }

    [Fact]
    public void ACrouchHoldsEachWeaponThatIsDrawnInItsStance()
    {
        m_World.Run(1f);
        // InHand looks up the selected weapon on each call, so the rifle is kept here to be
        // checked after the switch.
        var rifle = InHand();
        m_World.Tap(Key.C);
        var crouched = rifle.currentStance;
        Assert.NotEmpty(crouched);

        m_World.Tap(Key.Digit2);
        m_World.Run(1.5f);
        // The weapon put away loses its stance, while the one drawn takes over the crouched
        // stance.
        Assert.Equal(("", crouched), (rifle.currentStance, InHand().currentStance));

        m_World.Tap(Key.C);
        Assert.Empty(InHand().currentStance);

        BaseWieldableStanceManager InHand() => m_Player.quickSlots!.selected!.Get<BaseWieldableStanceManager>()!;
    }

    [Fact]
    public void SprintingEndsAToggledCrouchAndDyingAToggledAimToo()
    {
        m_World.Tap(Key.C);
        m_World.Hold(1f, Key.W, Key.LeftShift);
        Assert.Equal("Sprint", m_World.Move);

        m_World.Tap(Key.C);
        Aim();
        m_Player.Kill();
        m_World.RunFrames();
        Assert.False(doCrouch || aim);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void AQuarterTurnTakesTheSameWayAtAnyFrameRate(int rate)
    {
        m_World.FrameTime = 1f / rate;
        for (var frame = 0; frame < rate / 2; frame++)
        {
            // 762 units of mouse travel make 90 degrees. They are spread evenly over half a
            // second: 15 frames of 50.8 at 30 Hz, 72 frames of about 10.6 at 144 Hz.
            InputFeed.MoveMouseBy(new(762f / (rate / 2), 0f));
            m_World.RunFrames();
        }
        m_World.Run(0.5f);

        Assert.Equal(90f, Yaw, 0.5f);
    }

    [Theory]
    [InlineData(0.1f, 0.02f)]
    [InlineData(0.005f, 0.1f)]
    public void AFlickTurnsAsFarWhenTheFramesAreUneven(float frameOfTheFlick, float framesAfter)
    {
        m_World.Run(0.5f);
        m_World.FrameTime = frameOfTheFlick;
        InputFeed.MoveMouseBy(new(100f, 0f));
        m_World.RunFrames();
        m_World.FrameTime = framesAfter;
        m_World.RunFrames(10);

        // 100 of the 762 units for a quarter turn give about 11.8 degrees, whatever the length of
        // the frames.
        Assert.Equal(90f * 100f / 762f, Yaw, 0.05f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(500)]
    public void TheShortestClickLastsTwoFramesAndAStep(int rate)
    {
        m_World.FrameTime = 1f / rate;
        var frames = 0;
        InputFeed.Tap(Key.MouseLeft);
        for (m_World.RunFrames(); shoot; m_World.RunFrames())
            frames++;

        // Whole-number division makes rate / 50 the frames in 0.02 s: 0 at 30 Hz, so the minimum
        // of 2 applies, and 10 at 500 Hz. One frame more is allowed.
        Assert.InRange(frames, Math.Max(2, rate / 50), Math.Max(2, rate / 50) + 1);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(10)]
    [InlineData(14)]
    [InlineData(20)]
    [InlineData(28)]
    [InlineData(60)]
    public void EachClickIsOneRoundOnASlowMachineToo(int rate)
    {
        m_World.FrameTime = 1f / rate;
        foreach (var slot in (Key[])[Key.Digit1, Key.Digit2])
        {
            m_World.Tap(slot);
            m_World.Run(2f);
            var loaded = m_World.Firearm.reloader!.currentMagazine;
            for (var click = 1; click <= 3; click++)
            {
                InputFeed.KeyDown(Key.MouseLeft);
                // The first click is as short as one frame; the others last 0.08 s rounded up,
                // which is 1 frame at 8 Hz and 5 at 60 Hz.
                m_World.RunFrames(click == 1 ? 1 : (int)MathF.Ceiling(0.08f * rate)); // depending on when in a frame it came
                InputFeed.KeyUp(Key.MouseLeft);
                m_World.Run(0.5f);
                Assert.Equal(loaded - click, m_World.Firearm.reloader!.currentMagazine);
            }
        }
    }

    [Theory]
    [InlineData(14)]
    [InlineData(60)]
    public void QuickClicksOfThePistolAllCountThoughItIsNotReadyYet(int rate)
    {
        m_World.Tap(Key.Digit2);
        m_World.Run(2f);
        m_World.FrameTime = 1f / rate;
        for (var click = 0; click < 6; click++)
        {
            InputFeed.Tap(Key.MouseLeft);
            // The gap alternates so that the clicks do not keep an even beat: 2 and 3 frames at 14
            // Hz, 10 and 11 at 60 Hz.
            m_World.RunFrames((int)(0.18f * rate) + click % 2);
        }
        m_World.Run(0.5f);

        Assert.Equal(6, 12 - m_World.Firearm.reloader!.currentMagazine);
    }

    /// <summary>
    /// With no hold duration, the tap and the press after it both count. When 0.5 s is asked for,
    /// the tap is too short and just the press held for 1 s does.
    /// </summary>
    [Theory]
    [InlineData(8, 0f, 2)]
    [InlineData(60, 0f, 2)]
    [InlineData(8, 0.5f, 1)]
    public void TheSecondOfTwoQuickPressesOfTheUseKeyCountsToo(int rate, float holdDuration, int expected)
    {
        var (uses, lever) = (0, new InteractiveObject { m_HoldDuration = holdDuration });
        lever.onUsed += () => uses++;
        m_World.Add(new SceneObject("Lever", new Vector3(0f, 1.6f, 1.5f), components: [new BoxCollider { IsTrigger = true }, lever])
        {
            Layer = PhysicsFilter.LayerIndex.InteractiveObjects,
        });
        m_World.Run(0.5f);
        m_World.FrameTime = 1f / rate;

        InputFeed.Tap(Key.F);
        m_World.Run(0.125f);
        m_World.Hold(1f, Key.F);
        m_World.RunFrames();

        Assert.Equal(expected, uses);
    }

    [Fact]
    public void AimAndFireDoNotLetGoOfEachOther()
    {
        InputFeed.KeyDown(Key.MouseRight);
        m_World.Tap(Key.MouseLeft);
        Assert.Equal((false, true), (shoot, aim));

        InputFeed.KeyDown(Key.MouseLeft);
        // The aim button goes up while fire is down, and the aim must last until fire is released.
        InputFeed.KeyUp(Key.MouseRight);
        m_World.RunFrames(3);
        Assert.Equal((true, true), (shoot, aim)); // with auto aim no shot leaves otherwise

        InputFeed.KeyUp(Key.MouseLeft);
        m_World.RunFrames();
        Assert.Equal((false, false, false), (shoot, aim, aimIsOn));
    }

    [Fact]
    public void SightsThatATogglingPressHasRaisedStayUpThroughShotsUntilTheNext()
    {
        m_World.Bind(FpsInputButton.AimToggle, Key.X);
        m_World.Run(1f);

        List<bool> raised = [];
        foreach (var key in (Key[])[Key.X, Key.MouseLeft, Key.X, Key.MouseLeft, Key.X])
        {
            m_World.Hold(0.3f, key);
            m_World.Run(0.3f);
            raised.Add(m_World.Firearm.aimToggleHold!.on);
        }
        // Each value is taken 0.3 s after the key is up: X raises the sights, a shot leaves them
        // up, X lowers them, a shot from lowered sights ends with them lowered, and X raises them
        // again.
        Assert.Equal([true, true, false, false, true], raised);
    }

    /// <summary>
    /// Parts are summed until they make whole notches: 4 × 0.25 makes one, 2 × 0.25 none, and 50 ×
    /// -0.04 makes two backwards, which ends at the Rifle again.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 4, "Pistol")]
    [InlineData(0.25f, 2, "Rifle")]
    [InlineData(-0.04f, 50, "Rifle")]
    [InlineData(1f, 1, "Pistol")]
    public void TheWheelsPartsOfANotchAddUp(float part, int parts, string drawn)
    {
        m_World.Run(1f);
        for (var i = 0; i < parts; i++)
        {
            InputFeed.TurnWheel(part);
            m_World.RunFrames();
        }
        m_World.Run(1f);

        Assert.Equal(drawn, m_Player.quickSlots!.selected!.Object.Name);
    }

    [Fact]
    public void APanelFreesTheCursorAndReleasesAllButTheCrouchUntilItCloses()
    {
        m_World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 0.2f, Key.MouseLeft, Key.MouseRight, Key.R, Key.LeftControl);
        var panel = m_World.Add(Canvas("Menu", [Dimmer("Dimmer")]));
        m_World.RunFrames();
        Assert.Equal((false, true), (Input.CursorCaptured || shoot || aim || reload, doCrouch));

        // While the panel is open, neither Escape nor a click may capture the cursor, and the
        // mouse travel may not turn him.
        InputFeed.KeyUp(Key.MouseLeft);
        InputFeed.MoveMouseBy(new(300f, 0f));
        m_World.Tap(Key.Escape);
        m_World.ClickAt(new(900f, 600f));
        Assert.False(Input.CursorCaptured);

        panel.Active = false;
        InputFeed.MoveMouseBy(new(300f, 0f));
        m_World.RunFrames(3);
        // Yaw is still 0 although the mouse moved twice by 300, about 35 degrees each, once under
        // the panel and once before the cursor was captured again.
        Assert.Equal((true, 0f), (Input.CursorCaptured, Yaw));
    }

    [Fact]
    public void AFreeCursorPressesTheButtonsAndAClickBesideThemTakesItBackWithoutAShot()
    {
        m_World.Tap(Key.Escape);
        m_World.PointAt("Fire");
        m_World.Hold(0.2f, Key.MouseLeft);
        Assert.Equal((false, true), (Input.CursorCaptured, shoot));

        m_World.RunFrames();
        m_World.Press("Jump");
        m_World.Run(0.2f);
        Assert.Equal("Fall", m_World.Move);

        // This spot lies beside the buttons, so the click captures the cursor and does nothing
        // else.
        InputFeed.MoveMouseTo(new(400f, 400f));
        m_World.Hold(0.1f, Key.MouseLeft);
        Assert.Equal((true, false), (Input.CursorCaptured, shoot));
    }

    [Theory]
    [InlineData("death")]
    [InlineData("scene")]
    [InlineData("window")]
    public void TheCursorIsLetGoAndStaysFree(string reason)
    {
        // Fire and W are down when the interruption comes, so there is something to let go of.
        m_World.WalkFrom(Vector3.Zero, yaw: 0f, seconds: 0.2f, Key.MouseLeft, Key.W);
        if (reason == "death")
            m_Player.Kill();
        else if (reason == "scene")
            m_World.Load("Gallery");
        else
            m_World.World.SetFocused(false);
        m_World.RunFrames(3);

        Assert.False(Input.CursorCaptured || shoot);
        Assert.DoesNotContain(Input.Touches, touch => touch.Phase == TouchPhase.Moved);
    }

    [Fact]
    public void AGamepadWalksSprintsLooksAndFires()
    {
        var pad = InputFeed.Connect("Any pad");
        InputFeed.Set(pad, PadAxis.LeftY, 1f);
        InputFeed.Set(pad, PadButton.LeftStick, true);
        InputFeed.Set(pad, PadAxis.RightTrigger, 1f);
        m_World.Run(1f);
        Assert.Equal(("Sprint", true), (m_World.Move, shoot));

        InputFeed.Set(pad, PadAxis.RightTrigger, 0f); // firing aims, and aiming slows the turn
        m_World.Run(0.5f);
        InputFeed.Set(pad, PadAxis.RightX, 1f);
        m_World.Run(0.5f);
        // Half a second at full stick gives half of analogTurnAngleH, which is thus the turn per
        // second.
        Assert.Equal(m_Player.Require<MouseAndGamepadAimController>().analogTurnAngleH / 2f, Yaw, 0.1f);
    }

    [Theory]
    [InlineData("the window was left", PadAxis.RightX)]
    [InlineData("the window was left", PadAxis.RightTrigger)]
    [InlineData("a finger touched the screen", PadAxis.RightTrigger)]
    public void AGamepadLooksAndFiresAgainAfter(string interruption, PadAxis first)
    {
        var pad = InputFeed.Connect("Any pad");
        InputFeed.Set(pad, PadAxis.RightX, 1f);
        m_World.Run(0.1f);
        if (interruption == "the window was left")
        {
            m_World.World.SetFocused(false);
            m_World.Run(0.1f);
            Assert.False(Input.CursorCaptured);
            // The stick is centred while the window is out of focus, so it is not held when the
            // focus returns.
            InputFeed.Set(pad, PadAxis.RightX, 0f);
            m_World.Run(0.1f);
            m_World.World.SetFocused(true);
        }
        else
        {
            InputFeed.Set(pad, PadAxis.RightX, 0f);
            InputFeed.FingerDown(1, new(900f, 900f));
            InputFeed.FingerUp(1, new(900f, 900f));
        }
        m_World.Run(0.1f);
        Assert.False(Input.CursorCaptured);

        // This short input brings the gamepad back into use, and its own effect is not checked.
        // The second round, after Yaw is noted, is the one that has to turn him and fire.
        InputFeed.Set(pad, first, 1f);
        m_World.Run(0.1f);
        InputFeed.Set(pad, first, 0f);
        m_World.Run(0.1f);

        var before = Yaw;
        InputFeed.Set(pad, PadAxis.RightTrigger, 1f);
        InputFeed.Set(pad, PadAxis.RightX, 1f);
        m_World.Run(0.2f);
        Assert.True(shoot && Yaw > before + 2f);
    }

    [Theory]
    [InlineData(0.1f, true)]
    [InlineData(0.3f, false)]
    public void TwoQuickTapsAskForADodge(float pause, bool dodges)
    {
        m_World.Tap(Key.A);
        m_World.Run(pause);
        m_World.Tap(Key.A);

        Assert.Equal(dodges, m_Player.motionController!.motionGraph.GetTriggerProperty("dodgeLeft")!.PeekTrigger());
    }

    [Fact]
    public void AChargedJumpWaitsForTheReleaseAndAToggledLeanForTheNextPress()
    {
        var input = m_Player.Require<InputCharacterMotion>();
        (input.m_EnableChargedJump, input.m_ToggleLean) = (true, true);
        m_World.Tap(Key.Q);
        m_World.Hold(0.2f, Key.Space);
        // Q is long released, yet the lean stays at -1. He is still in Walk because the release of
        // Space is not acted on until the next frame runs.
        Assert.Equal(("Walk", -1f), (m_World.Move, m_Player.RequireInChildren<BodyLean>().targetLean));
        Assert.Equal(0.8f, m_Player.motionController!.motionGraph.GetFloat("jumpCharge"), 0.01f);

        // This tap also supplies the frame for the jump. E ends the lean to the left and brings it
        // to 0 instead of on to the other side.
        m_World.Tap(Key.E);
        Assert.NotEqual("Walk", m_World.Move);
        Assert.Equal(0f, m_Player.RequireInChildren<BodyLean>().targetLean);
    }

    [Theory]
    [InlineData(Key.LeftShift)]
    [InlineData(Key.LeftControl)]
    public void AKeyPressedInTheFrameBeforeAMenuDoesNotStick(Key key)
    {
        InputFeed.KeyDown(Key.W);
        // The key is down for one frame, and the menu opens before the next, so its release has to
        // be noticed while the panel is up.
        m_World.Hold(m_World.FrameTime, key);
        var panel = m_World.Add(Canvas("Menu", [Dimmer("Dimmer")]));
        m_World.RunFrames(5);

        panel.Active = false;
        m_World.Run(0.5f);

        Assert.Equal("Walk", m_World.Move);
    }
}
