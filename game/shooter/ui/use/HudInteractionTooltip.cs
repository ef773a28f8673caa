using Vantrel.App;

namespace Vantrel.Shooter;

/// <summary>Names the usable thing under the crosshair, says how to use it, and brings up the Use button.</summary>
public sealed class HudInteractionTooltip : PlayerCharacterHudBase
{
    private const float k_RefusalSeconds = 2f;

    public SceneObject? Use;

    internal UiText m_NameText = null!;
    internal UiText m_InputActionText = null!;
    internal UiText m_InteractionText = null!;

    private CharacterInteractionHandler? m_Interact;
    private IInteractiveObject? m_Highlighted;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Interact?.onHighlightedChanged -= OnHighlightedChanged;
        m_Interact?.onInteractionSucceeded -= OnInteractionSucceeded;
        m_Interact = character?.Get<CharacterInteractionHandler>();
        m_Interact?.onHighlightedChanged += OnHighlightedChanged;
        m_Interact?.onInteractionSucceeded += OnInteractionSucceeded;

        OnHighlightedChanged(character, m_Interact?.highlighted);
        Show(false);
    }

    // The button is no part of the HUD, and would stay in the middle of the screen while a popup hides that.
    protected override void OnEnabled() => Use.OrNone()?.Active = m_Highlighted != null;

    protected override void OnDisabled() => Use.OrNone()?.Active = false;

    private void OnHighlightedChanged(ICharacter? character, IInteractiveObject? highlighted)
    {
        m_Highlighted?.onTooltipChanged -= OnTooltipChanged;
        m_Highlighted = highlighted;
        m_Highlighted?.onTooltipChanged += OnTooltipChanged;
        OnTooltipChanged();
    }

    private void OnInteractionSucceeded(ICharacter character, IInteractiveObject target)
    {
        if (target != m_Highlighted || target is not InteractiveMultiPickup { wasUsedInVain: true })
            return;
        Show(true); // after a load it is hidden until he looks away and back
        (m_InputActionText.Text, m_InteractionText.Text) = ("You", "can carry no more");
        CancelTimers();
        After(k_RefusalSeconds, OnTooltipChanged);
    }

    private void OnTooltipChanged()
    {
        if (string.IsNullOrEmpty(m_Highlighted?.tooltipName))
        {
            Show(false); // the shared name stays that of the last tooltip
            return;
        }

        m_NameText.Text = GameVar.interactionObjectName = m_Highlighted.tooltipName;
        m_InputActionText.Text = m_Highlighted.holdDuration > 0f ? "Hold" : "Press";
        m_InteractionText.Text = string.IsNullOrEmpty(m_Highlighted.tooltipAction) ? "interact" : m_Highlighted.tooltipAction;
        Show(true);
    }

    private void Show(bool shown)
    {
        Object.Active = shown;
        Use?.Active = Object.IsActiveInScene;
    }
}
