/*
 * Casts a ray from the character's camera every few physics steps and assigns the result to
 * highlighted, whose setter drops a running hold, tells both objects and raises the change event.
 * InteractPress then uses the highlighted object at once or starts the Hold routine. That routine
 * ends in success when its time is up, or is stopped by a release, a new press or a change of
 * target. m_Hold is set only while a hold is running, and CancelHold relies on that.
 */
using Vantrel.App;
using Vantrel.Player;

namespace Vantrel.Shooter;

/// <summary>
/// Finds the usable thing under the crosshair and uses it on a press, or after a hold where the thing asks for one.
/// </summary>
public class CharacterInteractionHandler : Component
{
    internal float m_MaxDistance = 2f;
    /// <summary>
    /// With 3, two steps are skipped and the third one looks; 1 or less looks on every step.
    /// </summary>
    internal int m_TickRate = 1; // physics steps from one look to the next
    internal PhysicsFilter m_Layers = PhysicsFilter.Masks.Interactable;
    internal FpsCharacterAudio m_ErrorAudio = FpsCharacterAudio.Negative;

    internal ICharacter m_Character = null!;
    private IInteractiveObject? m_Highlighted;
    private Routine? m_Hold;
    private int m_Tick;

    public delegate void HighlightedChangedDelegate(ICharacter character, IInteractiveObject? interactable);

    public delegate void InteractionStartedDelegate(ICharacter character, IInteractiveObject interactable, float delay);

    public delegate void InteractionSucceededDelegate(ICharacter character, IInteractiveObject interactable);

    public delegate void InteractionCancelledDelegate(ICharacter character, IInteractiveObject? interactable);

    public event HighlightedChangedDelegate? onHighlightedChanged;
    public event InteractionStartedDelegate? onInteractionStarted;
    public event InteractionSucceededDelegate? onInteractionSucceeded;
    public event InteractionCancelledDelegate? onInteractionCancelled;

    public PhysicsFilter layers { get => m_Layers; set => m_Layers = value; }

    public IInteractiveObject? highlighted
    {
        // A stored target that no longer exists reads as null, so users of this property need no
        // check of their own.
        get => m_Highlighted.OrNone();
        set
        {
            // Compares with the raw field and not the getter. If the old target has vanished,
            // going to null still counts as a change, and listeners hear of it.
            if (value == m_Highlighted)
                return;
            // Must run before the field changes, so that the cancel event names the object that
            // was being held and not the new one.
            CancelHold();
            highlighted?.highlighted = false;
            m_Highlighted = value;
            highlighted?.highlighted = true;
            onHighlightedChanged?.Invoke(m_Character, value);
        }
    }

    public void InteractPress()
    {
        MobileInputHandler.use = false;
        // A second press replaces a running hold without raising the cancel event.
        m_Hold?.Stop();
        m_Hold = null;
        if (highlighted is not { } target)
        {
            OnInteractFailed();
        }
        else if (target.holdDuration > 0f)
        {
            // m_Hold is set before the event goes out, so a listener that releases or changes the
            // target can already cancel this hold.
            m_Hold = StartRoutine(Hold(target));
            onInteractionStarted?.Invoke(m_Character, target, target.holdDuration);
        }
        else
        {
            OnInteractSucceeded(target);
        }
    }

    public void InteractRelease()
    {
        // After a plain press, or a hold that has finished, m_Hold is null and releasing cancels
        // nothing.
        CancelHold();
        MobileInputHandler.releaseUse = false;
    }

    protected virtual void OnInteractSucceeded(IInteractiveObject target)
    {
        // The object acts first, so listeners to the event see the state after its use.
        target.Interact(m_Character);
        onInteractionSucceeded?.Invoke(m_Character, target);
    }

    protected virtual void OnInteractFailed()
    {
        if (m_ErrorAudio != FpsCharacterAudio.Undefined)
            m_Character?.audioHandler?.PlayAudio(m_ErrorAudio);
    }

    protected override void OnFirstFrame()
    {
        GameVar.cih = this;
        m_Character = Get<ICharacter>()!;
        if (m_Character != null)
            return;
        Log.Error("CharacterInteractionHandler requires a behaviour that inherits from ICharacter. Removing.");
        DestroyComponent();
    }

    protected override void OnStep(float dt)
    {
        if (++m_Tick < m_TickRate)
            return;
        m_Tick = 0;
        highlighted = GetValidInteractable();
    }

    /// <summary>
    /// Going through the setter also cancels a running hold and takes the highlight off the object.
    /// </summary>
    protected override void OnDisabled() => highlighted = null;

    // Only the nearest hit counts, so a solid thing hides what lies behind it.
    private IInteractiveObject? GetValidInteractable() =>
        m_Character?.fpCamera?.cameraTransform is { } eyes
        && PhysicsExtensions.RaycastNonAllocSingle(
            new Ray(eyes.Position, eyes.Forward), out var hit, m_MaxDistance, m_Layers, Transform, TriggerMode.Always)
        && hit.Collider.IsTrigger
            ? hit.Collider.GetInParents<IInteractiveObject>()
            : null;

    private IEnumerator<Wait> Hold(IInteractiveObject target)
    {
        yield return Wait.Seconds(target.holdDuration);
        // Cleared before the outcome is reported. If the use itself changes the highlight,
        // CancelHold finds nothing and does not report a finished hold as cancelled.
        m_Hold = null;
        // The object may have vanished during the wait; the hold then counts as cancelled, with no
        // object to name.
        if (target.Exists())
            OnInteractSucceeded(target);
        else
            onInteractionCancelled?.Invoke(m_Character, null);
    }

    private void CancelHold()
    {
        if (m_Hold == null)
            return;
        m_Hold.Stop();
        m_Hold = null;
        onInteractionCancelled?.Invoke(m_Character, highlighted);
    }
}
