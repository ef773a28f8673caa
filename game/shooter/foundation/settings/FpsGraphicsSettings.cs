/*
 * Ties each stored graphics choice to the device, the clock or the quality level. Most setters
 * both store a value and apply it, while Load applies what is stored when the settings come in. On
 * a first load the defaults are taken from the device and saved, so that the program's starting
 * state is kept. The field of view has no device call; it reaches others through its event.
 */
using static Vantrel.Shooter.SettingsStore;

namespace Vantrel.Shooter;

/// <summary>The window, the quality of the 3D picture, the frame rate and the field of view. Changes act at once.</summary>
public sealed class FpsGraphicsSettings : SettingsContext<FpsGraphicsSettings>
{
    private const string k_FrameRateCapKey = "gs.fpsCap";

    internal bool m_SetResolution; // while false, the next five defaults are whatever the program starts with
    internal int m_ResolutionWidth = 1920;
    internal int m_ResolutionHeight = 1080;
    internal bool m_Fullscreen = true;
    internal int m_Quality;
    internal int m_VSync;
    internal int m_FrameRateCap = -1; // no limit
    internal float m_VerticalFOV = 50.625f; // degrees; 9/16 of a view that is 90 wide

    public event Action<float>? onVerticalFoVChanged;
    public event Action? onResolutionChanged;

    public override string displayTitle => "Tolvane Graphics Settings";
    public override string tocName => "Graphics Settings";
    public override string tocID => "settings_graphics";
    protected override string contextName => "Graphics";

    public IReadOnlyList<int> frameRateCapOptions { get; } = [30, 60, 75, 120, 144, 150, 165, 180, 200, 240];

    /// <summary>The refresh rate plays no part.</summary>
    public DisplayMode resolution
    {
        get => new(GetInt("gs.resolutionWidth", m_ResolutionWidth), GetInt("gs.resolutionHeight", m_ResolutionHeight), 0);
        // Both sizes have to be stored before the apply step, because that reads them back through
        // this property.
        set
        {
            SetInt("gs.resolutionWidth", value.Width);
            SetInt("gs.resolutionHeight", value.Height);
            ApplyResolutionChanges();
        }
    }

    public bool fullscreen
    {
        get => GetBool("gs.fullscreen", m_Fullscreen);
        // The assignment yields the value that was set, so the device and the store get the same
        // one. vSync and frameRateCap work this way too.
        set => SetBool("gs.fullscreen", Device.FullScreen = value);
    }

    public int quality
    {
        get => GetInt("gs.quality", m_Quality);
        set
        {
            SetInt("gs.quality", value);
            // Also sets the VSync interval again if the level changes.
            ResetQuality();
        }
    }

    public int vSync
    {
        get => GetInt("gs.vsync", m_VSync);
        set => SetInt("gs.vsync", Device.VSyncInterval = value);
    }

    public int frameRateCap
    {
        get => GetInt(k_FrameRateCapKey, m_FrameRateCap);
        set => SetInt(k_FrameRateCapKey, Clock.TargetFrameRate = value);
    }

    public float verticalFoV
    {
        // A stored value outside 20 to 120 is passed over for the default rather than cut to the
        // nearest end: 130 gives 50.625, not 120. NaN fails the test as well.
        get => GetFloat("gs.verticalFoV", m_VerticalFOV) is >= 20f and <= 120f and var degrees ? degrees : m_VerticalFOV;
        set
        {
            SetFloat("gs.verticalFoV", value);
            onVerticalFoVChanged?.Invoke(value);
        }
    }

    /// <summary>Gives the window what the player has chosen in an earlier run.</summary>
    public override void Load()
    {
        // Has to come first, because the getters below fall back on the fields that it loads.
        base.Load();
        if (!m_SetResolution)
            TakeDefaultsFromDevice();

        // The window is left alone when it already has the stored size and mode, which also spares
        // listeners a resolution event.
        if ((resolution.Width, resolution.Height, fullscreen) != (Device.Width, Device.Height, Device.FullScreen))
            ApplyResolutionChanges();
        ResetQuality();
        // Needed even after ResetQuality, which returns early when the level is already right and
        // then leaves VSync as it was.
        Device.VSyncInterval = vSync;
        ApplyFrameRateCap();
    }

    /// <summary>Until the player chooses, the rate that the app asks for holds.</summary>
    public void ApplyFrameRateCap()
    {
        // Asks for the key itself, because the getter would give -1 for a missing entry and so
        // lift the app's own limit.
        if (Preferences.Has(k_FrameRateCapKey))
            Clock.TargetFrameRate = frameRateCap;
    }

    public void ApplyResolutionChanges()
    {
        Device.FullScreen = fullscreen;
        // Only full screen has a resolution of its own; null clears it for a window.
        Device.FullScreenResolution = fullscreen ? (resolution.Width, resolution.Height) : null;
        Device.SetWindowSize(resolution.Width, resolution.Height);
        onResolutionChanged?.Invoke();
    }

    public void ResetQuality()
    {
        if (Quality.Level == quality)
            return;

        Quality.Level = quality;
        // Set after the level, so the player's VSync choice holds whatever the new level brings
        // with it.
        Device.VSyncInterval = vSync;
    }

    private void TakeDefaultsFromDevice()
    {
        (m_ResolutionWidth, m_ResolutionHeight, m_Fullscreen) = (Device.Width, Device.Height, Device.FullScreen);
        (m_VSync, m_Quality) = (Device.VSyncInterval, Quality.Level);
        // Set before saving, so that later loads keep these defaults instead of taking them from
        // the device again.
        m_SetResolution = true;
        Save();
    }
}
