/*
 * Scales a bar to the character's normalised stamina. One handler sets both width and visibility,
 * and it is also called after a change of character, so that a missing stamina system hides the
 * bar.
 */
namespace Vantrel.Shooter;

/// <summary>How much breath the player has left for sprinting.</summary>
public sealed class HudStaminaBar : PlayerCharacterHudBase
{
    internal UiRect? m_BarRect;
    internal bool m_HideWhenFull;

    private StaminaSystem? m_Stamina;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Stamina?.onStaminaChanged -= OnStaminaChanged;
        m_Stamina = character?.Get<StaminaSystem>();
        m_Stamina?.onStaminaChanged += OnStaminaChanged;
        OnStaminaChanged();
    }

    private void OnStaminaChanged()
    {
        var share = Maths.Clamp01(m_Stamina?.staminaNormalised ?? 0f);
        m_BarRect?.ScaleWidth(share);
        // The clamp makes the exact comparison with 1 dependable. The subscription outlasts the
        // hiding, so the next drop in stamina brings the bar back.
        Object.Active = m_Stamina != null && !(m_HideWhenFull && share == 1f);
    }
}
