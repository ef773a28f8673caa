/*
 * Offers a selection of settings in a popup that ToggleVisible opens and closes. Open loads the
 * widgets; the handlers write changes at once and note the group they belong to in m_Changed. OnOK
 * closes the popup, saves the noted groups and reloads the page of settings behind it, if there is
 * one. The field of view also depends on the window's shape, which OnFrame watches.
 */
namespace Vantrel.Shooter;

/// <summary>The most used settings on one page, over a game that goes on. It saves only the groups that were changed.</summary>
public sealed class QuickOptionsPopup : ScenePopup<QuickOptionsPopup>
{
    internal MultiInputSlider? m_MasterVolumeSlider;
    internal MultiInputSlider? m_MusicVolumeSlider;
    internal MultiInputSlider? m_HorizontalSensitivitySlider;
    internal MultiInputSlider? m_VerticalSensitivitySlider;
    internal MultiInputToggle? m_InvertMouseToggle;
    internal MultiInputMultiChoice? m_VsyncChoice;
    internal MultiInputSlider? m_FovSlider;
    internal MultiInputSlider? m_HeadBobSlider;
    internal UiControl m_OkButton = null!;

    /// <summary>
    /// A set, so that a group is saved once however many of its values were moved.
    /// </summary>
    private readonly HashSet<SettingsContextBase> m_Changed = [];
    private readonly FieldOfViewScale m_Fov = new();

    /// <summary>Does nothing while another popup is up, whose answer somebody may be waiting for.</summary>
    public static void ToggleVisible()
    {
        if (m_Instance is not { } popup)
            return;
        // Open already: the same as OK, so changes are saved.
        if (popup.menu.currentPopup == popup)
            popup.OnOK();
        else if (popup.menu.currentPopup == null)
            popup.Open();
    }

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        var (audio, input, graphics) = (FpsSettings.audio, FpsSettings.input, FpsSettings.graphics);
        // Changed notes the group and hands it back, so that the value can be set in the same
        // expression.
        m_MasterVolumeSlider?.onValueChanged.Add(value => Changed(audio).masterVolume = Percent.ToSetting(value));
        m_MusicVolumeSlider?.onValueChanged.Add(value => Changed(audio).musicVolume = Percent.ToSetting(value));
        m_HorizontalSensitivitySlider?.onValueChanged.Add(
            value => Changed(input).horizontalMouseSensitivity = Percent.ToSetting(value));
        m_VerticalSensitivitySlider?.onValueChanged.Add(value =>
            Changed(input).verticalMouseSensitivity = Percent.ToSetting(value));
        m_InvertMouseToggle?.onValueChanged.Add(value => Changed(input).invertMouse = value);
        m_VsyncChoice?.onIndexChanged.Add(index => Changed(graphics).vSync = index);
        m_FovSlider?.onValueChanged.Add(OnHorizontalFoVChanged);
        m_HeadBobSlider?.onValueChanged.Add(value => Changed(FpsSettings.gameplay).headBob = Percent.ToSetting(value));
    }

    public void OnOK()
    {
        Close(); // first, because that makes a number that is being typed the value
        foreach (var settings in m_Changed)
            settings.Save();
        // The page behind was loaded before these changes and would go on showing the old values.
        if (m_Changed.Count > 0 && menu.currentPanel is OptionsMenuPanel behind)
            behind.ResetOptions();
    }

    public override void Back() => OnOK();

    public void OnResolutionSettingsChanged() => m_Fov.Fit(m_FovSlider);

    // The button joins the ring of the rows.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The pattern needs two widgets or more; with fewer the neighbours stay as they are.
        if (GetAllInChildren<MultiInputWidget>([]) is not [var first, .., var last])
            return;
        (first.Neighbours, last.Neighbours) =
            (first.Neighbours with { Up = m_OkButton }, last.Neighbours with { Down = m_OkButton });
        m_OkButton.Neighbours = new(Up: last, Down: first);
    }

    protected override void OnFrame(float dt)
    {
        if (!m_Fov.FitsWindow)
            OnResolutionSettingsChanged();
    }

    private void Open()
    {
        // Comes first, so that the field of view set below is worked out for the present window
        // and meets the right limits.
        OnResolutionSettingsChanged();
        m_MasterVolumeSlider?.value = Percent.Of(FpsSettings.audio.masterVolume);
        m_MusicVolumeSlider?.value = Percent.Of(FpsSettings.audio.musicVolume);
        m_HorizontalSensitivitySlider?.value = Percent.Of(FpsSettings.input.horizontalMouseSensitivity);
        m_VerticalSensitivitySlider?.value = Percent.Of(FpsSettings.input.verticalMouseSensitivity);
        m_InvertMouseToggle?.value = FpsSettings.input.invertMouse;
        m_VsyncChoice?.index = FpsSettings.graphics.vSync;
        m_FovSlider?.value = m_Fov.Value;
        m_HeadBobSlider?.value = Percent.Of(FpsSettings.gameplay.headBob);
        // Loading makes the sliders report their values, which notes their groups. Clearing after
        // that leaves m_Changed to what the player does.
        m_Changed.Clear();
        menu.ShowPopup(this);
    }

    private void OnHorizontalFoVChanged(int value)
    {
        // Store writes to the settings itself, so the returned group is not needed here.
        Changed(FpsSettings.graphics);
        m_Fov.Store(value);
    }

    private T Changed<T>(T settings) where T : SettingsContextBase
    {
        m_Changed.Add(settings);
        return settings;
    }
}
