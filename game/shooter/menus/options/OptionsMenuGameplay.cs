/*
 * Edits the gameplay settings, with the crosshair's colour going through a table. The table's
 * order gives the entries of the choice, so an index from the widget is also an index into the
 * table. Handlers write changes at once; ResetOptions goes the other way and looks up an entry for
 * the stored colour.
 */
namespace Vantrel.Shooter;

/// <summary>The crosshair's colour, reloading and the head's bob.</summary>
public sealed class OptionsMenuGameplay : OptionsMenuPanel
{
    private const float k_CrosshairOpacity = 0.5f;

    private static readonly (string Name, Color Colour)[] s_Colours =
    [
        ("White",   new(1f, 1f, 1f)),
        ("Green",   new(0f, 1f, 0f)),
        ("Red",     new(1f, 0f, 0f)),
        ("Blue",    new(0f, 0f, 1f)),
        ("Cyan",    new(0f, 1f, 1f)),
        ("Magenta", new(1f, 0f, 1f)),
        ("Yellow",  new(1f, 1f, 0f)),
    ];

    internal MultiInputMultiChoice m_CrosshairColourChoice = null!;
    internal MultiInputToggle? m_AutoReloadToggle;
    internal MultiInputSlider? m_HeadBobSlider;

    private static FpsGameplaySettings Settings => FpsSettings.gameplay;

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        m_CrosshairColourChoice.options = Array.ConvertAll(s_Colours, entry => entry.Name);
        m_CrosshairColourChoice.onIndexChanged.Add(OnCrosshairColourChanged);
        m_AutoReloadToggle?.onValueChanged.Add(OnAutoReloadChanged);
        m_HeadBobSlider?.onValueChanged.Add(OnHeadBobChanged);
    }

    protected override void SaveOptions() => Settings.Save();

    protected internal override void ResetOptions()
    {
        m_CrosshairColourChoice.index = IndexOf(Settings.crosshairColor);
        m_AutoReloadToggle?.value = Settings.autoReload;
        m_HeadBobSlider?.value = Percent.Of(Settings.headBob);
    }

    // A channel counts only as full or not, and the opacity not at all.
    private static int IndexOf(Color stored)
    {
        // Orange (1, 0.5, 0) turns into (1, 0, 0) and so shows as Red. Black matches no entry, and
        // the -1 of the search becomes 0, White.
        var pure = new Color(stored.R == 1f ? 1f : 0f, stored.G == 1f ? 1f : 0f, stored.B == 1f ? 1f : 0f);
        return Math.Max(0, Array.FindIndex(s_Colours, entry => entry.Colour == pure));
    }

    /// <summary>
    /// The table gives the colour, and the fixed opacity is added on storing; IndexOf leaves it out
    /// again on loading.
    /// </summary>
    private static void OnCrosshairColourChanged(int index) =>
        Settings.crosshairColor = s_Colours[index].Colour.WithAlpha(k_CrosshairOpacity);

    private static void OnAutoReloadChanged(bool value) => Settings.autoReload = value;

    private static void OnHeadBobChanged(int value) => Settings.headBob = Percent.ToSetting(value);
}
