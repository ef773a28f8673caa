namespace Vantrel.Shooter;

/// <summary>Throws the weapon it sits on: hard with the primary button, gently with the secondary one.</summary>
public class InputThrownWeapon : TwoButtonInput
{
    private IThrownWeapon? m_ThrownWeapon;

    protected override void OnAwake() => m_ThrownWeapon = Get<IThrownWeapon>();

    protected override void UpdateButtons()
    {
        if (IsPressed(FpsInputButton.PrimaryFire))
            m_ThrownWeapon?.ThrowHeavy();
        if (IsPressed(FpsInputButton.SecondaryFire))
            m_ThrownWeapon?.ThrowLight();
    }
}
