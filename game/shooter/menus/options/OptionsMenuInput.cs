/*
 * Edits the settings of mouse and gamepad, which are held in two groups. Handlers attached in
 * Initialise write a change at once, and ResetOptions loads the widgets from the same groups. Some
 * rows depend on others: the sliders for smoothing and acceleration show while their toggles are
 * on, and the gamepad's rows follow the connection. An event tells of that while the page is
 * enabled, and ResetOptions asks for it afresh, which covers a change that came while the page was
 * off.
 */
using static Vantrel.Shooter.TolvaneInputManagerBase;

namespace Vantrel.Shooter;

/// <summary>How mouse and gamepad turn the view. The gamepad's rows are there only while one is connected.</summary>
public sealed class OptionsMenuInput : OptionsMenuPanel
{
    /// <summary>
    /// The widgets are used here without a null check, so they must be assigned before Initialise
    /// runs.
    /// </summary>
    internal MultiInputSlider m_HorizontalSensitivitySlider = null!;
    internal MultiInputSlider m_VerticalSensitivitySlider = null!;
    internal MultiInputToggle m_InvertMouseToggle = null!;
    internal MultiInputToggle m_MouseSmoothingToggle = null!;
    internal MultiInputSlider m_MouseSmoothingSlider = null!;
    internal MultiInputToggle m_MouseAccelerationToggle = null!;
    internal MultiInputSlider m_MouseAccelerationSlider = null!;
    /// <summary>
    /// Not among GamepadRows: it stays when they are hidden, tells whether a gamepad is there and
    /// can take the selection.
    /// </summary>
    internal MultiInputWidget m_GamepadLabel = null!;
    internal MultiInputToggle m_UseGamepadToggle = null!;
    internal MultiInputMultiChoice m_GamepadProfilePicker = null!;
    internal MultiInputSlider m_GamepadHSensitivitySlider = null!;
    internal MultiInputSlider m_GamepadVSensitivitySlider = null!;
    internal MultiInputToggle m_InvertGamepadToggle = null!;

    private static FpsInputSettings Mouse => FpsSettings.input;

    private static FpsGamepadSettings Pad => FpsSettings.gamepad;

    /// <summary>
    /// These rows are shown and hidden together, and searched for the selection. A new row for the
    /// gamepad must be added here, or it stays visible without one.
    /// </summary>
    private MultiInputWidget[] GamepadRows =>
    [
        m_UseGamepadToggle, m_GamepadProfilePicker, m_GamepadHSensitivitySlider, m_GamepadVSensitivitySlider,
        m_InvertGamepadToggle,
    ];

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        // Entry n is the name of profile n, counted from 0, so the picker's index can be stored as
        // the profile as it is.
        m_GamepadProfilePicker.options = [.. Enumerable.Range(0, numGamepadProfiles).Select(GetGamepadProfileName)];
        m_HorizontalSensitivitySlider.onValueChanged.Add(OnHorizontalSensitivityChanged);
        m_VerticalSensitivitySlider.onValueChanged.Add(OnVerticalSensitivityChanged);
        m_InvertMouseToggle.onValueChanged.Add(OnInvertMouseChanged);
        m_MouseSmoothingToggle.onValueChanged.Add(OnEnableMouseSmoothingChanged);
        m_MouseSmoothingSlider.onValueChanged.Add(OnMouseSmoothingChanged);
        m_MouseAccelerationToggle.onValueChanged.Add(OnEnableMouseAccelerationChanged);
        m_MouseAccelerationSlider.onValueChanged.Add(OnMouseAccelerationChanged);
        m_UseGamepadToggle.onValueChanged.Add(OnUseGamepadChanged);
        m_GamepadProfilePicker.onIndexChanged.Add(OnGamepadProfileChanged);
        m_GamepadHSensitivitySlider.onValueChanged.Add(OnGamepadHSensitivityChanged);
        m_GamepadVSensitivitySlider.onValueChanged.Add(OnGamepadVSensitivityChanged);
        m_InvertGamepadToggle.onValueChanged.Add(OnInvertGamepadChanged);
    }

    public void OnIsGamepadConnectedChanged(bool connected)
    {
        m_GamepadLabel.description = connected ? $"{connectedGamepad} Connected" : "No Gamepad Connected";
        // The selection moves before the rows are hidden; otherwise it would be left on a row that
        // the player cannot see.
        if (!connected)
            CheckAndResetSelection();
        ShowRows(connected, GamepadRows);
    }

    public void CheckAndResetSelection()
    {
        // A selection elsewhere on the page is left alone, so unplugging a gamepad does not
        // disturb someone at the mouse settings.
        if (GamepadRows.Any(row => row.IsSelected))
            m_GamepadLabel.Select();
    }

    protected override void SaveOptions() => Mouse.Save();

    protected internal override void ResetOptions()
    {
        m_HorizontalSensitivitySlider.value = Percent.Of(Mouse.horizontalMouseSensitivity);
        m_VerticalSensitivitySlider.value = Percent.Of(Mouse.verticalMouseSensitivity);
        m_InvertMouseToggle.value = Mouse.invertMouse;
        m_MouseSmoothingToggle.value = Mouse.enableMouseSmoothing;
        m_MouseSmoothingSlider.value = Percent.Of(Mouse.mouseSmoothing);
        m_MouseAccelerationToggle.value = Mouse.enableMouseAcceleration;
        m_MouseAccelerationSlider.value = Percent.Of(Mouse.mouseAcceleration);
        m_UseGamepadToggle.value = Pad.useGamepad;
        m_GamepadProfilePicker.index = Pad.profile;
        m_GamepadHSensitivitySlider.value = Percent.Of(Pad.horizontalAnalogSensitivity);
        m_GamepadVSensitivitySlider.value = Percent.Of(Pad.verticalAnalogSensitivity);
        m_InvertGamepadToggle.value = Pad.invertLook;

        // Called here too, so that the rows fit the loaded settings even if a toggle reports
        // nothing.
        ShowRows(Mouse.enableMouseSmoothing, m_MouseSmoothingSlider);
        ShowRows(Mouse.enableMouseAcceleration, m_MouseAccelerationSlider);
        OnIsGamepadConnectedChanged(isGamepadConnected);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Taken off again in OnDisabled; otherwise a page that is off would still react, and be
        // called twice after the next enabling.
        onIsGamepadConnectedChanged += OnIsGamepadConnectedChanged;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        onIsGamepadConnectedChanged -= OnIsGamepadConnectedChanged;
    }

    private static void OnHorizontalSensitivityChanged(int value)
    {
        // A slider at 50 is stored as 0.5; the log shows both.
        Log.Info($"Value of horizontal sensi : {Percent.ToSetting(value)}={value}");
        Mouse.horizontalMouseSensitivity = Percent.ToSetting(value);
    }

    private static void OnVerticalSensitivityChanged(int value)
    {
        Log.Info($"Value of vertical sensi : {Percent.ToSetting(value)}={value}");
        Mouse.verticalMouseSensitivity = Percent.ToSetting(value);
    }

    /// <summary>
    /// The assignment yields the value itself, so one expression stores the switch and shows or
    /// hides its slider.
    /// </summary>
    private void OnEnableMouseSmoothingChanged(bool value) =>
        ShowRows(Mouse.enableMouseSmoothing = value, m_MouseSmoothingSlider);

    private void OnEnableMouseAccelerationChanged(bool value) =>
        ShowRows(Mouse.enableMouseAcceleration = value, m_MouseAccelerationSlider);

    private static void OnInvertMouseChanged(bool value) => Mouse.invertMouse = value;
    private static void OnMouseSmoothingChanged(int value) => Mouse.mouseSmoothing = Percent.ToSetting(value);
    private static void OnMouseAccelerationChanged(int value) => Mouse.mouseAcceleration = Percent.ToSetting(value);
    private static void OnUseGamepadChanged(bool value) => Pad.useGamepad = value;
    private static void OnGamepadProfileChanged(int index) => Pad.profile = index;
    private static void OnGamepadHSensitivityChanged(int value) => Pad.horizontalAnalogSensitivity = Percent.ToSetting(value);
    private static void OnGamepadVSensitivityChanged(int value) => Pad.verticalAnalogSensitivity = Percent.ToSetting(value);
    private static void OnInvertGamepadChanged(bool value) => Pad.invertLook = value;
}
