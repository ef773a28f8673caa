/*
 * Shows how much of a timed interaction has been held, in the crosshair's colour. The handler's
 * start event activates the object and starts Fill, which widens the full bar frame by frame;
 * success and cancellation both hide it. The colour follows the setting from the first frame until
 * the bar is destroyed.
 */
namespace Vantrel.Shooter;

/// <summary>Fills while the player holds the use button on a thing that takes time.</summary>
public sealed class HudProgressBar : PlayerCharacterHudBase
{
    public const float FullWidth = 100f;

    private const float k_EmptyOpacity = 0.25f;

    internal UiGraphic m_FullBar = null!; // pivoted at the left
    internal UiGraphic m_EmptyBar = null!;

    private CharacterInteractionHandler? m_Interact;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_Interact?.onInteractionStarted -= OnInteractionStarted;
        m_Interact?.onInteractionSucceeded -= OnInteractionEnded;
        m_Interact?.onInteractionCancelled -= OnInteractionEnded;
        m_Interact = character?.Get<CharacterInteractionHandler>();
        m_Interact?.onInteractionStarted += OnInteractionStarted;
        m_Interact?.onInteractionSucceeded += OnInteractionEnded;
        m_Interact?.onInteractionCancelled += OnInteractionEnded;
        // Hidden until the new handler announces a start, so a hold already under way is not
        // picked up.
        Object.Active = false;
    }

    public void SetColour(Color colour) => (m_FullBar.Color, m_EmptyBar.Color) = (colour, colour.WithAlpha(k_EmptyOpacity));

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        FpsSettings.gameplay.onCrosshairColorChanged += SetColour;
        SetColour(FpsSettings.gameplay.crosshairColor);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The settings' event would otherwise keep a reference to the destroyed bar and go on
        // calling it.
        FpsSettings.gameplay.onCrosshairColorChanged -= SetColour;
    }

    private void OnInteractionStarted(ICharacter character, IInteractiveObject target, float holdTime)
    {
        // Must come before the check below, since an inactive object is never active in the scene.
        // The check can still fail when a parent is inactive, and then no routine is started.
        Object.Active = true;
        // Ends the fill of an earlier hold, or two routines would write the same width in turn.
        StopRoutines();
        if (Object.IsActiveInScene)
            StartRoutine(Fill(holdTime));
    }

    private void OnInteractionEnded(ICharacter character, IInteractiveObject? target) => Object.Active = false;

    private IEnumerator<Wait> Fill(float holdTime)
    {
        // After 0.5 of 2 seconds the bar is 25 wide out of 100. A hold time of 0 skips the loop,
        // so nothing is divided by it and the width stays as it was.
        for (var held = 0f; held < holdTime; held += Clock.FrameTime)
        {
            m_FullBar.UiRect.Size = m_FullBar.UiRect.Size with { X = FullWidth * held / holdTime };
            yield return Wait.NextFrame;
        }
    }
}
