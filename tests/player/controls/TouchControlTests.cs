/*
 * Plays the touch controls with simulated fingers, mouse and keys, and checks what reaches the
 * player's motion, the static input flags and some look and drag components. The constructor
 * touches and lifts once, so a test begins in the touch layout with no finger down. Touch and Lift
 * feed events and then run the frames that handle them; after a bare InputFeed call the test must
 * run frames itself. Finger places are in canvas units, which Ui.Scale turns into screen pixels.
 */
using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;
using static Vantrel.Player.MobileInputHandler;

namespace Vantrel.Tests;

public sealed class TouchControlTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly IMotionController m_Motion;

    public TouchControlTests()
    {
        Ground.Floor();
        m_Motion = m_World.SpawnPlayer().motionController!;
        Touch(9, new(900f, 900f));
        Lift(9);
    }

    private float Yaw => Vector3.SignedAngle(Vector3.Forward, m_Motion.aimController!.heading, Vector3.Up);

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void AFingerBringsTheLargeButtonsAndAKeyTheSmallOnes()
    {
        Assert.Equal((170f, false, false), Layout());
        m_World.Tap(Key.W);
        Assert.Equal((56f, true, true), Layout());

        (float, bool, bool) Layout() =>
            (m_World.Widget("Fire").UiRect.Size.X, m_World.IsShown("Fire/KeyCap"), Input.CursorCaptured);
    }

    /// <summary>
    /// Offsets are shares of 104 canvas units, so (0.25, 0.25) pushes 26 right and 26 up, which
    /// still counts as straight forward. (0.5, 0.5) sprints while (-0.5, -0.5), just as long, walks
    /// because it points back. The expected direction is normalised: (1, 1) becomes about (0.71,
    /// 0.71).
    /// </summary>
    [Theory]
    [InlineData(0.05f, 0.05f, 0f, 0f, "Walk")]
    [InlineData(0.25f, 0.25f, 0f, 1f, "Walk")]
    [InlineData(-0.5f, -0.5f, -1f, -1f, "Walk")]
    [InlineData(0.5f, 0.5f, 1f, 1f, "Sprint")]
    [InlineData(0f, 0.9f, 0f, 1f, "Walk")]
    [InlineData(0f, 1.2f, 0f, 1f, "Sprint")]
    public void TheJoystickHasEightDirections(float h, float v, float right, float forward, string state)
    {
        Touch(1, Middle("Joystick") + new Vector2(h, v) * 104f);
        m_World.Run(0.2f);
        Assert.Equal((new Vector2(right, forward).Normalized, state), (m_Motion.inputMoveDirection, m_Motion.currentState!.Name));

        Lift(1);
        m_World.Run(0.2f);
        Assert.Equal((0f, "Walk"), (m_Motion.inputMoveScale, m_Motion.currentState.Name));
    }

    [Theory]
    [InlineData(0f, 60f)]
    [InlineData(-60f, 0f)]
    public void AfterAKeyOrClickTheFirstPushCountsFromWhereTheThumbCameDown(float h, float v)
    {
        // The click leaves the touch layout, so the next thumb brings it back and its landing
        // place becomes the zero point. Measured from the joystick's middle, the two pushes would
        // be (20, 40) and (-40, -20) instead of straight ones.
        m_World.Tap(Key.MouseLeft);
        var thumb = Middle("Joystick") + new Vector2(20f, -20f);
        Touch(1, thumb);
        m_World.RunFrames(3);
        Assert.Equal(Vector2.Zero, m_Motion.inputMoveDirection);

        InputFeed.MoveFinger(1, (thumb + new Vector2(h, v)) * Ui.Scale);
        m_World.RunFrames(3);
        Assert.Equal(new Vector2(h, v).Normalized, m_Motion.inputMoveDirection);
    }

    [Fact]
    public void OneThumbWalksWhileTheOtherLooksButOnlyOnTheRightHalf()
    {
        Touch(1, Middle("Joystick") + new Vector2(0f, 50f));
        Touch(2, new(800f, 700f));
        InputFeed.MoveFinger(2, new Vector2(950f, 700f) * Ui.Scale);
        m_World.RunFrames();
        Assert.Equal(0f, Yaw);

        InputFeed.MoveFinger(2, new Vector2(950f, 700f) * Ui.Scale + new Vector2(100f, 0f));
        // Smoothing would blend this step with earlier frames. The 100 is added after scaling, so
        // it is 100 screen pixels, or 0.2625 degrees a pixel, whatever Ui.Scale is.
        GameVar.smoothMouse = false;
        m_World.RunFrames();
        Assert.Equal(26.25f, Yaw, 0.01f);
        Assert.Equal(1f, m_Motion.inputMoveScale);
    }

    [Fact]
    public void ButtonsSetTheirFlagsAndAnEmptyScreenDropsOnlySome()
    {
        Touch(1, Middle("Fire"));
        Touch(2, Middle("Reload"));
        Touch(3, Middle("Crouch"));
        Assert.True(shoot && aim && reload && doCrouch);

        // Lifting the fingers is what lowers aim here: the frame below shows that an empty screen
        // alone leaves it up. doCrouch outlives its finger.
        Lift(1, 2, 3);
        Assert.Equal((false, false, false, true), (shoot, aim, reload, doCrouch));

        shoot = reload = use = aim = true;
        m_World.RunFrames();
        Assert.Equal((false, false, false, true), (shoot, reload, use, aim));
    }

    [Fact]
    public void EveryPressOfTheAimButtonRaisesOrLowersTheSightsWhateverIsFiredBetween()
    {
        m_World.Run(1f);
        List<bool> raised = [];
        foreach (var button in (string[])["Aim", "Fire", "Aim", "Fire", "Aim"])
        {
            Touch(1, Middle(button));
            m_World.Run(0.3f);
            Lift(1);
            m_World.Run(0.3f);
            // Read after the finger is up, so this is the toggle's lasting state. Fire must not
            // change it, neither while the sights are up nor while they are down.
            raised.Add(m_World.Firearm.aimToggleHold!.on);
        }
        Assert.Equal([true, true, false, false, true], raised);
    }

    [Fact]
    public void WhatWasHeldWhenTheLastMissionEndedIsForgotten()
    {
        aim = aimIsOn = releaseUse = doJump = doCrouch = true;
        SetSlotNo(1);

        // The flags are static and outlive the handler that set them; the start of a new handler
        // has to clear them.
        m_World.Add(new MobileInputHandler());
        m_World.RunFrames();

        Assert.Equal((false, k_NoSlot), (aim || aimIsOn || releaseUse || doJump || doCrouch, slotNo));
    }

    [Fact]
    public void ATouchAreaTurnsASimpleCamera()
    {
        var area = new TouchArea();
        var canvas = Canvas("Simple", [Group("Area", Centered(10f, 10f)).With(area)]);
        area.Object.Add(new MatchCanvas { canvasT = canvas.UiRect, useMultiplier = true, _widthMultiplier = 0.5f });
        m_World.Add(canvas);
        var body = m_World.Add(new FpsCamera { fixedtouch = area, Sensitivity = 0.5f }).Object;
        body.Tag = PlayerTemplate.Tag;
        m_World.RunFrames(2);

        Touch(1, new(500f, 900f));
        InputFeed.MoveFinger(1, new Vector2(500f, 900f) * Ui.Scale + new Vector2(40f, 0f));
        m_World.RunFrames(3);

        // 40 pixels at a sensitivity of 0.5 make 20 degrees.
        Assert.Equal(20f, body.Transform.Angles.Y, 0.01f);
    }

    [Fact]
    public void ThePlainMouseLookTurnsFreelyButPitchesOnlySoFar()
    {
        // Disabled, so that the frame below only updates the mouse axes and the explicit Look call
        // is the one turn measured.
        var look = m_World.Add(new MouseLookMobile { playerBody = new SceneObject("Body").Transform, Enabled = false });
        InputFeed.MoveMouseBy(new(200f, -1000f));
        m_World.RunFrames();

        look.Look();

        Assert.Equal(3f * Input.Axis("Mouse X"), look.Transform.Angles.Y, 0.01f);
        Assert.Equal(45f, look.playerBody!.LocalAngles.X, 0.01f);
    }

    [Fact]
    public void ADragKeepsTheGrabbedPointUnderTheMouse()
    {
        m_World.Player.Object.DestroyNow();
        var camera = m_World.Add(new SceneObject("Map", Vector3.Up * 10f, angles: new(90f, 0f, 0f))).Add(new Camera());
        m_World.Add(new MouseDragMobile { cam = camera });
        InputFeed.MoveMouseTo(new(300f, 300f));
        InputFeed.KeyDown(Key.MouseRight);
        m_World.RunFrames();
        // Both conversions use a depth of 1, because a camera that slides sideways can hold a
        // point under the mouse at one depth only.
        var grabbed = camera.ScreenToWorld(new(300f, 300f, 1f));

        InputFeed.MoveMouseTo(new(700f, 500f));
        m_World.RunFrames(3);

        Things.AssertNear(grabbed, camera.ScreenToWorld(new(700f, 500f, 1f)), 0.001f);
    }

    private Vector2 Middle(string widget) => m_World.Widget(widget).UiRect.WorldArea.Center;

    private void Touch(int finger, Vector2 place)
    {
        InputFeed.FingerDown(finger, place * Ui.Scale);
        m_World.RunFrames();
    }

    private void Lift(params int[] fingers)
    {
        Array.ForEach(fingers, finger => InputFeed.FingerUp(finger, Vector2.Zero));
        m_World.RunFrames(3);
    }
}
