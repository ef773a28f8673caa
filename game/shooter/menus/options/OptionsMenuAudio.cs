/*
 * Carries the volumes between sliders that show percentages and settings stored from 0 to 1.
 * Initialise attaches the handlers, ResetOptions loads the stored values into the sliders, and a
 * handler writes a new value straight into the settings, so SaveOptions has nothing to gather
 * first.
 */
namespace Vantrel.Shooter;

/// <summary>The four volumes.</summary>
public sealed class OptionsMenuAudio : OptionsMenuPanel
{
    /// <summary>
    /// May be null, as the other sliders may: then nothing is attached or loaded, and the stored
    /// volume stays as it is.
    /// </summary>
    internal MultiInputSlider? m_MasterVolumeSlider;
    internal MultiInputSlider? m_EffectsVolumeSlider;
    internal MultiInputSlider? m_AmbienceVolumeSlider;
    internal MultiInputSlider? m_MusicVolumeSlider;

    private static FpsAudioSettings Settings => FpsSettings.audio;

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        m_MasterVolumeSlider?.onValueChanged.Add(OnMasterVolumeChanged);
        m_EffectsVolumeSlider?.onValueChanged.Add(OnEffectsVolumeChanged);
        m_AmbienceVolumeSlider?.onValueChanged.Add(OnAmbienceVolumeChanged);
        m_MusicVolumeSlider?.onValueChanged.Add(OnMusicVolumeChanged);
    }

    protected override void SaveOptions() => Settings.Save();

    protected internal override void ResetOptions()
    {
        // A stored 0.754 becomes 75 here, and the handler, once told, stores 0.75.
        m_MasterVolumeSlider?.value = Percent.Of(Settings.masterVolume);
        m_EffectsVolumeSlider?.value = Percent.Of(Settings.effectsVolume);
        m_AmbienceVolumeSlider?.value = Percent.Of(Settings.ambienceVolume);
        m_MusicVolumeSlider?.value = Percent.Of(Settings.musicVolume);
    }

    private static void OnMasterVolumeChanged(int value) => Settings.masterVolume = Percent.ToSetting(value);
    private static void OnEffectsVolumeChanged(int value) => Settings.effectsVolume = Percent.ToSetting(value);
    private static void OnAmbienceVolumeChanged(int value) => Settings.ambienceVolume = Percent.ToSetting(value);
    private static void OnMusicVolumeChanged(int value) => Settings.musicVolume = Percent.ToSetting(value);
}
