/*
 * Keeps the volumes in the settings store, each under its own key. A getter passes the matching
 * field as the default, and a setter passes the new value to SetShare together with the event for
 * that volume. The fields themselves aren't touched by the setters.
 */
using static Vantrel.Shooter.SettingsStore;

namespace Vantrel.Shooter;

/// <summary>The four volumes, each from 0 to 1.</summary>
public sealed class FpsAudioSettings : SettingsContext<FpsAudioSettings>
{
    /// <summary>
    /// The defaults that the getters fall back on, not the current volumes; read the properties for
    /// those.
    /// </summary>
    internal float m_MasterVolume = 1f;
    internal float m_EffectsVolume = 1f;
    internal float m_AmbienceVolume = 1f;
    internal float m_MusicVolume = 1f;

    public event Action<float>? onMasterVolumeChanged;
    public event Action<float>? onEffectsVolumeChanged;
    public event Action<float>? onAmbienceVolumeChanged;
    public event Action<float>? onMusicVolumeChanged;

    public override string displayTitle => "Tolvane Audio Settings";
    public override string tocName => "Audio Settings";
    public override string tocID => "settings_audio";
    protected override string contextName => "Audio";

    public float masterVolume
    {
        get => GetShare("as.masterVolume", m_MasterVolume);
        // The event goes along as a plain delegate, which is null while nobody listens. The key
        // has to match the getter's, or a change would not be read back.
        set => SetShare("as.masterVolume", value, onMasterVolumeChanged);
    }

    public float effectsVolume
    {
        get => GetShare("as.effectsVolume", m_EffectsVolume);
        set => SetShare("as.effectsVolume", value, onEffectsVolumeChanged);
    }

    public float ambienceVolume
    {
        get => GetShare("as.ambienceVolume", m_AmbienceVolume);
        set => SetShare("as.ambienceVolume", value, onAmbienceVolumeChanged);
    }

    public float musicVolume
    {
        get => GetShare("as.musicVolume", m_MusicVolume);
        set => SetShare("as.musicVolume", value, onMusicVolumeChanged);
    }
}
