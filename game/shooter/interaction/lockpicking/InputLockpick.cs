namespace Vantrel.Shooter;

/// <summary>Works the lock-picking game beside it with mouse or gamepad, and silences the character meanwhile.</summary>
public sealed class InputLockpick : FpsInput
{
    internal float m_AnalogueTurnRate = 90f; // degrees a second

    private IPickAngleLockpickPopup? m_LockpickPopup;

    public override FpsInputContext inputContext => FpsInputContext.Menu;

    private bool HasTension =>
        Input.IsHeld(Key.MouseLeft) || GetButton(FpsInputButton.Right)
        || TolvaneInputManager.connectedGamepadInputs?.GetButton(GamepadButton.ButtonAorCross) == true;

    protected override void OnAwake()
    {
        m_LockpickPopup = Get<IPickAngleLockpickPopup>();
        if (m_LockpickPopup == null)
            Log.Error("InputLockpick is placed on a gameobject without a lockpick popup (ILockpickPopup)");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(WishForCursor());
        TolvaneInputManagerBase.PushEscapeHandler(Cancel);
    }

    protected override void OnDisabled()
    {
        TolvaneInputManagerBase.PopEscapeHandler(Cancel);
        Input.CursorCaptured = TolvaneInputManagerBase.captureMouseCursor = false;
        base.OnDisabled();
    }

    protected override void UpdateInput()
    {
        if (m_LockpickPopup == null)
            return;

        // Whoever grants the wish has no focus now, and a free cursor's click for tension would close the overlay.
        Input.CursorCaptured = Device.HasFocus && !Input.UsesTouch;

        var sticks = GetAxis(FpsInputAxis.LookX) + GetAxis(FpsInputAxis.MoveX);
        m_LockpickPopup.ApplyInput(GetAxis(FpsInputAxis.MouseX) + sticks * m_AnalogueTurnRate * Clock.FrameTime, HasTension);
        if (GetButtonDown(FpsInputButton.Back))
            Cancel();
    }

    private void Cancel() => m_LockpickPopup?.Cancel();

    // The character takes the wish back when he loses the focus, which may be in the next frame.
    private IEnumerator<Wait> WishForCursor()
    {
        TolvaneInputManagerBase.captureMouseCursor = true;
        yield return Wait.NextFrame;
        TolvaneInputManagerBase.captureMouseCursor |= Enabled;
    }
}
