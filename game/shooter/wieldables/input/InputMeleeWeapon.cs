namespace Vantrel.Shooter;

/// <summary>Swings and blocks with the melee weapon it sits on.</summary>
public class InputMeleeWeapon : TwoButtonInput
{
    private IMeleeWeapon? m_MeleeWeapon;

    protected override void OnAwake() => m_MeleeWeapon = Get<IMeleeWeapon>();

    protected override void UpdateButtons()
    {
        if (IsPressed(FpsInputButton.PrimaryFire))
            m_MeleeWeapon?.PrimaryPress();
        if (GetButtonUp(FpsInputButton.PrimaryFire))
            m_MeleeWeapon?.PrimaryRelease();
        if (IsPressed(FpsInputButton.SecondaryFire))
            m_MeleeWeapon?.SecondaryPress();
        if (GetButtonUp(FpsInputButton.SecondaryFire))
            m_MeleeWeapon?.SecondaryRelease();
    }

    // A block may have been loaded whose button nobody holds.
    protected override void OnGainFocus()
    {
        base.OnGainFocus();
        if (!GetButton(FpsInputButton.SecondaryFire))
            m_MeleeWeapon?.SecondaryRelease();
    }

    protected override void OnLoseFocus()
    {
        m_MeleeWeapon?.PrimaryRelease();
        m_MeleeWeapon?.SecondaryRelease();
    }
}
