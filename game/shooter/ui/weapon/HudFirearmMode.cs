/*
 * Shows the mode of the selected firearm: a selection change moves the event subscription from the
 * old firearm to the new one, then passes the current mode to the same handler that later switches
 * reach.
 */
namespace Vantrel.Shooter;

/// <summary>The fire mode of the firearm in hand, if it has modes.</summary>
public sealed class HudFirearmMode : SelectionHudBase
{
    internal UiText m_FireModeText = null!;

    private IModularFirearm? m_Firearm;

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        m_Firearm?.onModeChange -= OnFirearmModeSwitch;
        m_Firearm = item?.GetInChildren<IModularFirearm>(includeInactive: true);
        m_Firearm?.onModeChange += OnFirearmModeSwitch;
        OnFirearmModeSwitch(m_Firearm, m_Firearm?.mode ?? "");
    }

    /// <summary>
    /// An empty mode, which is also what having no firearm gives, hides the object.
    /// </summary>
    private void OnFirearmModeSwitch(IModularFirearm? firearm, string mode) =>
        (m_FireModeText.Text, Object.Active) = (mode, mode != "");
}
