/*
 * Reads the mouse settings from the store, with the fields as defaults, and sends each stored
 * change through Change, which raises one event for them all. The event doesn't say what changed,
 * so listeners read again what they use. The share left by aim assist stands apart: it lives in
 * memory only, raises no event, and isn't worked into the sensitivities returned here.
 */
using static Vantrel.Shooter.SettingsStore;

namespace Vantrel.Shooter;

/// <summary>How the mouse turns the view.</summary>
public sealed class FpsInputSettings : SettingsContext<FpsInputSettings>
{
    /// <summary>
    /// Defaults for the getters. A setter changes the store and not these.
    /// </summary>
    internal float m_MouseSensitivityH = 0.5f;
    internal float m_MouseSensitivityV = 0.5f;
    internal bool m_InvertMouse;
    internal bool m_EnableMouseSmoothing;
    internal float m_MouseSmoothing = 0.5f;
    internal bool m_EnableMouseAcceleration;
    internal float m_MouseAcceleration = 0.5f;

    public event Action? onMouseSettingsChanged;

    public override string displayTitle => "Tolvane Input Settings";
    public override string tocName => "Input Settings";
    public override string tocID => "settings_input";
    protected override string contextName => "Input";

    /// <summary>What aim assist leaves of both sensitivities at the moment. Never stored.</summary>
    public float sensitivityShare { get; set; } = 1f;

    public float horizontalMouseSensitivity
    {
        get => GetFloat("is.horizontalSensitivity", m_MouseSensitivityH);
        // Stored as given; the limits in Validate are for the default fields and don't reach this
        // value.
        set => Change(SetFloat, "is.horizontalSensitivity", value);
    }

    public float verticalMouseSensitivity
    {
        get => GetFloat("is.verticalSensitivity", m_MouseSensitivityV);
        set => Change(SetFloat, "is.verticalSensitivity", value);
    }

    public bool invertMouse
    {
        get => GetBool("is.invertMouse", m_InvertMouse);
        set => Change(SetBool, "is.invertMouse", value);
    }

    /// <summary>
    /// Kept apart from the amount, so switching smoothing off and on again brings back the same
    /// strength. Acceleration is split in the same way.
    /// </summary>
    public bool enableMouseSmoothing
    {
        get => GetBool("is.enableMouseSmoothing", m_EnableMouseSmoothing);
        set => Change(SetBool, "is.enableMouseSmoothing", value);
    }

    public float mouseSmoothing
    {
        get => GetFloat("is.mouseSmoothing", m_MouseSmoothing);
        set => Change(SetFloat, "is.mouseSmoothing", value);
    }

    public bool enableMouseAcceleration
    {
        get => GetBool("is.enableMouseAcceleration", m_EnableMouseAcceleration);
        set => Change(SetBool, "is.enableMouseAcceleration", value);
    }

    public float mouseAcceleration
    {
        get => GetFloat("is.mouseAcceleration", m_MouseAcceleration);
        set => Change(SetFloat, "is.mouseAcceleration", value);
    }

    /// <summary>
    /// Brings defaults that are out of range to the nearest end: a sensitivity of 0 becomes 0.1,
    /// and a smoothing of 1.5 becomes 1.
    /// </summary>
    protected override void Validate()
    {
        m_MouseSensitivityH = Math.Clamp(m_MouseSensitivityH, 0.1f, 5f);
        m_MouseSensitivityV = Math.Clamp(m_MouseSensitivityV, 0.1f, 5f);
        m_MouseSmoothing = Math.Clamp(m_MouseSmoothing, 0f, 1f);
        m_MouseAcceleration = Math.Clamp(m_MouseAcceleration, 0f, 1f);
    }

    /// <summary>
    /// T ties the store's method to the type of the value, so passing SetBool with a float doesn't
    /// compile.
    /// </summary>
    private void Change<T>(Action<string, T> set, string key, T value)
    {
        set(key, value);
        // Comes last, so that listeners reading the properties get the new value.
        onMouseSettingsChanged?.Invoke();
    }
}
