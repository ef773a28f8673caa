/*
 * Carries changes from the settings panel into the stored settings. A moved slider calls its
 * setter, which writes the number beside it and stores a hundredth of it in FpsSettings.input. A
 * pressed switch passes its name to OnUiClick, which flips the stored flag and then redraws the
 * panel. SettingsPanel fills the widget fields, and that must be done before OnCreated, which uses
 * them all.
 */
using Vantrel.App;
using Vantrel.Home;
using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>The mission's settings: five switches, and four sliders that count in hundredths.</summary>
public sealed class GameSceneSetting : Component
{
    /// <summary>
    /// A slider at 35 is stored as 0.35. SettingsPanel divides by the same constant to place the
    /// slider, so the two directions stay in step.
    /// </summary>
    public const float SliderUnit = 0.01f;

    internal UiSlider horSensitivitySlider = null!, verSensitivitySlider = null!;
    internal UiSlider smoothSensitivitySlider = null!, accelrationSensitivitySlider = null!;
    internal UiText horSensitivityText = null!, verSensitivityText = null!;
    internal UiText smoothAmmountText = null!, accelarationAmmountText = null!;
    internal UiToggle musicImage = null!, smoothRoateImage = null!, rotateAccelrationImage = null!;
    internal UiToggle autoAimImage = null!, autoShootImage = null!;

    public void SetHorSensitivity() =>
        FpsSettings.input.horizontalMouseSensitivity = Show(horSensitivitySlider, horSensitivityText);

    public void SetVerSensitivity() =>
        FpsSettings.input.verticalMouseSensitivity = Show(verSensitivitySlider, verSensitivityText);

    public void SetSmoothSensitivity() => FpsSettings.input.mouseSmoothing = Show(smoothSensitivitySlider, smoothAmmountText);

    public void SetAccelerationSensitivity() =>
        FpsSettings.input.mouseAcceleration = Show(accelrationSensitivitySlider, accelarationAmmountText);

    /// <summary>
    /// The name must match the one that SettingsPanel gives the switch. An unknown name returns
    /// early, with no click sound and no redraw.
    /// </summary>
    public void OnUiClick(string name)
    {
        switch (name)
        {
            case "smoothRotate": GameVar.smoothMouse = !GameVar.smoothMouse; break;
            case "autoShoot": GameVar.autoFire = !GameVar.autoFire; break;
            case "autoAim": GameVar.autoAim = !GameVar.autoAim; break;
            case "sensitivityAcceleration": GameVar.mouseAccelration = !GameVar.mouseAccelration; break;
            // The flag is flipped before the save and the music routine, so both run with the new
            // value.
            case "music":
                LocalPlayer.isMusicEnabled = !LocalPlayer.isMusicEnabled;
                LocalPlayer.SaveLocalPlayer();
                StartRoutine(HomeSceneUIHandler.BacgroundMusic());
                break;
            default: return;
        }
        GeneralFX.instance.PlayClip("buttonclick");
        UpdateSettingsUI();
    }

    /// <summary>
    /// The switches follow the stored flags, but the sliders are only read: Show rewrites their
    /// numbers, and its result is dropped, so no sensitivity is stored here.
    /// </summary>
    public void UpdateSettingsUI()
    {
        smoothRoateImage.IsOn = GameVar.smoothMouse;
        rotateAccelrationImage.IsOn = GameVar.mouseAccelration;
        musicImage.IsOn = LocalPlayer.isMusicEnabled;
        autoAimImage.IsOn = GameVar.autoAim;
        autoShootImage.IsOn = GameVar.autoFire;
        Show(horSensitivitySlider, horSensitivityText);
        Show(verSensitivitySlider, verSensitivityText);
        Show(smoothSensitivitySlider, smoothAmmountText);
        Show(accelrationSensitivitySlider, accelarationAmmountText);
    }

    protected override void OnCreated() => UpdateSettingsUI();

    // Writes the slider's number beside it, and gives the setting that it stands for.
    private static float Show(UiSlider slider, UiText text)
    {
        text.Text = $"{(int)slider.Value}";
        return slider.Value * SliderUnit;
    }
}
