namespace Vantrel.Shooter;

/// <summary>How much breath the player has left for sprinting.</summary>
public sealed class HudStaminaBar : PlayerCharacterHudBase
{
    internal UiRect? m_BarRect;

    private StaminaSystem? m_Stamina;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Stamina?.onStaminaChanged -= OnStaminaChanged;
        m_Stamina = character?.Get<StaminaSystem>();
        m_Stamina?.onStaminaChanged += OnStaminaChanged;

        OnStaminaChanged();
        Object.Active = m_Stamina != null;
    }

    private void OnStaminaChanged() => m_BarRect?.ScaleWidth(Maths.Clamp01(m_Stamina?.staminaNormalised ?? 0f));
}
