/*
 * Shows its object only while the watched character is dead. A change of character moves the
 * subscription and then calls the handler directly, so the present state applies without waiting
 * for an event. Having no character counts as alive, which hides the notice.
 */
namespace Vantrel.Shooter;

/// <summary>A notice that is shown while the player's character is dead.</summary>
public sealed class HudDeathPopup : PlayerCharacterHudBase
{
    private UiGroup m_CanvasGroup = null!;
    private ICharacter? m_Character;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Character?.onIsAliveChanged -= OnIsAliveChanged;
        m_Character = character;
        m_Character?.onIsAliveChanged += OnIsAliveChanged;
        OnIsAliveChanged(character, character?.isAlive ?? true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_CanvasGroup = Require<UiGroup>();
    }

    private void OnIsAliveChanged(ICharacter? character, bool alive) =>
        (m_CanvasGroup.Opacity, Object.Active) = (alive ? 0f : 1f, !alive);
}
