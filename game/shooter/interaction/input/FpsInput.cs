namespace Vantrel.Shooter;

/// <summary>A handler that reads keys and gamepad as one. Without the focus everything reads as untouched.</summary>
public abstract class FpsInput : FpsInputBase
{
    public override bool isInputActive => TolvaneInputManagerBase.instance is TolvaneInputManager;

    private static FpsKeyBindings Keys => FpsSettings.keyBindings;
    private static TolvaneInputManager.GamepadInput Pad => TolvaneInputManager.gamepad!;

    private bool Listens => hasFocus && isInputActive;

    public bool GetButton(FpsInputButton button) => Listens && (Keys.GetButton(button) || Pad.GetButton(button));

    /// <summary>Pressing on one device what is held on the other is no new press.</summary>
    public bool GetButtonDown(FpsInputButton button) =>
        Listens && (Keys.GetButtonDown(button) ? !Pad.GetButton(button) : Pad.GetButtonDown(button) && !Keys.GetButton(button));

    /// <summary>A button that the other device still holds is not released.</summary>
    public bool GetButtonUp(FpsInputButton button) =>
        Listens && (Keys.GetButtonUp(button) ? !Pad.GetButton(button) : Pad.GetButtonUp(button) && !Keys.GetButton(button));

    public float GetAxis(FpsInputAxis axis) =>
        !Listens ? 0f : MouseAxis(axis) is { } name ? Input.Axis(name) : Pad.GetAxis(axis);

    public float GetAxisRaw(FpsInputAxis axis) =>
        !Listens ? 0f : MouseAxis(axis) is { } name ? Input.RawAxis(name) : Pad.GetAxisRaw(axis);

    private static string? MouseAxis(FpsInputAxis axis) => axis.value switch
    {
        FpsInputAxis.MouseX => TolvaneInputManager.mouseXAxis,
        FpsInputAxis.MouseY => TolvaneInputManager.mouseYAxis,
        FpsInputAxis.MouseScroll => TolvaneInputManager.mouseScrollAxis,
        _ => null,
    };
}
