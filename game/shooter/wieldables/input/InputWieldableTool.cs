namespace Vantrel.Shooter;

/// <summary>
/// Works the tool it sits on; reloading breaks an action off. It stands after the tool among the components, which must know
/// its wielder first.
/// </summary>
public class InputWieldableTool : TwoButtonInput
{
    private IWieldableTool? m_Consumable;

    protected override ICharacter? FindCharacter() => m_Consumable?.wielder;

    protected override void OnAwake() => m_Consumable = Get<IWieldableTool>();

    protected override void UpdateButtons()
    {
        if (IsPressed(FpsInputButton.PrimaryFire))
            m_Consumable?.PrimaryPress();
        if (GetButtonUp(FpsInputButton.PrimaryFire))
            m_Consumable?.PrimaryRelease();
        if (IsPressed(FpsInputButton.SecondaryFire))
            m_Consumable?.SecondaryPress();
        if (GetButtonUp(FpsInputButton.SecondaryFire))
            m_Consumable?.SecondaryRelease();
        if (GetButtonDown(FpsInputButton.Reload))
            m_Consumable?.Interrupt();
        if (GetButtonDown(FpsInputButton.Flashlight))
            GetInChildren<IWieldableFlashlight>()?.Toggle();
    }

    // An action may have been loaded whose button nobody holds.
    protected override void OnGainFocus()
    {
        base.OnGainFocus();
        if (!GetButton(FpsInputButton.PrimaryFire))
            m_Consumable?.PrimaryRelease();
        if (!GetButton(FpsInputButton.SecondaryFire))
            m_Consumable?.SecondaryRelease();
    }

    // Merely letting go would set a blink off, after the menu or for the dead, and start the other button's action.
    protected override void OnLoseFocus() => m_Consumable?.Interrupt();
}
