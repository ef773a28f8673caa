/*
 * Keeps the player's choices in the settings store, with the fields as defaults for what has not
 * been stored. Only the crosshair colour and the head bob have an event to tell others of a
 * change. The rest is written without notice, so code that uses it has to read the property when
 * it needs it.
 */
using static Vantrel.Shooter.SettingsStore;

namespace Vantrel.Shooter;

/// <summary>The player's name and colours, and how much the game does for them.</summary>
public sealed class FpsGameplaySettings : SettingsContext<FpsGameplaySettings>
{
    /// <summary>
    /// The fields from here on are defaults; the setters write to the store and leave them alone.
    /// </summary>
    internal string m_PlayerName = "Player";
    internal int m_PlayerColourCode;
    internal Color m_CrosshairColor = Color.White;
    internal float m_HeadBob = 0.75f; // the head's share of the bob; the item in hand gets the rest
    internal bool m_AutoSwitchWeapons = true;
    internal bool m_AutoReload = true;

    public event Action<Color>? onCrosshairColorChanged;
    public event Action<float>? onHeadBobChanged;

    public override string displayTitle => "Tolvane Gameplay Settings";
    public override string tocName => "Gameplay Settings";
    public override string tocID => "settings_gameplay";
    protected override string contextName => "Gameplay";

    public string playerName
    {
        get => GetString("ps.playerName", m_PlayerName);
        set => SetString("ps.playerName", value);
    }

    public int playerColourCode
    {
        get => GetInt("ps.playerColourCode", m_PlayerColourCode);
        set => SetInt("ps.playerColourCode", value);
    }

    public Color crosshairColor
    {
        get => GetColor("ps.crosshairColor", m_CrosshairColor);
        set
        {
            SetColor("ps.crosshairColor", value);
            // Raised after storing, so the value passed and the property agree. Setting the same
            // colour again raises it too.
            onCrosshairColorChanged?.Invoke(value);
        }
    }

    public float headBob
    {
        get => GetShare("ps.headBob", m_HeadBob);
        // Takes the event along with the value, whereas the crosshair colour above raises its own.
        set => SetShare("ps.headBob", value, onHeadBobChanged);
    }

    public bool autoSwitchWeapons
    {
        get => GetBool("ps.autoSwitchWeapons", m_AutoSwitchWeapons);
        set => SetBool("ps.autoSwitchWeapons", value);
    }

    public bool autoReload
    {
        get => GetBool("ps.autoReload", m_AutoReload);
        set => SetBool("ps.autoReload", value);
    }
}
