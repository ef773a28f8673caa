using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>While the firearm that it sits on is in hand, the ability button does not switch the wielder's slow motion.</summary>
internal sealed class AbilityButtonClaim : Component
{
    private InputCharacterSlowMo? m_SlowMotion;

    protected override void OnEnabled()
    {
        m_SlowMotion = GetInParents<InputCharacterSlowMo>();
        m_SlowMotion?.Enabled = false;
    }

    protected override void OnDisabled() => m_SlowMotion.OrNone()?.Enabled = true;
}
