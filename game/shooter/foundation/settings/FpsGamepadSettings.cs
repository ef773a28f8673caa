/*
 * Reads the gamepad settings from the store, with the fields as defaults, and writes them through
 * Change, which then raises one event for them all. The event carries no value, so listeners read
 * the properties again. Validate and OnLoad put limits on the defaults only.
 */
using static Vantrel.Shooter.SettingsStore;

namespace Vantrel.Shooter;

/// <summary>Whether a gamepad is used, with which layout, and how its stick turns the view.</summary>
public sealed class FpsGamepadSettings : SettingsContext<FpsGamepadSettings>
{
    internal bool m_UseGamepad = true;
    internal int m_ProfileIndex;
    internal float m_AnalogSensitivityH = 0.75f;
    internal float m_AnalogSensitivityV = 0.75f;
    internal bool m_InvertLook;

    public event Action? onSettingsChanged;

    public override string displayTitle => "Tolvane Gamepad Settings";
    public override string tocName => "Gamepad Settings";
    public override string tocID => "settings_gamepad";
    protected override string contextName => "GamepadSettings";

    public bool useGamepad
    {
        get => GetBool("gpad.usegpad", m_UseGamepad);
        set => Change(SetBool, "gpad.usegpad", value);
    }

    public int profile
    {
        // Fitted on reading, as the setter stores the index as given and the number of profiles
        // may differ from when it was stored.
        get => NearestProfile(GetInt("gpad.profile", m_ProfileIndex));
        set => Change(SetInt, "gpad.profile", value);
    }

    public float horizontalAnalogSensitivity
    {
        get => GetFloat("gpad.analogSensitivityH", m_AnalogSensitivityH);
        set => Change(SetFloat, "gpad.analogSensitivityH", value);
    }

    public float verticalAnalogSensitivity
    {
        get => GetFloat("gpad.analogSensitivityV", m_AnalogSensitivityV);
        set => Change(SetFloat, "gpad.analogSensitivityV", value);
    }

    public bool invertLook
    {
        get => GetBool("gpad.invertLook", m_InvertLook);
        set => Change(SetBool, "gpad.invertLook", value);
    }

    protected override void Validate()
    {
        m_AnalogSensitivityH = Math.Clamp(m_AnalogSensitivityH, 0.1f, 5f);
        m_AnalogSensitivityV = Math.Clamp(m_AnalogSensitivityV, 0.1f, 5f);
    }

    protected override void OnLoad() => m_ProfileIndex = NearestProfile(m_ProfileIndex);

    /// <summary>
    /// With 3 profiles, 7 becomes 2 and -1 becomes 0. With no profiles the upper end is -1 and the
    /// result is still 0, where Math.Clamp would throw because its limits cross.
    /// </summary>
    private static int NearestProfile(int index) => Math.Max(0, Math.Min(index, TolvaneInputManagerBase.numGamepadProfiles - 1));

    private void Change<T>(Action<string, T> set, string key, T value)
    {
        set(key, value);
        // Comes after the store has the value, so a listener that reads the property sees the new
        // one. It is raised even when the value is the same as before.
        onSettingsChanged?.Invoke();
    }
}
