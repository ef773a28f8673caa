namespace Vantrel.Shooter;

/// <summary>Anything in the world that the player can look at and use.</summary>
public interface IInteractiveObject
{
    event Action? onTooltipChanged;
    event Action onUsed;
    event Action onCursorEnter;
    event Action onCursorExit;

    string tooltipName { get; }
    string tooltipAction { get; }

    /// <summary>It is under the player's crosshair.</summary>
    bool highlighted { get; set; }

    bool interactable { get; set; }

    /// <summary>The seconds for which the button must be held; with 0 a press is enough.</summary>
    float holdDuration { get; }

    void Interact(ICharacter character);
}
