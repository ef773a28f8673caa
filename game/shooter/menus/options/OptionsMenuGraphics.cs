/*
 * Shows the state of the window and the picture, and changes it along two paths. Resolution, full
 * screen and quality only mark a pending change, which OnApplyResolutionButtonPressed writes to
 * the settings; the other handlers write at once. ResetOptions rebuilds the lists, reloads the
 * widgets and drops what is pending. It runs on showing, on apply and reset, and from OnFrame when
 * the window no longer matches what was last read.
 */
namespace Vantrel.Shooter;

/// <summary>
/// The window and the picture. It shows what is in force, however that came about. Resolution, full screen and quality
/// wait for the apply button; the rest acts at once.
/// </summary>
public sealed class OptionsMenuGraphics : OptionsMenuPanel
{
    private const int k_Uncapped = -1;
    private const int k_NoChange = -1;

    internal MultiInputMultiChoice m_ResolutionChoice = null!;
    internal MultiInputToggle m_FullscreenToggle = null!;
    internal MultiInputMultiChoice? m_QualityChoice;
    internal MultiInputButton m_ApplyResolutionButton = null!;
    internal MultiInputButton m_ResetResolutionButton = null!;
    internal MultiInputMultiChoice m_VsyncChoice = null!;
    internal MultiInputMultiChoice m_FpsCapChoice = null!;
    internal MultiInputSlider? m_FovSlider;

    private readonly FieldOfViewScale m_Fov = new();
    private (int Width, int Height)[] m_ResolutionOptions = [];
    private int[] m_FpsCapOptions = [];
    /// <summary>
    /// Holds k_NoChange until the player picks a level, so that applying a new resolution leaves
    /// the stored quality alone.
    /// </summary>
    private int m_QualityIndex = k_NoChange;
    private ((int, int) Resolution, bool FullScreen) m_Shown;

    public bool resolutionChanged
    {
        get => m_ApplyResolutionButton.Interactable;
        private set
        {
            if (value == resolutionChanged)
                return;
            m_ApplyResolutionButton.Allow(value);
            m_ResetResolutionButton.Allow(value);
        }
    }

    private static FpsGraphicsSettings Settings => FpsSettings.graphics;

    // Until the player chooses one, the app's own rate holds.
    private static int CapInForce => Clock.TargetFrameRate > 0 ? Clock.TargetFrameRate : k_Uncapped;

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        m_QualityChoice?.options = [.. Quality.LevelNames];
        m_ResolutionChoice.onIndexChanged.Add(OnResolutionChanged);
        m_FullscreenToggle.onValueChanged.Add(OnFullScreenChanged);
        m_QualityChoice?.onIndexChanged.Add(OnQualityChanged);
        m_ApplyResolutionButton.onClick.Add(OnApplyResolutionButtonPressed);
        m_ResetResolutionButton.onClick.Add(OnResetResolutionButtonPressed);
        m_VsyncChoice.onIndexChanged.Add(OnVsyncChanged);
        m_FpsCapChoice.onIndexChanged.Add(OnFrameRateCapChanged);
        m_FovSlider?.onValueChanged.Add(OnHorizontalFoVChanged);
    }

    public override void Show()
    {
        base.Show();
        // base.Show has run ResetOptions by now, so the limits fit the window. At 1920 x 1080 they
        // are 60 and 120, and a stored 60 vertical degrees show as 107.
        m_FovSlider?.value = m_Fov.Value;
    }

    public void OnApplyResolutionButtonPressed()
    {
        var (width, height) = m_ResolutionOptions[m_ResolutionChoice.index];
        Settings.fullscreen = m_FullscreenToggle.value;
        Settings.resolution = new DisplayMode(width, height, 0);
        if (m_QualityIndex != k_NoChange)
            Settings.quality = m_QualityIndex;
        TolvaneInputManagerBase.captureMouseCursor = false;
        // If the window has not changed yet, this shows the old state, and OnFrame loads the new
        // one when it comes.
        ResetOptions();
    }

    public void OnResetResolutionButtonPressed() => ResetOptions();

    public void OnResolutionSettingsChanged() => m_Fov.Fit(m_FovSlider);

    /// <summary>
    /// A size that is not in the list, such as that of a window pulled by its frame, gives the
    /// first entry.
    /// </summary>
    public int GetResolutionIndex((int Width, int Height) resolution) =>
        Math.Max(0, Array.IndexOf(m_ResolutionOptions, resolution));

    public int GetFpsCapIndex(int cap) => Math.Max(0, Array.IndexOf(m_FpsCapOptions, cap));

    protected override void SaveOptions() => Settings.Save();

    protected internal override void ResetOptions()
    {
        m_Shown = (Device.Resolution, Device.FullScreen);
        // Modes that differ in something other than size would otherwise give the same entry
        // several times.
        m_ResolutionOptions = [.. Device.DisplayModes.Select(mode => (mode.Width, mode.Height)).Distinct()];
        m_ResolutionChoice.options = Array.ConvertAll(m_ResolutionOptions, size => $"{size.Width} x {size.Height}");
        m_ResolutionChoice.SetStartingIndex(GetResolutionIndex(Device.Resolution));
        m_FullscreenToggle.SetStartingIndex(Device.FullScreen ? 1 : 0);
        m_QualityChoice?.SetStartingIndex(Quality.Level);
        // Cleared after the widget is set, as resolutionChanged is at the end, so that loading
        // leaves nothing pending.
        m_QualityIndex = k_NoChange;

        // Adding the rate in force makes sure that it is found below. Options of 30 and 60 with a
        // rate of 144 give -1, 30, 60, 144.
        m_FpsCapOptions = [.. Settings.frameRateCapOptions.Union([k_Uncapped, CapInForce]).Order()];
        m_FpsCapChoice.options = Array.ConvertAll(m_FpsCapOptions, cap => cap == k_Uncapped ? "Uncapped" : $"{cap}");
        m_FpsCapChoice.SetStartingIndex(GetFpsCapIndex(CapInForce));
        m_VsyncChoice.SetStartingIndex(Settings.vSync);
        ShowRows(m_VsyncChoice.index == 0, m_FpsCapChoice);

        OnResolutionSettingsChanged();
        resolutionChanged = false;
    }

    // The player may press F11 or pull at the window's frame, and the system takes its time with what was applied.
    protected override void OnFrame(float dt)
    {
        // ResetOptions renews both things compared here, so it runs once for a change. It also
        // drops choices not yet applied.
        if (m_Shown != (Device.Resolution, Device.FullScreen) || !m_Fov.FitsWindow)
            ResetOptions();
    }

    private void OnResolutionChanged(int index) => resolutionChanged = true;

    private void OnFullScreenChanged(bool value) => resolutionChanged = true;

    private void OnQualityChanged(int index) => (m_QualityIndex, resolutionChanged) = (index, true);

    private void OnVsyncChanged(int index)
    {
        Settings.vSync = index;
        ShowRows(index == 0, m_FpsCapChoice);
    }

    /// <summary>
    /// The index counts in the sorted list from the last ResetOptions, not in the options of the
    /// settings.
    /// </summary>
    private void OnFrameRateCapChanged(int index) => Settings.frameRateCap = m_FpsCapOptions[index];

    private void OnHorizontalFoVChanged(int value) => m_Fov.Store(value);
}
