/*
 * Maps a choice of two options onto a bool: index 0 is false, another index true, and
 * OnIndexChanged passes a change on as a bool event.
 */
namespace Vantrel.Shooter;

/// <summary>A choice of two options, of which the first means false.</summary>
public sealed class MultiInputToggle : MultiInputMultiChoiceBase
{
    public enum ToggleType { YesNo, OnOff, EnabledDisabled, TrueFalse, ToggleHold }

    internal ToggleType m_ToggleType; // its words, unless it is given options
    internal bool m_StartingValue = true;

    private readonly WiredEvent<bool> m_OnValueChanged = new();

    public WiredEvent<bool> onValueChanged => m_OnValueChanged;

    public bool value
    {
        get => index != 0;
        set => index = value ? 1 : 0;
    }

    /// <summary>
    /// The word for false must come first, so ToggleHold reads Hold as false and Toggle as true.
    /// Options already given are kept.
    /// </summary>
    protected override void Validate() => m_Options = m_Options is not [] ? m_Options : m_ToggleType switch
    {
        ToggleType.YesNo => ["No", "Yes"],
        ToggleType.OnOff => ["Off", "On"],
        ToggleType.EnabledDisabled => ["Disabled", "Enabled"],
        ToggleType.TrueFalse => ["False", "True"],
        _ => ["Hold", "Toggle"],
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        // An index that is already set wins over m_StartingValue.
        if (index == k_NotSet)
            SetStartingIndex(m_StartingValue ? 1 : 0);
    }

    protected override void OnIndexChanged(int to) => m_OnValueChanged.Raise(to != 0);
}
