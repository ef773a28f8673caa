/*
 * Uses the charge of the character's ISlowMoSystem directly as the bar's scale, so 1 is full
 * width. It is applied at each change and once for a new character; without such a system the
 * meter is hidden.
 */
namespace Vantrel.Shooter;

/// <summary>How much slow motion the player has left.</summary>
public sealed class HudSlowMoCharge : PlayerCharacterHudBase
{
    internal UiRect m_BarRect = null!;

    private ISlowMoSystem? m_SlowMoSystem;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_SlowMoSystem?.onChargeChanged -= OnChargeChanged;
        m_SlowMoSystem = character?.Get<ISlowMoSystem>();
        m_SlowMoSystem?.onChargeChanged += OnChargeChanged;

        OnChargeChanged(m_SlowMoSystem?.charge ?? 0f);
        Object.Active = m_SlowMoSystem != null;
    }

    private void OnChargeChanged(float charge) => m_BarRect.ScaleWidth(charge);
}
