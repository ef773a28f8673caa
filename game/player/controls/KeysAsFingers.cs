using Vantrel.Shooter;
using static Vantrel.Player.MobileInputHandler;
using static Vantrel.Shooter.TolvaneInputManagerBase;
using Button = Vantrel.Shooter.FpsInputButton;

namespace Vantrel.Player;

/// <summary>
/// The mission's controls are made for fingers. While it has the cursor captured, this plays them with mouse, keys and gamepad:
/// the mouse is a finger on the right half of the screen, keys hold the buttons, and sprinting pushes the joystick.
/// </summary>
[RunOrder(-20)] // before everything that reads touches and buttons
public sealed class KeysAsFingers : CharacterInputBase
{
    private const float k_MouseScale = 0.45f; // about 3,000 pixels for a full turn at the default sensitivity
    private const float k_WalkingKnob = 0.25f;
    private const int k_TouchId = -1;

    private readonly SteadyPress m_Fire = new(Shoot, ReleaseShoot);
    private readonly SteadyPress m_Reload = new(Reload, ReleaseReload);
    private readonly SteadyPress m_Use = new(Use, ReleaseUse);
    private readonly SteadyPress m_Aim = new(null, () => SetAiming(false));
    private readonly SteadyPress m_Crouch = new(() => doCrouch = true, () => doCrouch = false);
    private readonly SteadyPress m_Sprint = new(null, null);

    private InputCharacterMotion m_Motion = null!;
    private CharacterInteractionHandler m_Interaction = null!;
    private OnScreenJoystick? m_Joystick;
    private int m_LoadedAtPress;
    private bool m_PanelWasOpen;
    private bool m_SprintIsToggled;

    // While he is in another window, the pad may lie on its sticks.
    private static bool IsPadInUse => Device.HasFocus && TolvaneInputManager.gamepad is { IsInUse: true };

    private static IModularFirearm? Gun => inputFirearm.OrNone()?.Get<IModularFirearm>();

    private static bool IsPanelOpen => Scenes.FindFirst<PointerBlocker>() != null;

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_Motion = Require<InputCharacterMotion>();
        m_Interaction = Require<CharacterInteractionHandler>();
        m_Joystick = Scenes.FindFirst<OnScreenJoystick>(includeInactive: true);
    }

    protected override void UpdateInput()
    {
        FollowPanelsAndClicks();
        var wasCaptured = Input.CursorCaptured;
        Capture(captureMouseCursor && !Input.UsesTouch);
        Input.SyntheticTouch = MouseAsTouch();
        Crouch();
        if (wasCaptured && Input.CursorCaptured) // the press that captures is no shot
            PressButtons();
    }

    // A frame's steps come first. In those of a long frame, a gun that has fired would fire again though the key is up.
    protected override void OnStep(float dt)
    {
        if (!m_Fire.IsDown || GetButton(Button.PrimaryFire) || !(Gun?.reloader?.currentMagazine < m_LoadedAtPress))
            return;
        m_Fire.ReleaseWhenDue();
        if (!m_Fire.IsDown)
            Gun.trigger?.Release();
    }

    protected override void OnLoseFocus()
    {
        if (!m_Character.isAlive) // the next life begins upright, and with the sights down
        {
            doCrouch = m_SprintIsToggled = false;
            SetAiming(false);
        }
        Capture(false);
    }

    protected override void OnAppFocus(bool focused)
    {
        if (!focused)
            Capture(captureMouseCursor = false);
    }

    // A frame without any touch drops fire, reload and use, so the touch stays also while the mouse rests.
    private static Touch? MouseAsTouch()
    {
        var rightHalf = new Vector2(Device.Width * 0.75f, Device.Height / 2f);
        if (Input.CursorCaptured)
            return new Touch(k_TouchId, TouchPhase.Moved, rightHalf, Input.MouseMovement * k_MouseScale);
        var clicks = Input.IsHeld(Key.MouseLeft) || Input.WentUp(Key.MouseLeft);
        return clicks ? new Touch(k_TouchId, TouchPhase.Stationary, Input.MousePosition) : null;
    }

    private void FollowPanelsAndClicks()
    {
        var panelIsOpen = IsPanelOpen;
        var takesOver = IsPadInUse || (Input.WentDown(Key.MouseLeft) && !UiPointers.IsOverUi());
        if (panelIsOpen || m_PanelWasOpen || takesOver)
            captureMouseCursor = !panelIsOpen;
        m_PanelWasOpen = panelIsOpen;
    }

    private void Capture(bool captured)
    {
        if (!captured)
            Input.SyntheticTouch = null;
        if (captured == Input.CursorCaptured)
            return;
        Input.CursorCaptured = captured;
        Get<MouseAndGamepadAimController>()?.ResetSmoothing();
        foreach (var press in (ReadOnlySpan<SteadyPress>)[m_Fire, m_Reload, m_Use, m_Aim, m_Sprint])
            press.Release();
        if (m_Joystick is { IsTouched: false })
            m_Joystick.Release();
    }

    // Like the keys that walk, this one goes by what is held, with or without the cursor: nobody stands up for a menu.
    private void Crouch()
    {
        if (GetButton(Button.Crouch))
            m_Crouch.Press();
        else
            m_Crouch.ReleaseWhenDue();
    }

    private void PressButtons()
    {
        Bridge(Button.PrimaryFire, m_Fire);
        if (GetButtonDown(Button.PrimaryFire))
            m_LoadedAtPress = Gun?.reloader?.currentMagazine ?? 0;
        Bridge(Button.Reload, m_Reload);
        Bridge(Button.Use, m_Use, allowed: m_Interaction.highlighted != null);
        Bridge(Button.Aim, m_Aim);
        aim |= m_Aim.IsDown;
        if (GetButtonDown(Button.AimToggle))
            Aim();
        var startsSprint = GetButtonDown(Button.Sprint) || GetButtonDown(Button.SprintToggle);
        if (GetButtonDown(Button.CrouchToggle) || (startsSprint && doCrouch && !m_Crouch.IsDown))
            DoCrouch();
        m_SprintIsToggled = (m_SprintIsToggled ^ GetButtonDown(Button.SprintToggle)) && !doCrouch;
        PushJoystick(m_Motion.KeysAndStick.Normalized);
    }

    private void Bridge(Button button, SteadyPress press, bool allowed = true)
    {
        var isPressed = GetButtonDown(button);
        if (isPressed || !GetButton(button))
            press.ReleaseWhenDue();
        if (isPressed && allowed)
            press.Press();
    }

    private void PushJoystick(Vector2 direction)
    {
        if ((GetButton(Button.Sprint) || m_SprintIsToggled) && direction != Vector2.Zero)
            m_Sprint.Press();
        else
            m_Sprint.ReleaseWhenDue();

        m_Joystick?.Deflect(m_Sprint.IsDown ? direction : Vector2.Zero);
        if (!m_Sprint.IsDown)
            m_Joystick?.ShowKnob(direction * k_WalkingKnob);
    }
}
