/*
 * Lays out the settings, with the switches on the left and the sliders on the right, and ties them
 * to one GameSceneSetting. Each control is stored in a field of that component and calls back into
 * it on a change. The component is attached last, when its fields are filled. The sliders get
 * their places here, while the switches get theirs from UpdateSettingsUI.
 */
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Mission;

/// <summary>The layout of the mission's settings.</summary>
internal static class SettingsPanel
{
    private const string k_Icons = MissionScreen.Icons;

    public static SceneObject Create()
    {
        var settings = new GameSceneSetting();
        // Read only while the panel is being built, so a sensitivity that is changed elsewhere
        // later does not move its slider.
        var input = FpsSettings.input;

        // The name is also the key that OnUiClick looks for, so the two must change together. The
        // toggle's new value is ignored, because OnUiClick flips the stored flag itself.
        SceneObject Switch(int row, string name, string text, string icon) =>
            Box(text, At(48f, 132f + row * 92f, 520f, 80f), Surfaces.Row,
            [
                Icon(icon, At(24f, 20f, 40f, 40f), Palette.Gold),
                Label("Text", text, At(88f, 0f, 300f, 80f), Lettering.Strong()),
                Toggle(name, At(404f, 17f, 92f, 46f), onChange: _ => settings.OnUiClick(name)),
            ]);

        return MissionPanels.Closable("SettingsPanel", 1280f, 628f, close =>
        [
            Heading("Settings"),
            CloseButton("CloseSettings", close),
            Switch(0, "autoShoot", "Auto shoot", k_Icons + "fire").Into(out settings.autoShootImage),
            Switch(1, "autoAim", "Auto aim", k_Icons + "aim").Into(out settings.autoAimImage),
            Switch(2, "smoothRotate", "Smooth look", k_Icons + "eye").Into(out settings.smoothRoateImage),
            Switch(3, "sensitivityAcceleration", "Look acceleration", k_Icons + "stamina")
                .Into(out settings.rotateAccelrationImage),
            Switch(4, "music", "Music", "white/music-on").Into(out settings.musicImage),
            Amount(0, "Horizontal sensitivity", input.horizontalMouseSensitivity, settings.SetHorSensitivity,
                out settings.horSensitivitySlider, out settings.horSensitivityText),
            Amount(1, "Vertical sensitivity", input.verticalMouseSensitivity, settings.SetVerSensitivity,
                out settings.verSensitivitySlider, out settings.verSensitivityText),
            Amount(2, "Smoothing", input.mouseSmoothing, settings.SetSmoothSensitivity,
                out settings.smoothSensitivitySlider, out settings.smoothAmmountText),
            Amount(3, "Acceleration", input.mouseAcceleration, settings.SetAccelerationSensitivity,
                out settings.accelrationSensitivitySlider, out settings.accelarationAmmountText),
        ]).With(settings);
    }

    /// <summary>
    /// A stored 0.35 puts the slider at 35. Without the rounding, the division could end just below
    /// a whole number, and the text, which cuts off fractions, would show one too few. The range of
    /// 0 to 100 stores 0 to 1.
    /// </summary>
    private static SceneObject Amount(int row, string text, float stored, Action onChange, out UiSlider slider,
        out UiText number) =>
        Box(text + " row", At(592f, 132f + row * 115f, 640f, 103f), Surfaces.Row,
        [
            Label("Text", text, At(28f, 15f, 400f), Lettering.Strong()),
            Label("Number", "", At(512f, 14f, 100f), Lettering.Number(), Palette.PaleGold, Anchor.Right).Into(out number),
            Slider(text, At(12f, 39f, 616f, 64f), 0f, 100f, MathF.Round(stored / GameSceneSetting.SliderUnit),
                _ => onChange(), step: 1f).Into(out slider),
        ]);
}
