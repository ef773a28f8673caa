/*
 * Holds the tooltip, hold time and usable state of an object, and turns highlighting and use into
 * events that other components subscribe to. The usable state also drives the collider, and that
 * is how an unusable object drops out of the crosshair search. The collider is set at creation,
 * and the first frame then applies the start setting unless a save has already supplied a value.
 */
namespace Vantrel.Shooter;

/// <summary>A usable thing, found by the trigger collider beside it. Doors, locks and pickups add their action to it.</summary>
public class InteractiveObject : Component, IInteractiveObject, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_InteractableKey = new("interactable");

    internal string m_TooltipName = "";
    internal string m_TooltipAction = "";
    internal bool m_InteractableOnStart = true;
    internal float m_HoldDuration;
    internal readonly WiredEvent m_OnUsed = new();
    internal readonly WiredEvent m_OnCursorEnter = new();
    internal readonly WiredEvent m_OnCursorExit = new();

    /// <summary>
    /// Tells OnFirstFrame that the state came from a save and must not be overwritten by the start
    /// setting.
    /// </summary>
    private bool m_WasLoaded;

    public event Action? onTooltipChanged;
    /// <summary>
    /// The three cursor and use events keep their listeners in WiredEvent fields, so code and the
    /// wiring on those fields are raised together.
    /// </summary>
    public event Action onUsed { add => m_OnUsed.Add(value); remove => m_OnUsed.Remove(value); }
    public event Action onCursorEnter { add => m_OnCursorEnter.Add(value); remove => m_OnCursorEnter.Remove(value); }
    public event Action onCursorExit { add => m_OnCursorExit.Add(value); remove => m_OnCursorExit.Remove(value); }

    public string tooltipName { get => m_TooltipName; set => ChangeTooltip(ref m_TooltipName, value); }
    public string tooltipAction { get => m_TooltipAction; set => ChangeTooltip(ref m_TooltipAction, value); }
    public float holdDuration => m_HoldDuration;

    public bool highlighted
    {
        get;
        set
        {
            // Repeating a value raises nothing, so enter and exit events alternate.
            if (field == value)
                return;
            field = value;
            OnHighlightedChanged(value);
        }
    }

    /// <summary>Also switches the collider, so that the look passes through to what lies behind.</summary>
    public bool interactable
    {
        get;
        set
        {
            // The value is applied even when unchanged, which brings a collider that was switched
            // elsewhere back into line.
            field = value;
            UseCollider?.Enabled = value;
        }
    }

    /// <summary>The collider that is only there while the object can be used.</summary>
    protected virtual Collider? UseCollider => Get<Collider>();

    /// <summary>
    /// Does not look at interactable or the hold time; the caller deals with the hold before it
    /// calls this.
    /// </summary>
    public virtual void Interact(ICharacter character) => m_OnUsed.Raise();

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_InteractableKey, interactable);

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // A save without this key gives false, and the start setting then still applies.
        m_WasLoaded = reader.TryReadValue(k_InteractableKey, out bool saved);
        if (m_WasLoaded)
            interactable = saved;
    }

    protected virtual void OnHighlightedChanged(bool h) => (h ? m_OnCursorEnter : m_OnCursorExit).Raise();

    /// <summary>
    /// A negative time becomes 0, which means that a press is enough.
    /// </summary>
    protected override void Validate() => m_HoldDuration = MathF.Max(0f, m_HoldDuration);

    /// <summary>
    /// Interactable is false until something sets it, so the collider normally stays off from here
    /// until the first frame or a load.
    /// </summary>
    protected override void OnCreated() => UseCollider?.Enabled = interactable;

    protected override void OnFirstFrame()
    {
        if (!m_WasLoaded)
            interactable = m_InteractableOnStart;
    }

    /// <summary>
    /// The ref lets both tooltip properties share this method. The event is raised even if the text
    /// is the same as before.
    /// </summary>
    private void ChangeTooltip(ref string text, string value)
    {
        text = value;
        onTooltipChanged?.Invoke();
    }
}
